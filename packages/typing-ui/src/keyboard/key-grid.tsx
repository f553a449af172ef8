/*
 * Draws a layout as one flat CSS grid of `ROW_UNITS` columns. The caps arrive in reading order and
 * each spans its own units; since every row adds up to exactly 60, the grid wraps at the row ends
 * without any row elements. `Cap` is also used alone, for marks laid over the resting keys.
 */
import { cn } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { type CSSProperties, memo } from "react";
import type { KeyCap } from "./key-cap";
import { capsFor, ROW_UNITS } from "./key-rows";

type KeyGridSize = "full" | "compact" | "fill";

interface SizeLook {
  grid: string;
  cap: string;
  shiftLabel: string;
  wordLabel: string;
  charLabel: string;
}

const FIXED_LABELS = {
  shiftLabel: "text-[0.6rem]",
  wordLabel: "text-[0.55rem]",
  charLabel: "text-sm",
};

/**
 * The first two sizes fix the key height by breakpoint. "fill" takes it from the grid's 3:1 shape,
 * split into five rows, and scales its text by container width: at 800px, 1.78cqw is 14.24px,
 * within the clamp's limits at a 16px root.
 */
const SIZES: Readonly<Record<KeyGridSize, SizeLook>> = {
  full: { grid: "", cap: "h-9 sm:h-11 lg:h-12", ...FIXED_LABELS },
  compact: { grid: "", cap: "h-8 sm:h-10 lg:h-11", ...FIXED_LABELS },
  fill: {
    grid: "aspect-3/1 grid-rows-5",
    cap: "min-h-0",
    shiftLabel: "text-[clamp(0.5rem,1.22cqw,1.125rem)]",
    wordLabel: "text-[clamp(0.45rem,1.12cqw,1rem)]",
    charLabel: "text-[clamp(0.625rem,1.78cqw,1.75rem)]",
  },
};

interface KeyGridProps {
  layout: KeyboardLayout;
  size?: KeyGridSize;
  /**
   * Runs for every cap on each render. Its result is a plain string, so the memoised `Cap` can
   * skip a key whose string is equal even when this function is a new one.
   */
  capClass: (cap: KeyCap) => string;
  capTitle?: (cap: KeyCap) => string | undefined;
  /** What the look says, for whoever hears it. */
  capNote?: (cap: KeyCap) => string | undefined;
}

/** Draws every key of a layout; `capClass` gives each its look. */
export function KeyGrid({ layout, size = "full", capClass, capTitle, capNote }: KeyGridProps) {
  return (
    <div className="@container w-full">
      <div
        className={cn("grid gap-1", SIZES[size].grid)}
        style={{ gridTemplateColumns: `repeat(${ROW_UNITS}, minmax(0, 1fr))` }}
      >
        {capsFor(layout).map((cap) => (
          <Cap
            key={cap.id}
            cap={cap}
            size={size}
            className={capClass(cap)}
            title={capTitle?.(cap)}
            note={capNote?.(cap)}
          />
        ))}
      </div>
    </div>
  );
}

interface CapProps {
  cap: KeyCap;
  size: KeyGridSize;
  className: string;
  title: string | undefined;
  note?: string | undefined;
}

/** Only the keys whose look changed are drawn again after a press. */
export const Cap = memo(function Cap({ cap, size, className, title, note }: CapProps) {
  const look = SIZES[size];
  // One-character labels are drawn as characters, longer ones as small truncated words. The empty
  // label of "enter-lower" takes the character branch and prints nothing.
  const isWord = cap.label.length > 1;
  // A 4-unit key covers 4 of 60 columns, a fifteenth of the row.
  const span: CSSProperties = { gridColumn: `span ${cap.units}` };
  return (
    <div
      data-cap={cap.id}
      title={title}
      style={span}
      className={`flex select-none flex-col items-center justify-center overflow-hidden rounded-md border leading-tight ${look.cap} ${className}`}
    >
      {cap.shiftLabel && <span className={`font-mono ${look.shiftLabel}`}>{cap.shiftLabel}</span>}
      {isWord ? (
        <span className={`max-w-full truncate px-1 uppercase tracking-wider ${look.wordLabel}`}>
          {cap.label}
        </span>
      ) : (
        <span className={`font-mono font-semibold uppercase ${look.charLabel}`}>{cap.label}</span>
      )}
      {note && <span className="sr-only">{note}</span>}
    </div>
  );
});
