/*
 * Draws the hero with one button that opens typing without a preset and a row of samples that
 * start a locked run directly. The samples come from a fixed table, whose presets go unchanged to
 * openTyping in the UI store; a feature flag decides whether the code sample is among them.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { type TypingPreset, useFlag, useUi } from "@quillfield/app-state";
import { Button, Icon, PageHero, signal, tint } from "@quillfield/design-system";

/**
 * The id is both the React key and the value sent to analytics, so it must be unique, and renaming
 * one splits its figures.
 */
const SAMPLES: readonly { id: string; label: string; preset: TypingPreset }[] = [
  {
    id: "sprint_60",
    label: "60-second sprint",
    preset: { mode: "timed", durationSeconds: 60 },
  },
  {
    id: "quote_practice",
    label: "Quote practice",
    preset: { mode: "quote", quoteLength: "medium" },
  },
  {
    id: "code_typescript",
    label: "Code drill · TypeScript",
    preset: { mode: "code", codeLanguage: "typescript" },
  },
];

/** The ways into a run, at the top of the first screen that the user sees. */
export function PracticeBand() {
  const openTyping = useUi((state) => state.openTyping);
  const codeMode = useFlag("isCodeModeAvailable");
  // With the flag off, two of the three samples remain: the sprint and the quote.
  const samples = SAMPLES.filter(({ preset }) => codeMode || preset.mode !== "code");
  return (
    <PageHero
      eyebrow="Ready when you are"
      title="Warm up"
      mark="arrow"
      markClassName="end-8 bottom-2 w-48 text-signal-amber opacity-30"
      tint={tint(signal.amber)}
      action={
        <div className="mt-2 flex flex-wrap gap-3">
          <Button analyticsId={AnalyticsControl.DashboardWarmUp} onClick={() => openTyping()}>
            <Icon name="keyboard" size="sm" />
            Warm up
          </Button>
          {samples.map(({ id, label, preset }) => (
            <Button
              key={id}
              variant="outline"
              analyticsId={AnalyticsControl.DashboardSampleLaunch}
              analyticsValue={id}
              onClick={() => openTyping(preset, { autoStart: true, locked: true })}
            >
              {label}
            </Button>
          ))}
        </div>
      }
    >
      Pick a shape and go — or open setup and choose your own.
    </PageHero>
  );
}
