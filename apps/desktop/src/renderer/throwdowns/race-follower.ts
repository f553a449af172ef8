import { mountOverlay, useOverlays, useUi } from "@quillfield/app-state";
import { enterRace, followRace, useThrowdown } from "@quillfield/throwdowns";
import { useEffect } from "react";
import type { ThrowdownTarget } from "../deep-links/deep-link-targets";
import { FEATURES } from "../features";

export const raceTarget: ThrowdownTarget = {
  setDeepLinkError: useThrowdown.getState().setDeepLinkError,
  enterRace,
};

export const leaveTrack = (): void => useThrowdown.getState().leaveTrack();

/** Follows the user's race wherever they are in the app, and takes them to the track. */
export function RaceFollower(): null {
  useEffect(() => {
    const stopFollowing = followRace();
    const stopWatching = useThrowdown.subscribe(({ phase }, before) => {
      if (phase === "race" && before.phase !== "race") showTrack();
    });
    // A link may have led there first.
    if (useThrowdown.getState().phase === "race") showTrack();
    return () => {
      stopWatching();
      stopFollowing();
    };
  }, []);
  return null;
}

function showTrack(): void {
  const { setActiveScreen, closeSettings, typingOpen } = useUi.getState();
  // Whoever steps off the track then stands in the lobby.
  setActiveScreen("throwdowns");
  closeSettings();
  if (typingOpen) void closeTyping();
  for (const { id, close } of FEATURES.flatMap(({ overlays = [] }) => overlays)) {
    if (id !== "race" && useOverlays.getState()[id]) close();
  }
  mountOverlay("race");
}

const closeTyping = async () => (await import("../typing/typing-store")).closeTypingSheet();
