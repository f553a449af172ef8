/*
 * Holds `readMessage` to both of its duties: a long but plausible run comes back unchanged, and a
 * message made to be costly comes back as null after little work. The cases share one envelope and
 * differ in their events and game data.
 */
import { expect, test, vi } from "vitest";
import { readMessage } from "./read-message";

const result = (events: unknown, gameData?: unknown) => ({
  v: 1,
  type: "submitResult",
  id: "1",
  payload: {
    telemetry: {
      profile: "keystroke.v1",
      context: {
        language: "en",
        keyboardLayout: "qwerty",
        inputModality: "keyboard",
        startedAtEpochMs: 1,
      },
      events,
    },
    gameData,
  },
});
const key = { kind: "keystroke", expected: "a", actual: "a", atMs: 1, correct: true };

// At five characters a word that is 500 keys a minute, or 30,000 in an hour.
test("an hour at a hundred words a minute is read", () => {
  const events = Array.from({ length: 30_000 }, () => ({ ...key }));
  expect(readMessage(result(events))).toEqual(result(events));
});

/**
 * Twice the 10,000 fields that a single record may have.
 */
const fields = Object.fromEntries(Array.from({ length: 20_000 }, (_, index) => [index, null]));

test.each([
  ["two million elements", () => result(Array(2_000_000).fill(0))],
  ["elements that are all faulty", () => result(Array(300_000).fill(0))],
  [
    "an endless name",
    () => result([], { schema: "a", version: 1, data: { ["x".repeat(3e6)]: 1 } }),
  ],
  ["too many fields", () => result([], { schema: "a", version: 1, data: fields })],
])("a message with %s is refused before it is read through", (_name, make) => {
  vi.spyOn(console, "warn").mockReturnValue();
  // Made before the clock is read, so that building it isn't counted. The limit is in
  // microseconds: one second.
  const message = make();
  // What this thread works: other programs don't count.
  const before = process.threadCpuUsage();
  expect(readMessage(message)).toBeNull();
  // Reading them through takes several times as long.
  expect(process.threadCpuUsage(before).user).toBeLessThan(1_000_000);
});
