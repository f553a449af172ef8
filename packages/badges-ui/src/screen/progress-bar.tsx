import { cn } from "@quillfield/design-system";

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

/** Fills up once it has appeared. */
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
      className="h-full w-(--filled) rounded-full transition-[width] duration-700 ease-entrance starting:w-0"
      style={{ "--filled": `${ratio * 100}%`, backgroundColor: color } as React.CSSProperties}
    />
  </div>
);
