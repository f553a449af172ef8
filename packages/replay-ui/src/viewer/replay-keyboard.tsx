/*
 * Draws the letter keys of a layout, either with the key last pressed lit up or tinted by heat.
 * Stored heat cells become values from 0 to 1 per lower-case key, which set the strength of the
 * tint and the words that a screen reader gets.
 */
import { cn } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { HEAT_LABEL, scoreBucket } from "@quillfield/typing-ui";
import { memo, useMemo } from "react";
import { heatByKey } from "./heat-by-key";
import { LETTER_ROWS } from "./letter-keys";

export interface ReplayKeyboardProps {
  layout: KeyboardLayout;
  /**
   * Must be lower case, as it is compared with the letters of the rows; null lights no key.
   */
  activeKey?: string | null;
  heatmap?: Readonly<Record<string, unknown>> | null;
  showHeatmap?: boolean;
  caption?: string;
}

/**
 * Playback renders the parent on each frame. With equal props the drawing is skipped, so callers
 * should pass the same heatmap object each time.
 */
export const ReplayKeyboard = memo(function ReplayKeyboard({
  layout,
  activeKey = null,
  heatmap = null,
  showHeatmap = false,
  caption,
}: ReplayKeyboardProps) {
  // A hidden or absent heatmap gives an empty map, and so no tint on any key.
  const heat = useMemo(() => heatByKey((showHeatmap && heatmap) || {}), [heatmap, showHeatmap]);
  const heatColor = (key: string) => {
    const value = heat.get(key) ?? 0;
    // The opacity runs from just above 0.15 to 0.75, so even slight heat can be seen; 0.5 gives
    // 0.45. Without heat there is no inline colour, which would otherwise override the background
    // of the active key.
    return value > 0 ? `rgba(239, 68, 68, ${0.15 + 0.6 * value})` : undefined;
  };
  return (
    <div className="flex h-full flex-col gap-4">
      <div className="flex justify-between gap-4 font-medium text-muted-foreground text-xs">
        <span className="uppercase tracking-wider">{layout}</span>
        {caption && <span>{caption}</span>}
      </div>
      <div className="my-auto flex flex-col items-center gap-1">
        {LETTER_ROWS[layout].map((row) => (
          <div key={row} className="flex gap-1">
            {Array.from(row, (key) => (
              <kbd
                key={key}
                className={cn(
                  "grid size-7 place-items-center rounded-md bg-muted font-medium font-mono text-xs 2xl:size-8 uppercase",
                  showHeatmap && "forced-color-adjust-none forced-colors:text-[CanvasText]",
                  key === activeKey && "bg-primary text-primary-foreground",
                )}
                style={{ backgroundColor: heatColor(key) }}
              >
                {key}
                {showHeatmap && (
                  <span className="sr-only">
                    {HEAT_LABEL[heat.has(key) ? scoreBucket(heat.get(key) ?? 0) : "none"]}
                  </span>
                )}
              </kbd>
            ))}
          </div>
        ))}
      </div>
    </div>
  );
});
