/*
 * Checks how frames from the room are folded into the race state, by running short sequences of
 * them from the initial state. The builders at the top share one lobby snapshot and one player,
 * and `after` folds the frames in the order given, so that a case reads as the story of what the
 * room sent. The cases cover defaults, the screen that follows, the typing flag and the user's own
 * row.
 */
import type { ThrowdownServerMessage } from "@quillfield/validators/throwdowns";
import { expect, test } from "vitest";
import { initialRaceState, type RaceState } from "./race-state";
import { reduceThrowdown } from "./reduce-throwdown";

const player = { userId: "ada", displayName: "Ada", ready: true, connected: true };
const lobby = {
  type: "lobby",
  status: "waiting",
  hostId: "ada",
  maxPlayers: 4,
  attempts: 2,
  players: [player],
  serverNow: 1,
  startBehaviour: "scheduled",
  startPolicy: "exact",
  scheduledStartAt: 9,
  waitingRetryAt: 12,
} as const satisfies ThrowdownServerMessage;

/**
 * Status, position and `done` are what a snapshot's choice between track and lobby depends on, so
 * these can be varied. A `done` that is left out stays undefined and has to be read as false.
 */
const stateFrame = (status: RaceState["status"], charIndex = 0, done?: boolean) =>
  ({
    ...lobby,
    type: "state",
    status,
    you: { ...player, done, charIndex, wpm: 0, accuracy: null, bestWpm: 0, bestAccuracy: null },
    startedAt: 5,
    textBody: "text",
  }) satisfies ThrowdownServerMessage;

const start = { type: "race_start", totalAttempts: 2, startedAt: 5, serverNow: 1 } as const;
const progress = (charIndex: number) =>
  ({ type: "progress", userId: "ada", charIndex, wpm: 50 }) as const;
const attempt = {
  type: "player_attempt",
  userId: "ada",
  attemptsUsed: 1,
  wpm: 61,
  accuracy: 97,
  bestWpm: 60,
} as const;
const results: ThrowdownServerMessage = { type: "results", standings: [] };

const after = (...frames: ThrowdownServerMessage[]) =>
  frames.reduce(reduceThrowdown, initialRaceState());

test("a snapshot without the newer fields has their defaults", () => {
  const timed = { ...lobby, mode: "timed", raceDurationMs: 60_000, raceDeadlineAt: 8 } as const;
  // The second snapshot lacks what the first one set, so the test fails if old values are carried
  // over instead of falling back to the defaults.
  const state = after(timed, lobby);
  expect(state).toMatchObject({
    phase: "lobby",
    mode: "wait_for_all",
    raceDurationMs: null,
    raceDeadlineAt: null,
    waitingRetryAt: 12,
    players: [{ ...player, attemptsUsed: 0, done: false }],
  });
});

test.each<[string, ThrowdownServerMessage[], RaceState["phase"], boolean]>([
  ["a late one watches", [stateFrame("racing")], "lobby", false],
  ["one who was typing goes on", [stateFrame("racing", 12)], "race", true],
  ["one who has finished watches", [stateFrame("racing", 12, true)], "lobby", false],
  ["who was in the room starts", [lobby, start], "race", true],
  ["a snapshot leaves the track alone", [start, lobby], "race", true],
  ["who reconnects before the first key stays", [start, stateFrame("racing")], "race", true],
  ["results stay", [results, lobby, stateFrame("complete")], "results", false],
  ["an ended race alone shows nothing", [stateFrame("expired")], "idle", false],
  ["why it was cancelled is kept", [{ type: "cancelled", reason: "storm" }], "cancelled", false],
])("%s", (_case, frames, phase, entered) => {
  expect(after(...frames)).toMatchObject({ phase, entered });
});

test("a spell of typing lasts until the attempt ends", () => {
  const typing = (...frames: ThrowdownServerMessage[]) => after(...frames).live.get("ada")?.typing;
  expect(typing(progress(0))).toBe(false);
  // The first frame moves the bar from 0 to 5 and begins the spell; the second doesn't move it but
  // must not end the spell either.
  expect(typing(progress(5), progress(5))).toBe(true);
  // The attempt ends the spell but leaves the bar at 5. Another 5 is then no movement, while the 0
  // in the next case is, and begins a new spell.
  expect(typing(progress(5), attempt, progress(5))).toBe(false);
  expect(typing(progress(5), attempt, progress(0))).toBe(true);
  expect(typing(progress(5), start)).toBeUndefined();
  // An attempt by somebody without a bar must not create one.
  expect(typing(attempt)).toBeUndefined();
});

test("what a player has done shows in the room and in the user's own row", () => {
  const state = after(stateFrame("racing"), attempt, { type: "player_done", userId: "ada" });
  const done = { attemptsUsed: 1, done: true };
  expect(state).toMatchObject({ players: [done], you: { ...done, bestWpm: 60, wpm: 0 } });
  // A frame of an unknown type has to give back the very same object, not an equal copy.
  expect(reduceThrowdown(state, { type: "news" } as never)).toBe(state);
});
