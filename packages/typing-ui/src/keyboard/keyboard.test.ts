/*
 * Pins down the keyboard models: the geometry of each layout, the way from a character to its key
 * and finger, and the heat a key shows. The `cell` and `capOf` helpers supply the input, and the
 * expectations run against the real layouts, so changing a layout's keys can fail them. The heat
 * tests build on each other's terms: characters are joined per key, and a key with too few
 * attempts counts as unmeasured.
 */
import { type HeatCell, KEYBOARD_LAYOUTS } from "@quillfield/engine";
import { describe, expect, test } from "vitest";
import { buildCapCells, capTooltip, hasMissedKey } from "./cap-cells";
import { charIndexFor, fingerForChar } from "./char-index";
import { heatBucket, scoreBucket } from "./heat-bucket";
import { capId } from "./key-cap";
import { capsFor, rowsFor } from "./key-rows";

/**
 * Median and p95 simply repeat the average, since the tests vary no more than score, attempts,
 * average latency and error rate.
 */
const cell = (score: number, attempts: number, avgLatencyMs = 100, errorRate = 0): HeatCell => ({
  score,
  attempts,
  summary: { avgLatencyMs, medianLatencyMs: avgLatencyMs, p95LatencyMs: avgLatencyMs, errorRate },
});
/**
 * Throws on an unknown id, so that a renamed key fails by its name and not as an undefined value.
 */
const capOf = (layout: (typeof KEYBOARD_LAYOUTS)[number], id: string) => {
  const cap = capsFor(layout).find((candidate) => candidate.id === id);
  if (!cap) throw new Error(`no key ${id}`);
  return cap;
};

describe("the keys of a layout", () => {
  test.each(KEYBOARD_LAYOUTS)("of %s fill five rows of 60 units, each key once", (layout) => {
    const rows = rowsFor(layout);
    // Equal sums let a drawing put the rows under each other without padding any of them.
    expect(rows.map((row) => row.reduce((sum, key) => sum + key.units, 0))).toEqual(
      Array(5).fill(60),
    );
    // AZERTY has one key more in the third and fourth rows, yet these still sum to 60, so some of
    // its keys must be narrower.
    expect(rows.map((row) => row.length)).toEqual(
      layout === "azerty" ? [14, 14, 14, 13, 7] : [14, 14, 13, 12, 7],
    );
    const ids = capsFor(layout).map((key) => key.id);
    expect(new Set(ids).size).toBe(ids.length);
  });

  test("are named and labelled by what they type", () => {
    expect(capOf("qwerty", "a")).toMatchObject({ label: "A", sources: ["a", "A"] });
    expect(capOf("qwerty", "1")).toMatchObject({ label: "1", shiftLabel: "!" });
    expect(capOf("azerty", "k-00e9")).toMatchObject({ label: "é", shiftLabel: "2" });
    // Letters and digits are their own id; é becomes its code point in four hex digits, 00e9.
    expect(["é", "a", "5", ";"].map(capId)).toEqual(["k-00e9", "a", "5", "semicolon"]);
  });
});

describe("charIndexFor", () => {
  test.each([
    ["qwerty", "A", "a", true, "left_pinky"],
    ["qwerty", "?", "slash", true, "right_pinky"],
    ["qwerty", " ", "space", false, "right_thumb"],
    ["qwerty", "\n", "enter", false, "right_pinky"],
    ["azerty", "1", "ampersand", true, "left_pinky"],
  ] as const)("on %s %j is typed with %s", (layout, char, id, shifted, finger) => {
    expect(charIndexFor(layout).get(char)).toEqual({ capId: id, shifted, finger });
  });

  test("leaves characters without a key to the finger of their base key", () => {
    // No QWERTY key types é, but its base letter e gives a finger. The euro sign has no base
    // letter, so the answer is null.
    expect(charIndexFor("qwerty").has("é")).toBe(false);
    expect(fingerForChar("é", "qwerty")).toBe("left_middle");
    expect(fingerForChar("€", "qwerty")).toBeNull();
  });
});

describe("heat", () => {
  test("is graded in buckets", () => {
    // A boundary belongs to the bucket above it, and scores outside 0 to 1 fall into the outermost
    // buckets.
    expect([-0.2, 0.25, 0.5, 0.75, 1.3].map(scoreBucket)).toEqual([
      ...["low", "mid", "high", "peak", "peak"],
    ]);
    // Two attempts are too few for a grade, even with the highest score.
    expect([heatBucket(undefined), heatBucket(cell(1, 2))]).toEqual(["none", "none"]);
  });

  test("of a key joins its characters, against the weakest measured key", () => {
    const heatmap = { a: cell(0.8, 2), A: cell(0.4, 2), b: cell(0.3, 9), c: cell(0.9, 1) };
    const asStored = buildCapCells(heatmap, "qwerty", { renormalize: false });
    expect(asStored.get("a")?.attempts).toBe(4);
    expect(asStored.get("a")?.score).toBeCloseTo(0.6);
    // Scores are divided by the highest measured one, 0.6 on the A key: b becomes 0.3 / 0.6 = 0.5.
    // The é has no key here and c has a single attempt, so neither sets the scale; c would reach
    // 1.5 and is capped at 1.
    const scaled = buildCapCells({ ...heatmap, é: cell(1, 50) });
    expect(scaled.get("a")?.score).toBe(1);
    expect(scaled.get("b")?.score).toBeCloseTo(0.5);
    expect(scaled.get("c")?.score).toBe(1);
    // Divided by itself this score would be 1; with two attempts it sets no scale and stays as it
    // is.
    expect(buildCapCells({ a: cell(0.3, 2) }).get("a")?.score).toBe(0.3);
  });

  test("has a missed key only where a measured key has an error", () => {
    const clean = { a: cell(0.4, 9), b: cell(0.9, 9) };
    expect(hasMissedKey(clean)).toBe(false);
    // An error on a key with one attempt doesn't count; with three attempts it does.
    expect(hasMissedKey({ ...clean, c: cell(0.2, 1, 100, 1) })).toBe(false);
    expect(hasMissedKey({ ...clean, c: cell(0.2, 3, 100, 0.3) })).toBe(true);
  });

  test("is told in a key's title", () => {
    expect(capTooltip(capOf("qwerty", "a"), cell(1, 20, 142.6, 0.05))).toBe(
      "A — 143ms · 5.0% err · 20×",
    );
    expect(capTooltip(capOf("qwerty", "1"), undefined)).toBe("1 / ! — no data");
  });
});
