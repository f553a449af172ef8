import { formatPercent, type HeatCell, type KeyboardLayout } from "@quillfield/engine";
import { HEAT_MIN_ATTEMPTS } from "./heat-bucket";
import type { KeyCap } from "./key-cap";
import { capsFor } from "./key-rows";

/** Cells by the character that was typed, as a run's analysis holds them. */
export type CharHeatmap = Readonly<Record<string, HeatCell>>;

/** One cell for several characters, each weighing as much as it was typed. */
export function mergeCells(cells: readonly HeatCell[]): HeatCell | undefined {
  const attempts = cells.reduce((sum, cell) => sum + cell.attempts, 0);
  if (attempts === 0) return undefined;
  const weighted = (read: (cell: HeatCell) => number) =>
    cells.reduce((sum, cell) => sum + read(cell) * cell.attempts, 0) / attempts;
  return {
    score: weighted((cell) => cell.score),
    attempts,
    summary: {
      avgLatencyMs: weighted(({ summary }) => summary.avgLatencyMs),
      medianLatencyMs: weighted(({ summary }) => summary.medianLatencyMs),
      p95LatencyMs: weighted(({ summary }) => summary.p95LatencyMs),
      errorRate: weighted(({ summary }) => summary.errorRate),
    },
  };
}

/**
 * The cells of a layout's keys by key id. They are scaled so that the weakest measured key reaches
 * 1, unless the scores already follow a fixed standard (`renormalize` off).
 */
export function buildCapCells(
  heatmap: CharHeatmap,
  layout: KeyboardLayout = "qwerty",
  { renormalize = true }: { renormalize?: boolean } = {},
): ReadonlyMap<string, HeatCell> {
  const cells = new Map<string, HeatCell>();
  for (const cap of capsFor(layout)) {
    const merged = mergeCells(cap.sources.flatMap((char) => heatmap[char] ?? []));
    if (merged) cells.set(cap.id, merged);
  }
  if (!renormalize) return cells;

  const measured = [...cells.values()].filter((cell) => cell.attempts >= HEAT_MIN_ATTEMPTS);
  const highest = Math.max(0, ...measured.map((cell) => cell.score));
  if (highest === 0) return cells;
  for (const [id, cell] of cells) {
    cells.set(id, { ...cell, score: Math.min(1, cell.score / highest) });
  }
  return cells;
}

/** Whether a measured key was missed. Without one, the slowest key isn't a weak one. */
export const hasMissedKey = (heatmap: CharHeatmap, layout?: KeyboardLayout): boolean =>
  [...buildCapCells(heatmap, layout, { renormalize: false }).values()].some(
    ({ attempts, summary }) => attempts >= HEAT_MIN_ATTEMPTS && summary.errorRate > 0,
  );

export function capTooltip(cap: KeyCap, cell: HeatCell | undefined): string {
  const name = cap.shiftLabel ? `${cap.label} / ${cap.shiftLabel}` : cap.label;
  if (!cell) return `${name} — no data`;
  const { avgLatencyMs, errorRate } = cell.summary;
  const errors = formatPercent(errorRate * 100);
  return `${name} — ${Math.round(avgLatencyMs)}ms · ${errors}% err · ${cell.attempts}×`;
}
