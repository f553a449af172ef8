/*
 * Shows a whole board in a dialog, with the rows coming from a function that the caller hands in.
 * The inner component runs that function and ends in a loading line, a failure line, an empty line
 * or the rows. The league dialog borrows the quiet line of text for its own messages.
 */
import { AnalyticsSheet } from "@quillfield/analytics";
import { useLoaded } from "@quillfield/app-state";
import {
  Dialog,
  DialogBody,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from "@quillfield/design-system";
import { BoardRows } from "../cards/leaderboard-preview";
import type { BoardRow } from "./board-row";

interface LeaderboardFullModalProps {
  open: boolean;
  onClose: () => void;
  title: string;
  /** What the ranks go by. */
  note: string;
  /** The same function as long as it is the same board. Null when it couldn't be read. */
  load: () => Promise<readonly BoardRow[] | null>;
}

/** A whole board, read anew whenever it is opened. */
export const LeaderboardFullModal = ({
  open,
  onClose,
  title,
  note,
  load,
}: LeaderboardFullModalProps) => (
  <Dialog open={open} onOpenChange={(next) => !next && onClose()}>
    <DialogContent analyticsSheet={AnalyticsSheet.LeaguesThrowdownsLeaderboardFull}>
      <DialogHeader>
        <DialogTitle>{title}</DialogTitle>
        <DialogDescription>{note}</DialogDescription>
      </DialogHeader>
      <Board load={load} />
    </DialogContent>
  </Dialog>
);

/**
 * The hook sits here and not in the modal, so the read belongs to the content of the dialog.
 */
function Board({ load }: Pick<LeaderboardFullModalProps, "load">) {
  const loaded = useLoaded(load, undefined);
  if (loaded.status === "loading") return <Quiet>Loading…</Quiet>;
  // A failed read and one that succeeded with null end in the same message. An empty array is
  // truthy, so it goes on to the line for no results.
  const rows = loaded.status === "ready" ? loaded.value : null;
  if (!rows) {
    return <Quiet>Couldn’t load the results. Check your connection and open them again.</Quiet>;
  }
  if (rows.length === 0) return <Quiet>No results yet.</Quiet>;
  return (
    <DialogBody className="max-h-96">
      <BoardRows rows={rows} />
    </DialogBody>
  );
}

export const Quiet = ({ children }: { children: string }) => (
  <p className="text-muted-foreground text-sm">{children}</p>
);
