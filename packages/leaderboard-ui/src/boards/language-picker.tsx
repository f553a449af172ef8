/*
 * Draws a toggle button for each language and reports the code of the one clicked. It keeps no
 * choice of its own, so the parent has to pass the new code back as the current one before another
 * button shows as pressed.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { FilterButton } from "@quillfield/design-system";
import type { BoardLanguage } from "./use-languages";

interface LanguagePickerProps {
  languages: readonly BoardLanguage[];
  /**
   * Null, or a code that isn't in the list, leaves all buttons unpressed.
   */
  current: string | null;
  onSelect: (code: string) => void;
}

export function LanguagePicker({ languages, current, onSelect }: LanguagePickerProps) {
  // A single language leaves nothing to choose.
  if (languages.length < 2) return null;
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form.
    <div role="group" aria-label="Board language" className="flex flex-wrap gap-1.5">
      {languages.map(({ code, name }) => (
        <FilterButton
          key={code}
          size="xs"
          isPressed={code === current}
          className="not-aria-pressed:text-muted-foreground"
          analyticsId={AnalyticsControl.LeaderboardLanguageFilter}
          analyticsValue={code}
          onClick={() => onSelect(code)}
        >
          {name}
        </FilterButton>
      ))}
    </div>
  );
}
