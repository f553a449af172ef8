/*
 * Checks that the contract's channels are distinct, and that the API made from it orders its
 * groups, shapes payloads and passes pushes on. `setUp` plays the other side: `invoke` records
 * what is sent, and `listeners` holds the subscribed callbacks, so that a test can read the one
 * and fire the other.
 */
import { describe, expect, test, vi } from "vitest";
import { createApi } from "./api";
import { contract, IPC } from "./contract";

const platform = { os: "linux", osVersion: "6.1", arch: "x64" };

function setUp(debugTools = true) {
  const listeners = new Map<string, (payload: unknown) => void>();
  // The rest parameter keeps the number of arguments visible: a call without a payload is recorded
  // as `[channel]` alone.
  const invoke = vi.fn(async (..._sent: unknown[]): Promise<unknown> => "answer");
  const subscribe = (channel: string, listener: (payload: unknown) => void) => {
    listeners.set(channel, listener);
    return () => listeners.delete(channel);
  };
  const api = createApi({ invoke, subscribe, platform, debugTools });
  return { api, invoke, listeners };
}

describe("the contract", () => {
  test("has each call and push on a channel of its own", () => {
    const entries = Object.values(contract).flatMap((group) => Object.values(group));
    // A channel used twice would make the set smaller than the number of entries, and so would two
    // entries that share a key in the table.
    expect(new Set(Object.values(IPC)).size).toBe(entries.length);
    expect(IPC.appOnAccountUpdated).toBe(contract.app.onAccountUpdated.channel);
  });
});

describe("createApi", () => {
  test("keeps the order of the groups, with the debug group last and only where it belongs", () => {
    const groups = Object.keys(setUp().api);
    expect(groups).toEqual(
      (
        "config platform app window clipboard session replay stats game competition league " +
        "dashboard badges library customText academy resources help roadmap languages " +
        "featureFlags ads throwdown presence notifications analytics onboarding debug"
      ).split(" "),
    );
    expect(setUp(false).api).not.toHaveProperty("debug");
  });

  test("turns what a page passes into the payload", async () => {
    const { api, invoke } = setUp();
    await expect(api.session.get("id")).resolves.toBe("answer");
    // A page may hand a function over as a click handler, with the event as an argument.
    await (api.app.me as (event: unknown) => Promise<unknown>)({ type: "click" });
    await api.app.setActiveOrganization(null);
    await api.session.list();
    await api.game.leaderboard("snake");
    await api.game.leaderboard("snake", 5);
    // `toEqual` compares the length of each call, so a payload sent with `me` would fail here. It
    // takes an undefined `limit` for an absent one, though.
    expect(invoke.mock.calls).toEqual([
      [IPC.sessionGet, { sessionId: "id" }],
      [IPC.appMe],
      [IPC.appSetActiveOrganization, { organizationId: null }],
      [IPC.sessionList, {}],
      [IPC.gameLeaderboard, { gameId: "snake" }],
      [IPC.gameLeaderboard, { gameId: "snake", limit: 5 }],
    ]);
  });

  test("hands a listener the payload, and nothing for a signal", () => {
    const { api, listeners } = setUp();
    const onFullscreen = vi.fn();
    const onAccount = vi.fn();
    const stop = api.window.onFullscreenChange(onFullscreen);
    api.app.onAccountUpdated(onAccount);
    listeners.get(IPC.windowOnFullscreenChange)?.({ fullscreen: true });
    listeners.get(IPC.appOnAccountUpdated)?.({ stray: true });
    expect(onFullscreen.mock.calls).toEqual([[{ fullscreen: true }]]);
    // One call with no arguments: the stray payload must not reach the listener of a signal.
    expect(onAccount.mock.calls).toEqual([[]]);
    stop();
    expect(listeners.has(IPC.windowOnFullscreenChange)).toBe(false);
  });
});
