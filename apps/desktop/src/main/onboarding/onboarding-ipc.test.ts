/*
 * Checks which windows and inputs may move the onboarding, with the main window and another one on
 * the same store. A refused call doesn't fail: it answers with the state as it stands.
 */
import { IPC } from "@quillfield/validators/ipc";
import { expect, test } from "vitest";
import { BrowserWindow, callMain } from "../../../test/electron";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createFileStorage } from "../core/key-file";
import { createMainWindow } from "../core/window/main-window";
import { mountOnboardingIpc } from "./onboarding-ipc";
import { createOnboardingStore } from "./onboarding-store";

test("the main window alone moves the first run", async () => {
  const flags = () => ({ notificationsPrimer: false });
  mountOnboardingIpc({
    store: createOnboardingStore({
      storage: createFileStorage(temporaryFolder(), "onboarding.json"),
      flags,
      existingInstall: () => false,
    }),
    flags,
    platform: { os: "linux", channel: "linux-other", storeBuild: false },
    debugTools: false,
  });
  const main = { window: createMainWindow() as unknown as BrowserWindow };
  const debug = { window: new BrowserWindow() };
  const step = { step: "usageData" };
  expect(await callMain(IPC.onboardingSetStep, step, debug)).toMatchObject({ step: "welcome" });
  // The extra goal makes the input invalid, so even the main window moves nothing.
  expect(await callMain(IPC.onboardingSetStep, { ...step, goal: "speed" }, main)).toMatchObject({
    step: "welcome",
  });
  expect(await callMain(IPC.onboardingSetStep, step, main)).toMatchObject(step);
  // Reading is open to the other window too, and shows the step that the main window made.
  expect(await callMain(IPC.onboardingGet, undefined, debug)).toMatchObject({
    state: step,
    flags: flags(),
  });
  // Without debug tools the channel isn't mounted at all.
  await expect(callMain(IPC.onboardingReset, undefined, main)).rejects.toThrow("No handler");
  for (const window of BrowserWindow.getAllWindows()) window.destroy();
});
