/*
 * Draws a board as an ordered list and marks the user's own row. A user who isn't among the
 * entries gets an extra row at the end, set off by a dashed line when other rows stand above it.
 * Listed rows and the extra one go through the same Row, so they look alike.
 */
import { cn } from "@quillfield/design-system";
import type { CompetitionLeaderboardEntry } from "@quillfield/validators/competitions";
import { entryFigures } from "./entry-figures";
import { PlayerMonogram } from "./player-monogram";

type Entry = CompetitionLeaderboardEntry;

interface BoardTableProps {
  entries: readonly Entry[];
  /**
   * Null when the user has no entry here; then no row is marked and none is added.
   */
  me: Entry | null;
  emptyText?: string;
}

/** Two players can share a rank. */
const sameEntry = (entry: Entry, me: Entry | null): boolean =>
  entry.rank === me?.rank && entry.userName === me.userName;

export function BoardTable({ entries, me, emptyText = "No scores yet." }: BoardTableProps) {
  // No entries alone isn't enough for the empty text: a user at rank 57 with no entries above
  // still gets a row.
  if (entries.length === 0 && !me) {
    return <p className="text-muted-foreground text-sm">{emptyText}</p>;
  }
  // With Ben and Cleo both at rank 2 and Cleo as the user, only Cleo's row matches. Without a
  // match the user's entry is added below.
  const isListed = entries.some((entry) => sameEntry(entry, me));
  return (
    <ol className="flex flex-col">
      {entries.map((entry) => (
        <Row
          key={`${entry.rank} ${entry.userName} ${entry.submittedAt}`}
          entry={entry}
          isMe={sameEntry(entry, me)}
        />
      ))}
      {me && !isListed && (
        <Row entry={me} isMe className={cn(entries.length > 0 && "mt-3 border-t border-dashed")} />
      )}
    </ol>
  );
}

interface RowProps {
  entry: Entry;
  isMe: boolean;
  className?: string;
}

/**
 * The score is rounded for show, so 97.5 reads 98.
 */
const Row = ({ entry, isMe, className }: RowProps) => (
  <li className={cn("py-0.5", className)}>
    <div
      className={cn(
        "flex items-center gap-3 rounded-lg px-3 py-2 text-sm",
        isMe && "bg-primary/15",
      )}
    >
      <span className="w-8 shrink-0 text-end font-typing text-muted-foreground tabular-nums">
        {entry.rank}
      </span>
      <PlayerMonogram name={entry.userName} />
      <span className="flex min-w-0 flex-1 items-baseline gap-2">
        <span title={entry.userName} className="truncate font-medium">
          {entry.userName}
        </span>
        {isMe && <span className="text-muted-foreground text-xs">you</span>}
      </span>
      <span className="@xl:inline hidden text-muted-foreground tabular-nums">
        {entryFigures(entry)}
      </span>
      <span className="w-12 shrink-0 text-end font-bold tabular-nums">
        {Math.round(entry.score)}
      </span>
    </div>
  </li>
);
