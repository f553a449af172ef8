import {
  createActiveClock,
  type InputPolicyName,
  type KeystrokeLog,
  type KeystrokeRecord,
  pauseIntervals,
} from "@quillfield/engine";

/** Shorter pauses and hesitations leave no mark on the timeline. */
export const GAP_MS = 500;
export const WIDE_GAP_MS = 2000;

export interface TimelineEvent {
  activeMs: number;
  rawMs: number;
  record: KeystrokeRecord;
}

export interface PauseNotch {
  activeMs: number;
  wide: boolean;
}

/** A run's keys on an axis of active time: pauses take no room on it. */
export interface ReplayTimeline {
  /** In log order, so that their times never decrease. */
  events: readonly TimelineEvent[];
  errorEventIndices: readonly number[];
  pauseNotches: readonly PauseNotch[];
  totalActiveMs: number;
  sourceText: string;
  inputPolicy: InputPolicyName;
}

/** Throws for a log whose pauses don't pair up. */
export function buildTimeline(
  log: KeystrokeLog,
  { sourceText, inputPolicy }: Pick<ReplayTimeline, "sourceText" | "inputPolicy">,
): ReplayTimeline {
  const pauses = pauseIntervals(log);
  const toActive = createActiveClock(pauses);
  const events: TimelineEvent[] = [];
  const errorEventIndices: number[] = [];
  for (const record of log) {
    if (record.kind !== "keystroke") continue;
    if (record.category === "incorrect") errorEventIndices.push(events.length);
    const rawMs = record.timestampMs;
    events.push({ activeMs: toActive(rawMs), rawMs, record });
  }

  const pauseNotches: PauseNotch[] = [];
  const addNotch = (activeMs: number, lengthMs: number) => {
    if (lengthMs >= GAP_MS) pauseNotches.push({ activeMs, wide: lengthMs >= WIDE_GAP_MS });
  };
  const pauseToActive = createActiveClock(pauses);
  for (const { startMs, endMs } of pauses) addNotch(pauseToActive(startMs), endMs - startMs);
  events.forEach(({ activeMs }, index) => {
    const next = events[index + 1];
    if (next) addNotch(activeMs, next.activeMs - activeMs);
  });

  const totalActiveMs = events.at(-1)?.activeMs ?? 0;
  return { events, errorEventIndices, pauseNotches, totalActiveMs, sourceText, inputPolicy };
}
