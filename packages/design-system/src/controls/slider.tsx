/*
 * Draws a slider with one thumb for each value and reports each finished change to analytics.
 * Callers deal in lists of numbers, while the primitive may answer a single number, so its answers
 * are turned into lists on the way out. Movements go straight to the caller; the end of a change
 * goes through the reporting handler, which is given the caller's own callback.
 */
import { Slider as SliderPrimitive } from "@base-ui/react/slider";
import { type AnalyticsControl, SelectControl, useReportingHandler } from "@quillfield/analytics";
import type { ComponentProps } from "react";
import { cn } from "../cn";

export type SliderProps = Omit<
  ComponentProps<typeof SliderPrimitive.Root>,
  "className" | "value" | "defaultValue" | "onValueChange" | "onValueCommitted"
> & {
  value?: number[];
  defaultValue?: number[];
  /** Called on every movement. */
  onValueChange?: (value: number[]) => void;
  /** Called once at the end of each change. */
  onValueCommit?: (value: number[]) => void;
  className?: string;
  analyticsId?: AnalyticsControl | null;
  /** The value as it is read out, with its unit. */
  valueText?: (value: number) => string;
};

/**
 * Makes a new list either way: 40 becomes [40], and [20, 60] is copied, so the caller gets one
 * that it may change.
 */
const asList = (value: number | readonly number[]): number[] =>
  typeof value === "number" ? [value] : [...value];

export function Slider({
  value,
  defaultValue,
  onValueChange,
  onValueCommit,
  className,
  analyticsId,
  valueText,
  "aria-label": label,
  "aria-labelledby": labelledBy,
  "aria-describedby": describedBy,
  ...props
}: SliderProps) {
  // One thumb is reported as its number, such as 41; several are joined into one string, so [20,
  // 60] becomes "20:60".
  const handleCommit = useReportingHandler(
    analyticsId,
    SelectControl.Slider,
    onValueCommit,
    (values) => (values.length === 1 ? values[0] : values.join(":")),
  );
  // Settles how many thumbs are drawn and where an uncontrolled slider starts. Without either
  // value there is one thumb at the minimum: min 10 gives [10], no min gives [0].
  const thumbs = value ?? defaultValue ?? [props.min ?? 0];
  // The root gets either a value or a default, not both. The labels were taken out of the
  // remaining props because they belong on the thumbs.
  return (
    <SliderPrimitive.Root
      data-slot="slider"
      value={value}
      defaultValue={value ? undefined : thumbs}
      onValueChange={(next) => onValueChange?.(asList(next))}
      onValueCommitted={(next) => handleCommit?.(asList(next))}
      className={cn("w-full data-disabled:opacity-50", className)}
      {...props}
    >
      <SliderPrimitive.Control className="flex h-5 w-full cursor-pointer touch-none select-none items-center px-2 data-disabled:cursor-not-allowed">
        <SliderPrimitive.Track className="h-1.5 w-full rounded-full bg-input">
          <SliderPrimitive.Indicator className="rounded-full bg-primary" />
          {thumbs.map((_, index) => (
            <SliderPrimitive.Thumb
              // biome-ignore lint/suspicious/noArrayIndexKey: a thumb is its position in the list.
              key={index}
              index={index}
              aria-label={label}
              aria-labelledby={labelledBy}
              aria-describedby={describedBy}
              getAriaValueText={valueText && ((_, value) => valueText(value))}
              className="size-4 rounded-full border-2 border-primary bg-background shadow-sm transition-shadow duration-fast ease-standard has-focus-visible:ring-[3px] has-focus-visible:ring-ring/50"
            />
          ))}
        </SliderPrimitive.Track>
      </SliderPrimitive.Control>
    </SliderPrimitive.Root>
  );
}
