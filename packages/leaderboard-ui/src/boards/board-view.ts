import type {
  CompetitionLeaderboardEntry,
  CompetitionLeaderboardResponse,
} from "@quillfield/validators/competitions";

export interface BoardRow {
  entry: CompetitionLeaderboardEntry;
  isMe: boolean;
}

/** The first rows of a board, with the user's own at the end when it isn't among them. */
export function boardView(
  board: CompetitionLeaderboardResponse | null,
  limit?: number,
): { rows: BoardRow[]; hasGap: boolean } {
  if (!board) return { rows: [], hasGap: false };
  const { entries, me } = board;
  const rows = entries.slice(0, limit).map((entry) => ({ entry, isMe: entry.rank === me?.rank }));
  if (!me || rows.some(({ isMe }) => isMe)) return { rows, hasGap: false };
  return { rows: [...rows, { entry: me, isMe: true }], hasGap: rows.length > 0 };
}
