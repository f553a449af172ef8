// @vitest-environment jsdom
import {
  isLegalMove,
  type OnboardingState,
  type OnboardingStep,
} from "@quillfield/validators/onboarding";
import { beforeEach, expect, test, vi } from "vitest";
import { useOnboarding } from "./use-onboarding";

/**
 * An answer as the main process gives it. Its goal is null, which lets a test notice if an answer
 * overwrites the goal chosen here.
 */
const state = (step: OnboardingStep): OnboardingState => ({
  version: 1,
  step,
  goal: null,
  completedAt: null,
  resumeFrom: null,
});
/**
 * By default a step is accepted and echoed, while get answers null, which fails to parse: load
 * then falls back to "done", and the flags stay as they were.
 */
const onboarding = {
  get: vi.fn(async (): Promise<unknown> => null),
  setStep: vi.fn(async (step: OnboardingStep): Promise<unknown> => state(step)),
  setGoal: vi.fn(async () => {}),
  complete: vi.fn(async () => state("warmUp")),
};
/**
 * Taken once, since these functions stay the same when the state is put back to its initial one.
 */
const { load, next, back, setGoal, complete } = useOnboarding.getState();
const stepNow = () => useOnboarding.getState().step;

beforeEach(() => {
  vi.clearAllMocks();
  window.api = { onboarding } as never;
  // True replaces the whole state instead of merging, so nothing that a test has set remains.
  useOnboarding.setState(useOnboarding.getInitialState(), true);
});

test("a state that can't be read opens the app without a first run", async () => {
  await load();
  expect(useOnboarding.getState()).toMatchObject({ loaded: true, step: "done" });
});

test.each([
  ["signIn", true, "signIn"],
  ["warmUp", true, "warmUp"],
  ["notifications", true, "notifications"],
  ["notifications", false, "usageData"],
  [null, true, "usageData"],
] as const)(
  "left on %s, with the notifications' step %s, the welcome leads to %s",
  async (...row) => {
    const [resumeFrom, notificationsPrimer, target] = row;
    useOnboarding.setState({ step: "welcome", resumeFrom, flags: { notificationsPrimer } });
    await next();
    // Exactly one call: an accepted step must not set off a second attempt.
    expect(onboarding.setStep.mock.calls).toEqual([[target]]);
    expect(stepNow()).toBe(target);
  },
);

test("a refused move leads back, a late answer doesn't", async () => {
  useOnboarding.setState({ step: "keyboardGoal" });
  // The answer names the step that the user was on, which is how a refusal looks. The flags turn
  // out unchanged, so no other way is tried.
  onboarding.setStep.mockResolvedValueOnce(state("keyboardGoal"));
  await back();
  expect(stepNow()).toBe("keyboardGoal");

  const late = Promise.withResolvers<unknown>();
  onboarding.setStep.mockReturnValueOnce(late.promise);
  // Not awaited, yet it has already shown "warmUp" and taken the late promise, so back starts from
  // there and gets the default answer.
  const first = next();
  await back();
  late.resolve(state("warmUp"));
  await first;
  expect(stepNow()).toBe("keyboardGoal");

  // A failed call isn't a refusal: the step that was shown at once stays.
  onboarding.setStep.mockRejectedValueOnce(new Error("closed"));
  await next();
  expect(stepNow()).toBe("warmUp");
});

test("a goal chosen before the step's answer comes is kept", async () => {
  useOnboarding.setState({ step: "signIn" });
  const moving = next();
  // Sets the goal before the pending answer, with its null goal, is handled.
  void setGoal("comfort");
  await moving;
  expect(useOnboarding.getState()).toMatchObject({ step: "keyboardGoal", goal: "comfort" });
});

test.each([
  [true, "notifications"],
  [false, "warmUp"],
])("notifications that became possible: %s, lead on to %s", async (notificationsPrimer, target) => {
  const flags = { notificationsPrimer };
  useOnboarding.setState({
    step: "keyboardGoal",
    flags: { notificationsPrimer: !notificationsPrimer },
  });
  // Needed once only: the first attempt is refused and reads the new flags, and the second is
  // accepted.
  onboarding.get.mockResolvedValueOnce({
    state: state("keyboardGoal"),
    flags,
    platform: useOnboarding.getState().platform,
  });
  // Judges by the new flags while the store still holds the opposite. With true, the store tries
  // "warmUp" first, is refused, and then goes to "notifications".
  onboarding.setStep.mockImplementation(async (step) =>
    state(isLegalMove("keyboardGoal", step, flags) ? step : "keyboardGoal"),
  );
  await next();
  expect(useOnboarding.getState()).toMatchObject({ step: target, flags });
});

test("the end is final here, whatever the main process makes of it", async () => {
  useOnboarding.setState({ step: "warmUp" });
  await next();
  expect(stepNow()).toBe("done");
  await complete();
  // Once through next, which ends the flow after "warmUp", and once directly. Both times the mock
  // answers "warmUp", which must not show.
  expect(onboarding.complete).toHaveBeenCalledTimes(2);
  expect(stepNow()).toBe("done");
});
