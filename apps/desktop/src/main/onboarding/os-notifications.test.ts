/*
 * Runs the real notifier, permission reader and request handlers against fake Electron
 * notifications and a fake native module. The state object from setUp is read at each call, so a
 * test can change the status or the focus midway. Time is faked too, which lets the waits for a
 * silent system pass at once.
 */
import { EventEmitter } from "node:events";
import { IPC } from "@quillfield/validators/ipc";
import type { DesktopOs, PlatformInfo } from "@quillfield/validators/onboarding";
import type { PresenceMessagePayload } from "@quillfield/validators/presence";
import type { Notification } from "electron";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BrowserWindow, callMain } from "../../../test/electron";
import { createMainWindow } from "../core/window/main-window";
import { createNotificationPermission } from "./notification-permission";
import { mountOsNotificationsIpc } from "./os-notifications-ipc";
import { createOsNotifier, notificationOptions } from "./os-notifier";
import { trimBody } from "./trim-body";

/**
 * What a fake notification emits when shown. With "none" it stays silent, and the notifier's timer
 * has to decide.
 */
type Report = "show" | "failed" | "none";

function setUp({ os = "linux" as DesktopOs, report = "show" as Report } = {}) {
  const platform: PlatformInfo = { os, channel: "development", storeBuild: false };
  const state = { capability: "available" as const, focused: false, status: "authorized" };
  const posted: (EventEmitter & { title?: string; body?: string })[] = [];
  const [onClick, onFailed] = [vi.fn(), vi.fn()];
  const notifier = createOsNotifier({
    capability: () => state.capability,
    isFocused: () => state.focused,
    create(content) {
      const notification = Object.assign(new EventEmitter(), notificationOptions(os, content), {
        // Emits within show() itself, so a listener attached after that call would miss the event.
        show: () => void (report !== "none" && notification.emit(report)),
      });
      posted.push(notification);
      return notification as unknown as Notification;
    },
    onClick,
    onFailed,
  });
  // Both answers come from the same status, so a request changes nothing unless a test overrides
  // it.
  const native = {
    status: vi.fn((): unknown => state.status),
    request: vi.fn(async (): Promise<unknown> => state.status),
  };
  const permission = createNotificationPermission(platform, native);
  mountOsNotificationsIpc({
    capability: () => state.capability,
    permission,
    notifier,
    osSettingsUrl: null,
  });
  const window = createMainWindow() as unknown as BrowserWindow;
  // Names the main window as the sender. Calling callMain without a window stands for a request
  // from elsewhere.
  const call = (channel: string) => callMain(channel, undefined, { window });
  return { state, posted, onClick, onFailed, notifier, native, permission, call };
}

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs a function returned from beforeEach as the cleanup of that test.
  return () => void vi.useRealTimers();
});
afterEach(() => {
  for (const window of BrowserWindow.getAllWindows()) window.destroy();
});

const starting = (changes: object = {}): PresenceMessagePayload => ({
  type: "notification",
  notification: {
    id: "n1",
    kind: "throwdown_starting",
    level: "info",
    title: "Friday sprint",
    createdAt: 1,
    ...changes,
  },
});

test("a race that starts is announced behind other windows, and its click leads back", () => {
  const { state, posted, onClick, notifier } = setUp();
  expect(notifier.handlePresenceMessage(starting())).toBe(true);
  expect(posted[0]).toMatchObject({ title: "Friday sprint", body: "", silent: false });
  posted[0]?.emit("click");
  expect(onClick).toHaveBeenCalledWith("n1");

  expect(notifier.handlePresenceMessage(starting({ kind: "news" }))).toBe(false);
  // Every object inherits toString, so a plain lookup in the table of kinds would find it. Only an
  // own key may count.
  expect(notifier.handlePresenceMessage(starting({ kind: "toString" }))).toBe(false);
  expect(notifier.handlePresenceMessage({ type: "roster", online: [] })).toBe(false);
  state.focused = true;
  expect(notifier.handlePresenceMessage(starting())).toBe(false);
  expect(posted).toHaveLength(1);
});

test("a refused announcement draws attention instead", () => {
  const { notifier, onFailed } = setUp({ report: "failed" });
  notifier.handlePresenceMessage(starting());
  expect(onFailed).toHaveBeenCalledOnce();
});

// The ellipsis takes 3 of the 256 bytes and leaves 253. At 2 bytes each, 126 "é" make 252 and one
// more would not fit. In the last case 62 emoji of 4 bytes and 5 spaces fill exactly 253, and the
// spaces are then trimmed before the ellipsis.
test.each([
  ["a".repeat(256), "a".repeat(256)],
  ["a".repeat(257), `${"a".repeat(253)}…`],
  ["é".repeat(129), `${"é".repeat(126)}…`],
  [`${"😀".repeat(62)}     ${"x".repeat(20)}`, `${"😀".repeat(62)}…`],
])("a body is cut between characters, case %#", (body, expected) => {
  expect(trimBody(body)).toBe(expected);
  expect(Buffer.byteLength(trimBody(body))).toBeLessThanOrEqual(256);
});

// On Linux the native status is not consulted, so "denied" has no effect and the notification's
// own report decides; silence counts as shown. On a Mac the status decides before anything is
// posted. In the last row the request answers "not-determined" again, which does not allow a
// notice.
test.each([
  ["linux", "denied", "show", true],
  ["linux", "denied", "failed", false],
  ["linux", "denied", "none", true],
  ["mac", "authorized", "show", true],
  ["mac", "denied", "show", false],
  ["mac", "not-determined", "show", false],
] as const)("a test on %s with %s, which then reports %s: %s", async (...row) => {
  const [os, status, report, shown] = row;
  const { state, posted, call, native } = setUp({ os, report });
  state.status = status;
  // The second call arrives while the first is running, so both must get one shared result from
  // one notification.
  const answers = Promise.all([
    call(IPC.onboardingTestNotification),
    call(IPC.onboardingTestNotification),
  ]);
  // As long as the notifier waits for a refusal, so the "none" rows settle here.
  await vi.advanceTimersByTimeAsync(500);
  expect(await answers).toEqual([
    expect.objectContaining({ shown }),
    expect.objectContaining({ shown }),
  ]);
  // A refused notification on Linux still counts, because it was created before it failed.
  expect(posted).toHaveLength(os === "mac" && !shown ? 0 : 1);
  expect(native.request).toHaveBeenCalledTimes(status === "not-determined" ? 1 : 0);
  if (os === "linux") expect(native.status).not.toHaveBeenCalled();
});

test("a confirmation is shown only where it is welcome, and only to the main window", async () => {
  const { state, posted, call } = setUp({ os: "mac" });
  // The status is still "authorized" here, so only the missing window can keep the notice back.
  await callMain(IPC.onboardingConfirmNotifications);
  state.status = "denied";
  await call(IPC.onboardingConfirmNotifications);
  expect(posted).toHaveLength(0);
  state.status = "authorized";
  expect(await call(IPC.onboardingConfirmNotifications)).toEqual({
    capability: "available",
    permission: "granted",
    canOpenOsSettings: false,
  });
  expect(posted).toMatchObject([{ title: "Notifications are ready", sound: "Glass" }]);
});

test("a system that doesn't answer leaves the permission unknown", async () => {
  const { permission, native } = setUp({ os: "mac" });
  // A promise that never settles stands for a system that gives no answer.
  native.status.mockReturnValue(new Promise(() => {}));
  // The second reading joins the first, which is why the native status is called once.
  const [first, second] = [permission.status(), permission.status()];
  await vi.advanceTimersByTimeAsync(3_000);
  expect([await first, await second]).toEqual(["unknown", "unknown"]);
  expect(native.status).toHaveBeenCalledOnce();
  // This fails with a direct throw, not a rejected promise, and must end as "unknown" as well.
  native.status.mockImplementation(() => {
    throw new Error("missing");
  });
  expect(await permission.status()).toBe("unknown");

  // The user let the question stand, and then allowed it in the settings.
  native.request.mockReturnValue(new Promise(() => {}));
  // The request itself never answers, so "granted" can only come from reading the status again
  // once the wait is over.
  native.status.mockReturnValue("authorized");
  const asked = permission.request();
  await vi.advanceTimersByTimeAsync(120_000);
  expect(await asked).toBe("granted");
});
