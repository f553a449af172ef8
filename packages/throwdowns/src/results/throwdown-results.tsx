/*
 * Shows how a race ended, as a cancellation notice or as the ranked standings, above a button that
 * leaves. The phase in the throwdown store picks the branch, and each branch then reads its own
 * fields from that same store. The button's handler works on the store directly: it takes the
 * race's id, sends the disconnect and resets the store, in that order.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { getApi, useNewView } from "@quillfield/app-state";
import { Button, burstConfetti, cn } from "@quillfield/design-system";
import type { ThrowdownFinalStanding } from "@quillfield/validators/throwdowns";
import { type ReactNode, useEffect, useId } from "react";
import { countAttempts } from "../lobby/lobby-room";
import { CANCEL_MESSAGE } from "../lobby/player";
import { useOwnId } from "../race/use-own-id";
import { useThrowdown } from "../race/use-throwdown";

interface ThrowdownResultsProps {
  /** What a winner is shown beside the standings. */
  winnerMedal: ReactNode;
}

/** What became of the race. */
export function ThrowdownResults({ winnerMedal }: ThrowdownResultsProps) {
  // Selecting the comparison and not the phase itself keeps a move between two other phases from
  // redrawing the screen through this hook.
  const isCancelled = useThrowdown((state) => state.phase === "cancelled");
  useNewView(isCancelled);
  return (
    <section className="m-auto flex w-full max-w-3xl flex-col gap-8 rounded-2xl border bg-card @3xl:p-12 p-8 [@media(max-height:860px)]:gap-5 [@media(max-height:860px)]:p-7">
      {isCancelled ? <Cancelled /> : <Standings winnerMedal={winnerMedal} />}
      <Button
        size="lg"
        className="self-center"
        analyticsId={AnalyticsControl.ThrowdownResultsBackToHub}
        onClick={backToHub}
      >
        Back to Throwdowns
      </Button>
    </section>
  );
}

/**
 * Leaves without waiting for the service. The disconnect is sent and a failure is swallowed, so a
 * lost connection can't keep the user on this screen. With no active race the request is skipped,
 * but the reset still runs.
 */
function backToHub(): void {
  // The id must be read before the reset below. `getState` is used because hooks can't be called
  // in a click handler.
  const { activeId: throwdownId, reset } = useThrowdown.getState();
  if (throwdownId !== null) {
    getApi()
      .throwdown.disconnect({ throwdownId })
      .catch(() => {});
  }
  reset();
}

const TITLE = "font-display font-extrabold text-4xl tracking-tight";

/**
 * A reason that CANCEL_MESSAGE has no entry for falls through to the general sentence, so the
 * paragraph is not left blank.
 */
function Cancelled() {
  const reason = useThrowdown((state) => state.cancelReason);
  return (
    <div className="text-center">
      <h2 className={TITLE}>Race cancelled</h2>
      <p className="mt-2 text-muted-foreground">
        {CANCEL_MESSAGE[reason ?? ""] ?? "This race was cancelled."}
      </p>
    </div>
  );
}

/**
 * Rows are drawn in the order in which the results come, and the number before a name is its
 * position there, not its `finishRank`. So a run that did not finish is numbered too.
 */
function Standings({ winnerMedal }: ThrowdownResultsProps) {
  // The empty list stands outside the selector on purpose. Made inside, it would be a new array on
  // each read, which the store takes for a change. Without results nobody has won and the title is
  // "Results".
  const standings = useThrowdown((state) => state.results) ?? [];
  const endedEarly = useThrowdown((state) => state.endedEarly);
  const myId = useOwnId();
  const rankingId = useId();
  // Winning takes both the first rank and an opponent who typed. Against one rival with a null
  // rank and 0% typed the title stays "Results"; had that rival reached 12%, it would be "You
  // won!".
  const hasWon =
    standings.some(({ userId, finishRank }) => userId === myId && finishRank === 1) &&
    standings.some((standing) => standing.userId !== myId && hasRaced(standing));
  // It ends with the screen.
  useEffect(() => (hasWon ? burstConfetti() : undefined), [hasWon]);
  return (
    <>
      <div className="text-center">
        {/* It takes the focus, and the ranking is read out with it. */}
        <h2 aria-describedby={rankingId} className={TITLE}>
          {/* The trophy to look at is the medal's. */}
          {hasWon && <span className="sr-only">🏆 </span>}
          {hasWon ? "You won!" : "Results"}
        </h2>
        {endedEarly && (
          <p className="mt-2 text-muted-foreground text-sm">
            The host ended this race early. Unfinished runs are recorded as DNF.
          </p>
        )}
      </div>
      {hasWon && winnerMedal}
      <ol
        id={rankingId}
        className="grid grid-cols-[minmax(0,1fr)_auto_auto] gap-x-2 gap-y-1 tabular-nums"
      >
        {standings.map((standing, index) => (
          <li
            key={standing.userId}
            className={cn(
              "col-span-full grid grid-cols-subgrid items-baseline rounded-xl px-5 py-3 text-lg [@media(max-height:860px)]:py-1.5",
              standing.finishRank === null && "text-muted-foreground",
              standing.userId === myId && "bg-accent font-semibold",
            )}
          >
            <span className="@max-md:col-span-full truncate pe-4">
              {index + 1}. <bdi>{standing.displayName}</bdi>
            </span>
            <Outcome standing={standing} />
          </li>
        ))}
      </ol>
    </>
  );
}

/** Somebody who never typed is no one to win against. */
const hasRaced = ({ finishRank, completion = 0 }: ThrowdownFinalStanding): boolean =>
  finishRank !== null || completion > 0;

/**
 * A null rank means a run that did not finish, which shows how much was typed in place of a speed.
 * A missing `completion` counts as 0 and reads "DNF · 0% typed".
 */
function Outcome({ standing }: { standing: ThrowdownFinalStanding }) {
  const { finishRank, wpm, accuracy, attemptsUsed, completion = 0 } = standing;
  if (finishRank === null) {
    return (
      // As tall a line as one with a speed.
      <span className="col-span-2 text-end text-sm before:font-display before:text-3xl before:content-['\200b']">
        DNF · {completion}% typed
      </span>
    );
  }
  // The unit comes first because the speed itself is drawn just before this text. A speed of 82
  // with an accuracy of 96.6 and no attempts reads "82 wpm · 97%". Figures that are absent are
  // left out, separator included.
  const figures = ["wpm"];
  if (accuracy !== null) figures.push(`${Math.round(accuracy)}%`);
  if (attemptsUsed !== undefined) figures.push(countAttempts(attemptsUsed));
  return (
    <>
      <span className="@max-md:col-start-2 text-end font-display font-extrabold text-3xl tracking-tight">
        {wpm}
      </span>{" "}
      <span className="font-normal text-muted-foreground text-sm">{figures.join(" · ")}</span>
    </>
  );
}
