import { AnalyticsControl } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import { Button, burstConfetti, cn } from "@quillfield/design-system";
import type { ThrowdownFinalStanding } from "@quillfield/validators/throwdowns";
import { type ReactNode, useEffect } from "react";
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
  const isCancelled = useThrowdown((state) => state.phase === "cancelled");
  return (
    <section className="mx-auto flex w-full max-w-2xl flex-col gap-6 rounded-2xl border bg-card p-8">
      {isCancelled ? <Cancelled /> : <Standings winnerMedal={winnerMedal} />}
      <Button
        className="self-start"
        analyticsId={AnalyticsControl.ThrowdownResultsBackToHub}
        onClick={backToHub}
      >
        Back to Throwdowns
      </Button>
    </section>
  );
}

function backToHub(): void {
  const { activeId: throwdownId, reset } = useThrowdown.getState();
  if (throwdownId !== null) {
    getApi()
      .throwdown.disconnect({ throwdownId })
      .catch(() => {});
  }
  reset();
}

const TITLE = "font-display font-extrabold text-2xl tracking-tight";

function Cancelled() {
  const reason = useThrowdown((state) => state.cancelReason);
  return (
    <div>
      <h2 className={TITLE}>Race cancelled</h2>
      <p className="mt-2 text-muted-foreground">
        {CANCEL_MESSAGE[reason ?? ""] ?? "This race was cancelled."}
      </p>
    </div>
  );
}

function Standings({ winnerMedal }: ThrowdownResultsProps) {
  const standings = useThrowdown((state) => state.results) ?? [];
  const endedEarly = useThrowdown((state) => state.endedEarly);
  const myId = useOwnId();
  const hasWon =
    standings.some(({ userId, finishRank }) => userId === myId && finishRank === 1) &&
    standings.some((standing) => standing.userId !== myId && hasRaced(standing));
  useEffect(() => {
    if (hasWon) burstConfetti();
  }, [hasWon]);
  return (
    <>
      <div>
        <h2 className={TITLE}>{hasWon ? "🏆 You won!" : "Results"}</h2>
        {endedEarly && (
          <p className="mt-2 text-muted-foreground text-sm">
            The host ended this race early. Unfinished runs are recorded as DNF.
          </p>
        )}
      </div>
      {hasWon && winnerMedal}
      <ol className="flex flex-col gap-1">
        {standings.map((standing, index) => (
          <li
            key={standing.userId}
            className={cn(
              "flex items-baseline justify-between gap-6 rounded-lg px-4 py-2.5 text-sm tabular-nums",
              standing.finishRank === null && "text-muted-foreground",
              standing.userId === myId && "bg-accent font-semibold",
            )}
          >
            <span className="min-w-0 truncate">
              {index + 1}. {standing.displayName}
            </span>
            <span className="shrink-0">{describeOutcome(standing)}</span>
          </li>
        ))}
      </ol>
    </>
  );
}

/** Somebody who never typed is no one to win against. */
const hasRaced = ({ finishRank, completion = 0 }: ThrowdownFinalStanding): boolean =>
  finishRank !== null || completion > 0;

function describeOutcome({
  finishRank,
  wpm,
  accuracy,
  attemptsUsed,
  completion = 0,
}: ThrowdownFinalStanding): string {
  if (finishRank === null) return `DNF · ${completion}% typed`;
  const figures = [`${wpm} wpm`];
  if (accuracy !== null) figures.push(`${Math.round(accuracy)}%`);
  if (attemptsUsed !== undefined) figures.push(countAttempts(attemptsUsed));
  return figures.join(" · ");
}
