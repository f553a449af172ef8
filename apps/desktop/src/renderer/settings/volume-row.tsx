import type { AnalyticsControl } from "@quillfield/analytics";
import { cn } from "@quillfield/design-system";
import { useId } from "react";
import { DraftSlider } from "./draft-slider";

export interface VolumeRowProps {
  label: string;
  value: number;
  disabled?: boolean;
  onCommit: (value: number) => void;
  analyticsId: AnalyticsControl;
}

const asPercentage = (value: number) => `${Math.round(value * 100)}%`;

export function VolumeRow({ label, ...props }: VolumeRowProps) {
  const labelId = useId();
  return (
    <div className="flex flex-col gap-2">
      <p id={labelId} className={cn("font-medium text-sm", props.disabled && "opacity-50")}>
        {label}
      </p>
      <DraftSlider
        aria-labelledby={labelId}
        min={0}
        max={1}
        step={0.05}
        format={asPercentage}
        {...props}
      />
    </div>
  );
}
