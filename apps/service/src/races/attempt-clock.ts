import { wordsPerMinute } from "@quillfield/engine";
import { FASTEST_WPM, keysWithin } from "../sessions/fastest-typist";

/**
 * What the room itself saw of the attempt a racer is at. Racers tell their position twice a second:
 * that is fine enough to tell a claimed speed from an invented one, not to rank two close ones by.
 */
export interface AttemptClock {
  openedAt: number;
  /** When the caret was last known to be at the start. */
  untouchedAt: number;
  typingSince: number | null;
  /** Positions of the last seconds, for the live speed. */
  seen: { at: number; charIndex: number }[];
  /** How far the caret has gone back, in all. Absent in races kept by an earlier version. */
  retyped?: number;
  /** The racer was away since the last position, and may have typed all the while. */
  isBroken: boolean;
}

const LIVE_WINDOW_MS = 10_000;
/** Who comes further than this without a word was silent while typing. */
const LONGEST_SILENCE_MS = 1_000;
/** A client's clock may be off by half a second unnoticed, and messages take their time. */
const DOUBT_MS = 750;
/** Keys typed again behind a slip within this may stay unseen, between two positions. */
const UNSEEN_MS = 700;
const MOST_UNSEEN = 7;
/** Whoever has more of them doesn't go back for each. */
const MOST_SLIPS_PER_KEY = 0.2;
/** Nobody has to type a text more than twice over, but for these keys that matter in a short one. */
const MOST_BEYOND_TWICE = 25;

export const openAttempt = (at: number): AttemptClock => ({
  openedAt: at,
  untouchedAt: at,
  typingSince: null,
  seen: [],
  retyped: 0,
  isBroken: false,
});

/**
 * The clock of the attempt that follows. After one that ended unseen, the racer may be well into it
 * by now: it has been open since the moment at which the fastest typist would have ended the other.
 */
export const openNextAttempt = (clock: AttemptClock, length: number, now: number): AttemptClock =>
  clock.isBroken
    ? { ...openAttempt(clock.openedAt + length / keysWithin(1)), isBroken: true }
    : openAttempt(now);

/** Whether anybody presses so many keys in the time between two messages. */
const isPossible = (keys: number, ms: number) => keys <= keysWithin(ms + DOUBT_MS);

/** Whether anybody could have come this far since the attempt began. */
export const isReachable = ({ openedAt }: AttemptClock, charIndex: number, now: number) =>
  isPossible(charIndex, now - openedAt);

/** Between two attempts racers are silent as well: only how far they came by now tells. */
function startedTyping(
  { openedAt, untouchedAt, isBroken }: AttemptClock,
  charIndex: number,
  now: number,
): number {
  if (charIndex <= keysWithin(LONGEST_SILENCE_MS)) return now;
  // The caret can't have been at the start when it was said to be.
  if (!isPossible(charIndex, now - untouchedAt)) return openedAt;
  return isBroken ? now : untouchedAt;
}

/** Notes a position and answers the speed over the last ten seconds. */
export function followAttempt(clock: AttemptClock, charIndex: number, now: number): number {
  // In the middle of an attempt, only an app that was started again begins it afresh.
  const isUntouched = charIndex === 0 && (clock.typingSince === null || clock.isBroken);
  if (isUntouched) Object.assign(clock, { ...openAttempt(now), openedAt: clock.openedAt });
  else clock.typingSince ??= startedTyping(clock, charIndex, now);
  const wentBack = (clock.seen.at(-1)?.charIndex ?? 0) - charIndex;
  // What was typed while away may have been typed again as well.
  clock.retyped = (clock.retyped ?? 0) + Math.max(0, clock.isBroken ? -wentBack : wentBack);
  clock.seen = [
    ...clock.seen.filter(({ at }) => at > now - LIVE_WINDOW_MS),
    { at: now, charIndex },
  ];
  clock.isBroken = false;
  const [first] = clock.seen;
  if (!first || first.at === now) return 0;
  const speed = wordsPerMinute(Math.max(0, charIndex - first.charIndex), now - first.at);
  return Math.min(speed, FASTEST_WPM);
}

/**
 * The most correct keys that this text can have taken: speed counts those typed again behind a slip
 * as well.
 */
function mostKeys(
  { retyped = 0 }: AttemptClock,
  { length, accuracy, tookMs }: { length: number; accuracy: number; tookMs: number },
): number {
  const seen = length + retyped;
  const slipsPerKey = Math.min(100 / accuracy - 1, MOST_SLIPS_PER_KEY);
  const unseenPerSlip = Math.min((seen / tookMs) * UNSEEN_MS, MOST_UNSEEN);
  const keys = seen * (1 + slipsPerKey * unseenPerSlip);
  return Math.min(keys, 2 * length + MOST_BEYOND_TWICE);
}

/** The claimed speed of a text that ended by now, as far as the room's own clock bears it out. */
export function borneOutSpeed(
  clock: AttemptClock,
  claim: { wpm: number; accuracy: number; length: number; now: number },
): number {
  const { wpm, accuracy, length, now } = claim;
  // Who was away may have come to the end at any moment since.
  const endedAt = clock.isBroken ? (clock.seen.at(-1)?.at ?? clock.openedAt) : now;
  const startedAt = clock.typingSince ?? startedTyping(clock, length, now);
  const tookMs = endedAt - startedAt - DOUBT_MS;
  if (tookMs <= 0) return Math.min(wpm, FASTEST_WPM);
  const fastest = wordsPerMinute(mostKeys(clock, { length, accuracy, tookMs }), tookMs);
  return Math.min(wpm, fastest, FASTEST_WPM);
}
