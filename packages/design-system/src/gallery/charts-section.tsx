/*
 * Draws line charts from sample speeds and a legend of the signal colours. The speeds are reshaped
 * into chart series once, when the module loads; a second chart gets an empty list, so that its
 * empty label shows.
 */
import { chartPaletteVars, ink, signal, tint } from "../charts/data-colors";
import { LineChart } from "../charts/line-chart";
import { SectionCard } from "../widgets/section-card";

const SPEEDS = {
  Ada: [41, 44, 43, 48, 52, 51, 57],
  Grace: [55, 53, 58, 57, 60, 66, 64],
  Alan: [38, 45, 47, 46, 49, 55, 54],
};

/**
 * The label doubles as the user id, so highlightUserId below must match a key of SPEEDS. Colours
 * follow key order: Ada takes palette entry 0, Grace 1, Alan 2.
 */
const SERIES = Object.entries(SPEEDS).map(([label, speeds], index) => ({
  userId: label,
  label,
  color: chartPaletteVars[index] ?? "",
  points: speeds.map((y, x) => ({ x, y })),
}));

export function ChartsSection() {
  // Points start at x = 0, so the tick label adds one: the seventh speed, at x = 6, is marked 7.
  return (
    <SectionCard title="Charts">
      <LineChart
        series={SERIES}
        highlightUserId="Ada"
        xLabel="Race"
        xTickLabel={(x) => String(x + 1)}
      />
      <LineChart series={[]} emptyLabel="No completed races yet." />
      <ul className="grid grid-cols-4 gap-2 text-xs">
        {Object.entries(signal).map(([name, color]) => (
          <li
            key={name}
            className="flex items-center gap-2 rounded-md p-2 font-medium"
            style={{ backgroundColor: tint(color), color: ink(color) }}
          >
            <span className="size-3 rounded-full" style={{ backgroundColor: color }} />
            {name}
          </li>
        ))}
      </ul>
    </SectionCard>
  );
}
