/*
 * Shows the setting that belongs to the selected mode and writes the user's choice straight into
 * the typing store. Custom mode gets a text field, a mode with an entry in the table gets a row of
 * pills, and any other mode renders nothing. A click hands configure a patch of one field, and a
 * pill counts as active once the config holds its value, so no selection is kept here.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useTyping } from "../store/typing-store-context";
import type { CodeLanguage } from "../texts/code-snippets";
import type { ModeConfig } from "../texts/mode-config";
import type { QuoteLength } from "../texts/quotes";
import { CustomTextField } from "./custom-text-field";
import { Pill } from "./pill";
import type { SetupMode } from "./setup-modes";

export const DURATIONS = [15, 30, 60, 120] as const;
export const WORD_COUNTS = [10, 25, 50, 100] as const;
export const QUOTE_LENGTHS = ["short", "medium", "long"] as const satisfies QuoteLength[];
export const CODE_LANGUAGES = ["typescript", "python", "go"] as const satisfies CodeLanguage[];

interface PillOptions {
  /**
   * The values beside it must suit this key of the config, because the compiler doesn't check the
   * two against each other.
   */
  field: keyof ModeConfig;
  values: readonly (string | number)[];
  analyticsId: AnalyticsControl;
  unit?: string;
}

/**
 * Partial, because a mode may have nothing to choose: paragraph has no entry and shows no options.
 * Custom has none either, as ModeOptions handles it before the lookup.
 */
const PILL_OPTIONS: Partial<Record<SetupMode, PillOptions>> = {
  timed: {
    field: "durationSeconds",
    values: DURATIONS,
    analyticsId: AnalyticsControl.TypingSetupDuration,
    unit: "s",
  },
  word_count: {
    field: "wordCount",
    values: WORD_COUNTS,
    analyticsId: AnalyticsControl.TypingSetupWordCount,
  },
  quote: {
    field: "quoteLength",
    values: QUOTE_LENGTHS,
    analyticsId: AnalyticsControl.TypingSetupQuoteLength,
  },
  code: {
    field: "codeLanguage",
    values: CODE_LANGUAGES,
    analyticsId: AnalyticsControl.TypingSetupCodeLanguage,
  },
};

/** The one setting that a mode has of its own. */
export function ModeOptions({ mode }: { mode: SetupMode }) {
  const config = useTyping((state) => state.config);
  const configure = useTyping((state) => state.configure);
  if (mode === "custom") return <CustomTextField config={config} configure={configure} />;

  const options = PILL_OPTIONS[mode];
  if (!options) return null;
  // The unit is for display only. For timed, the value 15 reads as 15s, while the config still
  // receives the number 15.
  const { field, values, analyticsId, unit = "" } = options;
  return (
    <div className="flex flex-wrap gap-2">
      {values.map((value) => (
        <Pill
          key={value}
          accent={mode}
          active={config[field] === value}
          analyticsId={analyticsId}
          analyticsValue={String(value)}
          onClick={() => configure({ [field]: value })}
        >
          {value}
          {unit}
        </Pill>
      ))}
    </div>
  );
}
