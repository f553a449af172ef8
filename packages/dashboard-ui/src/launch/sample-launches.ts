/*
 * Holds the ready-made runs and the filter that decides which of them are on offer. Each preset is
 * what `openTyping` receives when its button is pressed in the warm-up band.
 */
import type { TypingPreset } from "@quillfield/app-state";
import type { IconName } from "@quillfield/design-system";
import { isSetupMode, SETUP_MODES, visibleTypingModes } from "@quillfield/typing-ui";

export interface SampleLaunch {
  /**
   * Serves as React key and as analytics value in the band, so it has to be unique.
   */
  id: string;
  label: string;
  icon: IconName;
  preset: TypingPreset;
}

export const SAMPLE_LAUNCHES: readonly SampleLaunch[] = [
  {
    id: "sprint_60",
    label: "60-second sprint",
    icon: "timer",
    preset: { mode: "timed", durationSeconds: 60 },
  },
  {
    id: "quote_practice",
    label: "Quote practice",
    icon: "quote",
    preset: { mode: "quote", quoteLength: "medium" },
  },
  {
    id: "code_typescript",
    label: "Code drill · TypeScript",
    icon: "code",
    preset: { mode: "code", codeLanguage: "typescript" },
  },
];

/** Leaves out the runs in a mode that the setup doesn't offer either. */
export function visibleSampleLaunches(
  launches: readonly SampleLaunch[],
  flags: Parameters<typeof visibleTypingModes>[1],
): readonly SampleLaunch[] {
  // A launch stays if its preset names no mode, if its mode isn't one of the setup's, or if the
  // flags leave that mode visible. The flags can therefore hide setup modes alone.
  const offered = visibleTypingModes(SETUP_MODES, flags);
  return launches.filter(
    ({ preset: { mode } }) => !mode || !isSetupMode(mode) || offered.includes(mode),
  );
}
