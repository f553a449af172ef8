/*
 * Draws a board as a table with a header and one row per player. The choice of rows is left to
 * boardView, which cuts the entries at the limit, adds the user's own row if it was cut off or
 * absent, and says whether a gap comes before it. A line of text replaces the table when there is
 * nothing to list.
 */
import {
  Table,
  TableBody,
  TableCell,
  TableHead,
  TableHeader,
  TableRow,
} from "@quillfield/design-system";
import type { CompetitionLeaderboardResponse } from "@quillfield/validators/competitions";
import { Fragment } from "react";
import { boardView } from "./board-view";

interface LeaderboardTableProps {
  /**
   * Null gives no rows, and so the same text as an empty board.
   */
  board: CompetitionLeaderboardResponse | null;
  loading?: boolean;
  /** Without it all rows are shown. */
  limit?: number;
}

export function LeaderboardTable({ board, loading = false, limit }: LeaderboardTableProps) {
  // Entries at ranks 1 and 2, a user at 57 and a limit of 1 give the rows 1 and 57 with a gap
  // between. The user is matched by rank alone, so players who share that rank are marked too.
  const { rows, hasGap } = boardView(board, limit);
  // Loading wins over rows that are already there: a board passed along with it isn't drawn.
  if (loading || rows.length === 0) {
    return (
      <p className="text-muted-foreground text-sm">{loading ? "Loading…" : "No scores yet."}</p>
    );
  }
  return (
    <Table aria-label="Leaderboard" className="tabular-nums">
      <TableHeader>
        <TableRow>
          <TableHead>Rank</TableHead>
          <TableHead>Name</TableHead>
          <TableHead>WPM</TableHead>
          <TableHead>Accuracy</TableHead>
          <TableHead className="text-end">Score</TableHead>
        </TableRow>
      </TableHeader>
      <TableBody>
        {rows.map(({ entry, isMe }, index) => (
          <Fragment key={`${entry.rank} ${entry.userName} ${entry.submittedAt}`}>
            {hasGap && index === rows.length - 1 && <GapRow />}
            <TableRow data-testid="leaderboard-row" data-state={isMe ? "selected" : undefined}>
              <TableCell>{entry.rank}</TableCell>
              <TableCell className="font-medium">
                {entry.userName}
                {isMe && <span className="ms-2 text-muted-foreground text-xs">You</span>}
              </TableCell>
              <TableCell>{entry.wpm}</TableCell>
              <TableCell>{Math.round(entry.accuracy)}%</TableCell>
              <TableCell className="text-end font-semibold">{Math.round(entry.score)}</TableCell>
            </TableRow>
          </Fragment>
        ))}
      </TableBody>
    </Table>
  );
}

/**
 * Spans the five columns of the header, so the number has to change along with them.
 */
const GapRow = () => (
  <TableRow className="hover:bg-transparent">
    <TableCell colSpan={5} className="text-center text-muted-foreground">
      ⋯
    </TableCell>
  </TableRow>
);
