// @vitest-environment jsdom
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, describe, expect, test } from "vitest";
import { niceScale, xAxisTicks } from "./chart-scales";
import { LineChart } from "./line-chart";
import { monotonePath } from "./monotone-path";
import { seriesToPaths } from "./series-to-paths";

// Each render adds to the same document body. Left in place, an earlier chart would break the
// exact body text check and make a lookup by role img find more than one.
afterEach(cleanup);

describe("niceScale", () => {
  // For 87, a quarter is 21.75, which is 2.175 times 10, so the step becomes 50 and the axis ends
  // at 100. For 0 the maximum is raised to 1 and the step 0.5 to 1, so the axis still has a
  // height.
  test.each([
    [0, [0, 1]],
    [1, [0, 1]],
    [7, [0, 2, 4, 6, 8]],
    [12, [0, 5, 10, 15]],
    [60, [0, 20, 40, 60]],
    [61, [0, 20, 40, 60, 80]],
    [87, [0, 50, 100]],
    [100, [0, 50, 100]],
    [101, [0, 50, 100, 150]],
    [240, [0, 100, 200, 300]],
  ])("%d", (dataMax, ticks) => {
    expect(niceScale(dataMax)).toEqual({ max: ticks.at(-1), ticks });
  });
});

describe("xAxisTicks", () => {
  // From 0 to 13 the step is 4, giving 0, 4, 8, 12; 12 lies within half a step of the end, so 13
  // takes its place.
  test.each([
    [0, 0, [0]],
    [0, 1, [0, 1]],
    [0, 4, [0, 1, 2, 3, 4]],
    [0, 5, [0, 2, 5]],
    [0, 6, [0, 2, 4, 6]],
    [0, 9, [0, 3, 6, 9]],
    [0, 10, [0, 3, 6, 10]],
    [0, 13, [0, 4, 8, 13]],
  ])("from %d to %d", (min, max, ticks) => {
    expect(xAxisTicks(min, max)).toEqual(ticks);
  });
});

describe("monotonePath", () => {
  // The rising row with slopes 1 and 2 has slope 1.5 at its middle point, so the handles a third
  // of the way off lie 5 below and 5 above it. Where a slope is 0, as on a plateau or at a
  // vertical step, the curve leaves level.
  test.each([
    [[], ""],
    [[[3, 4]], "M3.0,4.0"],
    [
      [
        [0, 0],
        [1, 1],
      ],
      "M0.0,0.0 L1.0,1.0",
    ],
    [
      [
        [0, 0],
        [10, 10],
        [20, 10],
      ],
      "M0.0,0.0 C3.3,3.3 6.7,10.0 10.0,10.0 C13.3,10.0 16.7,10.0 20.0,10.0",
    ],
    [
      [
        [0, 0],
        [10, 10],
        [20, 30],
      ],
      "M0.0,0.0 C3.3,3.3 6.7,5.0 10.0,10.0 C13.3,15.0 16.7,23.3 20.0,30.0",
    ],
    [
      [
        [0, 0],
        [0, 10],
        [10, 20],
      ],
      "M0.0,0.0 L0.0,10.0 C3.3,10.0 6.7,16.7 10.0,20.0",
    ],
  ])("%j", (points, path) => {
    expect(monotonePath(points.map(([x = 0, y = 0]) => ({ x, y })))).toBe(path);
  });
});

test("seriesToPaths puts series of different lengths on one common range", () => {
  const line = (userId: string, points: [number, number][]) => ({
    userId,
    label: userId,
    color: "",
    points: points.map(([x, y]) => ({ x, y })),
  });
  const drawn = seriesToPaths(
    [
      line("a", [[2, 0]]),
      line("b", [
        [0, 50],
        [4, 100],
      ]),
    ],
    "b",
  );
  // The common range is 0 to 4, so x = 2 lands at 320 of 640. The top is 100, so 50 lands at 120
  // of 240, and y counts downwards.
  expect(drawn.paths.map(({ d, highlighted }) => [d, highlighted])).toEqual([
    ["M320.0,240.0", false],
    ["M0.0,120.0 L640.0,0.0", true],
  ]);
});

describe("LineChart", () => {
  test("says so when no series has a point", () => {
    render(
      <LineChart
        series={[{ userId: "a", label: "Ada", color: "", points: [] }]}
        emptyLabel="No completed races yet."
      />,
    );
    // Comparing the whole body shows that neither axis nor label is drawn beside the message.
    expect(document.body.textContent).toBe("No completed races yet.");
  });

  test("names the series it draws and fades the others behind the highlighted one", () => {
    const series = ["Ada", "Grace"].map((label, at) => ({
      userId: label,
      label,
      color: "teal",
      points: [
        { x: 0, y: 50 },
        { x: 1, y: 50 + at },
      ],
    }));
    render(<LineChart series={series} highlightUserId="Grace" />);
    const drawing = screen.getByRole("img", { name: "WPM across Ada and Grace" });
    // Grid lines are line elements, so the paths found are the series alone, in the order given.
    const strokes = [...drawing.querySelectorAll("path")].map((path) => [
      path.getAttribute("stroke-width"),
      path.getAttribute("opacity"),
    ]);
    expect(strokes).toEqual([
      ["1.5", "0.35"],
      ["3", "1"],
    ]);
  });

  test("shows a first day, which has no line yet, as a dot", () => {
    const first = { userId: "a", label: "Ada", color: "teal", points: [{ x: 0, y: 50 }] };
    render(<LineChart series={[first]} />);
    const dot = screen.getByRole("img").querySelector("path");
    // A highest value of 50 gives an axis up to 60, so y is 240 - 50 / 60 * 240 = 40. The width is
    // 1.5 * 8.
    expect([dot?.getAttribute("d"), dot?.getAttribute("stroke-width")]).toEqual([
      "M0.0,40.0h0",
      "12",
    ]);
    expect(screen.getByText("50", { selector: ".font-bold" })).toBeTruthy();
  });
});
