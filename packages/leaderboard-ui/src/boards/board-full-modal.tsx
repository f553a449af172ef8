/*
 * Shows a whole board in a dialog whose open state belongs to the parent. The table gets no limit,
 * so nothing is cut from the board, and the focusable body is kept to 70% of the window's height.
 * A null board leaves the table's empty text.
 */
import { AnalyticsSheet } from "@quillfield/analytics";
import {
  Dialog,
  DialogBody,
  DialogContent,
  DialogHeader,
  DialogTitle,
} from "@quillfield/design-system";
import type { CompetitionLeaderboardResponse } from "@quillfield/validators/competitions";
import { LeaderboardTable } from "./leaderboard-table";

interface BoardFullModalProps {
  open: boolean;
  /**
   * Called when the dialog asks to close. A request to open is ignored.
   */
  onClose: () => void;
  title: string;
  board: CompetitionLeaderboardResponse | null;
}

/** Every row that the service sent. */
export const BoardFullModal = ({ open, onClose, title, board }: BoardFullModalProps) => (
  <Dialog open={open} onOpenChange={(next) => !next && onClose()}>
    <DialogContent analyticsSheet={AnalyticsSheet.CompetitionsBoardFull} className="max-w-3xl">
      <DialogHeader>
        <DialogTitle>{title}</DialogTitle>
      </DialogHeader>
      <DialogBody tabIndex={0} role="region" aria-label={title} className="max-h-[70vh]">
        <LeaderboardTable board={board} />
      </DialogBody>
    </DialogContent>
  </Dialog>
);
