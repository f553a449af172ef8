/*
 * Draws a labelled slider for a level held as a fraction from 0 to 1, moved in steps of 0.05 and
 * shown as a percentage.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { cn } from "@quillfield/design-system";
import { DraftSlider } from "./draft-slider";

interface VolumeRowProps {
  label: string;
  value: number;
  disabled?: boolean;
  onCommit: (value: number) => void;
  analyticsId: AnalyticsControl;
}

/**
 * Rounds because fractions don't multiply cleanly: 0.55 * 100 gives 55.00000000000001, which would
 * otherwise show in full.
 */
const asPercentage = (value: number) => `${Math.round(value * 100)}%`;

export function VolumeRow({ label, ...props }: VolumeRowProps) {
  return (
    <div className="flex flex-col gap-2">
      <p className={cn("font-medium text-sm", props.disabled && "opacity-50")}>{label}</p>
      <DraftSlider
        aria-label={label}
        min={0}
        max={1}
        step={0.05}
        format={asPercentage}
        {...props}
      />
    </div>
  );
}
