/*
 * Asks for a yes before something is deleted. It holds no state: each answer goes to the caller,
 * and the dialog stays until the caller sets open to false.
 */
import { AnalyticsControl, type AnalyticsSheet } from "@quillfield/analytics";
import {
  Button,
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from "@quillfield/design-system";
import type { DialogProps } from "./form-dialog";

interface ConfirmDeleteModalProps extends DialogProps {
  title: string;
  description: string;
  /**
   * Disables both buttons while the caller's request runs, so a second click on Delete can't send
   * it again.
   */
  busy: boolean;
  analyticsSheet: AnalyticsSheet;
  /**
   * Doesn't close the dialog by itself; the caller does that when the work is done.
   */
  onConfirm: () => void;
}

/**
 * Only a change to closed is passed on, as onClose. Opening is up to the caller through open.
 */
export const ConfirmDeleteModal = ({
  open,
  onClose,
  title,
  description,
  busy,
  analyticsSheet,
  onConfirm,
}: ConfirmDeleteModalProps) => (
  <Dialog open={open} onOpenChange={(next) => !next && onClose()}>
    <DialogContent analyticsSheet={analyticsSheet} className="max-w-md">
      <DialogHeader>
        <DialogTitle>{title}</DialogTitle>
        <DialogDescription>{description}</DialogDescription>
      </DialogHeader>
      <DialogFooter>
        <Button
          variant="ghost"
          disabled={busy}
          analyticsId={AnalyticsControl.LeaguesThrowdownsModalCancel}
          onClick={onClose}
        >
          Cancel
        </Button>
        <Button
          variant="destructive"
          disabled={busy}
          analyticsId={AnalyticsControl.LeaguesThrowdownsConfirmDelete}
          onClick={onConfirm}
        >
          Delete
        </Button>
      </DialogFooter>
    </DialogContent>
  </Dialog>
);
