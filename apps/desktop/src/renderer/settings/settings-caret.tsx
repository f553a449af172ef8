/*
 * Offers the caret's style and smoothness below a live preview. The parts pass each other nothing:
 * the controls write to the preferences store and CaretPreview reads from it, so a choice shows
 * there at once.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { usePreferences } from "@quillfield/app-state";
import { cn, FOCUS_RING } from "@quillfield/design-system";
import { useId } from "react";
import { MINI_GLYPH } from "./caret-glyphs";
import { CaretPreview } from "./caret-preview";
import { SettingRow } from "./setting-row";
import { SettingSelect } from "./setting-select";

/**
 * The const assertion keeps the ids literal, so the compiler checks them against the preference
 * and MINI_GLYPH. The buttons' grid has five fixed columns, one for each entry.
 */
const CARET_OPTIONS = [
  { id: "line", label: "Line" },
  { id: "block", label: "Block" },
  { id: "outline", label: "Outline" },
  { id: "underline", label: "Underline" },
  { id: "off", label: "Off" },
] as const;

/**
 * The two "off" values differ: as a style it hides the caret, as smoothness it concerns only the
 * movement.
 */
export function SettingsCaret() {
  return (
    <>
      <CaretPreview />
      <CaretStyles />
      <SettingRow
        label="Smooth caret"
        description="How the caret moves between letters — instant, or animated at three speeds."
      >
        <SettingSelect
          prefKey="caretSmoothness"
          options={[
            { value: "off", label: "Off" },
            { value: "slow", label: "Slow" },
            { value: "medium", label: "Medium" },
            { value: "fast", label: "Fast" },
          ]}
          analyticsId={AnalyticsControl.SettingsCaretSmoothness}
        />
      </SettingRow>
    </>
  );
}

/**
 * Buttons that act as a single choice: pressed is whichever id equals the stored style, so a click
 * on the pressed one stores it again and doesn't clear it. The highlight hangs on aria-pressed
 * itself, which keeps look and announced state together. "off" has no glyph and is drawn as a
 * dash.
 */
function CaretStyles() {
  const caretStyle = usePreferences((state) => state.caretStyle);
  const set = usePreferences((state) => state.set);
  // Ties the group to its visible label by an id that stays unique on the page.
  const labelId = useId();
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset's legend can't be laid out as the rows' labels are.
    <div role="group" aria-labelledby={labelId} className="flex flex-col gap-3">
      <p id={labelId} className="font-medium text-sm">
        Caret style
      </p>
      <div className="grid grid-cols-5 gap-3">
        {CARET_OPTIONS.map(({ id, label }) => (
          <button
            key={id}
            type="button"
            aria-pressed={id === caretStyle}
            data-analytics={AnalyticsControl.SettingsCaretStyle}
            data-analytics-value={id}
            onClick={() => set("caretStyle", id)}
            className={cn(
              "flex flex-col items-center gap-2 rounded-lg border bg-card py-3 text-sm transition-[border-color,background-color,box-shadow] duration-fast ease-standard hover:bg-accent/40",
              "aria-pressed:border-primary aria-pressed:ring-1 aria-pressed:ring-primary",
              FOCUS_RING,
            )}
          >
            <span aria-hidden="true" className="flex h-5 items-center text-primary">
              {id === "off" ? (
                <span className="text-muted-foreground">—</span>
              ) : (
                <span className={MINI_GLYPH[id]} />
              )}
            </span>
            {label}
          </button>
        ))}
      </div>
    </div>
  );
}
