/*
 * Draws a run's speed over time as an SVG string for the printed report. The curves come from the
 * same projection as the chart on screen, in that chart's units, and are then rescaled to the
 * page's width and height. Grid, axis and time labels are worked out in chart units too and go
 * through the same pageX and pageY, which keeps them in line with the curves.
 */
import type { WpmSample } from "@quillfield/engine";
import { CHART } from "../chart/chart-geometry";
import { seriesToPaths, withLine } from "../results/series-to-paths";
import { CONTENT_WIDTH, FONT, PALETTE } from "./report-look";
import { type Attributes, drawing, element, label, line, rect } from "./svg";

const CHART_HEIGHT = 150;
const LEGEND_HEIGHT = 16;
const LEGEND_GAP = 14;

const plotLeft = CHART.padLeft;
const plotRight = CHART.width - CHART.padRight;
const plotTop = CHART.padTop;
const plotBottom = CHART.height - CHART.padBottom;

/** The chart's box is flatter than the page's, so places are stretched while lines and text aren't. */
const X_SCALE = CONTENT_WIDTH / CHART.width;
const Y_SCALE = CHART_HEIGHT / CHART.height;
const pageX = (x: number) => x * X_SCALE;
/**
 * Shifts everything down by the legend's strip: chart height 0 lands at 16 on the page.
 */
const pageY = (y: number) => LEGEND_HEIGHT + y * Y_SCALE;
/**
 * Reads a polyline's "x,y x,y" text back into numbers to rescale each pair. The zeros stand in for
 * a coordinate that isn't there.
 */
const pagePoints = (points: string) =>
  points
    .split(" ")
    .map((point) => {
      const [x = 0, y = 0] = point.split(",").map(Number);
      return `${pageX(x).toFixed(2)},${pageY(y).toFixed(2)}`;
    })
    .join(" ");

const tickLabel = (text: string, x: number, y: number, anchor: string) =>
  label(text, pageX(x), pageY(y), {
    "font-family": FONT.sans,
    "font-size": 13 * X_SCALE,
    "text-anchor": anchor,
    fill: PALETTE.grey,
  });

const curve = (points: string, look: Attributes) =>
  element("polyline", {
    points: pagePoints(points),
    fill: "none",
    "stroke-linejoin": "round",
    "stroke-linecap": "round",
    ...look,
  });

/**
 * An empty series gives a bare frame, without the legend and its strip.
 */
export function speedChartPdf(series: readonly WpmSample[]) {
  const [first, last] = [series[0], series.at(-1)];
  if (!first || !last) {
    // The frame is inset by 0.25, half its stroke, so that the drawing's edge doesn't cut the
    // line.
    const frame = { fill: "none", stroke: PALETTE.ruleGrey, "stroke-width": 0.5 };
    return drawing(
      CONTENT_WIDTH,
      CHART_HEIGHT,
      rect(0.25, 0.25, CONTENT_WIDTH - 0.5, CHART_HEIGHT - 0.5, frame),
    );
  }

  const { net, raw, yMax } = seriesToPaths(withLine(series));
  const rule = { stroke: PALETTE.ruleGrey };
  // The projection keeps yMax at 10.5 or more, so the division by it holds. A peak of 100 gives
  // 105, and lines labelled 0, 53 and 105.
  const grid = [0, yMax / 2, yMax].flatMap((value) => {
    const y = plotTop + (plotBottom - plotTop) * (1 - value / yMax);
    const width = (value === 0 ? 1.25 : 0.75) * X_SCALE;
    return [
      line(pageX(plotLeft), pageY(y), pageX(plotRight), pageY(y), {
        ...rule,
        "stroke-width": width,
      }),
      tickLabel(String(Math.round(value)), plotLeft - 8, y + 3, "end"),
    ];
  });
  const axis = line(pageX(plotLeft), pageY(plotTop), pageX(plotLeft), pageY(plotBottom), {
    ...rule,
    "stroke-width": 1.25 * X_SCALE,
  });
  const [from, to] = [Math.round(first.tSeconds), Math.round(last.tSeconds)];
  const timeY = plotBottom + 18;
  // Pieces paint in this order: the net curve comes last and covers the raw one where they meet.
  return drawing(
    CONTENT_WIDTH,
    LEGEND_HEIGHT + CHART_HEIGHT,
    legend(),
    ...grid,
    axis,
    tickLabel(`${from}s`, plotLeft, timeY, "start"),
    tickLabel(`${Math.round((from + to) / 2)}s`, (plotLeft + plotRight) / 2, timeY, "middle"),
    tickLabel(`${to}s`, plotRight, timeY, "end"),
    curve(raw, { stroke: PALETTE.grey, "stroke-width": 2 * X_SCALE }),
    curve(net, { stroke: PALETTE.yellow, "stroke-width": 3 * X_SCALE }),
  );
}

/** Set from the right edge; the widths are those of the two words in this face. */
function legend(): string {
  // With a content width of 516, the raw item starts at 466 and the net one at 403.
  const rawLeft = CONTENT_WIDTH - 50;
  const netLeft = rawLeft - LEGEND_GAP - 49;
  return (
    legendItem(netLeft, PALETTE.yellow, "net wpm", 3) +
    legendItem(rawLeft, PALETTE.grey, "raw wpm", 2)
  );
}

function legendItem(x: number, color: string, text: string, thickness: number): string {
  const middle = 5;
  return (
    rect(x, middle - thickness / 2, 16, thickness, { rx: thickness / 2, fill: color }) +
    label(text, x + 20, middle + 2.6, {
      "font-family": FONT.sans,
      "font-size": 8,
      fill: PALETTE.mutedText,
    })
  );
}
