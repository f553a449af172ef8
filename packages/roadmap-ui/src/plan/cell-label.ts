/*
 * Puts grid cells into words. The blocking day is worked out once for a whole grid and then passed
 * in for each cell, so all locked days name the same one.
 */
import { BAND_WORD, markLabel, type RoadmapGridCell } from "@quillfield/roadmap";

type Grid = readonly (readonly RoadmapGridCell[])[];

/** The day that the locked ones wait for; null when none is open. */
export function blockingDay(grid: Grid): string | null {
  // Flattening keeps the order of weeks and days, so the first match is the earliest. A day still
  // being written blocks just as the current one does.
  const cell = grid.flat().find(({ state }) => state === "current" || state === "pending");
  return cell ? `week ${cell.week} day ${cell.day}` : null;
}

/** A day of the plan in words. */
export function cellLabel(cell: RoadmapGridCell, blocking: string | null): string {
  const mark = markLabel(cell.mark?.passWpm, cell.mark?.passAccuracy);
  const target = mark ? ` — ${mark.toLowerCase()}` : "";
  return `Week ${cell.week}, day ${cell.day}: ${cell.title} — ${stateLabel(cell, blocking, target)}`;
}

function stateLabel(
  { state, run, band }: RoadmapGridCell,
  blocking: string | null,
  target: string,
): string {
  // The target is added only where the day is still to be typed and its text exists. With "week 1
  // day 3" blocking, a locked day starts "locked, pass week 1 day 3 first".
  switch (state) {
    case "locked":
      return `locked${blocking ? `, pass ${blocking} first` : ""}${target}`;
    case "pending":
      return "still being written";
    case "current":
      return `next up${target}`;
    case "todo":
      return `not started${target}`;
    case "done": {
      if (!run) return "done";
      const figures = `${Math.round(run.wpmNet)} net WPM at ${Math.round(run.accuracy)}%`;
      return `done, ${figures}${band ? `, ${BAND_WORD[band]}` : ""}`;
    }
  }
}
