/*
 * Puts the user on the typing track of a race and offers what can follow each attempt. Each mount
 * makes one track with its own typing store and hands that store down through TypingStoreProvider,
 * so the parts below read the typing with useTyping and the room with useThrowdown. RaceInner
 * merges two counts of used attempts into `spent`, and the header, the spoken status and the
 * buttons after an attempt all work from that one number.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import {
  createDesktopTypingPorts,
  createTypingStore,
  TypingScreen,
  TypingStoreProvider,
  useTyping,
} from "@quillfield/typing-ui";
import { useEffect, useState } from "react";
import { useStore } from "zustand";
import { KeyGate } from "./key-gate";
import { RaceCountdown, StartOverlay } from "./race-clocks";
import { tellRoom } from "./race-room";
import { attemptsPerPlayer } from "./race-state";
import { createRaceTrack, type RaceTrack } from "./race-track";
import { RacerBars } from "./racer-bar";
import { useIsHost } from "./use-is-host";
import { useThrowdown } from "./use-throwdown";

interface RaceViewProps {
  onLeave: () => void;
  onEnd: () => void;
}

/** The track: who is where, and the text to type. Each way onto it begins a fresh attempt. */
export function ThrowdownRace(props: RaceViewProps) {
  const [track, setTrack] = useState<RaceTrack | null>(null);
  // Made in an effect rather than while rendering, so that each track that is made is also left
  // when the view goes away. The first render therefore has no track yet and draws nothing.
  useEffect(() => {
    const entered = createRaceTrack(createTypingStore(createDesktopTypingPorts()));
    setTrack(entered);
    return entered.leave;
  }, []);
  if (!track) return null;
  return (
    <TypingStoreProvider store={track.typing}>
      <RaceInner track={track} {...props} />
    </TypingStoreProvider>
  );
}

function RaceInner({ track, onLeave, onEnd }: RaceViewProps & { track: RaceTrack }) {
  const startedAt = useThrowdown((state) => state.startedAt);
  const counted = useThrowdown((state) => state.you?.attemptsUsed ?? 0);
  const reported = useStore(track.reported, (state) => state.attempt);
  // The room's tally can lag behind what this track has already reported, so the greater of the
  // two counts. With 0 counted and 1 reported, `spent` is 1 and the header moves on to attempt 2
  // at once; when the room's 1 arrives, nothing jumps.
  const spent = Math.max(counted, reported);
  // Before the first text is there, the setup of a run would flash up.
  const hasText = useTyping(({ phase, text }) => phase === "error" || text !== null);
  return (
    <div className="relative flex min-h-0 flex-1 flex-col">
      {startedAt !== null && <StartOverlay startedAt={startedAt} />}
      <RaceHeader spent={spent} onLeave={onLeave} onEnd={onEnd} />
      <KeyGate typing={track.typing}>
        {hasText && <TypingScreen resultActions={<AfterAttempt spent={spent} />} />}
      </KeyGate>
      <AttemptStatus spent={spent} />
    </div>
  );
}

/**
 * The header names the attempt to come, held at the total: with 0 of 2 spent it reads 1 / 2, and
 * with both spent it stays at 2 / 2 instead of 3 / 2.
 */
function RaceHeader({ spent, onLeave, onEnd }: RaceViewProps & { spent: number }) {
  const total = useThrowdown(attemptsPerPlayer);
  const isHost = useIsHost();
  const isCutOff = useThrowdown((state) => state.isCutOff);
  return (
    <header className="flex shrink-0 flex-col border-b">
      <div className="flex h-15 items-center gap-4 px-8">
        <h2 className="flex-1 font-display font-semibold tabular-nums">
          Attempt {Math.min(spent + 1, total)} / {total}
        </h2>
        <p role="status" className="text-destructive text-sm empty:absolute">
          {isCutOff && "Connection lost. Reconnecting…"}
        </p>
        <TimeLeft isHost={isHost} />
        {isHost && (
          <Button
            variant="outline"
            size="sm"
            analyticsId={AnalyticsControl.ThrowdownRaceOpenEndConfirm}
            onClick={onEnd}
          >
            End throwdown
          </Button>
        )}
        <Button
          variant="ghost"
          size="sm"
          analyticsId={AnalyticsControl.ThrowdownRaceOpenLeaveConfirm}
          onClick={onLeave}
        >
          Leave
        </Button>
      </div>
      <RacerBars />
    </header>
  );
}

/** A race that has no clock tells those who are done what it waits for. */
function TimeLeft({ isHost }: { isHost: boolean }) {
  const deadlineAt = useThrowdown((state) => state.raceDeadlineAt);
  // Looked at only when there is no deadline, since a running clock takes the same place. While
  // `you` is null nobody counts as waiting.
  const isWaiting = useThrowdown(({ mode, you }) => mode === "open_join" && you?.done);
  if (deadlineAt !== null) return <RaceCountdown deadlineAt={deadlineAt} />;
  if (!isWaiting) return null;
  return (
    <p role="status" className="text-muted-foreground text-sm">
      {isHost
        ? "Finished · end the race when you're ready"
        : "Finished · waiting for the other racers"}
    </p>
  );
}

/**
 * Another attempt needs one left by count and a user who isn't marked as done. Of 2 attempts, 1
 * spent leaves one more, unless the done flag is set. The spoken status and the buttons both ask
 * here, so they can't disagree.
 */
const useHasMore = (spent: number) =>
  useThrowdown((state) => spent < attemptsPerPlayer(state) && !state.you?.done);

/**
 * The paragraph stays in the page and only its text comes and goes, because screen readers
 * announce a change inside a live region more dependably than a region that arrives already
 * filled.
 */
function AttemptStatus({ spent }: { spent: number }) {
  const isComplete = useTyping((state) => state.phase === "complete");
  const status = useHasMore(spent)
    ? "Attempt complete. Try again, or say you're done."
    : "That was your last attempt. You're done.";
  return (
    <p role="status" className="sr-only">
      {isComplete && status}
    </p>
  );
}

/** What an attempt's results leave to be decided. */
function AfterAttempt({ spent }: { spent: number }) {
  const restart = useTyping((state) => state.restart);
  const total = useThrowdown(attemptsPerPlayer);
  const leaveTrack = useThrowdown((state) => state.leaveTrack);
  if (!useHasMore(spent)) {
    return (
      <Button analyticsId={AnalyticsControl.ThrowdownRaceBackToLobby} onClick={leaveTrack}>
        Back to the lobby
      </Button>
    );
  }
  return (
    <>
      <Button analyticsId={AnalyticsControl.ThrowdownRaceTryAgain} onClick={() => void restart()}>
        Try again — attempt {spent + 1} of {total}
      </Button>
      <Button
        variant="outline"
        analyticsId={AnalyticsControl.ThrowdownRaceImDone}
        onClick={() => {
          // leaveTrack only changes the state on this side, so the room has to be told separately
          // that no further attempt will come.
          tellRoom({ type: "done" });
          leaveTrack();
        }}
      >
        I’m done
      </Button>
    </>
  );
}
