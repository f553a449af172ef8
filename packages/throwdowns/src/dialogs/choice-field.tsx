/*
 * Offers two ways to pick one value from a set: a list that opens and a group of radio cards.
 * Neither keeps the choice itself. The caller passes the value in, hears of a new one through
 * onChange and must pass that back for the display to follow.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import {
  Label,
  RadioCard,
  RadioCardGroup,
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
} from "@quillfield/design-system";
import type { ReactNode } from "react";

/**
 * Generic over the string type, so that a caller with a union of values gets that union in
 * onChange and not a plain string.
 */
interface ChoiceProps<Value extends string> {
  /**
   * ChoiceCards also gives it to each card as its name, so groups shown together should have
   * different labels.
   */
  label: string;
  /**
   * Should equal the value of one option; in ChoiceCards no card is checked otherwise.
   */
  value: Value;
  analyticsId: AnalyticsControl;
  onChange: (value: Value) => void;
}

interface ChoiceFieldProps<Value extends string> extends ChoiceProps<Value> {
  /** Its accessible name, where the label alone doesn't say enough. */
  name?: string;
  /**
   * The values double as React keys, so each may occur only once.
   */
  options: readonly { value: Value; label: string }[];
  help?: string;
}

/** One of many, from a list that opens. */
export const ChoiceField = <Value extends string>({
  label,
  name = label,
  value,
  options,
  help,
  analyticsId,
  onChange,
}: ChoiceFieldProps<Value>) => (
  <div className="flex min-w-0 flex-col gap-2">
    <Label>{label}</Label>
    <Select value={value} analyticsId={analyticsId} onValueChange={onChange}>
      <SelectTrigger aria-label={name}>
        <SelectValue />
      </SelectTrigger>
      <SelectContent>
        {options.map((option) => (
          <SelectItem key={option.value} value={option.value}>
            {option.label}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
    {help && <p className="text-muted-foreground text-xs leading-relaxed">{help}</p>}
  </div>
);

interface ChoiceCardsProps<Value extends string> extends ChoiceProps<Value> {
  /**
   * Takes a description for each option, where ChoiceField has one help text for the whole field.
   */
  options: readonly { value: Value; label: string; description?: ReactNode }[];
  columns?: number;
}

/** One of few, each with what it means. */
export const ChoiceCards = <Value extends string>({
  label,
  value,
  options,
  columns = 1,
  analyticsId,
  onChange,
}: ChoiceCardsProps<Value>) => (
  <div className="flex flex-col gap-2">
    <Label>{label}</Label>
    <RadioCardGroup columns={columns} aria-label={label} className="gap-2">
      {options.map((option) => (
        <RadioCard
          key={option.value}
          name={label}
          value={option.value}
          label={option.label}
          description={option.description}
          checked={value === option.value}
          className="p-3"
          analyticsId={analyticsId}
          onChange={() => onChange(option.value)}
        />
      ))}
    </RadioCardGroup>
  </div>
);
