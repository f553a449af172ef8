import type { ThrowdownStanding } from "@quillfield/validators/throwdowns";

/** One line of any board. */
export interface BoardRow {
  rank: number;
  displayName: string;
  value: string;
}

/** Said on every board of a race: a slower result may stand above a faster one. */
export const RACE_RANKING = "Ranked by speed times accuracy.";

/** The standings of a race. Those who didn't finish take the ranks of their places. */
export const toBoardRows = (
  standings: readonly Pick<ThrowdownStanding, "finishRank" | "displayName" | "wpm">[],
): BoardRow[] =>
  standings.map(({ finishRank, displayName, wpm }, index) => ({
    rank: finishRank ?? index + 1,
    displayName,
    value: wpm === null ? "—" : `${wpm} WPM`,
  }));
