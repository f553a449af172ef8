/*
 * Draws a race as a card whose contents follow its label. A scheduled race may add a countdown, a
 * live one gets a red border and the strip of who is typing, and a finished one shows its board
 * where the others have the lobby button. All of this comes from the feed entry but the strip,
 * which LiveStrip looks up in the live store by the race's id. JoinToLobby is shared with the race
 * tiles of a league card.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, cn } from "@quillfield/design-system";
import type { ThrowdownFeedEntry } from "@quillfield/validators/throwdowns";
import { RACE_RANKING, toBoardRows } from "../boards/board-row";
import { useThrowdownLive } from "../hub/use-throwdown-live";
import { CountdownPill } from "./countdown-pill";
import { CreatorActions } from "./creator-actions";
import { JoinCode } from "./join-code";
import { LeaderboardPreview } from "./leaderboard-preview";
import { Participants } from "./participants";
import { describeRace } from "./race-labels";
import { RaceStrip } from "./race-strip";
import { StatusBadge } from "./status-badge";

interface ThrowdownCardProps {
  /**
   * Its isCreator decides whether the Edit and Delete buttons are drawn.
   */
  td: ThrowdownFeedEntry;
  /**
   * Null leaves the Share button visible but disabled.
   */
  shareUrl: string | null;
  /**
   * This and the callbacks below take no id, so the caller must bind them to the same race as td.
   */
  onLaunch: () => void;
  onViewFull: () => void;
  onEdit: () => void;
  onDelete: () => void;
}

/** A race with whatever can be done about it now. */
export function ThrowdownCard({
  td,
  shareUrl,
  onLaunch,
  onViewFull,
  onEdit,
  onDelete,
}: ThrowdownCardProps) {
  // The countdown needs the label "scheduled" as well as a start time, since scheduledStartAt may
  // be null. An empty textPreview leaves its paragraph out, which would otherwise show a pair of
  // quotes around nothing.
  const { id, title, label, scheduledStartAt, textPreview } = td;
  return (
    <article
      aria-label={title}
      className={cn(
        "flex flex-col gap-4 rounded-xl border bg-card p-5",
        label === "live" && "border-red-600",
      )}
    >
      <header className="flex items-start justify-between gap-3">
        <h3 className="min-w-0 font-semibold leading-snug [overflow-wrap:anywhere]">{title}</h3>
        <StatusBadge label={label} />
      </header>
      <JoinCode throwdownId={id} code={td.joinCode} shareUrl={shareUrl} />
      <div className="flex flex-wrap items-center gap-x-3 gap-y-2 text-muted-foreground text-sm">
        {describeRace(td)}
        {label === "scheduled" && scheduledStartAt !== null && (
          <CountdownPill target={scheduledStartAt} />
        )}
      </div>
      {label === "live" && <LiveStrip throwdownId={id} />}
      {textPreview !== "" && (
        <p className="line-clamp-3 text-muted-foreground text-sm italic">“{textPreview}”</p>
      )}
      <Participants participants={td.participants} />
      <footer className="mt-auto flex flex-col gap-2">
        {label === "finished" ? (
          <LeaderboardPreview
            note={RACE_RANKING}
            rows={toBoardRows(td.leaderboardPreview)}
            analyticsId={AnalyticsControl.LeaguesThrowdownsViewThrowdownBoard}
            analyticsValue={id}
            onViewFull={onViewFull}
          />
        ) : (
          <JoinToLobby throwdownId={id} onClick={onLaunch} />
        )}
        {td.isCreator && (
          <CreatorActions
            id={id}
            name={title}
            editId={AnalyticsControl.LeaguesThrowdownsEditThrowdown}
            deleteId={AnalyticsControl.LeaguesThrowdownsDeleteThrowdown}
            onEdit={onEdit}
            onDelete={onDelete}
          />
        )}
      </footer>
    </article>
  );
}

/**
 * Kept apart from the card so that the live store is read only while a race is live, and so that
 * its updates redraw this strip and not the whole card.
 */
function LiveStrip({ throwdownId }: { throwdownId: string }) {
  // Undefined while the store has no entry for this race, in which case nothing is drawn. An entry
  // without participants draws nothing either, as RaceStrip returns null for it.
  const participants = useThrowdownLive(({ byId }) => byId.get(throwdownId));
  return participants && <RaceStrip participants={participants} />;
}

interface JoinToLobbyProps {
  throwdownId: string;
  /**
   * With "sm" the button also keeps its own width at the start of the column; by default it
   * stretches across.
   */
  size?: "default" | "sm";
  onClick: () => void;
}

export const JoinToLobby = ({ throwdownId, size = "default", onClick }: JoinToLobbyProps) => (
  <Button
    variant="outline"
    size={size}
    className={size === "sm" ? "self-start" : undefined}
    analyticsId={AnalyticsControl.LeaguesThrowdownsJoinToLobby}
    analyticsValue={throwdownId}
    onClick={onClick}
  >
    Join to lobby
  </Button>
);
