/*
 * Renders a labelled select with a hint below it. It keeps no choice of its own: the caller passes
 * the current value and gets a new one through onChange.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import {
  Label,
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
} from "@quillfield/design-system";
import type { Options } from "./answers";

interface PickerProps<Value extends string> {
  /**
   * Has to be unique on the page: the label points to it, and the hint's id is made from it, as
   * "roadmap-layout-hint" from "roadmap-layout".
   */
  id: string;
  label: string;
  hint: string;
  /**
   * Values serve as React keys, so none may occur twice.
   */
  options: Options<Value>;
  value: Value;
  onChange: (value: Value) => void;
  analyticsId: AnalyticsControl;
}

export function Picker<Value extends string>({
  id,
  label,
  hint,
  options,
  value,
  onChange,
  analyticsId,
}: PickerProps<Value>) {
  return (
    <div className="flex flex-col gap-2">
      <Label htmlFor={id}>{label}</Label>
      <Select value={value} onValueChange={onChange} analyticsId={analyticsId}>
        <SelectTrigger id={id} aria-label={label} aria-describedby={`${id}-hint`}>
          <SelectValue />
        </SelectTrigger>
        <SelectContent>
          {options.map(([option, text]) => (
            <SelectItem key={option} value={option}>
              {text}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>
      <p id={`${id}-hint`} className="text-muted-foreground text-xs">
        {hint}
      </p>
    </div>
  );
}
