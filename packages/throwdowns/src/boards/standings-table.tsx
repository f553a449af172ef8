/*
 * Draws a league's standings as a table, one row per player, in the order the caller hands them
 * over. Ranks and points are shown as given, neither sorted nor worked out here. With no standings
 * a short notice takes the place of the whole table.
 */
import {
  Badge,
  Table,
  TableBody,
  TableCell,
  TableHead,
  TableHeader,
  TableRow,
} from "@quillfield/design-system";
import type { LeagueStanding } from "@quillfield/validators/leagues";
import { Quiet } from "./leaderboard-full-modal";

interface StandingsTableProps {
  /**
   * Each userId must occur once, as it is the React key of its row.
   */
  standings: readonly LeagueStanding[];
  /**
   * Picks out the viewer's own row, which gets the selected state and the "You" badge. With null
   * no row is marked.
   */
  meId: string | null;
}

export function StandingsTable({ standings, meId }: StandingsTableProps) {
  // Returns before the table so that an empty league doesn't show headings with nothing below
  // them.
  if (standings.length === 0) {
    return (
      <Quiet>No races yet — attach a throwdown to this league from the Throwdowns screen.</Quiet>
    );
  }
  return (
    <Table aria-label="Standings" className="tabular-nums">
      <TableHeader>
        <TableRow>
          <TableHead>Rank</TableHead>
          <TableHead>Player</TableHead>
          <TableHead className="text-end">Points</TableHead>
          <TableHead className="text-end">Best WPM</TableHead>
          <TableHead className="text-end">Races</TableHead>
        </TableRow>
      </TableHeader>
      <TableBody>
        {standings.map(({ rank, userId, userName, points, bestWpm, races }) => (
          <TableRow key={userId} data-state={userId === meId ? "selected" : undefined}>
            <TableCell className="font-bold">{rank}</TableCell>
            <TableCell>
              {userName}
              {userId === meId && (
                <Badge variant="secondary" className="ms-2">
                  You
                </Badge>
              )}
            </TableCell>
            <TableCell className="text-end">{points}</TableCell>
            <TableCell className="text-end">{bestWpm}</TableCell>
            <TableCell className="text-end">{races}</TableCell>
          </TableRow>
        ))}
      </TableBody>
    </Table>
  );
}
