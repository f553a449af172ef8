/*
 * Groups race rows by member, sorts them by time and gives each member a coloured chart line, with
 * the highlighted member in front.
 */
import { type ChartSeries, chartPaletteVars } from "@quillfield/design-system";
import type { LeagueHistoryEntry } from "@quillfield/validators/leagues";

type HistoryRow = Pick<LeagueHistoryEntry, "userId" | "userName" | "wpm" | "finishedAt">;

interface LeagueSeriesOptions {
  palette?: readonly string[];
  highlightUserId?: string | null;
}

/** One line per member: their races in order against the speed of each. */
export function leagueHistoryToSeries(
  rows: readonly HistoryRow[],
  { palette = chartPaletteVars, highlightUserId }: LeagueSeriesOptions = {},
): ChartSeries[] {
  // The label is read from the member's last row as given, before the races are sorted by time.
  const members = [...Map.groupBy(rows, (row) => row.userId)]
    .map(([userId, races]) => ({
      userId,
      label: races.at(-1)?.userName ?? "",
      races: races.toSorted((a, b) => a.finishedAt - b.finishedAt),
    }))
    .sort((a, b) => (a.races[0]?.finishedAt ?? 0) - (b.races[0]?.finishedAt ?? 0));

  // Colours follow the order of first races and repeat when the palette runs out: with two
  // colours, the third member gets the first again.
  const series = members.map(({ userId, label, races }, index) => ({
    userId,
    label,
    color: palette[index % palette.length] ?? "",
    points: races.map((race, x) => ({ x, y: race.wpm })),
  }));
  const isHighlighted = ({ userId }: ChartSeries) =>
    highlightUserId != null && userId === highlightUserId;
  return [...series.filter(isHighlighted), ...series.filter((entry) => !isHighlighted(entry))];
}
