/*
 * Drives the analytics IPC handlers from end to end, with a consent store on a temporary file and
 * the tracking authority as it is, while the relay and the system's tracking module are mocks. The
 * first test follows a grant through the system's answer to the value that is stored and returned.
 * The second checks who may call and which input gets through. Both rely on setUp to mount the
 * handlers before anything is called.
 */
import { IPC } from "@quillfield/validators/ipc";
import type { PlatformInfo } from "@quillfield/validators/onboarding";
import { afterEach, expect, test, vi } from "vitest";
import { BrowserWindow, callMain, shell } from "../../../test/electron";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createFileStorage } from "../core/key-file";
import { createMainWindow } from "../core/window/main-window";
import { mountAnalyticsIpc } from "./analytics-ipc";
import { createConsentStore } from "./consent-store";
import { createTrackingAuthority, trackingSettingsUrl } from "./tracking-authority";

afterEach(() => {
  for (const window of BrowserWindow.getAllWindows()) window.destroy();
});

/**
 * Mounts the handlers over fresh parts. The answers object is what the mocked system says, read
 * anew at each call, so a test steers the system through it.
 */
function setUp(channel: PlatformInfo["channel"], answers: { status?: string; request?: string }) {
  const consent = createConsentStore(createFileStorage(temporaryFolder(), "analytics.json"));
  const relay = { record: vi.fn(), flush: vi.fn(), drop: vi.fn() };
  const native = {
    status: vi.fn(() => answers.status),
    request: vi.fn(async () => {
      // Once asked, the system reports the new answer as its status too. The state returned after
      // a choice reads status again, and would otherwise still be not-determined.
      answers.status = answers.request;
      return answers.request;
    }),
  };
  mountAnalyticsIpc({
    relay,
    consent,
    configured: true,
    tracking: createTrackingAuthority({ os: "mac", channel, storeBuild: false }, native),
    trackingSettingsUrl: trackingSettingsUrl("mac"),
  });
  const window = createMainWindow() as unknown as BrowserWindow;
  const choose = (value: unknown) => callMain(IPC.analyticsSetConsent, { value }, { window });
  return { consent, relay, native, window, choose };
}

// The columns are the channel, the system's answers, the value stored, the tracking status told
// and how often the system was asked. Outside the App Store channel the system has no say, so the
// grant stands; inside it, an answer that can't be read counts as a refusal.
test.each([
  ["mac-direct", {}, "granted", "unavailable", 0],
  ["mac-app-store", { status: "authorized" }, "granted", "authorized", 0],
  ["mac-app-store", { status: "denied" }, "denied", "denied", 0],
  ["mac-app-store", { status: "something new" }, "denied", "unavailable", 0],
  [
    "mac-app-store",
    { status: "not-determined", request: "authorized" },
    "granted",
    "authorized",
    1,
  ],
  ["mac-app-store", { status: "not-determined", request: "denied" }, "denied", "denied", 1],
] as const)("a grant in %s with %j is stored as %s", async (...row) => {
  const [channel, answers, value, tracking, questions] = row;
  // A copy, because request writes into the answers and the rows of the table are to stay as they
  // are.
  const { consent, native, choose } = setUp(channel, { ...answers });
  expect(await callMain(IPC.analyticsConsent)).toMatchObject({ value: null });
  expect(await choose("granted")).toEqual({ value, configured: true, tracking });
  expect(consent.read()).toBe(value);
  expect(native.request).toHaveBeenCalledTimes(questions);
});

test("only the main window answers, reports and opens the system's settings", async () => {
  const { consent, relay, window, choose } = setUp("mac-direct", {});
  const other = { window: new BrowserWindow() };
  const unanswered = { value: null, configured: true, tracking: "unavailable" };
  expect(await callMain(IPC.analyticsSetConsent, { value: "granted" }, other)).toEqual(unanswered);
  // From the main window, but no valid answer: the state comes back as it was and nothing is
  // stored.
  expect(await choose("maybe")).toEqual(unanswered);
  expect(consent.read()).toBeNull();
  await choose("denied");
  expect(relay.drop).toHaveBeenCalledOnce();

  // The empty record takes 11 characters as JSON, so 16,373 letters make exactly 16,384, the
  // longest that is accepted. One letter more is refused further down.
  const event = { name: "x".repeat(16_384 - '{"name":""}'.length) };
  await callMain(IPC.analyticsGa4, event, other);
  await callMain(IPC.analyticsGa4, undefined, { window });
  await callMain(IPC.analyticsGa4, { name: `${event.name}x` }, { window });
  expect(relay.record).not.toHaveBeenCalled();
  await callMain(IPC.analyticsGa4, event, { window });
  expect(relay.record).toHaveBeenCalledWith(event);

  shell.opened = [];
  await callMain(IPC.analyticsOpenTrackingSettings, undefined, other);
  expect(shell.opened).toEqual([]);
  await callMain(IPC.analyticsOpenTrackingSettings, undefined, { window });
  expect(shell.opened).toHaveLength(1);
});
