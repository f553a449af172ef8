/*
 * Binds a slider to one numeric preference, which is written when the thumb is let go and not
 * while it moves.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { type TypingPreferences, usePreferences } from "@quillfield/app-state";
import { DraftSlider } from "./draft-slider";
import { useRowLabelling } from "./setting-row";

/**
 * Keys of other types map to never and drop out of the union, so prefKey can't name a text or a
 * switch.
 */
type NumberKey = {
  [Key in keyof TypingPreferences]: TypingPreferences[Key] extends number ? Key : never;
}[keyof TypingPreferences];

interface SettingSliderProps {
  prefKey: NumberKey;
  min: number;
  max: number;
  step: number;
  format: (value: number) => string;
  analyticsId: AnalyticsControl;
}

export function SettingSlider({ prefKey, ...props }: SettingSliderProps) {
  const value = usePreferences((state) => state[prefKey]);
  const set = usePreferences((state) => state.set);
  const labelling = useRowLabelling();
  return (
    <div className="w-60">
      <DraftSlider
        value={value}
        onCommit={(next) => set(prefKey, next)}
        {...labelling}
        {...props}
      />
    </div>
  );
}
