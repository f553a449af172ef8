/*
 * Checks how characters map to skills and how per-key figures add up to per-skill ones. The cases
 * build small units with known attempts, errors and one latency, then compare the summary and the
 * ranking made from them.
 */
import { describe, expect, test } from "vitest";
import type { KeyboardLayout } from "./layout-rows";
import { skillStatsFromUnits, skillSummary, skillsForChar, skillWeakness } from "./skill-stats";
import { addLatency, emptyUnit } from "./unit-stats";

const unit = (attempts: number, errors: number, latencyMs: number) => {
  // The spread gives each unit its own object, because addLatency changes the one it is given.
  const stats = { ...emptyUnit(), attempts, errors };
  addLatency(stats, latencyMs);
  return stats;
};

describe("skillsForChar", () => {
  test.each<[string, KeyboardLayout, string[]]>([
    ["A", "qwerty", ["home_row", "left_pinky", "capitals"]],
    ["a", "qwerty", ["home_row", "left_pinky"]],
    [";", "qwerty", ["home_row", "right_pinky", "punctuation"]],
    ["(", "qwerty", ["number_row", "right_ring", "symbols"]],
    ["1", "qwerty", ["number_row", "left_pinky"]],
    ["É", "azerty", ["number_row", "left_ring", "capitals"]],
    ["ß", "qwerty", ["home_row", "left_ring"]],
    ["ẞ", "qwerty", ["home_row", "left_ring", "capitals"]],
    ["¿", "qwerty", ["bottom_row", "right_pinky", "symbols"]],
    ["²", "azerty", ["number_row", "left_pinky"]],
    [" ", "qwerty", []],
  ])("%j on %s", (character, layout, skills) => {
    expect(skillsForChar(character, layout)).toEqual(skills);
  });
});

describe("skill statistics", () => {
  // The home row gets 6 + 2 + 8 = 16 attempts and the left little finger 6 + 2 + 7 = 15. Capitals
  // (6), punctuation (7) and the number row (7) stay below the minimum of 8.
  const stats = skillStatsFromUnits(
    { A: unit(6, 0, 100), a: unit(2, 2, 300), j: unit(8, 0, 100), "!": unit(7, 7, 900) },
    "qwerty",
  );

  test("add up the keys of each skill, and leave out those rarely used", () => {
    expect(skillSummary(stats).map((row) => [row.skill, row.attempts])).toEqual([
      ["home_row", 16],
      ["left_pinky", 15],
      ["right_index", 8],
    ]);
  });

  test("rank the weakest skill first, equal ones by name", () => {
    // The left little finger has 9 errors in 15 attempts, the home row 2 in 16.
    expect(skillWeakness(stats, { topN: 2 }).map((row) => row.skill)).toEqual([
      "left_pinky",
      "home_row",
    ]);
    // The figures are the same and "top_row" is inserted first, so only the name can put
    // "capitals" ahead.
    const equal = { top_row: unit(8, 1, 50), capitals: unit(8, 1, 50) };
    expect(skillWeakness(equal).map((row) => row.skill)).toEqual(["capitals", "top_row"]);
    expect(skillWeakness({})).toEqual([]);
  });
});
