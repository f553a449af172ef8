/*
 * Mounts the onboarding channels on the store. Any window may read the state, the flags and the
 * platform, but only the main window can change the state; each change answers with the state that
 * results.
 */
import { IPC } from "@quillfield/validators/ipc";
import {
  type OnboardingFlags,
  type PlatformInfo,
  SetOnboardingGoalInput,
  SetOnboardingStepInput,
} from "@quillfield/validators/onboarding";
import { handleMainWindow, handleMainWindowRequest, handleRequest } from "../core/handle";
import type { OnboardingStore } from "./onboarding-store";

export function mountOnboardingIpc(deps: {
  store: OnboardingStore;
  flags: () => OnboardingFlags;
  platform: PlatformInfo;
  debugTools: boolean;
}): void {
  const { store, flags, platform, debugTools } = deps;
  // The answer to a call from another window or with invalid input: the state as it is.
  const otherwise = store.read;

  // The flags are asked for at each call, so a page gets the present ones.
  handleRequest(IPC.onboardingGet, () => ({ state: store.read(), flags: flags(), platform }));

  handleMainWindow(
    IPC.onboardingSetStep,
    { input: SetOnboardingStepInput, otherwise },
    ({ step }) => store.setStep(step),
  );
  handleMainWindow(
    IPC.onboardingSetGoal,
    { input: SetOnboardingGoalInput, otherwise },
    ({ goal }) => store.setGoal(goal),
  );
  handleMainWindowRequest(IPC.onboardingComplete, otherwise, store.complete);
  handleMainWindowRequest(IPC.onboardingRestart, otherwise, store.restart);
  // In production nothing may erase the user's answer about usage data.
  if (debugTools) handleMainWindowRequest(IPC.onboardingReset, otherwise, store.reset);
}
