import { useEffect } from "react";

const CONTROLS = "button, textarea, input, select, a";

/** Starts on Enter from anywhere but a control, which has a use of its own for the key. */
export function useEnterToStart(canStart: boolean, start: () => unknown): void {
  useEffect(() => {
    if (!canStart) return;
    const onKeyDown = (event: KeyboardEvent) => {
      const { key, target } = event;
      const isModified = event.shiftKey || event.ctrlKey || event.altKey || event.metaKey;
      if (key !== "Enter" || isModified) return;
      if (target instanceof Element && target.closest(CONTROLS)) return;
      event.preventDefault();
      start();
    };
    document.addEventListener("keydown", onKeyDown);
    return () => document.removeEventListener("keydown", onKeyDown);
  }, [canStart, start]);
}
