/*
 * Holds the wording, icon and mark of each setup mode in one table. Fixed texts are plain strings,
 * while the headline is a function of the config, so it follows the chosen options. The Record
 * type makes a new mode fail to compile until it has an entry here.
 */
import type { IconName, ScribbleName } from "@quillfield/design-system";
import type { CodeLanguage } from "../texts/code-snippets";
import type { ModeConfig } from "../texts/mode-config";
import type { SetupMode } from "./setup-modes";

export const CODE_LABEL: Record<CodeLanguage, string> = {
  typescript: "TypeScript",
  python: "Python",
  go: "Go",
};

export interface ModeMeta {
  label: string;
  sub: string;
  icon: IconName;
  mark: ScribbleName;
  /** Absent for a mode without options. */
  optionsHeading?: string;
  /**
   * Takes the whole config, though each mode reads at most the one option that concerns it.
   */
  headline(config: ModeConfig): string;
  blurb: string;
}

export const MODE_META: Record<SetupMode, ModeMeta> = {
  timed: {
    label: "time",
    sub: "Race the clock",
    icon: "timer",
    mark: "spiral",
    optionsHeading: "How long",
    // A duration of 30 reads "30-second sprint".
    headline: ({ durationSeconds }) => `${durationSeconds}-second sprint`,
    blurb: "Type as much as you can before the clock runs out.",
  },
  word_count: {
    label: "words",
    sub: "Fixed length",
    icon: "words",
    mark: "scatter",
    optionsHeading: "How many words",
    headline: ({ wordCount }) => `${wordCount} words`,
    blurb: "A fixed run — finish the words and read your numbers.",
  },
  quote: {
    label: "quote",
    sub: "Real sentences",
    icon: "quote",
    mark: "swash",
    optionsHeading: "Quote length",
    // The article is fixed, so a length has to read well after "A", as "short" would in "A short
    // quote".
    headline: ({ quoteLength }) => `A ${quoteLength} quote`,
    blurb: "Punctuation and capitals, the way real writing has them.",
  },
  paragraph: {
    label: "paragraph",
    sub: "One passage",
    icon: "paragraph",
    mark: "wave",
    headline: () => "A practice paragraph",
    blurb: "One passage, picked fresh every run.",
  },
  custom: {
    label: "custom",
    sub: "Your text",
    icon: "edit",
    mark: "sparkle",
    optionsHeading: "Your text",
    headline: () => "Your own text",
    blurb: "Paste anything you actually need to type well.",
  },
  code: {
    label: "code",
    sub: "Symbols",
    icon: "code",
    mark: "crosses",
    optionsHeading: "Language",
    // Goes through the label table because the config holds the lower-case key: "go" becomes "Go
    // snippet".
    headline: ({ codeLanguage }) => `${CODE_LABEL[codeLanguage]} snippet`,
    blurb: "Brackets, operators and indentation included.",
  },
};
