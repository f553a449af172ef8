import type { CompetitionLeaderboardEntry, CompetitionStatus } from "./competition-records";

export const epochMs = (instant: number | Date): number =>
  typeof instant === "number" ? instant : instant.getTime();

/** Lets the clock move a competition forward between refreshes. It never reopens a closed one. */
export function effectiveCompetitionStatus(
  row: { status: CompetitionStatus; startsAt: number | Date; endsAt: number | Date },
  now: number | Date,
): CompetitionStatus {
  const instant = epochMs(now);
  if (row.status === "closed" || epochMs(row.endsAt) <= instant) return "closed";
  return row.status === "active" || epochMs(row.startsAt) <= instant ? "active" : "scheduled";
}

export interface PodiumPlace<Entry> {
  place: 1 | 2 | 3;
  entry: Entry;
}

/** Splits a board into its podium, in the order it is drawn (2, 1, 3), and the rows below. */
export function podiumSplit<Entry>(entries: readonly Entry[]): {
  podium: PodiumPlace<Entry>[];
  rest: Entry[];
} {
  const podium = ([2, 1, 3] as const).flatMap((place) =>
    entries.slice(place - 1, place).map((entry) => ({ place, entry })),
  );
  return { podium, rest: entries.slice(3) };
}

/** The score that the caller lacks to reach the rank above, null where it can't be told. */
export function gapToNextRank(
  entries: readonly Pick<CompetitionLeaderboardEntry, "rank" | "score">[],
  me: Pick<CompetitionLeaderboardEntry, "rank" | "score"> | null,
): number | null {
  if (!me || me.rank <= 1) return null;
  const above = entries.find(({ rank }) => rank === me.rank - 1);
  return above ? Math.max(0, above.score - me.score) : null;
}
