import { Slider, type SliderProps, useResetOn } from "@quillfield/design-system";
import { useState } from "react";

type DraftSliderProps = Pick<
  SliderProps,
  "disabled" | "analyticsId" | "aria-label" | "aria-describedby"
> & {
  value: number;
  min: number;
  max: number;
  step: number;
  format: (value: number) => string;
  onCommit: (value: number) => void;
};

/** Follows the thumb while it moves, and hands over the value where it is let go. */
export function DraftSlider({ value, format, onCommit, ...props }: DraftSliderProps) {
  const [draft, setDraft] = useState(value);
  useResetOn(value, () => setDraft(value));
  return (
    <div className="flex items-center gap-3">
      <Slider
        value={[draft]}
        valueText={format}
        onValueChange={([next = props.min]) => setDraft(next)}
        onValueCommit={([next = props.min]) => onCommit(next)}
        // The track begins where the texts do; the thumb reaches a little further.
        className="-ms-2 w-auto flex-1"
        {...props}
      />
      <span className="w-14 shrink-0 text-end text-muted-foreground text-sm tabular-nums">
        {format(draft)}
      </span>
    </div>
  );
}
