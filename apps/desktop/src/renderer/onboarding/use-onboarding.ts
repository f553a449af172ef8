import { getApi } from "@quillfield/app-state";
import {
  OnboardingBootstrap,
  OnboardingState,
  type OnboardingStep,
  type PlatformInfo,
} from "@quillfield/validators/onboarding";
import { create } from "zustand";

export interface Onboarding {
  loaded: boolean;
  step: OnboardingStep;
  platform: PlatformInfo;
  load: () => Promise<void>;
  /** Runs the first-run flow again. */
  restart: () => Promise<void>;
  /** Makes the next launch a first run. Local and staging builds only. */
  reset: () => Promise<void>;
}

/** Where the user is in the first-run flow, which the main process owns. */
export const useOnboarding = create<Onboarding>()((set) => {
  async function startOver(ask: () => Promise<OnboardingState>) {
    set({ step: "welcome" });
    try {
      set({ step: OnboardingState.parse(await ask()).step });
    } catch {
      // The flow has begun here all the same.
    }
  }

  return {
    loaded: false,
    step: "done",
    platform: { os: "linux", channel: "development", storeBuild: false },
    async load() {
      try {
        const { state, platform } = OnboardingBootstrap.parse(await getApi().onboarding.get());
        set({ loaded: true, step: state.step, platform });
      } catch {
        set({ loaded: true, step: "done" });
      }
    },
    restart: () => startOver(() => getApi().onboarding.restart()),
    reset: () => startOver(() => getApi().onboarding.reset()),
  };
});
