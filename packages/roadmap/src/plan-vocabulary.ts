/*
 * Turns the weeks, skills, verdicts, cells and marks of a roadmap plan into class names, colours
 * and words. The week tables have entries for 1 to 4 alone, so a raw week number has to go through
 * weekOrdinal first, as weekTint does. For a grid cell, toneOf folds state and band into a single
 * tone, which is the key into CELL.
 */
import { signal, tint } from "@quillfield/design-system/data-colors";
import { clamp, type SkillTag } from "@quillfield/engine";
import type { RoadmapDrillVerdict } from "@quillfield/validators/roadmap";
import type { RoadmapBand } from "./report/band";
import type { RoadmapGridCell } from "./report/roadmap-report";

export type WeekOrdinal = 1 | 2 | 3 | 4;

export const WEEK_HEX: Readonly<Record<WeekOrdinal, string>> = {
  1: signal.emerald,
  2: signal.blue,
  3: signal.amber,
  4: signal.purple,
};

/**
 * Keeps the colour order of WEEK_HEX, so a week looks the same by class as by hex value. The names
 * stand in full because Tailwind finds classes by scanning source text and would miss ones joined
 * at run time.
 */
export const WEEK_BG: Readonly<Record<WeekOrdinal, string>> = {
  1: "bg-signal-emerald",
  2: "bg-signal-blue",
  3: "bg-signal-amber",
  4: "bg-signal-purple",
};

export const WEEK_TEXT: Readonly<Record<WeekOrdinal, string>> = {
  1: "text-signal-emerald",
  2: "text-signal-blue",
  3: "text-signal-amber",
  4: "text-signal-purple",
};

export const WEEK_RING: Readonly<Record<WeekOrdinal, string>> = {
  1: "ring-signal-emerald",
  2: "ring-signal-blue",
  3: "ring-signal-amber",
  4: "ring-signal-purple",
};

/** The week whose colour stands for this one: a plan from elsewhere may have more than four. */
export const weekOrdinal = (week: number): WeekOrdinal =>
  clamp(Math.round(week), 1, 4) as WeekOrdinal;

/**
 * The percentage is the part of the week's own colour in the mix: week 9 counts as 4 and by
 * default gives 14% purple over the card colour.
 */
export const weekTint = (week: number, percent = 14): string =>
  tint(WEEK_HEX[weekOrdinal(week)], percent);

export const SKILL_LABEL: Readonly<Record<SkillTag, string>> = {
  top_row: "Top row",
  home_row: "Home row",
  bottom_row: "Bottom row",
  number_row: "Number row",
  left_pinky: "Left little finger",
  left_ring: "Left ring finger",
  left_middle: "Left middle finger",
  left_index: "Left index finger",
  right_index: "Right index finger",
  right_middle: "Right middle finger",
  right_ring: "Right ring finger",
  right_pinky: "Right little finger",
  capitals: "Capitals",
  punctuation: "Punctuation",
  symbols: "Symbols",
  same_finger_bigram: "Same-finger runs",
};

/**
 * Takes any string and looks at own keys only, so an unknown or inherited name comes back
 * unchanged.
 */
export const skillLabel = (skill: string): string =>
  Object.hasOwn(SKILL_LABEL, skill) ? SKILL_LABEL[skill as SkillTag] : skill;

export const VERDICT_SHORT: Readonly<Record<RoadmapDrillVerdict, string>> = {
  passed: "passed",
  ungated: "recorded",
  accuracy_short: "accuracy short",
  speed_short: "speed short",
  both_short: "speed and accuracy short",
  incomplete: "ended early",
};

/**
 * The bands are tones too, because a done cell that has a band shows the band in place of plain
 * "done".
 */
export type PlanCellTone = "todo" | "locked" | "pending" | "done" | RoadmapBand;

/** What can't be started is fainter than what can. */
export const CELL: Readonly<Record<PlanCellTone, string>> = {
  todo: "bg-muted",
  locked: "bg-muted/40",
  pending: "bg-muted/50",
  done: "bg-signal-emerald/25",
  behind: "bg-signal-emerald/45",
  on_track: "bg-signal-emerald/70",
  ahead: "bg-signal-emerald",
};

/**
 * Goes from locked up to the strongest fill. The pending tone has a fill in CELL but no entry
 * here.
 */
export const LEGEND: readonly { tone: PlanCellTone; label: string }[] = [
  { tone: "locked", label: "locked" },
  { tone: "todo", label: "to do" },
  { tone: "done", label: "done" },
  { tone: "behind", label: "under" },
  { tone: "on_track", label: "on target" },
  { tone: "ahead", label: "above" },
];

export const BAND_WORD: Readonly<Record<RoadmapBand, string>> = {
  behind: "under target",
  on_track: "on target",
  ahead: "above target",
};

/** The fill of a skill's bar, by whether the skill regressed since the last plan. */
export const BAR = { regressed: "bg-signal-amber", other: "bg-signal-blue" } as const;

export { LAYOUT_NAMES as LABEL } from "@quillfield/engine";

/** A drill's pass mark in words; null when it has none. */
export function markLabel(
  passWpm: number | null | undefined,
  passAccuracy: number | null | undefined,
): string | null {
  // The loose comparison catches null and undefined alike. A mark of 0 still counts, since "0 WPM"
  // is a non-empty string and so truthy below.
  const speed = passWpm == null ? null : `${Math.round(passWpm)} WPM`;
  const accuracy = passAccuracy == null ? null : `${Math.round(passAccuracy)}%`;
  if (speed && accuracy) return `Target ${speed} at ${accuracy}`;
  if (speed) return `Target ${speed}`;
  // Only accuracy can be left here. When it is null too, the && hands that null back as the sign
  // of no mark.
  return accuracy && `Target ${accuracy} accuracy`;
}

export function toneOf({ state, band }: Pick<RoadmapGridCell, "state" | "band">): PlanCellTone {
  if (state === "locked" || state === "pending") return state;
  return state === "done" ? (band ?? "done") : "todo";
}
