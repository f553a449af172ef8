/*
 * Words two confirmations for a running race, one for leaving it alone and one for ending it for
 * everybody, on top of the same dialog. Neither acts by itself: the caller holds the open state
 * and does the work in its handlers.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { ConfirmDialog } from "../dialogs/confirm-dialog";

interface ConfirmProps {
  open: boolean;
  focusAfter: () => HTMLElement | null;
  onCancel: () => void;
  onConfirm: () => void;
}

/**
 * Shared, so cancelling reports the same analytics id from both dialogs; the sheet's id tells
 * which one it was.
 */
const KEEP_RACING = {
  label: "Keep racing",
  analyticsId: AnalyticsControl.ThrowdownKeepRacing,
} as const;

export const ConfirmLeaveRaceModal = (props: ConfirmProps) => (
  <ConfirmDialog
    title="Leave this race?"
    description="You'll forfeit your remaining attempts. The race continues without you."
    cancel={KEEP_RACING}
    confirm={{ label: "Leave race", analyticsId: AnalyticsControl.ThrowdownConfirmLeaveRace }}
    analyticsSheet={AnalyticsSheet.ThrowdownConfirmLeaveRaceDialog}
    {...props}
  />
);

export const ConfirmEndRaceModal = (props: ConfirmProps) => (
  <ConfirmDialog
    title="End this throwdown now?"
    description="Everyone's current result is recorded. Racers who haven't finished are marked DNF, and any attempts still in hand are lost."
    cancel={KEEP_RACING}
    confirm={{ label: "End throwdown", analyticsId: AnalyticsControl.ThrowdownConfirmEndRace }}
    analyticsSheet={AnalyticsSheet.ThrowdownConfirmEndRaceDialog}
    {...props}
  />
);
