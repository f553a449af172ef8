/*
 * Colours a keyboard by how weak each key is, with a legend below. Per-character cells are merged
 * into one cell per key, and that cell feeds the fill, the tooltip and the hidden note, so the
 * three agree on their data.
 */
import type { KeyboardLayout } from "@quillfield/engine";
import { useMemo } from "react";
import { buildCapCells, type CharHeatmap, capTooltip } from "./cap-cells";
import { HEAT_FILL, HEAT_LABEL, HEAT_LEGEND, type HeatBucket, heatBucket } from "./heat-bucket";
import { isChromeCap, type KeyCap } from "./key-cap";
import { KeyGrid } from "./key-grid";

interface KeyboardHeatmapProps {
  heatmap: CharHeatmap;
  layout?: KeyboardLayout;
  /** Off for scores that already follow a fixed standard. */
  renormalize?: boolean;
}

export function KeyboardHeatmap({
  heatmap,
  layout = "qwerty",
  renormalize = true,
}: KeyboardHeatmapProps) {
  // Compared by reference: a heatmap changed in place would keep the old cells.
  const cells = useMemo(
    () => buildCapCells(heatmap, layout, { renormalize }),
    [heatmap, layout, renormalize],
  );
  const capClass = (cap: KeyCap) =>
    isChromeCap(cap)
      ? HEAT_FILL.chrome
      : `${HEAT_FILL[heatBucket(cells.get(cap.id))]} forced-color-adjust-none`;
  // A key with 2 attempts still shows its figures here, while its fill and note say "no data", as
  // a bucket needs 3.
  const capTitle = (cap: KeyCap) =>
    isChromeCap(cap) ? undefined : capTooltip(cap, cells.get(cap.id));

  // Puts the bucket into words for screen readers, which can't convey the fill.
  const capNote = (cap: KeyCap) =>
    isChromeCap(cap) ? undefined : HEAT_LABEL[heatBucket(cells.get(cap.id))];

  return (
    <div className="grid gap-4">
      <KeyGrid layout={layout} capClass={capClass} capTitle={capTitle} capNote={capNote} />
      <ul className="flex flex-wrap justify-center gap-x-4 gap-y-1 text-[10px] text-muted-foreground">
        {HEAT_LEGEND.map(({ bucket, label }) => (
          <LegendEntry key={bucket} bucket={bucket} label={label} />
        ))}
        <LegendEntry bucket="chrome" label="not measured" />
      </ul>
    </div>
  );
}

function LegendEntry({ bucket, label }: { bucket: HeatBucket | "chrome"; label: string }) {
  return (
    <li className="flex items-center gap-1.5">
      <span className={`size-2.5 rounded-xs border ${HEAT_FILL[bucket]}`} />
      {label}
    </li>
  );
}
