/*
 * Draws a labelled bar with the plain value beside the label and a fill as wide as the value's
 * share of the total.
 */
import { cn } from "@quillfield/design-system";

interface BarProps {
  label: string;
  value: number;
  total: number;
  tone: "primary" | "destructive";
}

/** A share of a whole. */
export function Bar({ label, value, total, tone }: BarProps) {
  // A total of 0 leaves the bar empty instead of dividing by zero. Otherwise the share is rounded,
  // so 3 of 8 fills 38 percent.
  const percent = total === 0 ? 0 : Math.round((value / total) * 100);
  return (
    <div className="flex flex-col gap-2">
      <p className="flex justify-between gap-4 text-sm">
        {label}
        <span className="tabular-nums">{value}</span>
      </p>
      <div className="h-1.5 overflow-hidden rounded-full bg-muted">
        <div
          className={cn("h-full", tone === "primary" ? "bg-primary" : "bg-destructive")}
          style={{ width: `${percent}%` }}
        />
      </div>
    </div>
  );
}
