import type { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import type { BoardRow } from "../boards/board-row";

interface LeaderboardPreviewProps {
  title?: string;
  /** What the ranks go by, where the values shown don't tell. */
  note?: string;
  rows: readonly BoardRow[];
  onViewFull: () => void;
  analyticsId: AnalyticsControl;
  analyticsValue: string;
}

/** The head of a board; nothing at all for an empty one. */
export function LeaderboardPreview({
  title = "Leaderboard",
  note,
  rows,
  onViewFull,
  analyticsId,
  analyticsValue,
}: LeaderboardPreviewProps) {
  if (rows.length === 0) return null;
  return (
    <div className="rounded-lg bg-muted p-3">
      <div className="mb-2 flex items-center justify-between gap-3">
        <p className="font-medium text-sm">{title}</p>
        <Button
          variant="link"
          size="xs"
          className="-my-1.5 -me-2.5"
          analyticsId={analyticsId}
          analyticsValue={analyticsValue}
          onClick={onViewFull}
        >
          View full
        </Button>
      </div>
      {note && <p className="-mt-1 mb-2 text-muted-foreground text-xs">{note}</p>}
      <BoardRows rows={rows} />
    </div>
  );
}

export const BoardRows = ({ rows }: { rows: readonly BoardRow[] }) => (
  <ol className="flex flex-col gap-1.5 text-sm tabular-nums">
    {rows.map(({ rank, displayName, value }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two players may share a rank and a name
      <li key={index} className="flex items-baseline gap-3">
        <span className="w-5 shrink-0 text-muted-foreground">{rank}</span>
        <span className="min-w-0 flex-1 truncate">{displayName}</span>
        <span className="shrink-0 font-medium">{value}</span>
      </li>
    ))}
  </ol>
);
