/*
 * Puts a race's mode, and the length of a timed one, into words for display.
 */
import type { ThrowdownMode } from "@quillfield/validators/throwdowns";
import { MINUTE_MS, SECOND_MS } from "../time/countdown";

/**
 * Whole minutes are told as minutes, all else as rounded seconds: 120,000 ms gives "2 min", 90,000
 * ms gives "90s".
 */
const describeDuration = (ms: number): string =>
  ms % MINUTE_MS === 0 ? `${ms / MINUTE_MS} min` : `${Math.round(ms / SECOND_MS)}s`;

/** How a race ends, in one line. */
export function describeMode(mode: ThrowdownMode, raceDurationMs: number | null): string {
  // A timed race whose duration is null or 0 falls through to the last sentence.
  if (mode === "timed" && raceDurationMs) {
    return `Timed · ${describeDuration(raceDurationMs)} for the whole race`;
  }
  if (mode === "open_join") {
    return "Open join — drop in any time; ends when every seat is finished, or when the host ends it";
  }
  return "Runs until everyone finishes";
}
