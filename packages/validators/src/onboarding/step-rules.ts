import { ONBOARDING_STEPS, type OnboardingFlags, type OnboardingStep } from "./records";

/** The steps that exist, in order. Signing in stays one of them for whoever has done it already. */
export const stepSequence = ({ notificationsPrimer }: OnboardingFlags): OnboardingStep[] =>
  ONBOARDING_STEPS.filter((step) => step !== "notifications" || notificationsPrimer);

/** The steps that have a progress dot. */
export const numberedSteps = (flags: OnboardingFlags): OnboardingStep[] =>
  stepSequence(flags).filter((step) => step !== "signIn" && step !== "done");

export function nextStep(step: OnboardingStep, flags: OnboardingFlags): OnboardingStep {
  const later = ONBOARDING_STEPS.slice(ONBOARDING_STEPS.indexOf(step) + 1);
  const sequence = stepSequence(flags);
  return later.find((candidate) => sequence.includes(candidate)) ?? "done";
}

/** Going back passes over the sign-in, which has nothing left to ask. */
export function previousStep(step: OnboardingStep, flags: OnboardingFlags): OnboardingStep | null {
  const sequence = stepSequence(flags);
  const earlier = sequence.slice(0, Math.max(0, sequence.indexOf(step)));
  return earlier.findLast((candidate) => candidate !== "signIn") ?? null;
}

export function isLegalMove(
  from: OnboardingStep,
  to: OnboardingStep,
  flags: OnboardingFlags,
): boolean {
  if (from === "done") return false;
  return to === from || to === nextStep(from, flags) || to === previousStep(from, flags);
}

/** The step that a stored position stands for, should its own no longer exist. */
export const resolveStep = (step: OnboardingStep, flags: OnboardingFlags): OnboardingStep =>
  stepSequence(flags).includes(step) ? step : nextStep(step, flags);
