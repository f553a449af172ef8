import { signIn, startTestService } from "@quillfield/service/testing";
import { IPC } from "@quillfield/validators/ipc";
import type { ThrowdownCreateResult } from "@quillfield/validators/throwdowns";
import { expect, onTestFinished, test, vi } from "vitest";
import { app, BrowserWindow, callMain } from "../../../test/electron";
import type { AppContext } from "../app-context";
import { createSignedFetch, createSignedWsHeaders, socketUrl } from "../core/signed-fetch";
import { mountLeagueIpc } from "../leagues/leagues-ipc";
import { startPresence } from "../presence/start-presence";
import { startThrowdowns } from "./start-throwdowns";

async function startPage() {
  const service = await startTestService();
  const cookie = await signIn(service, "ada");
  const identity = {
    apiBaseUrl: service.url,
    protocolScheme: "quillfield-local",
    accessHeaders: {},
    getCookie: () => cookie,
  };
  // Shared by the test and the features, so a listener added later still hears what presence
  // receives.
  const presenceListeners: AppContext["presenceListeners"] = new Set();
  const context = {
    signedFetch: createSignedFetch(identity),
    socketUrl: (path: string) => socketUrl(path, service.url),
    signedWsHeaders: createSignedWsHeaders(identity),
    presenceListeners,
  } as AppContext;
  mountLeagueIpc(context);
  // The order matters to `signOut` below, which takes the throwdown hooks by index 0.
  const hooks = [startThrowdowns(context), startPresence(context)];
  // The features stop first, so that their sockets are closed before the service goes.
  onTestFinished(async () => {
    for (const { stop } of hooks) stop?.();
    await service.close();
  });
  const window = new BrowserWindow();
  // Pushes arrive in their own time, hence the polling. Only the given fields of a frame have to
  // match.
  const see = (channel: string, frame: object) =>
    vi.waitFor(() =>
      expect(window.received).toContainEqual([channel, expect.objectContaining(frame)]),
    );
  return { see, presenceListeners, signOut: () => hooks[0]?.onSignedOut?.() };
}

test("the page makes a race, waits in its lobby and leaves it", async () => {
  const { see, presenceListeners, signOut } = await startPage();
  const heard = vi.fn();
  presenceListeners.add(heard);
  await see(IPC.presenceOnMessage, { type: "roster" });
  expect(heard).toHaveBeenCalledOnce();
  expect(await callMain(IPC.presenceSnapshot)).toEqual({ online: [expect.any(String)] });

  const { id: leagueId } = (await callMain(IPC.leagueCreate, { name: "Friday" })) as { id: string };
  const race = { title: "Heat", textSource: "custom", textBody: "some words", leagueId };
  const created = (await callMain(IPC.throwdownCreate, race)) as ThrowdownCreateResult;
  const throwdownId = created.id;
  // A race made in a league is listed under that league and not in the general feed.
  expect(await callMain(IPC.throwdownFeed)).toMatchObject({ throwdowns: [] });
  expect(await callMain(IPC.leagueFeed)).toMatchObject({ leagues: [{ throwdowns: [{}] }] });
  expect(await callMain(IPC.throwdownLive, { ids: [] })).toEqual({ throwdowns: [] });
  expect(await callMain(IPC.throwdownLive, { ids: [throwdownId] })).toMatchObject({
    throwdowns: [{ status: "waiting" }],
  });

  const connect = (displayName: string) =>
    callMain(IPC.throwdownConnect, { throwdownId, displayName });
  // A name of 65 characters fails the input check and gets the channel's empty answer, `false`,
  // before any socket is opened.
  expect([await connect("A".repeat(65)), await connect("Ada")]).toEqual([false, true]);
  await see(IPC.throwdownOnMessage, { type: "state", textBody: "some words" });
  const ready = { throwdownId, message: { type: "ready", ready: true } };
  expect(await callMain(IPC.throwdownSend, ready)).toBe(true);
  // The connection has just taken `ready`, so the `false` here is due to the negative index and
  // not to a missing socket.
  const unreal = { throwdownId, message: { type: "progress", charIndex: -1, wpm: 0 } };
  expect(await callMain(IPC.throwdownSend, unreal)).toBe(false);
  // Signing out and closing the last window both end in `race.close`, so the next send fails at
  // once. Connecting again must work after either, though the socket needs a moment to open.
  for (const goAway of [signOut, () => app.emit("window-all-closed")]) {
    goAway();
    expect(await callMain(IPC.throwdownSend, ready)).toBe(false);
    await connect("Ada");
    await vi.waitFor(async () => expect(await callMain(IPC.throwdownSend, ready)).toBe(true));
  }

  const patch = (title: string) => callMain(IPC.throwdownPatch, { throwdownId, title });
  expect([await patch("Final"), await patch("")]).toEqual([true, false]);
  expect(await callMain(IPC.throwdownDelete, { throwdownId })).toBe(true);
  // Once deleted, the race answers `null` instead of its details.
  expect(await callMain(IPC.throwdownDetail, { throwdownId })).toBeNull();
});
