/*
 * Checks the averages at the start of a series and the printed form of blanks.
 */
import { expect, test } from "vitest";
import { movingAverage } from "./chart-geometry";
import { unitLabel } from "./unit-label";

test("movingAverage starts with what it has", () => {
  // The first mean has one value to go by, the second is (1 + 2) / 2.
  expect(movingAverage([1, 2, 3, 4], 2)).toEqual([1, 1.5, 2.5, 3.5]);
});

test("unitLabel shows spaces and line breaks", () => {
  expect(unitLabel("a \n")).toBe("a␣⏎");
});
