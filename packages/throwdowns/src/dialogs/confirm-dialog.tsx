/*
 * Asks for a yes or a no, with the wording and analytics ids of both buttons supplied by the
 * caller. It holds no state, so the caller must set open to false after either answer.
 */
import type { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import {
  Button,
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from "@quillfield/design-system";

/**
 * The focusAfter callback is wrapped, not called, while drawing, so the element is looked up only
 * when the focus is to move. A null from it is handed on as false.
 */
interface ConfirmDialogProps {
  open: boolean;
  title: string;
  description: string;
  cancel: { label: string; analyticsId: AnalyticsControl };
  confirm: { label: string; analyticsId: AnalyticsControl };
  analyticsSheet: AnalyticsSheet;
  /**
   * Disables both buttons; callers with nothing to wait for can leave it out.
   */
  busy?: boolean;
  /** What has the focus once the dialog has closed, if not what had it before. */
  focusAfter?: () => HTMLElement | null;
  /**
   * Runs for the Cancel button and also when the dialog is dismissed in another way, so both count
   * as a no.
   */
  onCancel: () => void;
  onConfirm: () => void;
}

/** Asks before something that can't be taken back. */
export const ConfirmDialog = ({
  open,
  title,
  description,
  cancel,
  confirm,
  analyticsSheet,
  busy = false,
  focusAfter,
  onCancel,
  onConfirm,
}: ConfirmDialogProps) => (
  <Dialog open={open} onOpenChange={(next) => !next && onCancel()}>
    <DialogContent
      analyticsSheet={analyticsSheet}
      className="max-w-md"
      finalFocus={focusAfter && (() => focusAfter() ?? false)}
    >
      <DialogHeader>
        <DialogTitle>{title}</DialogTitle>
        <DialogDescription>{description}</DialogDescription>
      </DialogHeader>
      <DialogFooter>
        <Button variant="ghost" disabled={busy} analyticsId={cancel.analyticsId} onClick={onCancel}>
          {cancel.label}
        </Button>
        <Button
          variant="destructive"
          disabled={busy}
          analyticsId={confirm.analyticsId}
          onClick={onConfirm}
        >
          {confirm.label}
        </Button>
      </DialogFooter>
    </DialogContent>
  </Dialog>
);
