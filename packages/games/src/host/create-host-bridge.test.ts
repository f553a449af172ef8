// @vitest-environment jsdom
import { useAccount, usePreferences } from "@quillfield/app-state";
import { FRAME_CLOSED } from "@quillfield/validators/game-messages";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { createHostBridge } from "./create-host-bridge";

/**
 * A row as the service gives it, with `userName`.
 */
const row = {
  rank: 1,
  userName: "Ada",
  score: 7,
  wpm: null,
  accuracy: null,
  achievedAt: 1,
  isViewer: true,
};
/**
 * The game gets the same figures but `displayName` in place of `userName`; deriving one row from
 * the other keeps the two alike.
 */
const { userName: displayName, ...figures } = row;
const wireRow = { ...figures, displayName };
const saved = { ok: true, data: "x", updatedAt: 1 };
/**
 * The defaults succeed, except `clearScore`, which the test of refusals relies on. Tests that need
 * another answer set it for one call only.
 */
const game = {
  submitScore: vi.fn(async () => ({ ok: true, accepted: true, best: row, total: 1 })),
  leaderboard: vi.fn(async () => ({ entries: [row], me: null, total: 1 })),
  myScore: vi.fn(async () => ({ me: row, total: 1 })),
  clearScore: vi.fn(async () => ({ ok: false })),
  loadData: vi.fn(async () => saved),
  saveData: vi.fn(async () => saved),
  saveRun: vi.fn(async () => ({ ok: true, runId: "1", skillScores: [] })),
};
const session = { save: vi.fn(async () => true) };
/**
 * Holds the listener that the bridge registers, so that a test can report a window change itself.
 */
let tellFullscreen = (_change: unknown) => {};

/**
 * Opens a bridge on a real jsdom frame, since the bridge compares each sender with the frame's
 * window. `postMessage` is replaced, so answers are only recorded. Each call has its own frame,
 * recorded answers and request ids.
 */
function open(onFlood?: () => void) {
  const iframe = document.body.appendChild(document.createElement("iframe"));
  const frame = iframe.contentWindow as Window;
  const posted = vi.spyOn(frame, "postMessage").mockReturnValue();
  const { destroy } = createHostBridge({ iframe, gameId: "one", onQuit() {}, onFlood });
  // Dispatching is synchronous, and the bridge runs up to its first await within it. What needs no
  // await, such as the answer to a hello, can be checked on the next line.
  const say = (data: unknown, source: Window | null = frame) =>
    window.dispatchEvent(new MessageEvent("message", { source, data: JSON.stringify(data) }));
  const answers = () => posted.mock.calls.map(([message]) => message);
  let requests = 0;
  return {
    iframe,
    destroy,
    say,
    answers,
    // Looks for the response by its id, because other messages may lie between: `setHostMusic`,
    // for one, changes a preference, which makes the bridge post its settings as well.
    async ask(payload: unknown) {
      const id = String(++requests);
      say({ v: 1, type: "request", id, payload });
      const answer = () =>
        answers().find((message) => message.type === "response" && message.id === id);
      await vi.waitFor(() => expect(answer()).toBeDefined());
      return answer().payload;
    },
  };
}

/**
 * Names game "two" although the bridge is opened for "one", so the host has to go by its own id.
 */
const hello = (sdkVersion: number) => ({
  v: 1,
  type: "hello",
  payload: { sdkVersion, gameId: "two", capabilities: { telemetryProfile: "keystroke.v1" } },
});

// Has to be in place before `open`, as the bridge takes its functions from the api when it is
// created.
beforeEach(() => {
  window.api = {
    game,
    session,
    app: { preferencesSet: async () => {} },
    window: {
      setFullscreen: async (on: boolean) => on,
      onFullscreenChange(listener: typeof tellFullscreen) {
        tellFullscreen = listener;
        return () => {};
      },
    },
  } as never;
});
afterEach(() => {
  // Bridges that a test left open still listen, but a removed frame has no window, so they post
  // nowhere.
  document.body.replaceChildren();
  // Clears the recorded calls and leaves the default answers above in place.
  vi.clearAllMocks();
  vi.useRealTimers();
});

describe("the host", () => {
  test("tells a game what it may know, and an older or newer one to update", () => {
    // The spaces show that the name is trimmed, and the id must not turn up anywhere in what is
    // posted.
    useAccount.setState({ me: { user: { id: "secret", name: " Ada " } } as never });
    const { say, answers } = open();
    say(hello(1));
    say(hello(2));
    const settings = {
      soundEnabled: true,
      volume: 0.7,
      keyboardLayout: "qwerty",
      fullscreenPreferred: false,
      musicEnabled: true,
    };
    expect(answers()).toEqual([
      {
        v: 1,
        type: "ready",
        payload: expect.objectContaining({ settings, player: { displayName: "Ada" } }),
      },
      { v: 1, type: "reject", payload: { reason: "update_required" } },
    ]);
    expect(JSON.stringify(answers())).not.toContain("secret");
  });

  test("answers nobody but the game, and only what the protocol has", () => {
    const { say, answers, destroy, iframe } = open();
    say(hello(1), window);
    say({ ...hello(1), v: 2 });
    say({ v: 1, type: "request", id: "1", payload: { op: "readFile" } });
    say("hello");
    iframe.remove();
    // A removed frame's `contentWindow` is null as well, so this source would equal it. The bridge
    // has to drop events without a source before it compares the two.
    say(hello(1), null);
    destroy();
    expect(answers()).toEqual([]);
  });

  test("pushes changed settings and the window's full screen until the game closes", () => {
    const { answers, destroy } = open();
    usePreferences.getState().set("gameVolume", 0.2);
    tellFullscreen({ fullscreen: true });
    // Fails the check of the payload and must not be passed on, hence the single fullscreen
    // message below.
    tellFullscreen({});
    destroy();
    // Shows that nothing is pushed after closing, and also puts back the volume that the first
    // test expects, since the store is shared.
    usePreferences.getState().set("gameVolume", 0.7);
    expect(answers()).toEqual([
      { v: 1, type: "settings", payload: expect.objectContaining({ volume: 0.2 }) },
      { v: 1, type: "fullscreen", payload: { fullscreen: true } },
    ]);
  });
});

describe("a request", () => {
  test.each([
    [
      { op: "submitScore", score: 7 },
      { accepted: true, best: wireRow, total: 1 },
    ],
    [
      { op: "getLeaderboard", limit: 5 },
      { entries: [wireRow], me: null, total: 1 },
    ],
    [{ op: "getMyScore" }, { me: wireRow, total: 1 }],
    [{ op: "loadData" }, { data: "x", updatedAt: 1 }],
    [{ op: "setFullscreen", on: true }, { fullscreen: true }],
    [{ op: "setHostMusic", on: false }, { on: false }],
  ])("%j is answered for the game that is open", async (payload, result) => {
    expect(await open().ask(payload)).toEqual({ ok: true, result });
    // Gathers the first argument of every call to the service. Whatever the game asked, that must
    // be the host's "one" or a score filed under it; operations that don't reach the service add
    // nothing.
    const asked = Object.values(game).flatMap((call) => call.mock.calls as unknown[][]);
    for (const [about] of asked) expect(["one", { gameId: "one", score: 7 }]).toContainEqual(about);
  });

  test("that the service can't answer is refused", async () => {
    const { ask } = open();
    const unavailable = { ok: false, error: "unavailable" };
    game.submitScore.mockResolvedValueOnce({ ok: false } as never);
    expect(await ask({ op: "submitScore", score: 1 })).toEqual(unavailable);
    expect(await ask({ op: "clearMyScore" })).toEqual(unavailable);
    // A thrown error has to look like any other refusal, so its text doesn't reach the game.
    game.loadData.mockRejectedValueOnce(new Error("the database is gone"));
    expect(await ask({ op: "loadData" })).toEqual(unavailable);
  });

  test("to save waits its turn, and takes no more than fits", async () => {
    // Comes before `open`, because the bridge keeps the `Date.now` it finds when created. Only
    // Date is faked, so the allowances go on with the real clock.
    vi.useFakeTimers({ toFake: ["Date"] });
    const { ask } = open();
    const save = async (data: string) => (await ask({ op: "saveData", data })).error ?? "saved";
    // The limit counts bytes, and "é" takes two in UTF-8: 32,769 of them make 65,538 and are
    // refused, 32,768 make 65,536 and fit. The refused save doesn't use up the turn, as the next
    // one passes at once.
    expect(await save("é".repeat(32_769))).toBe("too_large");
    expect(await save("é".repeat(32_768))).toBe("saved");
    vi.setSystemTime(Date.now() + 1_500);
    expect(await save("x")).toBe("rate_limited");
    // Two seconds after the last save that went through. The refusal at 1.5 seconds didn't start
    // the wait anew.
    vi.setSystemTime(Date.now() + 500);
    expect(await save("x")).toBe("saved");
    expect(game.saveData).toHaveBeenCalledTimes(2);
  });
});

describe("a hostile game", () => {
  // One correct keystroke in a run that claims to last this long: the time of the closing event
  // sets the length.
  const typed = (seconds: number) => ({
    profile: "keystroke.v1",
    context: {
      language: "en",
      keyboardLayout: "qwerty",
      inputModality: "keyboard",
      startedAtEpochMs: 1,
    },
    events: [
      { kind: "stimulus", id: "1", expected: "ab", shownAtMs: 0, grain: "text" },
      { kind: "keystroke", stimulusId: "1", expected: "a", actual: "a", atMs: 0, correct: true },
      { kind: "control", action: "complete", atMs: seconds * 1_000 },
    ],
  });
  const result = (id: string, payload: object) => ({ v: 1, type: "submitResult", id, payload });

  test("forges no score beyond the bounds, and no practice that nobody had time for", async () => {
    const warn = vi.spyOn(console, "warn").mockReturnValue();
    const { say, answers } = open();
    say(result("1", { telemetry: typed(1), score: 1e12 }));
    say({ v: 1, type: "request", id: "2", payload: { op: "submitScore", score: -1 } });
    // Claims an hour in a bridge opened a moment ago. The run is still acknowledged, but its
    // practice isn't saved. The two messages before it are out of bounds and get no answer, so
    // this one comes first.
    say(result("3", { telemetry: typed(3_600), score: 5 }));
    await vi.waitFor(() => expect(answers()).toHaveLength(1));
    expect(answers()[0]).toEqual({ v: 1, type: "resultAck", id: "3", payload: { ok: true } });
    expect(session.save).not.toHaveBeenCalled();
    expect(warn).toHaveBeenCalledWith(expect.stringContaining("longer"), { gameId: "one" });
    const [shown, key, end] = typed(1).events;
    // 26 keystrokes in a claimed second, or 312 words a minute at five characters a word. The
    // length passes here, so the speed alone is refused.
    const events = [{ ...shown, expected: "a".repeat(26) }, ...Array(26).fill(key), end];
    say(result("4", { telemetry: { ...typed(1), events } }));
    await vi.waitFor(() => expect(answers()).toHaveLength(2));
    expect(session.save).not.toHaveBeenCalled();
    expect(warn).toHaveBeenCalledWith(expect.stringContaining("faster"), { gameId: "one" });
    // The same second with a single key is saved, which shows that the refusals above came from
    // the claims.
    say(result("5", { telemetry: typed(1) }));
    await vi.waitFor(() => expect(session.save).toHaveBeenCalledOnce());
  });

  test("puts no speed on the board that nobody types at", async () => {
    const { ask } = open();
    // The speed of 999 is left out while its score is still filed.
    for (const wpm of [120, 999]) await ask({ op: "submitScore", score: 7, wpm, accuracy: 98 });
    const score = { gameId: "one", score: 7, accuracy: 98 };
    expect(game.submitScore.mock.calls).toEqual([[{ ...score, wpm: 120 }], [score]]);
  });

  test("floods neither the disk nor the service, and is told so", async () => {
    const { say, answers } = open();
    for (let count = 0; count < 50; count += 1) {
      say(result(`r${count}`, { telemetry: typed(0) }));
      say({ v: 1, type: "request", id: `q${count}`, payload: { op: "getMyScore" } });
    }
    // Refused messages are answered too, so 100 answers come back. At once 5 results and 30
    // requests pass, which leaves about 65 refused; the bounds below allow for what the real clock
    // adds meanwhile.
    await vi.waitFor(() => expect(answers()).toHaveLength(100));
    expect(game.saveRun.mock.calls.length).toBeLessThan(8);
    expect(game.myScore.mock.calls.length).toBeLessThan(35);
    const refused = answers().filter(({ payload }) => payload.error === "rate_limited");
    expect(refused.length).toBeGreaterThan(55);
  });

  test("is given up when it sends without end, or more than can be read", () => {
    const warn = vi.spyOn(console, "warn").mockReturnValue();
    const onFlood = vi.fn();
    const { say, answers } = open(onFlood);
    say({ v: 1, type: "request", id: "1", payload: { op: "saveData", data: "x".repeat(3e6) } });
    expect(warn).toHaveBeenCalledOnce();
    // The allowance is 1,000 at once and 300 more a second, so it runs out on the way. Giving up
    // removes the listener, which is why the rest can't report a second flood and the hello after
    // it stays unanswered.
    for (let count = 0; count < 3_000; count += 1) say({ v: 1, type: "live", payload: {} });
    expect(onFlood).toHaveBeenCalledOnce();
    say(hello(1));
    expect(answers()).toEqual([]);
  });

  test("is given up when its relay has closed it", () => {
    const onFlood = vi.fn();
    const { iframe } = open(onFlood);
    const source = iframe.contentWindow;
    // Dispatched by hand, since `say` would wrap the text in JSON quotes and the bridge compares
    // it before parsing.
    window.dispatchEvent(new MessageEvent("message", { source, data: FRAME_CLOSED }));
    expect(onFlood).toHaveBeenCalledOnce();
  });

  test("is given up when it writes past its relay, and nothing of that is read", () => {
    const onFlood = vi.fn();
    const { iframe } = open(onFlood);
    // A frame inside the relay's, so its window isn't the one that the bridge listens to.
    const source = iframe.contentDocument?.body.appendChild(document.createElement("iframe"));
    const unpack = vi.fn();
    // Each counts as 100 of the 1,000 allowed, so ten pass unread and the eleventh ends it. The
    // getter takes the place of the event's data and would record any reading.
    for (let count = 0; count < 20; count += 1) {
      const event = new MessageEvent("message", { source: source?.contentWindow ?? null });
      window.dispatchEvent(Object.defineProperty(event, "data", { get: unpack }));
    }
    expect(onFlood).toHaveBeenCalledOnce();
    expect(unpack).not.toHaveBeenCalled();
  });

  test("is given up when its messages take too long to read", () => {
    vi.useFakeTimers({ toFake: ["performance"] });
    const onFlood = vi.fn();
    const { iframe, answers } = open(onFlood);
    const unpack = vi.fn(() => {
      // Each reading costs 900 of 2,000 milliseconds, and 90 come back meanwhile. The first leaves
      // 1,100, the second 290; the third finds 380, too few. Hence three readings and two answers.
      vi.advanceTimersByTime(900);
      return JSON.stringify(hello(1));
    });
    for (let count = 0; count < 5; count += 1) {
      const event = new MessageEvent("message", { source: iframe.contentWindow });
      window.dispatchEvent(Object.defineProperty(event, "data", { get: unpack }));
    }
    expect(onFlood).toHaveBeenCalledOnce();
    expect([unpack.mock.calls.length, answers().length]).toEqual([3, 2]);
  });
});
