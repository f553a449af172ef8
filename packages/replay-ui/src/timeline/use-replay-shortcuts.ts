/*
 * Turns key presses anywhere in the document into playback actions. A listener lets go of keys
 * with a modifier or in a place that needs them, and hands the rest to a plain function that picks
 * the action and says whether to stop the browser's default.
 */
import { useEffect, useEffectEvent } from "react";
import type { PlaybackActions } from "./create-playback";

/**
 * The digit is the speed itself, except that 0 stands for 10.
 */
export const SPEED_KEYS: Readonly<Record<string, number>> = { "1": 1, "2": 2, "4": 4, "0": 10 };

/** Does what a key stands for; answers whether the page's own use of the key is to be stopped. */
export function runShortcut(
  controller: PlaybackActions,
  { key, shiftKey }: Pick<KeyboardEvent, "key" | "shiftKey">,
): boolean {
  switch (key) {
    case " ":
      controller.toggle();
      return true;
    case "ArrowRight":
      controller.step(1);
      return true;
    case "ArrowLeft":
      controller.step(-1);
      return true;
    case "e":
    case "E":
      // Shift is checked too, because Caps Lock alone also gives a capital E, which still goes to
      // the next error.
      if (key === "E" && shiftKey) controller.prevError();
      else controller.nextError();
      return false;
    case "r":
    case "R":
      controller.restart();
      return false;
    case "l":
    case "L":
      controller.toggleLoop();
      return false;
  }
  // Looks at own entries alone, so names that objects inherit are no speeds.
  const speed = Object.hasOwn(SPEED_KEYS, key) && SPEED_KEYS[key];
  if (speed) controller.setSpeed(speed);
  return false;
}

/** Fields use these keys themselves, and so does a dialog over the replay. */
const isTaken = (target: EventTarget | null): boolean =>
  target instanceof Element &&
  (target.matches("input, textarea") || target.closest("[role='dialog']") !== null);

export function useReplayShortcuts(controller: PlaybackActions): void {
  const handleKeyDown = useEffectEvent((event: KeyboardEvent) => {
    // Leaves browser shortcuts such as Ctrl+R alone.
    if (event.metaKey || event.ctrlKey || event.altKey || isTaken(event.target)) return;
    if (runShortcut(controller, event)) event.preventDefault();
  });
  // Listens once per mount; the effect event sees the latest controller, although that is a new
  // object on each render.
  useEffect(() => {
    const listener = (event: KeyboardEvent) => handleKeyDown(event);
    document.addEventListener("keydown", listener);
    return () => document.removeEventListener("keydown", listener);
  }, []);
}
