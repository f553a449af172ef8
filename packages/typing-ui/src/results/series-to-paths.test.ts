/*
 * Pins the projection to exact coordinates: the plot runs from 40 to 980 across and from 20 down
 * to 190.
 */
import type { WpmSample } from "@quillfield/engine";
import { describe, expect, test } from "vitest";
import { seriesToPaths, withLine } from "./series-to-paths";

const seriesOf = (wpm: readonly number[], errorAt = -1): WpmSample[] =>
  wpm.map((netWpm, index) => ({
    tSeconds: index + 1,
    netWpm,
    rawWpm: netWpm,
    hasError: index === errorAt,
  }));

describe("seriesToPaths", () => {
  test("spreads the seconds over the plot and keeps 0 on its bottom edge", () => {
    // The peak of 100 gets 5% of headroom, so it lies at 190 - (100 / 105) * 170 = 28.1, just
    // under the top.
    const { net, yMax, errors } = seriesToPaths(seriesOf([0, 100, 0], 1));
    expect(yMax).toBe(105);
    expect(net).toBe("40.0,190.0 510.0,28.1 980.0,190.0");
    expect(errors).toEqual([{ x: 510, y: 190 - (100 / 105) * 170 }]);
  });

  test("gives a slow run and a single second a scale too", () => {
    expect(seriesToPaths(seriesOf([0]))).toMatchObject({ yMax: 10.5, net: "40.0,190.0" });
  });

  test("a single second becomes a level line with one mark for its error", () => {
    // The repeated second drops its error, or the mark would show twice.
    const { net, errors } = seriesToPaths(withLine(seriesOf([100], 0)));
    expect(net).toBe("40.0,28.1 980.0,28.1");
    expect(errors).toHaveLength(1);
  });

  test("smooths only what is long enough", () => {
    // Seven samples are too few and eight are enough.
    expect(seriesToPaths(seriesOf(Array(7).fill(50))).consistency).toBeNull();
    const { consistency, yMax } = seriesToPaths(seriesOf([10, 20, 30, 40, 50, 60, 70, 80]));
    // Turns heights back into speeds. Each mean covers up to five samples ending at its own: the
    // sixth is (20 + 30 + 40 + 50 + 60) / 5 = 40.
    const means = consistency?.split(" ").map((point) => {
      return Math.round(((190 - Number(point.split(",")[1])) / 170) * yMax);
    });
    expect(means).toEqual([10, 15, 20, 25, 30, 40, 50, 60]);
  });
});
