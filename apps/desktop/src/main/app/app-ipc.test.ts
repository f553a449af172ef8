/*
 * Calls the mounted IPC handlers through callMain, the way a page would, and checks what they
 * answer and what they let through. The account channels work on preferences that talk to a local
 * service, so its recorded requests show which patches got that far. The window and clipboard
 * channels act on the BrowserWindow and clipboard of the test's own electron module.
 */
import { IPC } from "@quillfield/validators/ipc";
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import Database from "better-sqlite3";
import { expect, test, vi } from "vitest";
import { BrowserWindow, callMain, clipboard } from "../../../test/electron";
import { startService } from "../../../test/service";
import { createApiClient } from "../core/api-client";
import { createAppMeta } from "../core/app-meta";
import { mountAccountIpc } from "./account-ipc";
import { createAccountPreferences } from "./account-preferences";
import { mountConfigIpc } from "./config-ipc";
import { mountWindowIpc } from "./window-ipc";

test("the page learns the addresses of the build and nothing else", async () => {
  mountConfigIpc();
  const config = await callMain(IPC.configGet);
  // Comparing the whole list of keys fails as soon as one more value gets through to the page.
  expect(Object.keys(config as object)).toEqual(["envName", "apiBaseUrl", "webBaseUrl"]);
});

test("preferences are read whole and written by valid patches", async () => {
  const log = vi.spyOn(console, "error").mockReturnValue();
  const { signedFetch, answers, requests } = await startService({
    "GET /api/me/preferences": { json: PREFERENCE_DEFAULTS },
    "PATCH /api/me/preferences": { json: {} },
  });
  mountAccountIpc({
    preferences: createAccountPreferences({
      signedFetch,
      apiGet: createApiClient(signedFetch).apiGet,
      meta: createAppMeta(new Database(":memory:")),
      onChanged() {},
    }),
    identity: { readAccount: async () => null, lastKnownProfiles: () => null },
    signOutEverywhere: async () => true,
    setActiveOrganization: async () => true,
  });
  expect(await callMain(IPC.appPreferences)).toEqual(PREFERENCE_DEFAULTS);
  // A single field isn't a whole set of preferences: the answer fails its schema, so the page gets
  // null and the mismatch is logged once.
  answers["GET /api/me/preferences"] = { json: { theme: "forest" } };
  expect(await callMain(IPC.appPreferences)).toBeNull();
  expect(log).toHaveBeenCalledOnce();

  // Drops the requests of the reads above, so that the list shows what the writes alone cause.
  requests.length = 0;
  expect(await callMain(IPC.appPreferencesSet, {})).toBe(false);
  expect(await callMain(IPC.appPreferencesSet, { unknown: 1 })).toBe(false);
  expect(requests).toEqual([]);
  expect(await callMain(IPC.appPreferencesSet, { theme: "forest" })).toBe(true);
  // A single body also shows that nothing of the two refused patches was kept, since kept choices
  // would have gone out with this send.
  expect(requests.map(({ body }) => body)).toEqual(['{"theme":"forest"}']);
});

test("fullscreen is the state of the window that asks", async () => {
  mountWindowIpc();
  const window = new BrowserWindow();
  const set = (fullscreen: boolean) =>
    callMain(IPC.windowSetFullscreen, { fullscreen }, { window });
  expect(await set(true)).toBe(true);
  expect(await callMain(IPC.windowIsFullscreen, undefined, { window })).toBe(true);
  // No window is passed along here, so the one that is in fullscreen mustn't be the one that
  // answers.
  expect(await callMain(IPC.windowIsFullscreen)).toBe(false);
  // The answer is the state that the window ends up in and not a sign of success, so leaving
  // fullscreen answers false.
  expect(await set(false)).toBe(false);
  window.destroy();
  expect(await set(true)).toBe(false);
});

test("the clipboard takes one line of at most 512 characters", async () => {
  mountWindowIpc();
  const line = "x".repeat(512);
  expect(await callMain(IPC.clipboardWriteText, { text: line })).toBe(true);
  // The first text has 513 characters, one too many; the other two are short and fail for their
  // tab or line break alone.
  for (const text of [`${line}x`, "a\tb", "a\nb"]) {
    expect(await callMain(IPC.clipboardWriteText, { text })).toBe(false);
  }
  expect(clipboard.text).toBe(line);
});
