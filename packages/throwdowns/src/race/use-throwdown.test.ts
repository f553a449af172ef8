// @vitest-environment jsdom
import { analytics } from "@quillfield/analytics";
import type { ThrowdownServerMessage } from "@quillfield/validators/throwdowns";
import { beforeEach, expect, test, vi } from "vitest";
import { useServerClock } from "../time/use-server-clock";
import { enterRace, followRace, leaveRace } from "./race-room";
import { useThrowdown } from "./use-throwdown";

/**
 * `send` fails softly by default, resolving to false. `onMessage` only records its listener, which
 * the tests then call to play the room.
 */
const api = {
  connect: vi.fn(async () => true),
  disconnect: vi.fn(async () => true),
  send: vi.fn(async () => false),
  onMessage: vi.fn<(listener: (frame: ThrowdownServerMessage) => void) => () => void>(),
};

beforeEach(() => {
  vi.clearAllMocks();
  window.api = { throwdown: api } as never;
  useThrowdown.getState().reset();
});

test("a race is entered once the former one is left, whatever the user's name", async () => {
  // The name is trimmed and then cut: 120 letters become 64. One made of spaces alone is empty
  // after trimming and becomes "Player".
  await enterRace("a", `  ${"Ada".repeat(40)}`);
  await enterRace("b", "  ");
  expect(api.connect.mock.calls).toEqual([
    [{ throwdownId: "a", displayName: "Ada".repeat(40).slice(0, 64) }],
    [{ throwdownId: "b", displayName: "Player" }],
  ]);
  expect(api.disconnect.mock.calls).toEqual([[{ throwdownId: "a" }]]);
  // A send that throws must not keep the user in the race: the connection is still closed and the
  // active id cleared.
  api.send.mockRejectedValueOnce(new Error("closing"));
  await leaveRace();
  expect(api.disconnect).toHaveBeenLastCalledWith({ throwdownId: "b" });
  expect(useThrowdown.getState().activeId).toBeNull();
});

test("a clock that is ten minutes wrong starts at the same instant, also once it is set right", () => {
  vi.useFakeTimers({ now: 1_000_000 });
  // The machine says 1,000,000 while the room says 1,600,000, a skew of 600,000. Five seconds on,
  // 1,005,000 plus the skew is 1,605,000, exactly the start.
  const truth = Date.now() + 600_000;
  const start = { type: "race_start", totalAttempts: 1, startedAt: truth + 5_000 } as const;
  useThrowdown.getState().applyMessage({ ...start, serverNow: truth });
  vi.advanceTimersByTime(5_000);
  expect(useServerClock.getState().now()).toBe(start.startedAt);
  const { setFromServerNow, now } = useServerClock.getState();
  // This reading is only 499 ms off the known skew, and the skew stays as it was, so small delays
  // don't shake a countdown.
  setFromServerNow(Date.now() + 600_499);
  expect(useServerClock.getState().skewMs).toBe(600_000);
  vi.setSystemTime(truth);
  // Now the machine's clock has been set right, and the old skew is ten minutes out. So large a
  // difference must be taken over, leaving a skew of -20.
  setFromServerNow(truth - 20);
  expect(now()).toBe(truth - 20);
  vi.useRealTimers();
});

test("a finish is reported once, and the race is forgotten with its user", () => {
  const stopListening = vi.fn();
  api.onMessage.mockReturnValueOnce(stopListening);
  const track = vi.spyOn(analytics, "track");
  const stop = followRace();
  const { applyMessage } = useThrowdown.getState();
  const own = { userId: "ada", displayName: "Ada", finishRank: 2, wpm: 50, accuracy: 98 };
  const results: ThrowdownServerMessage = { type: "results", standings: [own] };
  // `you` is still null, so no standing is the user's and nothing is tracked. The next results
  // arrive during a race and are tracked; the third find the phase already at "results" and are
  // not.
  applyMessage(results);
  useThrowdown.setState({ phase: "race", you: { userId: "ada" } as never });
  applyMessage(results);
  applyMessage(results);
  expect(track.mock.calls).toEqual([["throwdown_race_finished", { position: 2 }]]);
  stop();
  expect(stopListening).toHaveBeenCalledOnce();
  expect(useThrowdown.getState()).toMatchObject({ phase: "idle", you: null });
});

test.each([
  ["waiting", false, "lobby"],
  ["racing", false, "race"],
  ["racing", true, "lobby"],
] as const)("a page loaded again in a race (%s, done: %s) shows the %s", (status, done, phase) => {
  const lobby = { type: "lobby", status, players: [], serverNow: 1 };
  // At position 0 the reducer alone would show a newcomer the lobby, so the second row checks that
  // a reload brings back somebody who was in the race but hadn't typed.
  const you = { userId: "ada", charIndex: 0, done };
  const hear = (frame: object) => api.onMessage.mock.lastCall?.[0](frame as ThrowdownServerMessage);

  const leavePage = followRace();
  hear(lobby);
  // Until a race has been entered, frames are not applied; the reducer would otherwise have moved
  // on to the lobby.
  expect(useThrowdown.getState().phase).toBe("idle");
  void enterRace("friday", "Ada");
  hear(lobby);
  // A page that is loaded again says no farewell.
  const kept = { ...sessionStorage };
  leavePage();
  expect(sessionStorage).toHaveLength(0);
  // Stopping has emptied the storage, which a real reload wouldn't do, so the copy taken before is
  // put back.
  for (const [key, value] of Object.entries(kept)) sessionStorage.setItem(key, value);

  const stop = followRace();
  // One call comes from enterRace and the other from following again, which finds the race in the
  // storage without being told its id.
  expect(api.connect).toHaveBeenCalledTimes(2);
  hear({ ...lobby, type: "state", you, startedAt: 1, textBody: "so be it" });
  expect(useThrowdown.getState()).toMatchObject({ activeId: "friday", phase });
  // Once the results are in, nothing is kept, so a later load has no finished race to go back to.
  hear({ type: "results", standings: [] });
  expect(sessionStorage).toHaveLength(0);
  stop();
});
