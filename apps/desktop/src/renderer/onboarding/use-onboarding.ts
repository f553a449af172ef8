import { createAnswerGuard, getApi } from "@quillfield/app-state";
import {
  nextStep,
  OnboardingBootstrap,
  type OnboardingFlags,
  type OnboardingGoal,
  OnboardingState,
  type OnboardingStep,
  type PlatformInfo,
  previousStep,
  stepSequence,
} from "@quillfield/validators/onboarding";
import { create } from "zustand";

export interface Onboarding {
  loaded: boolean;
  step: OnboardingStep;
  goal: OnboardingGoal | null;
  /** Where an unfinished first run goes on after its welcome. */
  resumeFrom: OnboardingStep | null;
  flags: OnboardingFlags;
  platform: PlatformInfo;
  /** Where the last move led, which is where the next screen comes from. */
  direction: "forward" | "back";
  load: () => Promise<void>;
  next: () => Promise<void>;
  back: () => Promise<void>;
  setGoal: (goal: OnboardingGoal) => Promise<void>;
  /** Ends the first run. */
  complete: () => Promise<void>;
  /** Runs the first-run flow again. */
  restart: () => Promise<void>;
  /** Makes the next launch a first run. Local and staging builds only. */
  reset: () => Promise<void>;
}

type Position = Pick<Onboarding, "step" | "direction"> & Partial<Onboarding>;

/** Where the user is in the first-run flow, which the main process owns. */
export const useOnboarding = create<Onboarding>()((set, get) => {
  const answers = createAnswerGuard();

  /** Shows the new place at once, and what the main process made of it when it answers. */
  async function move(position: Position, ask: () => Promise<OnboardingState>) {
    set(position);
    // An answer to an earlier move would lead back to where the user has already left.
    answers.drop();
    const isCurrent = answers.expect();
    try {
      const { step, resumeFrom } = OnboardingState.parse(await ask());
      // Not the goal: another may have been chosen since it was asked.
      if (isCurrent()) set({ step, resumeFrom });
    } catch {
      // The flow goes on here all the same.
    }
  }

  /**
   * Goes on to a step. It is refused when the desktop has begun, or ceased, to show notifications
   * since this page asked: the way then is another one.
   */
  async function moveTo(step: OnboardingStep, direction: Onboarding["direction"]) {
    const { step: from, flags: known, next, back } = get();
    await move({ step, direction }, () => getApi().onboarding.setStep(step));
    if (get().step !== from) return;
    const flags = await readFlags();
    if (flags.notificationsPrimer === known.notificationsPrimer || get().step !== from) return;
    set({ flags });
    await (direction === "back" ? back() : next());
  }

  async function readFlags(): Promise<OnboardingFlags> {
    try {
      return OnboardingBootstrap.parse(await getApi().onboarding.get()).flags;
    } catch {
      return get().flags;
    }
  }

  const startOver = (ask: () => Promise<OnboardingState>) =>
    move({ step: "welcome", direction: "forward", goal: null, resumeFrom: null }, ask);

  return {
    loaded: false,
    step: "done",
    goal: null,
    resumeFrom: null,
    flags: { notificationsPrimer: false },
    platform: { os: "linux", channel: "development", storeBuild: false },
    direction: "forward",

    async load() {
      try {
        const bootstrap = OnboardingBootstrap.parse(await getApi().onboarding.get());
        const { step, goal, resumeFrom } = bootstrap.state;
        const { flags, platform } = bootstrap;
        set({ loaded: true, step, goal, resumeFrom, flags, platform });
      } catch {
        // The app is of more use than its introduction.
        set({ loaded: true, step: "done" });
      }
    },
    async next() {
      const { step, resumeFrom, flags, complete } = get();
      const following = nextStep(step, flags);
      // What the flow was left on may no longer be one of its steps.
      const resumes = resumeFrom !== null && stepSequence(flags).includes(resumeFrom);
      const target = step === "welcome" && resumes ? resumeFrom : following;
      await (target === "done" ? complete() : moveTo(target, "forward"));
    },
    async back() {
      const { step, flags } = get();
      const target = previousStep(step, flags);
      if (target) await moveTo(target, "back");
    },
    async setGoal(goal) {
      set({ goal });
      await getApi()
        .onboarding.setGoal(goal)
        .catch(() => {});
    },
    async complete() {
      set({ step: "done", direction: "forward" });
      // Whatever it answers, nobody is led back who has seen the app.
      answers.drop();
      await getApi()
        .onboarding.complete()
        .catch(() => {});
    },
    restart: () => startOver(() => getApi().onboarding.restart()),
    reset: () => startOver(() => getApi().onboarding.reset()),
  };
});
