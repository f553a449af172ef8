import type { DEFAULT_ROADMAP_ANALYSIS_OPTIONS } from "@quillfield/validators/roadmap";

export type RoadmapAnalysisOptions = typeof DEFAULT_ROADMAP_ANALYSIS_OPTIONS;

/** How a speed and an accuracy stand to their targets. */
export type RoadmapBand = "ahead" | "on_track" | "behind";

/** The weaker of the two decides; null when there is nothing to compare. */
export function bandOf(
  { wpmNet, accuracy }: { wpmNet: number | null; accuracy: number | null },
  targets: { netWpm: number; accuracy: number },
  { aheadRatio, onTrackRatio }: Pick<RoadmapAnalysisOptions, "aheadRatio" | "onTrackRatio">,
): RoadmapBand | null {
  const ratios: number[] = [];
  if (wpmNet !== null && targets.netWpm > 0) ratios.push(wpmNet / targets.netWpm);
  if (accuracy !== null && targets.accuracy > 0) ratios.push(accuracy / targets.accuracy);
  if (ratios.length === 0) return null;
  const worst = Math.min(...ratios);
  if (worst >= aheadRatio) return "ahead";
  return worst >= onTrackRatio ? "on_track" : "behind";
}
