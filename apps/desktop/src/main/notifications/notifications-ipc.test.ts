/*
 * Tests of the notification channels, the flashing of a window and, at the end, the language list.
 * They contrast two ways to treat a row that can't be read: the notification feed drops that row,
 * while the languages lose the whole list.
 */
import { IPC } from "@quillfield/validators/ipc";
import { expect, test } from "vitest";
import { BrowserWindow, callMain } from "../../../test/electron";
import { startService } from "../../../test/service";
import { mountLanguagesIpc } from "../languages/languages-ipc";
import { mountNotificationAttentionIpc, mountNotificationsIpc } from "./notifications-ipc";

const row = { id: "1", kind: "race", level: "info", title: "Soon", createdAt: 1, readAt: null };

test("the feed leaves out single rows that can't be read", async () => {
  const { signedFetch, answers } = await startService({
    "GET /api/notifications": {
      json: {
        notifications: [
          { ...row, body: null },
          { ...row, level: "loud" },
        ],
      },
    },
  });
  mountNotificationsIpc({ signedFetch });
  // The row with the unknown level is gone, and the null body of the first has become no body.
  expect(await callMain(IPC.notificationsList)).toEqual([row]);
  // Without an array there are no rows to sift, so the answer is null and not an empty list.
  answers["GET /api/notifications"] = { json: { notifications: null } };
  expect(await callMain(IPC.notificationsList)).toBeNull();
});

test("read marks say whether the service took them", async () => {
  const { signedFetch, routes } = await startService({
    "POST /api/notifications/a%2Fb/read": { json: {} },
    "POST /api/notifications/read-all": { status: 503 },
  });
  mountNotificationsIpc({ signedFetch });
  expect(await callMain(IPC.notificationsMarkRead, { id: "a/b" })).toBe(true);
  expect(await callMain(IPC.notificationsMarkAllRead)).toBe(false);
  // Both ids are refused before any request: the two routes counted below are those of a/b and
  // read-all.
  for (const id of ["", ".."]) {
    expect(await callMain(IPC.notificationsMarkRead, { id })).toBe(false);
  }
  expect(routes()).toHaveLength(2);
});

test("a window that asks for attention flashes until it has the focus", async () => {
  mountNotificationAttentionIpc();
  const window = new BrowserWindow();
  const ask = () => callMain(IPC.notificationsAttention, undefined, { window });
  // The second round shows that the focus listener of the first is gone; the count would be 2
  // otherwise.
  for (let cycle = 0; cycle < 2; cycle++) {
    window.focused = false;
    await ask();
    // Asking again while the window flashes must not add a second listener.
    await ask();
    expect([window.flashing, window.listenerCount("focus")]).toEqual([true, 1]);
    window.focus();
    expect(window.flashing).toBe(false);
  }
  // The window has the focus now, so there is nothing to flash for.
  await ask();
  expect(window.flashing).toBe(false);
});

test("one language that can't be read empties the list", async () => {
  const language = { id: "1", code: "en", name: "English", active: true, sortOrder: 0 };
  const { signedFetch, answers } = await startService({
    "GET /api/languages": { json: { languages: [language] } },
  });
  mountLanguagesIpc({ signedFetch });
  expect(await callMain(IPC.languagesList)).toEqual([language]);
  answers["GET /api/languages"] = { json: { languages: [language, { id: "2" }] } };
  expect(await callMain(IPC.languagesList)).toEqual([]);
});
