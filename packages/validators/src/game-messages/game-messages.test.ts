/*
 * Runs whole messages through GameToHost to pin which ones a host can read and which ones fail to
 * parse, including values just at and just past a limit.
 */
import { expect, test } from "vitest";
import { GameToHost } from ".";

/**
 * The two numbers are separate: `v` must equal the wire version, while `sdkVersion` may be any
 * whole number from 0. Hence 1 and 2 pass, but 2 and 1 don't.
 */
const hello = (v: number, sdkVersion: number, telemetryProfile: string) => ({
  v,
  type: "hello",
  payload: { sdkVersion, gameId: "snake", capabilities: { telemetryProfile } },
});
const request = (payload: unknown) => ({ v: 1, type: "request", id: "1", payload });

test.each([
  [hello(1, 2, "keystroke.v1"), true],
  [hello(2, 1, "keystroke.v1"), false],
  [hello(1, 1, "other"), false],
  [request({ op: "submitScore", score: 1_000_000_000 }), true],
  [request({ op: "submitScore", score: 1_000_000_001 }), false],
  [request({ op: "submitScore", score: 1, accuracy: 101 }), false],
  [request({ op: "getLeaderboard", limit: 101 }), false],
  // The host answers this one as too large; a refused message would get no answer at all.
  [request({ op: "saveData", data: "a".repeat(70_000) }), true],
  [request({ op: "unknown" }), false],
])("message %# parses as it should", (message, passes) => {
  expect(GameToHost.safeParse(message).success).toBe(passes);
});
