/*
 * Shows the measured baseline and offers two ways on, finishing the onboarding or typing again. On
 * mount the card takes the focus, and an Enter shortcut for the whole window is armed only after a
 * pause. Only the large speed figure is animated; the other figures and the message use the final
 * values from the first render.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useCountUp, useReducedMotion } from "@quillfield/design-system";
import { formatPercent, formatWpm } from "@quillfield/engine";
import { useEffect, useRef } from "react";
import { KeycapButton } from "../parts/keycap-button";
import { Rise } from "../parts/rise";
import { ScreenLabel } from "../parts/screen-text";
import { useOnboarding } from "../use-onboarding";
import { baselineMessage } from "./baseline-message";
import { ResultsBurst } from "./results-burst";

/** Whoever still types when the time is up must not press Enter past the results. */
const RESULTS_SETTLE_MS = 1_200;

interface ResultsProps {
  baseline: { wpm: number; accuracy: number; keystrokes: number; slips: number };
  titleId: string;
  onRetry: () => void;
}

export function Results({ baseline, titleId, onRetry }: ResultsProps) {
  const { wpm, accuracy, keystrokes, slips } = baseline;
  const complete = useOnboarding((state) => state.complete);
  const card = useRef<HTMLElement>(null);
  // The card's tabIndex of -1 lets a script focus it without making it a Tab stop. Focus thus
  // starts on the titled section and not on a button, so Enter falls to the window shortcut.
  useEffect(() => card.current?.focus({ preventScroll: true }), []);
  // The function is a dependency of the hook's effect, so it must keep its identity. An inline
  // arrow here would be new at each render and would start the wait over.
  useSettledEnter(complete);
  const shownWpm = useBaselineCountUp(wpm);
  return (
    <div className="relative grid size-full place-items-center pb-8">
      <ResultsBurst />
      <section
        ref={card}
        aria-labelledby={titleId}
        tabIndex={-1}
        className="relative flex w-[600px] flex-col items-center gap-7 rounded-3xl border bg-card px-12 py-10 text-center shadow-lg outline-none"
      >
        <ScreenLabel>
          <h1 id={titleId}>Your baseline</h1>
        </ScreenLabel>
        <p className="-my-2 flex items-baseline gap-3 font-display font-semibold tabular-nums">
          <span className="text-[6.5rem] leading-none tracking-[-0.04em]">
            {formatWpm(shownWpm)}
          </span>
          <span className="text-2xl text-muted-foreground">WPM</span>
        </p>
        <dl className="grid w-full grid-cols-3 gap-3">
          <BaselineStat value={`${formatPercent(accuracy)}%`} label="Accuracy" />
          <BaselineStat value={keystrokes} label="Keys typed" />
          <BaselineStat value={slips} label="Slips" />
        </dl>
        <Rise delay={500} className="flex flex-col gap-2">
          <h2 className="font-display font-semibold text-xl tracking-tight">
            Welcome to Quillfield.
          </h2>
          <p className="text-pretty text-muted-foreground leading-relaxed">
            {baselineMessage(wpm, accuracy)} That’s your starting line, and your dashboard is built
            from it.
          </p>
        </Rise>
        <Rise delay={650} className="flex gap-3">
          <KeycapButton
            analyticsId={AnalyticsControl.OnboardingSeeDashboard}
            onClick={() => void complete()}
          >
            Continue to dashboard
          </KeycapButton>
          <KeycapButton
            variant="outline"
            analyticsId={AnalyticsControl.OnboardingWarmUpRetry}
            onClick={onRetry}
          >
            Try again
          </KeycapButton>
        </Rise>
      </section>
    </div>
  );
}

/**
 * A dt has to come before its dd in the markup, so the reversed column is what puts the value
 * above its label.
 */
const BaselineStat = ({ value, label }: { value: string | number; label: string }) => (
  <div className="flex flex-col-reverse gap-0.5 rounded-xl bg-muted/60 py-3.5">
    <dt className="text-muted-foreground text-sm">{label}</dt>
    <dd className="font-semibold text-2xl tabular-nums">{value}</dd>
  </div>
);

/** Runs up to the speed, ever slower. */
function useBaselineCountUp(target: number, durationMs = 900): number {
  const value = useCountUp(target, { durationMs, enabled: !useReducedMotion() });
  // Turns the progress f = value / target into 1 - (1 - f)³. For a target of 60 and a value of 30
  // that is 60 × (1 - 0.125) = 52.5, and at the end exactly 60. A target of 0 returns early, since
  // 0 / 0 would give NaN.
  return target === 0 ? 0 : target * (1 - (1 - value / target) ** 3);
}

/** After a moment, Enter goes on from anywhere but a button, which has its own meaning for it. */
function useSettledEnter(proceed: () => void): void {
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      // The target may be the document or window, which have no closest(). Looking upwards also
      // finds the button when the event comes from an element inside it.
      const isOnButton = event.target instanceof Element && event.target.closest("button");
      if (event.key !== "Enter" || isOnButton) return;
      event.preventDefault();
      proceed();
    };
    // The listener doesn't exist until the timer fires, so earlier presses are ignored and not
    // saved up.
    const timer = setTimeout(
      () => window.addEventListener("keydown", onKeyDown),
      RESULTS_SETTLE_MS,
    );
    // Both steps are needed: before the timer fires only clearing it helps, afterwards only
    // removing the listener does. Either one does nothing in the other case.
    return () => {
      clearTimeout(timer);
      window.removeEventListener("keydown", onKeyDown);
    };
  }, [proceed]);
}
