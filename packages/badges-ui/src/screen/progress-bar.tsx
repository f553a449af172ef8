import { cn } from "@quillfield/design-system";
import type { CSSProperties } from "react";

interface ProgressBarProps {
  label: string;
  value: number;
  max: number;
  /** How far it is filled, from 0 to 1. */
  ratio: number;
  /** The colour of the filled part. */
  color: string;
  className?: string;
}

/** Fills up once it has appeared, by moving: a changing width would lay out every card anew. */
export const ProgressBar = ({ label, value, max, ratio, color, className }: ProgressBarProps) => (
  <div
    role="progressbar"
    aria-label={label}
    aria-valuemin={0}
    aria-valuemax={max}
    aria-valuenow={value}
    className={cn("h-1.5 overflow-hidden rounded-full bg-muted", className)}
  >
    <div
      className="h-full translate-x-(--hidden) rounded-full transition-[translate] duration-700 ease-entrance starting:-translate-x-full"
      style={{ "--hidden": `${(ratio - 1) * 100}%`, backgroundColor: color } as CSSProperties}
    />
  </div>
);
