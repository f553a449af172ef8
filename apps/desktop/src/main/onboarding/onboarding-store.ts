import {
  isLegalMove,
  type OnboardingFlags,
  type OnboardingGoal,
  OnboardingState,
  type OnboardingStep,
  resolveStep,
  stepSequence,
} from "@quillfield/validators/onboarding";
import type { KeyFile } from "../core/key-file";
import { readStoredJson } from "../core/stored-json";

const STATE_KEY = "state";

const WELCOME: OnboardingState = {
  version: 1,
  step: "welcome",
  goal: null,
  completedAt: null,
  resumeFrom: null,
};

interface OnboardingStoreOptions {
  storage: KeyFile;
  /** Asked at every call: the steps depend on what the system offers at that moment. */
  flags: () => OnboardingFlags;
  /** Whether this machine was in use before there was a first run to go through. */
  existingInstall: () => boolean;
  /** What a full reset clears besides. */
  resettable?: readonly { clear(): void }[];
  now?: () => number;
}

export type OnboardingStore = ReturnType<typeof createOnboardingStore>;

/** Where the user is in the first run. Each operation answers the state that then holds. */
export function createOnboardingStore(options: OnboardingStoreOptions) {
  const { storage, flags, existingInstall, resettable = [], now = Date.now } = options;

  const timestamp = () => new Date(now()).toISOString();

  function write(state: OnboardingState): OnboardingState {
    const { version, step, goal, completedAt, resumeFrom } = state;
    const stored = { version, step, goal, completedAt, resumeFrom };
    storage.setItem(STATE_KEY, JSON.stringify(stored));
    return stored;
  }

  function read(): OnboardingState {
    const state = OnboardingState.safeParse(readStoredJson(storage, STATE_KEY)).data;
    if (!state) {
      return write(
        existingInstall() ? { ...WELCOME, step: "done", completedAt: timestamp() } : WELCOME,
      );
    }
    const step = resolveStep(state.step, flags());
    return step === state.step ? state : write({ ...state, step });
  }

  return {
    read,

    /** An unfinished first run opens on its welcome, which then leads back to where it was left. */
    beginSession(): OnboardingState {
      const state = read();
      if (state.step === "welcome" || state.step === "done") return state;
      return write({ ...state, step: "welcome", resumeFrom: state.step });
    },

    /** Ignores a move that isn't allowed. */
    setStep(target: OnboardingStep): OnboardingState {
      const state = read();
      const resumes =
        state.step === "welcome" &&
        target === state.resumeFrom &&
        stepSequence(flags()).includes(target);
      // The end has a door of its own.
      if (target === "done" || !(resumes || isLegalMove(state.step, target, flags()))) return state;
      return write({ ...state, step: target, resumeFrom: null });
    },

    setGoal: (goal: OnboardingGoal) => write({ ...read(), goal }),

    /** Only the last step can be finished. */
    complete(): OnboardingState {
      const state = read();
      if (state.step !== "warmUp") return state;
      return write({ ...state, step: "done", completedAt: timestamp() });
    },

    restart: () => write(WELCOME),

    reset(): OnboardingState {
      for (const store of resettable) store.clear();
      return write(WELCOME);
    },
  };
}
