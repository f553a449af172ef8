/*
 * Draws a league as a card with its header, its members, a tile for each race and the head of the
 * overall board. It holds no state of its own. LeagueCard uses the league's callbacks itself and
 * passes the race callbacks on, through its rest props, to each LeagueRace, which binds them to
 * the id or join code of its race. A finished race shows its board in place of the button that
 * leads to the lobby.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { cn } from "@quillfield/design-system";
import type { LeagueFeedEntry, LeagueFeedThrowdown } from "@quillfield/validators/leagues";
import { RACE_RANKING, toBoardRows } from "../boards/board-row";
import { CreatorActions } from "./creator-actions";
import { JoinCode } from "./join-code";
import { LeaderboardPreview } from "./leaderboard-preview";
import { Participants } from "./participants";
import { describeRace } from "./race-labels";
import { StatusBadge } from "./status-badge";
import { JoinToLobby } from "./throwdown-card";

/**
 * One set of callbacks serves all races of a league, so each takes the id or the join code of the
 * race it is meant for.
 */
interface RaceActions {
  /**
   * Null is handed on to JoinCode, which then disables its Share button.
   */
  shareUrlOf: (joinCode: string) => string | null;
  onLaunch: (throwdownId: string) => void;
  onViewFullThrowdown: (throwdownId: string) => void;
}

/**
 * The callbacks added here take no argument: the caller binds them to this league. A callback
 * added to RaceActions instead reaches the races through the rest props without a change in
 * LeagueCard.
 */
interface LeagueCardProps extends RaceActions {
  league: LeagueFeedEntry;
  onViewFullLeague: () => void;
  onEdit: () => void;
  onDelete: () => void;
}

/** A league with its members, its races and who leads. */
export function LeagueCard({
  league,
  onViewFullLeague,
  onEdit,
  onDelete,
  ...actions
}: LeagueCardProps) {
  // The overall preview has to be mapped to board rows because its value is a speed while its rank
  // goes by points: an avgWpm of 72 becomes "72 WPM", and a slower player may stand above a faster
  // one. An empty preview draws nothing, heading included.
  const { id, name, description, rollupLabel, overallLeaderboardPreview } = league;
  return (
    <article aria-label={name} className="flex flex-col gap-5 rounded-xl border bg-card p-5">
      <header className="flex items-start gap-3">
        <div className="min-w-0 flex-1">
          <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
            <h3 className="font-display font-semibold text-lg leading-snug [overflow-wrap:anywhere]">
              {name}
            </h3>
            {rollupLabel && <StatusBadge label={rollupLabel} />}
          </div>
          {description && (
            <p className="mt-1 max-w-[65ch] text-muted-foreground text-sm">{description}</p>
          )}
        </div>
        {league.isCreator && (
          <CreatorActions
            id={id}
            name={name}
            editId={AnalyticsControl.LeaguesThrowdownsEditLeague}
            deleteId={AnalyticsControl.LeaguesThrowdownsDeleteLeague}
            onEdit={onEdit}
            onDelete={onDelete}
          />
        )}
      </header>
      <Participants participants={league.participants} />
      <div className="grid @3xl:grid-cols-2 gap-4 @3xl:*:last:odd:col-span-full empty:hidden">
        {league.throwdowns.map((race) => (
          <LeagueRace key={race.id} race={race} {...actions} />
        ))}
      </div>
      <LeaderboardPreview
        title="Overall Leaderboard"
        note="Ranked by points. The speeds are averages."
        rows={overallLeaderboardPreview.map(({ rank, displayName, avgWpm }) => ({
          rank,
          displayName,
          value: `${avgWpm} WPM`,
        }))}
        analyticsId={AnalyticsControl.LeaguesThrowdownsViewLeagueBoard}
        analyticsValue={id}
        onViewFull={onViewFullLeague}
      />
    </article>
  );
}

/**
 * Expects callbacks for any race and closes over this one's id, so that JoinToLobby and
 * LeaderboardPreview can call them without arguments.
 */
function LeagueRace({
  race,
  shareUrlOf,
  onLaunch,
  onViewFullThrowdown,
}: RaceActions & { race: LeagueFeedThrowdown }) {
  // The label decides the red border, the badge and whether the board or the lobby button is
  // shown. The joinCode is used twice, as the text to copy and to look up the link to share.
  const { id, title, joinCode, label } = race;
  return (
    <section
      aria-label={title}
      className={cn(
        "flex flex-col gap-3 rounded-lg border p-4",
        label === "live" && "border-red-600",
      )}
    >
      <header className="flex items-start justify-between gap-3">
        <h4 className="min-w-0 font-medium text-sm leading-snug [overflow-wrap:anywhere]">
          {title}
        </h4>
        <StatusBadge label={label} />
      </header>
      <JoinCode throwdownId={id} code={joinCode} shareUrl={shareUrlOf(joinCode)} />
      <p className="text-muted-foreground text-sm">{describeRace(race)}</p>
      {label === "finished" ? (
        <LeaderboardPreview
          note={RACE_RANKING}
          rows={toBoardRows(race.leaderboardPreview)}
          analyticsId={AnalyticsControl.LeaguesThrowdownsViewThrowdownBoard}
          analyticsValue={id}
          onViewFull={() => onViewFullThrowdown(id)}
        />
      ) : (
        <JoinToLobby throwdownId={id} size="sm" onClick={() => onLaunch(id)} />
      )}
    </section>
  );
}
