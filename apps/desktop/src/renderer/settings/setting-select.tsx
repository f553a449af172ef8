import type { AnalyticsControl } from "@quillfield/analytics";
import { type TypingPreferences, usePreferences } from "@quillfield/app-state";
import {
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
} from "@quillfield/design-system";
import { useRowLabelling } from "./setting-row";

/** The preferences that are one of a few texts. */
type ChoiceKey = {
  [Key in keyof TypingPreferences]: TypingPreferences[Key] extends string ? Key : never;
}[keyof TypingPreferences];

export interface Option<Value extends string> {
  value: Value;
  label: string;
}

interface SettingSelectProps<Key extends ChoiceKey> {
  prefKey: Key;
  options: readonly Option<TypingPreferences[Key]>[];
  /** Shows another option than the stored one, which stays stored until the user chooses. */
  displayAs?: { when: TypingPreferences[Key]; show: TypingPreferences[Key] };
  /** Told after the choice is stored. */
  onChoose?: (value: TypingPreferences[Key]) => void;
  analyticsId: AnalyticsControl;
}

export function SettingSelect<Key extends ChoiceKey>({
  prefKey,
  options,
  displayAs,
  onChoose,
  analyticsId,
}: SettingSelectProps<Key>) {
  const stored = usePreferences((state) => state[prefKey]);
  const set = usePreferences((state) => state.set);
  const labelling = useRowLabelling();
  return (
    <Select<TypingPreferences[Key]>
      // A list that loses the chosen option chooses another by itself: a new one takes its place.
      key={options.length}
      value={stored === displayAs?.when ? displayAs.show : stored}
      onValueChange={(value) => {
        set(prefKey, value);
        onChoose?.(value);
      }}
      analyticsId={analyticsId}
    >
      <SelectTrigger size="sm" className="w-52" {...labelling}>
        <SelectValue />
      </SelectTrigger>
      <SelectContent>
        {options.map(({ value, label }) => (
          <SelectItem key={value} value={value}>
            {label}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  );
}
