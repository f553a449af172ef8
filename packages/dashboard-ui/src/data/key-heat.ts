import { type HeatCell, heatFromGrades, keyReading, PracticeKeyAnalyzer } from "@quillfield/engine";
import type { StatsKeysResult } from "@quillfield/validators/sessions";

/** How weak each key is, from all that was ever typed on it, by the standards of the course. */
export function keyHeatFromStats(rows: StatsKeysResult["keys"]): Record<string, HeatCell> {
  const readings = rows
    .filter(({ unitType }) => unitType === "key")
    .map((row) => keyReading(row.unit, row));
  return heatFromGrades(new PracticeKeyAnalyzer().add(readings).report().keys);
}
