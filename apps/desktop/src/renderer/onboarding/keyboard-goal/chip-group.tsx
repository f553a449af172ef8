/*
 * Renders a fieldset of radio inputs, each visually hidden inside a label that looks like a chip.
 * Keyboard handling comes from the browser, and the chip's look follows its input through the
 * has-checked and has-focus-visible classes. No choice is stored here: a click goes out through
 * onChange and shows once the caller passes the new value back.
 */
import { cn, Icon, type IconName } from "@quillfield/design-system";
import { ScreenCaption, ScreenLabel } from "../parts/screen-text";

export type Chip<Value extends string> = readonly [value: Value, text: string, icon?: IconName];

interface ChipGroupProps<Value extends string> {
  legend: string;
  /**
   * The browser groups radios by this, so two groups on one screen need different names.
   */
  name: string;
  /**
   * Each option's value doubles as its React key and must be unique.
   */
  options: readonly Chip<Value>[];
  /**
   * If it matches no option, no chip is checked.
   */
  value: Value;
  onChange: (value: Value) => void;
  hint?: string;
}

/** One choice out of a few, all of them in sight. */
export const ChipGroup = <Value extends string>({
  legend,
  name,
  options,
  value,
  onChange,
  hint,
}: ChipGroupProps<Value>) => (
  <fieldset className="flex flex-col gap-2.5">
    <ScreenLabel as="legend" className="mb-2.5">
      {legend}
    </ScreenLabel>
    <div className="flex flex-wrap gap-2">
      {options.map(([option, text, icon]) => (
        <label
          key={option}
          className={cn(
            "flex h-10 cursor-pointer items-center gap-2 rounded-lg border border-input/50 bg-card px-3.5 font-medium text-sm shadow-xs transition-colors hover:bg-accent",
            "has-checked:border-primary has-checked:bg-primary/15 has-checked:ring-1 has-checked:ring-primary",
            "has-focus-visible:outline-2 has-focus-visible:outline-offset-2 has-focus-visible:outline-ring",
          )}
        >
          <input
            type="radio"
            name={name}
            value={option}
            checked={option === value}
            onChange={() => onChange(option)}
            className="sr-only"
          />
          {icon && <Icon name={icon} size={16} strokeWidth={2} />}
          {text}
        </label>
      ))}
    </div>
    {hint && <ScreenCaption>{hint}</ScreenCaption>}
  </fieldset>
);
