import type { HeatCell } from "@quillfield/engine";

export type HeatBucket = "none" | "low" | "mid" | "high" | "peak";

/** Fewer attempts say nothing about a key. */
export const HEAT_MIN_ATTEMPTS = 3;

export const HEAT_LEGEND: readonly { bucket: HeatBucket; label: string }[] = [
  { bucket: "none", label: "no data" },
  { bucket: "low", label: "solid" },
  { bucket: "mid", label: "ok" },
  { bucket: "high", label: "shaky" },
  { bucket: "peak", label: "needs work" },
];

export const HEAT_LABEL = Object.fromEntries(
  HEAT_LEGEND.map(({ bucket, label }) => [bucket, label]),
) as Readonly<Record<HeatBucket, string>>;

/** Grades a weakness from 0 to 1; each threshold belongs to the upper bucket. */
export function scoreBucket(score: number): HeatBucket {
  if (score < 0.25) return "low";
  if (score < 0.5) return "mid";
  return score < 0.75 ? "high" : "peak";
}

export function heatBucket(cell: HeatCell | undefined): HeatBucket {
  return cell && cell.attempts >= HEAT_MIN_ATTEMPTS ? scoreBucket(cell.score) : "none";
}

/** The look of a key, or of a mark that stands for it, in the colours of the mode. */
export const HEAT_FILL: Readonly<Record<HeatBucket | "chrome", string>> = {
  none: "border-heat-edge bg-heat-none text-heat-ink-none",
  low: "border-heat-edge bg-heat-low text-heat-ink",
  mid: "border-heat-edge bg-heat-mid text-heat-ink",
  high: "border-heat-edge bg-heat-high text-heat-ink",
  peak: "border-heat-edge bg-heat-peak text-heat-ink",
  chrome: "border-heat-edge/25 bg-heat-chrome text-heat-ink-chrome",
};
