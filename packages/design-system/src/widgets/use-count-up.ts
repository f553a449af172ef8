/*
 * Animates a number with one state update per animation frame. A change of target, duration or
 * `enabled` cancels the pending frame and begins anew.
 */
import { useEffect, useState } from "react";

interface CountUpOptions {
  durationMs?: number;
  enabled?: boolean;
}

/** Runs evenly from 0 to the target; the value in between is a fraction. */
export function useCountUp(
  target: number,
  { durationMs = 800, enabled = true }: CountUpOptions = {},
): number {
  const [value, setValue] = useState(0);

  useEffect(() => {
    if (!enabled || typeof requestAnimationFrame !== "function") {
      setValue(target);
      return;
    }
    const start = performance.now();
    const draw = () => {
      // Taken from the clock, not from a count of frames; the upper bound makes a late last frame
      // land on the target itself.
      const share = Math.min(1, Math.max(0, (performance.now() - start) / durationMs));
      setValue(target * share);
      if (share < 1) frame = requestAnimationFrame(draw);
    };
    let frame = requestAnimationFrame(draw);
    return () => cancelAnimationFrame(frame);
  }, [target, durationMs, enabled]);

  return value;
}
