import "./onboarding.css";
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { useSession } from "@quillfield/app-state";
import { Button, cn, Icon, Toaster } from "@quillfield/design-system";
import type { OnboardingStep } from "@quillfield/validators/onboarding";
import { type ComponentType, useEffect, useLayoutEffect, useRef } from "react";
import { LoadingNotice } from "../loading-notice";
import { SignInScreen } from "../sign-in/sign-in-screen";
import { KeyboardGoalScreen } from "./keyboard-goal/keyboard-goal-screen";
import { NotificationsScreen } from "./notifications/notifications-screen";
import { ProgressDots } from "./progress-dots";
import { STAGE, stageScale } from "./stage-scale";
import { UsageDataScreen } from "./usage-data/usage-data-screen";
import { useOnboarding } from "./use-onboarding";
import { useViewport } from "./use-viewport";
import { WarmUpScreen } from "./warm-up/warm-up-screen";
import { WelcomeScreen } from "./welcome/welcome-screen";

const TITLE_ID = "onboarding-title";

interface StepScreen {
  Screen: ComponentType<{ titleId: string }>;
  sheet: AnalyticsSheet;
  needsUser?: boolean;
  hasBack?: boolean;
}

const SCREENS: Readonly<Partial<Record<OnboardingStep, StepScreen>>> = {
  welcome: { Screen: WelcomeScreen, sheet: AnalyticsSheet.OnboardingWelcome },
  usageData: { Screen: UsageDataScreen, sheet: AnalyticsSheet.AnalyticsConsent },
  keyboardGoal: {
    Screen: KeyboardGoalScreen,
    sheet: AnalyticsSheet.OnboardingKeyboardGoal,
    needsUser: true,
  },
  notifications: {
    Screen: NotificationsScreen,
    sheet: AnalyticsSheet.OnboardingNotifications,
    needsUser: true,
    hasBack: true,
  },
  warmUp: { Screen: WarmUpScreen, sheet: AnalyticsSheet.OnboardingWarmUp, needsUser: true },
};

/** The first run: one screen a step, over the whole window. */
export function OnboardingShell() {
  const { step, flags, direction } = useOnboarding();
  const phase = useSession((state) => state.phase);
  const isSignedIn = phase === "signed-in";
  const scale = stageScale(useViewport());
  const root = useRef<HTMLDivElement>(null);
  useSkipOnEscape(root);
  usePassSignIn(step === "signIn" && isSignedIn);

  const record = SCREENS[step];
  const shown = record && (isSignedIn || !record.needsUser) ? record : null;
  const shownStep = shown ? step : "signIn";
  // A slow service mustn't have whoever is signed in asked to sign in.
  if (!shown && phase === "loading") return <LoadingNotice />;
  return (
    <div
      ref={root}
      role="dialog"
      aria-modal="true"
      aria-labelledby={shown ? TITLE_ID : undefined}
      aria-label={shown ? undefined : "Sign in"}
      data-analytics-sheet={shown?.sheet}
      className="relative grid h-dvh place-items-center overflow-hidden"
    >
      <div
        // The welcome fills the window at its own size.
        style={step === "welcome" ? undefined : { ...STAGE, zoom: scale }}
        className={step === "welcome" ? "absolute inset-0" : "relative"}
      >
        <section
          key={shownStep}
          // A step may begin on its button: named, it is read out with it.
          aria-labelledby={shown ? TITLE_ID : undefined}
          className={cn("size-full", direction === "back" ? "enter-back" : "enter-forward")}
        >
          {shown ? <shown.Screen titleId={TITLE_ID} /> : <SignInScreen embedded />}
        </section>
        {shown?.hasBack && <BackButton />}
        <div className="absolute inset-x-0 bottom-7">
          <ProgressDots step={shownStep} flags={flags} />
        </div>
      </div>
      <Toaster />
    </div>
  );
}

function BackButton() {
  const back = useOnboarding((state) => state.back);
  return (
    <Button
      variant="ghost"
      size="sm"
      analyticsId={AnalyticsControl.OnboardingBack}
      className="absolute start-6 top-6 text-muted-foreground"
      onClick={() => void back()}
    >
      <Icon name="prev" size="sm" />
      Back
    </Button>
  );
}

/** Whoever is signed in has nothing to do on the step that asks for it. */
function usePassSignIn(passes: boolean): void {
  const next = useOnboarding((state) => state.next);
  // Before the step is painted.
  useLayoutEffect(() => {
    if (passes) void next();
  }, [passes, next]);
}

/** Escape presses the control that skips the step, where there is one. */
function useSkipOnEscape(root: React.RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      // During a composition Escape belongs to the input method.
      if (event.key !== "Escape" || event.isComposing) return;
      root.current?.querySelector<HTMLElement>("[data-onboarding-skip]")?.click();
    };
    window.addEventListener("keydown", onKeyDown);
    return () => window.removeEventListener("keydown", onKeyDown);
  }, [root]);
}
