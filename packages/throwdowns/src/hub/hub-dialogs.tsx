/*
 * Turns the hub's one dialog value into the matching modal and keeps that modal mounted while it
 * closes. Deletions share a confirmation that runs the store's removal, closes, and reports a
 * failure by toast. The board of a race gets a loader that fetches its standings when called. Each
 * modal receives the same open flag and close callback, so the parent alone decides what is open.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { LeagueFeedEntry } from "@quillfield/validators/leagues";
import type { ThrowdownFeedEntry } from "@quillfield/validators/throwdowns";
import { type ComponentType, useCallback, useState } from "react";
import { RACE_RANKING, toBoardRows } from "../boards/board-row";
import { LeaderboardFullModal } from "../boards/leaderboard-full-modal";
import { LeagueFullModal } from "../boards/league-full-modal";
import { ConfirmDialog } from "../dialogs/confirm-dialog";
import { EditThrowdownModal } from "../dialogs/edit-throwdown-modal";
import type { DialogProps } from "../dialogs/form-dialog";
import { JoinThrowdownModal } from "../dialogs/join-throwdown-modal";
import { EditLeagueModal, NewLeagueModal } from "../dialogs/league-modals";
import { NewThrowdownModal } from "../dialogs/new-throwdown-modal";
import type { LibraryPickerProps } from "../dialogs/race-draft";
import { useLeagues } from "./use-leagues";
import { useThrowdownsFeed } from "./use-throwdowns-feed";

/** What can be open over the hub, one at a time. */
export type HubDialog =
  | { kind: "join" | "new-throwdown" | "new-league" }
  | { kind: "edit-league"; league: LeagueFeedEntry }
  | { kind: "edit-throwdown"; throwdown: ThrowdownFeedEntry }
  | { kind: "delete-league" | "league-board"; leagueId: string }
  | { kind: "delete-throwdown" | "race-board"; throwdownId: string };

interface HubDialogsProps {
  /**
   * Null closes whatever is open; a new object opens or replaces a dialog.
   */
  dialog: HubDialog | null;
  onClose: () => void;
  LibraryPicker: ComponentType<LibraryPickerProps>;
}

export function HubDialogs({ dialog, onClose, LibraryPicker }: HubDialogsProps) {
  // The last one stays while it fades away.
  const [shown, setShown] = useState(dialog);
  // Setting state while rendering makes React render again at once with the new dialog. The
  // comparison ends that loop, and null is skipped so that the old content remains during the
  // closing.
  if (dialog && dialog !== shown) setShown(dialog);
  // Openness follows the parent's value, not the kept one: after a close this is false while the
  // switch below still renders the last modal.
  const props: DialogProps = { open: dialog !== null, onClose };
  switch (shown?.kind) {
    case "join":
      return <JoinThrowdownModal {...props} />;
    case "new-throwdown":
      return <NewThrowdownModal LibraryPicker={LibraryPicker} {...props} />;
    case "new-league":
      return <NewLeagueModal {...props} />;
    case "edit-league":
      return <EditLeagueModal league={shown.league} {...props} />;
    case "edit-throwdown":
      return <EditThrowdownModal throwdown={shown.throwdown} {...props} />;
    case "delete-league":
      return <DeleteLeague leagueId={shown.leagueId} {...props} />;
    case "delete-throwdown":
      return <DeleteThrowdown throwdownId={shown.throwdownId} {...props} />;
    case "league-board":
      return <LeagueFullModal leagueId={shown.leagueId} {...props} />;
    case "race-board":
      return <RaceBoard throwdownId={shown.throwdownId} {...props} />;
    // Reached before the first dialog has been opened, when nothing has been kept yet.
    default:
      return null;
  }
}

const DeleteLeague = ({ leagueId, ...props }: DialogProps & { leagueId: string }) => (
  <Deletion
    title="Delete league?"
    description="This permanently removes the league and detaches its throwdowns."
    analyticsSheet={AnalyticsSheet.LeaguesThrowdownsConfirmDeleteLeague}
    remove={() => useLeagues.getState().remove(leagueId)}
    {...props}
  />
);

const DeleteThrowdown = ({ throwdownId, ...props }: DialogProps & { throwdownId: string }) => (
  <Deletion
    title="Delete throwdown?"
    description="This permanently removes the throwdown."
    analyticsSheet={AnalyticsSheet.LeaguesThrowdownsConfirmDeleteThrowdown}
    remove={() => useThrowdownsFeed.getState().remove(throwdownId)}
    {...props}
  />
);

interface DeletionProps extends DialogProps {
  title: string;
  description: string;
  analyticsSheet: AnalyticsSheet;
  /**
   * Resolves to false when nothing was deleted; a rejection is treated the same way by the
   * confirmation.
   */
  remove: () => Promise<boolean>;
}

/**
 * Runs one deletion from confirm to close. The title, the text and the open flag go through to the
 * confirm dialog untouched, while the removal and the closing are handled here.
 */
function Deletion({ remove, onClose, ...props }: DeletionProps) {
  const [busy, setBusy] = useState(false);
  async function confirm() {
    setBusy(true);
    // A rejection becomes false, so the lines below run in either case and the dialog can't remain
    // busy.
    const isRemoved = await remove().catch(() => false);
    setBusy(false);
    // The dialog closes on failure too, and the toast carries the message because it doesn't
    // depend on the dialog being open.
    onClose();
    if (!isRemoved) toast.error("It couldn't be deleted. Check your connection and try again.");
  }
  return (
    <ConfirmDialog
      cancel={{ label: "Cancel", analyticsId: AnalyticsControl.LeaguesThrowdownsModalCancel }}
      confirm={{ label: "Delete", analyticsId: AnalyticsControl.LeaguesThrowdownsConfirmDelete }}
      busy={busy}
      onCancel={onClose}
      onConfirm={() => void confirm()}
      {...props}
    />
  );
}

function RaceBoard({ throwdownId, ...props }: DialogProps & { throwdownId: string }) {
  // The function keeps its identity until the race changes, so code that watches it for changes
  // isn't set off by each render.
  const load = useCallback(async () => {
    const results = await getApi().throwdown.results({ throwdownId });
    // A null answer is passed on as null, which keeps a board that couldn't be read apart from one
    // with no rows.
    return results && toBoardRows(results.standings);
  }, [throwdownId]);
  return <LeaderboardFullModal title="Leaderboard" note={RACE_RANKING} load={load} {...props} />;
}
