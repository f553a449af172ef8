/*
 * Shows a dialog with the other runs of the current text and reports the one that is clicked.
 * Recent runs are fetched from the source, narrowed to those whose preview fits the text, and
 * listed with their time, speed and accuracy. The dialog keeps no open state of its own: it is
 * open as long as it is mounted, so the caller has to unmount it on onClose.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { type Loaded, useLoaded } from "@quillfield/app-state";
import {
  Button,
  Dialog,
  DialogBody,
  DialogContent,
  DialogHeader,
  DialogTitle,
} from "@quillfield/design-system";
import { formatWpm } from "@quillfield/engine";
import type { ReplayListItem } from "@quillfield/validators/sessions";
import { useCallback } from "react";
import { formatEndedAt } from "../format";
import type { ReplaySource } from "../source/replay-source";
import { type ComparedRun, sameTextCandidates } from "./same-text-candidates";

export interface ComparePickerProps {
  source: ReplaySource;
  current: ComparedRun;
  /**
   * Picking doesn't call onClose as well, so a handler that wants the dialog gone must see to that
   * itself.
   */
  onPick: (sessionId: string) => void;
  onClose: () => void;
}

export function ComparePicker({ source, current, onPick, onClose }: ComparePickerProps) {
  const load = useCallback(
    async (run: ComparedRun) => {
      // The limit counts before the filter: if 3 of the 50 newest runs are of this text, at most
      // those 3 are offered. The current run may be among them, and sameTextCandidates drops it by
      // its id.
      const { items } = await source.list({ sort: "newest", limit: 50 });
      return sameTextCandidates(items, run);
    },
    [source],
  );
  return (
    <Dialog open onOpenChange={(open) => open || onClose()}>
      <DialogContent analyticsSheet={AnalyticsSheet.ReplayComparePicker}>
        <DialogHeader>
          <DialogTitle>Compare with another run</DialogTitle>
        </DialogHeader>
        <Candidates found={useLoaded(load, current)} onPick={onPick} />
      </DialogContent>
    </Dialog>
  );
}

interface CandidatesProps extends Pick<ComparePickerProps, "onPick"> {
  found: Loaded<ReplayListItem[]>;
}

function Candidates({ found, onPick }: CandidatesProps) {
  if (found.status === "loading") {
    return <p className="text-muted-foreground text-sm">Finding same-text runs…</p>;
  }
  // Loading has returned above, and the error is tested first, so value is read only from a
  // finished load.
  if (found.status === "error" || found.value.length === 0) {
    return (
      <p className="text-muted-foreground text-sm">
        {found.status === "error"
          ? "Couldn’t load your other runs."
          : "No other runs of this text yet."}
      </p>
    );
  }
  return (
    <DialogBody className="max-h-80">
      <ul className="-mx-2 flex flex-col gap-1">
        {found.value.map(({ sessionId, endedAt, wpmNet, accuracy }) => (
          <li key={sessionId}>
            <Button
              variant="ghost"
              className="w-full justify-between px-2 tabular-nums"
              analyticsId={AnalyticsControl.ReplayCompareCandidate}
              analyticsValue={sessionId}
              onClick={() => onPick(sessionId)}
            >
              <span className="text-muted-foreground">{formatEndedAt(endedAt)}</span>
              <span>
                {formatWpm(wpmNet)} wpm · {Math.round(accuracy)}%
              </span>
            </Button>
          </li>
        ))}
      </ul>
    </DialogBody>
  );
}
