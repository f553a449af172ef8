/*
 * Shows the onboarding step where the user picks a keyboard layout and a training goal. The layout
 * is written to the preferences and the goal to the onboarding state as soon as a chip is chosen.
 * Both values flow back from those stores into the chips, the keyboard figure and the caption, so
 * the two halves of the screen agree. Continue stores the goal on display before moving on; Skip
 * just moves on.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { usePreferences } from "@quillfield/app-state";
import { type KeyboardLayout, LAYOUT_NAMES } from "@quillfield/engine";
import type { OnboardingGoal } from "@quillfield/validators/onboarding";
import { KeycapButton } from "../parts/keycap-button";
import { Rise } from "../parts/rise";
import { ScreenBody, ScreenTitle } from "../parts/screen-text";
import { SplitScreen } from "../parts/split-screen";
import { useOnboarding } from "../use-onboarding";
import { type Chip, ChipGroup } from "./chip-group";
import { KeyboardFigure } from "./keyboard-figure";
import { layoutFromLocale } from "./layout-from-locale";

/**
 * Object.entries types its keys as plain strings, hence the cast. The pairs fit the Chip type
 * because its icon is optional, and the chips appear in the key order of LAYOUT_NAMES.
 */
const LAYOUT_CHIPS = Object.entries(LAYOUT_NAMES) as [KeyboardLayout, string][];

const GOAL_CHIPS: readonly Chip<OnboardingGoal>[] = [
  ["speed", "Speed", "speed"],
  ["accuracy", "Accuracy", "target"],
  ["comfort", "Comfort", "leaf"],
];
const DEFAULT_GOAL: OnboardingGoal = "speed";

/**
 * Typed over every goal, so adding one without a caption fails to compile. GOAL_CHIPS is a plain
 * list and has no such check: a new goal must be added there by hand.
 */
const GOAL_CAPTION: Readonly<Record<OnboardingGoal, string>> = {
  speed:
    "Speed starts on the home row. Your first drills build pace here, then fan out one row at a time.",
  accuracy:
    "One colour per finger. Accuracy drills keep every key with the finger that owns it, and your heatmap will use these same colours.",
  comfort:
    "Eight anchor keys, two bumps to find them by touch. Comfort drills are slower, shorter and come with posture check-ins.",
};

export function KeyboardGoalScreen({ titleId }: { titleId: string }) {
  const layout = usePreferences((state) => state.keyboardLayout);
  const setPreference = usePreferences((state) => state.set);
  const { goal: chosenGoal, setGoal, next } = useOnboarding();
  // The fallback is for display and is not stored by rendering. Until the user chooses, "Speed"
  // looks selected while chosenGoal is still unset.
  const goal = chosenGoal ?? DEFAULT_GOAL;
  return (
    <SplitScreen
      gap={44}
      leftWidth={410}
      left={
        <>
          <Rise>
            <ScreenTitle id={titleId}>Set up your keyboard.</ScreenTitle>
          </Rise>
          <Rise delay={60}>
            <ScreenBody>We’ll tailor drills to your layout and what you’re here for.</ScreenBody>
          </Rise>
          <Rise delay={120}>
            <ChipGroup
              legend="Keyboard layout"
              name="keyboard-layout"
              options={LAYOUT_CHIPS}
              value={layout}
              onChange={(value) => setPreference("keyboardLayout", value)}
              hint={layoutHint(layout)}
            />
          </Rise>
          <Rise delay={180}>
            <ChipGroup
              legend="What are you here for?"
              name="goal"
              options={GOAL_CHIPS}
              value={goal}
              onChange={(value) => void setGoal(value)}
            />
          </Rise>
          <Rise delay={240} className="flex gap-3">
            <KeycapButton
              autoFocus
              analyticsId={AnalyticsControl.OnboardingKeyboardContinue}
              onClick={() => {
                // Needed for a user who never touched the goal chips: "speed" was merely displayed
                // and is stored here. Skip leaves this call out, so an unchosen goal stays unset,
                // though one already picked by chip remains stored.
                void setGoal(goal);
                // Neither call is awaited, so moving on does not wait for the goal to be stored.
                void next();
              }}
            >
              Continue
            </KeycapButton>
            <KeycapButton
              variant="outline"
              data-onboarding-skip
              analyticsId={AnalyticsControl.OnboardingKeyboardSkip}
              onClick={() => void next()}
            >
              Skip
            </KeycapButton>
          </Rise>
        </>
      }
      right={
        <Rise delay={100} className="flex flex-col gap-4">
          <KeyboardFigure layout={layout} goal={goal} />
          <p className="flex items-baseline gap-3 px-1 text-muted-foreground text-sm leading-relaxed">
            <span className="rounded-md border bg-card px-2 py-0.5 font-bold text-[0.6875rem] text-foreground tracking-wider">
              {layout.toUpperCase()}
            </span>
            <span>{GOAL_CAPTION[goal]}</span>
          </p>
        </Rise>
      }
    />
  );
}

function layoutHint(layout: KeyboardLayout): string {
  // Worked out on every render and used for the hint alone; it does not change the preference. If
  // the suggestion is layout A and the user picks B, the hint switches to naming A as the
  // suggested one.
  const suggestion = layoutFromLocale(navigator.language);
  return layout === suggestion
    ? `${LAYOUT_NAMES[layout]} was picked from your system language.`
    : `Your system language suggests ${LAYOUT_NAMES[suggestion]}.`;
}
