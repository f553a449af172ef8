import {
  assertMonotonic,
  createActiveClock,
  type PauseInterval,
  pauseIntervals,
  resumeActiveOffsets,
} from "./active-time";
import { applyRecord, countUncorrected, createInputState } from "./input-state";
import type { KeystrokeLog, KeystrokeRecord } from "./keystroke-log";
import { clamp, mean, stdDevPopulation } from "./numbers";
import {
  createRollingSpeed,
  MIN_MEASURABLE_MS,
  MS_PER_MINUTE,
  WINDOW_MS,
  wordsPerMinute,
} from "./rolling-speed";
import type { SessionConfig } from "./session-config";

export const SAMPLE_INTERVAL_MS = 250;
export const MIN_CONSISTENCY_SAMPLES = 8;

export interface ComputedMetrics {
  wpmGross: number;
  /** Gross speed less the uncorrected errors per minute, never below 0. */
  wpmNet: number;
  accuracy: number;
  /** Null when the run is too short, or has no correct key, to measure it. */
  consistency: number | null;
  /** Active time, pauses excluded. */
  durationMs: number;
  /** Without Backspaces, as are all counts here. */
  totalKeystrokes: number;
  correctKeystrokes: number;
  incorrectKeystrokes: number;
  uncorrectedErrors: number;
}

/** The figures of a run from its log alone; fails on a log whose times or pauses don't add up. */
export function computeMetrics(
  log: KeystrokeLog,
  config: Pick<SessionConfig, "sourceText" | "inputPolicy">,
): ComputedMetrics {
  assertMonotonic(log);
  const intervals = pauseIntervals(log);

  const state = createInputState(config);
  const scored: KeystrokeRecord[] = [];
  let correctKeystrokes = 0;
  for (const record of log) {
    if (record.kind !== "keystroke") continue;
    applyRecord(state, record);
    if (record.category === "backspace") continue;
    scored.push(record);
    if (record.category === "correct") correctKeystrokes += 1;
  }

  const end = log.findLast((record) => record.kind === "control" && record.action === "complete");
  const durationMs = createActiveClock(intervals)((end ?? log.at(-1))?.timestampMs ?? 0);
  const totalKeystrokes = scored.length;
  const uncorrectedErrors = countUncorrected(state);
  const measurable = durationMs >= MIN_MEASURABLE_MS;
  const wpmGross = measurable ? wordsPerMinute(correctKeystrokes, durationMs) : 0;

  return {
    wpmGross,
    wpmNet: measurable
      ? Math.max(0, wpmGross - uncorrectedErrors / (durationMs / MS_PER_MINUTE))
      : 0,
    accuracy:
      totalKeystrokes === 0 ? 100 : clamp((correctKeystrokes / totalKeystrokes) * 100, 0, 100),
    consistency: computeConsistency(scored, intervals, durationMs),
    durationMs,
    totalKeystrokes,
    correctKeystrokes,
    incorrectKeystrokes: totalKeystrokes - correctKeystrokes,
    uncorrectedErrors,
  };
}

/** How steady the rolling speed was, 0 to 100, sampled once the first full window has passed. */
export function computeConsistency(
  scored: readonly KeystrokeRecord[],
  intervals: readonly PauseInterval[],
  activeDurationMs: number,
): number | null {
  const toActive = createActiveClock(intervals);
  const correctTimes = scored
    .filter((record) => record.category === "correct")
    .map((record) => toActive(record.timestampMs));
  const speedAt = createRollingSpeed(correctTimes, resumeActiveOffsets(intervals));

  const samples: number[] = [];
  for (let at = WINDOW_MS + SAMPLE_INTERVAL_MS; at <= activeDurationMs; at += SAMPLE_INTERVAL_MS) {
    const speed = speedAt(at);
    if (speed !== null) samples.push(speed);
  }
  if (samples.length < MIN_CONSISTENCY_SAMPLES) return null;
  const average = mean(samples);
  if (average === 0) return null;
  return clamp(100 - (stdDevPopulation(samples) / average) * 100, 0, 100);
}
