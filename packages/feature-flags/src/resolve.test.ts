/*
 * Checks that flags resolve to valid values whatever the input: rows of overrides in one group, a
 * stored or received snapshot in the other.
 */
import { describe, expect, test } from "vitest";
import type { FlagRegistry } from "./registry";
import { coerceSnapshot, defaultSnapshot, resolveWithRegistry } from "./resolve";

/**
 * A registry of its own brings in an enum flag, which `FEATURE_FLAGS` doesn't have.
 */
const registry = {
  isLoud: { type: "boolean", default: false, description: "", surfaces: [] },
  pace: { type: "enum", options: ["slow", "fast"], default: "slow", description: "", surfaces: [] },
} as const satisfies FlagRegistry;

describe("resolveWithRegistry", () => {
  test.each([
    ["no rows", [], { isLoud: false, pace: "slow" }],
    [
      "the last row of a key",
      [row("isLoud", false), row("isLoud", true)],
      { isLoud: true, pace: "slow" },
    ],
    ["an unknown option", [row("pace", "warp")], { isLoud: false, pace: "slow" }],
    ["a cleared override", [row("pace", null)], { isLoud: false, pace: "slow" }],
    [
      "a row of no flag",
      [row("toString", true), row("pace", "fast")],
      { isLoud: false, pace: "fast" },
    ],
  ])("resolves %s", (_name, rows, expected) => {
    expect(resolveWithRegistry(registry, rows)).toEqual(expected);
  });
});

describe("coerceSnapshot", () => {
  test("takes valid values, defaults for the rest, and no other keys", () => {
    const snapshot = coerceSnapshot({ extra: 1, isAdsEnabled: false, isGamesAvailable: "yes" });
    // Compared as JSON because the order of the keys counts here, and `toEqual` would ignore it.
    expect(JSON.stringify(snapshot)).toBe(
      JSON.stringify({ ...defaultSnapshot(), isAdsEnabled: false }),
    );
  });

  test.each([null, "text", 3, undefined, []])("answers every default for %j", (value) => {
    expect(coerceSnapshot(value)).toEqual(defaultSnapshot());
  });
});

/**
 * Must stay a function declaration: the table above calls it while the module is still loading,
 * before a `const` here would be set.
 */
function row(key: string, override: unknown) {
  return { key, override };
}
