/*
 * Draws one dot for each numbered step, with the current one widened and those before it darker.
 */
import { cn } from "@quillfield/design-system";
import {
  numberedSteps,
  type OnboardingFlags,
  type OnboardingStep,
} from "@quillfield/validators/onboarding";

/** How far the first run has come. Signing in counts as being between two steps. */
export function ProgressDots({ step, flags }: { step: OnboardingStep; flags: OnboardingFlags }) {
  const steps = numberedSteps(flags);
  const isSigningIn = step === "signIn";
  // Half a place before keyboardGoal matches no index, so no dot is widened while signing in. Were
  // keyboardGoal at index 2, the position would be 1.5, and dots 0 and 1 would count as passed.
  const position = isSigningIn ? steps.indexOf("keyboardGoal") - 0.5 : steps.indexOf(step);
  return (
    <div
      role="img"
      aria-label={isSigningIn ? "Sign in" : `Step ${position + 1} of ${steps.length}`}
      className="pointer-events-none flex justify-center gap-2"
    >
      {steps.map((dot, index) => (
        <span
          key={dot}
          className={cn(
            "h-1.5 rounded-full transition-[width,background-color] duration-300",
            index === position ? "w-7 bg-primary" : "w-1.5 bg-foreground/20",
            index < position && "bg-foreground/50",
          )}
        />
      ))}
    </div>
  );
}
