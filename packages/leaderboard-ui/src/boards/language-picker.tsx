import { AnalyticsControl } from "@quillfield/analytics";
import { cn, FOCUS_RING } from "@quillfield/design-system";
import type { BoardLanguage } from "./use-languages";

interface LanguagePickerProps {
  languages: readonly BoardLanguage[];
  current: string | null;
  onSelect: (code: string) => void;
}

export function LanguagePicker({ languages, current, onSelect }: LanguagePickerProps) {
  if (languages.length < 2) return null;
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
    <div role="group" aria-label="Board language" className="flex flex-wrap gap-1.5">
      {languages.map(({ code, name }) => (
        <button
          key={code}
          type="button"
          aria-pressed={code === current}
          data-analytics={AnalyticsControl.LeaderboardLanguageFilter}
          data-analytics-value={code}
          className={cn(
            "h-8 rounded-full border px-3 text-sm transition-colors",
            code === current
              ? "border-primary font-medium"
              : "text-muted-foreground hover:bg-accent hover:text-foreground",
            FOCUS_RING,
          )}
          onClick={() => onSelect(code)}
        >
          {name}
        </button>
      ))}
    </div>
  );
}
