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
  /** How far the caret was seen to go back, in all. Absent in races kept by an earlier version. */
  retyped?: number;
  /** The racer was away since the last position, and may have typed all the while. */
  isBroken: boolean;
}

const LIVE_WINDOW_MS = 10_000;
/** Who comes further than this without a word was silent while typing. */
const LONGEST_SILENCE_MS = 1_000;
/** A client's clock may be off by half a second unnoticed, and messages take their time. */
const DOUBT_MS = 750;
/** Correct keys that a slip costs a second time at most, without the caret being seen to go back. */
const RETYPED_UNSEEN = 5;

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

/** Whether anybody could have come this far since the attempt began. */
export const isReachable = ({ openedAt }: AttemptClock, charIndex: number, now: number) =>
  charIndex <= keysWithin(now - openedAt + DOUBT_MS);

/** Between two attempts racers are silent as well: only how far they came by now tells. */
const startedTyping = (
  { untouchedAt, isBroken }: AttemptClock,
  charIndex: number,
  now: number,
): number => (charIndex > keysWithin(LONGEST_SILENCE_MS) && !isBroken ? untouchedAt : now);

/** Notes a position and answers the speed over the last ten seconds. */
export function followAttempt(clock: AttemptClock, charIndex: number, now: number): number {
  // Also in the middle of an attempt: an app that was started again begins it afresh.
  if (charIndex === 0) Object.assign(clock, { ...openAttempt(now), openedAt: clock.openedAt });
  else clock.typingSince ??= startedTyping(clock, charIndex, now);
  const former = clock.seen.at(-1)?.charIndex ?? 0;
  clock.retyped = (clock.retyped ?? 0) + Math.max(0, former - charIndex);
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
function mostKeys({ retyped = 0 }: AttemptClock, length: number, accuracy: number): number {
  const slipsPerKey = 100 / accuracy - 1;
  const share = 1 - RETYPED_UNSEEN * slipsPerKey;
  return share > 0 ? (length + retyped) / share : Number.POSITIVE_INFINITY;
}

/** The claimed speed of a text that ended by now, as far as the room's own clock bears it out. */
export function borneOutSpeed(
  clock: AttemptClock,
  claim: { wpm: number; accuracy: number; length: number; now: number },
): number {
  const { wpm, accuracy, length, now } = claim;
  // Who was away may have come to the end at any moment since.
  const endedAt = clock.isBroken ? (clock.seen.at(-1)?.at ?? clock.openedAt) : now;
  const startedAt = clock.typingSince ?? startedTyping(clock, length, endedAt);
  const tookMs = endedAt - startedAt - DOUBT_MS;
  const keys = mostKeys(clock, length, accuracy);
  const fastest = tookMs > 0 ? wordsPerMinute(keys, tookMs) : FASTEST_WPM;
  return Math.min(wpm, fastest, FASTEST_WPM);
}
