import type { TypingState, TypingStore } from "@quillfield/typing-ui";
import { MAX_RACE_DURATION_MS } from "@quillfield/validators/throwdowns";
import { createStore, type StoreApi } from "zustand/vanilla";
import { useServerClock } from "../time/use-server-clock";
import { tellRoom } from "./race-room";
import { useThrowdown } from "./use-throwdown";

export const PROGRESS_INTERVAL_MS = 500;
const MAX_DEADLINE_DELAY_MS = MAX_RACE_DURATION_MS;

/** With a run in one of these, the next attempt has to wait. */
const BUSY = new Set(["loading", "running", "complete"]);

export interface RaceTrack {
  typing: TypingStore;
  /** The number of the attempt that was reported last. The room may not have counted it yet. */
  reported: StoreApi<{ attempt: number }>;
  /** Files the run that the end of the race has cut off, and gives up any other. */
  leave(): void;
}

/** Types the text of the race, attempt by attempt, and tells the room how far the user is. */
export function createRaceTrack(typing: TypingStore): RaceTrack {
  const reported = createStore(() => ({ attempt: 0 }));
  let isReported = false;
  let answeredDeadline: number | null = null;
  let deadlineTimer: ReturnType<typeof setTimeout> | undefined;

  function prepareAttempt(): void {
    const { textBody, you } = useThrowdown.getState();
    const { phase, launch } = typing.getState();
    if (textBody === "" || you?.done || BUSY.has(phase)) return;
    const preset = { mode: "challenge", customText: textBody } as const;
    void launch(preset, { locked: true, variant: "throwdown" });
  }

  function reportFinish(finish: { wpm: number; accuracy: number; charIndex?: number }): void {
    const { activeId, you } = useThrowdown.getState();
    if (isReported || activeId === null) return;
    isReported = true;
    // Counted from what the room has confirmed: a repeated frame then spends no second try.
    const attempt = (you?.attemptsUsed ?? 0) + 1;
    reported.setState({ attempt });
    tellRoom({ type: "finish", attempt, ...finish });
  }

  function watchDeadline(): void {
    clearTimeout(deadlineTimer);
    const { activeId, raceDeadlineAt } = useThrowdown.getState();
    // Answered once: the room's next count would otherwise report one untouched try after another.
    if (activeId === null || raceDeadlineAt === null || raceDeadlineAt === answeredDeadline) return;
    const left = raceDeadlineAt - useServerClock.getState().now();
    if (left > 0) {
      deadlineTimer = setTimeout(watchDeadline, Math.min(left, MAX_DEADLINE_DELAY_MS));
      return;
    }
    answeredDeadline = raceDeadlineAt;
    const { charIndex, wpm, accuracy } = positionOf(typing.getState());
    reportFinish({ charIndex, wpm, accuracy: accuracy ?? 0 });
  }

  /** What was typed before the page was loaded again may reach the room only now. */
  function leaveIfDoneBefore(): void {
    const { you, leaveTrack } = useThrowdown.getState();
    if (you?.done && reported.getState().attempt === 0) leaveTrack();
  }

  const stopFollowing = [
    typing.subscribe((run, before) => {
      if (run.phase === before.phase) return;
      if (run.phase === "armed") isReported = false;
      // From the error view, say. Nothing but the race's own text may be typed here.
      if (run.phase === "setup") prepareAttempt();
      if (run.phase === "complete" && run.result && run.locked) {
        const { wpm_net: wpm, accuracy } = run.result;
        reportFinish({ wpm, accuracy, ...cutOffAt(run) });
      }
    }),
    useThrowdown.subscribe((race, before) => {
      const isCounted = race.you?.attemptsUsed !== before.you?.attemptsUsed;
      const isDone = race.you?.done !== before.you?.done;
      if (isDone && race.you?.done) typing.getState().endNow();
      if (isCounted || isDone || race.textBody !== before.textBody) prepareAttempt();
      const isMoved = race.raceDeadlineAt !== before.raceDeadlineAt;
      if (isCounted || isMoved || race.activeId !== before.activeId) watchDeadline();
      if (isDone) leaveIfDoneBefore();
    }),
  ];

  function reportProgress(): void {
    if (typing.getState().phase === "complete") return;
    const { charIndex, wpm, accuracy } = positionOf(typing.getState());
    tellRoom({ type: "progress", charIndex, wpm, ...(accuracy !== null && { accuracy }) });
  }

  const progressTimer = setInterval(reportProgress, PROGRESS_INTERVAL_MS);
  // At once: the room may still hold the place of an attempt that was cut short.
  reportProgress();
  prepareAttempt();
  watchDeadline();
  leaveIfDoneBefore();

  return {
    typing,
    reported,
    leave() {
      for (const stop of stopFollowing) stop();
      clearInterval(progressTimer);
      clearTimeout(deadlineTimer);
      if (useThrowdown.getState().phase === "results") typing.getState().endNow();
      typing.getState().destroy();
    },
  };
}

/** How far the attempt is. While the next one loads, the last one's figures are still there. */
function positionOf({ phase, locked, snapshot, live }: TypingState) {
  const isOnText = locked && (phase === "armed" || phase === "running");
  return isOnText && snapshot
    ? { charIndex: snapshot.caret, wpm: live.liveWpm, accuracy: live.accuracy }
    : { charIndex: 0, wpm: 0, accuracy: null };
}

/** Where a run stopped; nothing for a whole text, which may be a little shorter than the room's. */
function cutOffAt({ text, snapshot }: TypingState): { charIndex?: number } {
  const charIndex = snapshot?.caret ?? 0;
  return charIndex < (text ?? "").length ? { charIndex } : {};
}
