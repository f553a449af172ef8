import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import {
  Button,
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from "@quillfield/design-system";

interface ConfirmProps {
  open: boolean;
  onCancel: () => void;
  onConfirm: () => void;
  /** What has the focus once the dialog has closed; null for nothing in particular. */
  focusAfter: () => HTMLElement | null;
}

interface ConfirmRaceActionProps extends ConfirmProps {
  title: string;
  description: string;
  confirmLabel: string;
  confirmAnalyticsId: AnalyticsControl;
  analyticsSheet: AnalyticsSheet;
}

function ConfirmRaceActionModal({
  open,
  onCancel,
  onConfirm,
  focusAfter,
  title,
  description,
  confirmLabel,
  confirmAnalyticsId,
  analyticsSheet,
}: ConfirmRaceActionProps) {
  return (
    <Dialog open={open} onOpenChange={(next) => !next && onCancel()}>
      <DialogContent
        analyticsSheet={analyticsSheet}
        className="max-w-md"
        finalFocus={() => focusAfter() ?? false}
      >
        <DialogHeader>
          <DialogTitle>{title}</DialogTitle>
          <DialogDescription>{description}</DialogDescription>
        </DialogHeader>
        <DialogFooter>
          <Button
            variant="ghost"
            analyticsId={AnalyticsControl.ThrowdownKeepRacing}
            onClick={onCancel}
          >
            Keep racing
          </Button>
          <Button variant="destructive" analyticsId={confirmAnalyticsId} onClick={onConfirm}>
            {confirmLabel}
          </Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  );
}

export const ConfirmLeaveRaceModal = (props: ConfirmProps) => (
  <ConfirmRaceActionModal
    title="Leave this race?"
    description="You'll forfeit your remaining attempts. The race continues without you."
    confirmLabel="Leave race"
    confirmAnalyticsId={AnalyticsControl.ThrowdownConfirmLeaveRace}
    analyticsSheet={AnalyticsSheet.ThrowdownConfirmLeaveRaceDialog}
    {...props}
  />
);

export const ConfirmEndRaceModal = (props: ConfirmProps) => (
  <ConfirmRaceActionModal
    title="End this throwdown now?"
    description="Everyone's current result is recorded. Racers who haven't finished are marked DNF, and any attempts still in hand are lost."
    confirmLabel="End throwdown"
    confirmAnalyticsId={AnalyticsControl.ThrowdownConfirmEndRace}
    analyticsSheet={AnalyticsSheet.ThrowdownConfirmEndRaceDialog}
    {...props}
  />
);
