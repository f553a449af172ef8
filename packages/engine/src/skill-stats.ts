/*
 * Regroups per-character typing figures by skill and ranks the skills by weakness. A character is
 * looked up in the layout, its unit is added to each skill it exercises, and the totals are then
 * filtered, summarised and ranked. Since one key feeds several skills, attempts summed over the
 * skills exceed the keys typed.
 */
import { LAYOUT_MAPS } from "./layout-maps";
import type { KeyboardLayout } from "./layout-rows";
import type { SkillTag } from "./skill-tags";
import type { TextMap } from "./text-map";
import { addInto, emptyUnit, type UnitStats, unitSummary } from "./unit-stats";
import { compareText, rankByWeakness } from "./weakness";

export const PUNCTUATION: ReadonlySet<string> = new Set(".,;:!?'\"-");
/**
 * Skills with fewer attempts are left out of summaries and so of rankings too.
 */
export const MIN_SKILL_ATTEMPTS = 8;
export const DEFAULT_TOP_N = 5;

type SkillStats = Partial<Record<SkillTag, UnitStats>>;

interface SkillSummaryRow {
  skill: SkillTag;
  attempts: number;
  errorRate: number;
  avgLatencyMs: number;
  medianLatencyMs: number;
}

/** Row, finger and class of a character; none for whitespace and what the layout can't type. */
export function skillsForChar(character: string, layout: KeyboardLayout): SkillTag[] {
  const position = LAYOUT_MAPS[layout].get(character);
  if (!position) return [];
  const skills: SkillTag[] = [position.row, position.finger];
  // Both tests are needed: digits and signs equal their own upper case, but they equal their lower
  // case as well, so they don't count as capitals.
  if (character !== character.toLowerCase() && character === character.toUpperCase()) {
    skills.push("capitals");
  }
  // Letters and numbers in the Unicode sense get no class here, so "²" is not a symbol.
  if (PUNCTUATION.has(character)) skills.push("punctuation");
  else if (!/[\p{L}\p{N}]/u.test(character)) skills.push("symbols");
  return skills;
}

export function skillStatsFromUnits(keys: TextMap<UnitStats>, layout: KeyboardLayout): SkillStats {
  const stats: SkillStats = {};
  for (const [character, unit] of Object.entries(keys)) {
    for (const skill of skillsForChar(character, layout)) {
      // Adding into a fresh unit keeps the caller's per-key units out of the running total.
      stats[skill] ??= emptyUnit();
      addInto(stats[skill], unit);
    }
  }
  return stats;
}

export function skillSummary(
  stats: SkillStats,
  minAttempts: number = MIN_SKILL_ATTEMPTS,
): SkillSummaryRow[] {
  return (Object.entries(stats) as [SkillTag, UnitStats][])
    .filter(([, unit]) => unit.attempts >= minAttempts)
    .map(([skill, unit]) => {
      const { errorRate, avgLatencyMs, medianLatencyMs } = unitSummary(unit);
      return { skill, attempts: unit.attempts, errorRate, avgLatencyMs, medianLatencyMs };
    })
    .sort((a, b) => compareText(a.skill, b.skill));
}

/** The weakest skills first. */
export function skillWeakness(
  stats: SkillStats,
  { topN = DEFAULT_TOP_N, minAttempts }: { topN?: number; minAttempts?: number } = {},
): SkillSummaryRow[] {
  // An undefined minAttempts falls through to the default of skillSummary. The cut to topN comes
  // after ranking, or weak skills late in the alphabet would be lost.
  return rankByWeakness(skillSummary(stats, minAttempts), (row) => row.skill)
    .slice(0, topN)
    .map(({ row }) => row);
}
