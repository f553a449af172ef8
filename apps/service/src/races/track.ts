import type { ThrowdownClientMessage } from "@quillfield/validators/throwdowns";
import { borneOutSpeed, followAttempt, isReachable, openNextAttempt } from "./attempt-clock";
import { beginAttempt, type Racer } from "./racer";

type Frame<Type> = Extract<ThrowdownClientMessage, { type: Type }>;

interface Track {
  textLength: number;
  startedAt: number | null;
  deadlineAt: number | null;
}

/** For what was typed in time and is still on its way. */
export const ARRIVAL_MS = 1_000;

/** Takes a racer's position over, unless nobody could be there; answers whether it was taken. */
export function moveRacer(
  racer: Racer,
  { charIndex: claimed, accuracy }: Frame<"progress">,
  { textLength, startedAt, deadlineAt }: Track,
  now: number,
): boolean {
  const charIndex = Math.min(claimed, textLength);
  if (now < (startedAt ?? 0) || now > (deadlineAt ?? now)) return false;
  if (!isReachable(racer.clock, charIndex, now)) return false;
  racer.charIndex = charIndex;
  racer.wpm = followAttempt(racer.clock, charIndex, now);
  racer.accuracy = accuracy ?? null;
  racer.furthest = Math.max(racer.furthest, charIndex);
  if (charIndex > 0) racer.firstKeyAt ??= now;
  return true;
}

/** Counts an attempt that has ended; answers its speed, or null when it doesn't count as one. */
export function finishAttempt(
  racer: Racer,
  { attempt, wpm: claimed, accuracy, charIndex }: Frame<"finish">,
  { textLength, deadlineAt }: Track,
  now: number,
): number | null {
  // A repeated frame must not spend a second try.
  if (attempt !== racer.attemptsUsed + 1) return null;
  const length = Math.min(charIndex ?? textLength, textLength);
  const isWhole = length === textLength;
  const isCutOff = deadlineAt !== null && now >= deadlineAt - ARRIVAL_MS;
  if (!isWhole && !isCutOff) return null;
  if (!isReachable(racer.clock, length, now)) return null;

  const wpm = borneOutSpeed(racer.clock, { wpm: claimed, accuracy, length, now });
  const score = (wpm * accuracy) / 100;
  if (isWhole && score > (racer.best?.score ?? -1)) racer.best = { wpm, accuracy, score, at: now };
  racer.attemptsUsed = attempt;
  racer.furthest = Math.max(racer.furthest, length);
  if (length > 0) racer.firstKeyAt ??= now;
  beginAttempt(racer, openNextAttempt(racer.clock, length, now));
  return wpm;
}
