import { AnalyticsSheet } from "@quillfield/analytics";
import { Dialog, DialogContent, DialogHeader, DialogTitle } from "@quillfield/design-system";
import type { CompetitionLeaderboardResponse } from "@quillfield/validators/competitions";
import { LeaderboardTable } from "./leaderboard-table";

interface BoardFullModalProps {
  open: boolean;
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
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard has to scroll it. */}
      <section tabIndex={0} aria-label={title} className="max-h-[70vh] overflow-y-auto">
        <LeaderboardTable board={board} />
      </section>
    </DialogContent>
  </Dialog>
);
