import type {
  LobbyPlayer,
  PlayerState,
  ThrowdownServerMessage,
} from "@quillfield/validators/throwdowns";
import { type AttemptClock, openAttempt } from "./attempt-clock";

export interface FinishedAttempt {
  wpm: number;
  accuracy: number;
  score: number;
  at: number;
}

/** Somebody with a seat in the room of a race. */
export interface Racer {
  userId: string;
  displayName: string;
  ready: boolean;
  /** Since when no socket of theirs is in the room; null while one is. */
  absentSince: number | null;
  /** Away for so long that nobody waits any more. They may still come back. */
  givenUp: boolean;
  attemptsUsed: number;
  /** Finished for good. */
  done: boolean;
  best: FinishedAttempt | null;
  /** Of the attempt they are at. */
  charIndex: number;
  wpm: number;
  accuracy: number | null;
  clock: AttemptClock;
  /** Over all attempts. */
  furthest: number;
  firstKeyAt: number | null;
  /** How the room last heard that they are doing, for whoever comes in later. */
  told?: ThrowdownServerMessage[];
}

export const createRacer = (userId: string, displayName: string, now: number): Racer => ({
  userId,
  displayName,
  ready: false,
  absentSince: now,
  givenUp: false,
  attemptsUsed: 0,
  done: false,
  best: null,
  charIndex: 0,
  wpm: 0,
  accuracy: null,
  clock: openAttempt(now),
  furthest: 0,
  firstKeyAt: null,
});

/** Puts the racer in front of an untouched text. */
export function beginAttempt(racer: Racer, clock: AttemptClock): void {
  racer.charIndex = 0;
  racer.wpm = 0;
  racer.accuracy = null;
  racer.clock = clock;
}

export const toLobbyPlayer = (racer: Racer): LobbyPlayer => ({
  userId: racer.userId,
  displayName: racer.displayName,
  ready: racer.ready,
  connected: racer.absentSince === null,
  attemptsUsed: racer.attemptsUsed,
  done: racer.done,
});

export const toPlayerState = (racer: Racer): PlayerState => ({
  ...toLobbyPlayer(racer),
  charIndex: racer.charIndex,
  wpm: racer.wpm,
  accuracy: racer.accuracy,
  bestWpm: Math.round(racer.best?.wpm ?? 0),
  bestAccuracy: racer.best?.accuracy ?? null,
});
