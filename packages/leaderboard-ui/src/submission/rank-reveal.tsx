/*
 * Shows the run held by the submission store in a dialog, whose body changes with the status: a
 * spinner, the rank with its figures, or an error. The dialog is open for each status but idle, so
 * closing it means resetting that store. After a scored run, closing also refreshes the
 * competitions. Nothing here submits a run; submitCompetitionRun moves the store along, and this
 * follows.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import {
  Button,
  burstConfetti,
  Dialog,
  DialogContent,
  DialogDescription,
  DialogTitle,
  Icon,
  signal,
  useCountUp,
} from "@quillfield/design-system";
import { type CompetitionScoreResult, LATE_RUN_HOURS } from "@quillfield/validators/competitions";
import { type ReactNode, useEffect, useRef } from "react";
import { useCompetitions } from "../competitions/use-competitions";
import { isSubmittedLater, submissionError } from "./submission-errors";
import { useCompetitionSubmit } from "./use-competition-submit";

export const COUNT_UP_MS = 800;

/**
 * The Record type makes a status that is added to the result fail to compile until it has a label.
 */
const STATUS_LABEL: Readonly<Record<CompetitionScoreResult["status"], string>> = {
  recorded: "Recorded",
  improved: "New best!",
  not_improved: "Recorded (not an improvement)",
};

/** Follows a run's submission, from "Scoring…" to its rank or the reason why there is none. */
export function RankReveal() {
  const status = useCompetitionSubmit((state) => state.status);
  const result = useCompetitionSubmit((state) => state.result);
  const errorCode = useCompetitionSubmit((state) => state.errorCode);
  const popup = useRef<HTMLDivElement>(null);

  // The Close buttons and the dialog's own ways to close, such as Escape, all end here. While a
  // run is being submitted the call does nothing, and the dialog stays open because its state
  // comes from the store.
  function close() {
    if (status === "submitting") return;
    useCompetitionSubmit.getState().reset();
    // The status is the one this render saw, so it still says "done" after the reset. A failed run
    // refreshes nothing.
    if (status === "done") void useCompetitions.getState().refresh();
  }

  return (
    <Dialog open={status !== "idle"} onOpenChange={(open) => !open && close()}>
      <DialogContent
        ref={popup}
        analyticsSheet={AnalyticsSheet.RankReveal}
        showCloseButton={false}
        // Not the button: whoever types on for a moment after the end would press it.
        initialFocus={popup}
        className="max-w-sm justify-items-center text-center"
      >
        {/* The title counts up, which would be read out number by number. */}
        <p role="status" className="sr-only">
          {result && `Rank ${result.rank}`}
        </p>
        {status === "submitting" && <Scoring />}
        {status === "done" && result && <Rank result={result} onClose={close} />}
        {status === "error" && errorCode !== null && <Failure code={errorCode} onClose={close} />}
      </DialogContent>
    </Dialog>
  );
}

/**
 * The spinner says nothing to a screen reader, so the dialog gets a description that only those
 * users meet.
 */
const Scoring = () => (
  <>
    <Icon name="refresh" size={32} className="animate-spin text-muted-foreground" />
    <DialogTitle>Scoring…</DialogTitle>
    <DialogDescription className="sr-only">
      Submitting your challenge attempt for scoring.
    </DialogDescription>
  </>
);

interface RankProps {
  result: CompetitionScoreResult;
  onClose: () => void;
}

function Rank({ result, onClose }: RankProps) {
  // Accuracy is a percentage already, and rounded just for display: 97.5 becomes 98%, as a score
  // of 61.49 becomes 61. The WPM is shown as it comes.
  const { rank, status, wpm, accuracy, score, attemptsRemaining } = result;
  // The count passes through fractions on its way, hence the rounding in the title.
  const counted = useCountUp(rank, { durationMs: COUNT_UP_MS });
  const isOnPodium = rank <= 3;
  // Ranks 1 to 3 get confetti. The effect hands on what burstConfetti returns as its cleanup, so
  // the confetti ends with this component. It depends on the boolean and not on the rank, so a
  // move from 3 to 2 would start no second burst.
  useEffect(() => (isOnPodium ? burstConfetti() : undefined), [isOnPodium]);
  return (
    <>
      <Icon
        name="trophy"
        size={40}
        style={{ color: isOnPodium ? signal.amber : "var(--muted-foreground)" }}
      />
      <div className="flex flex-col gap-1">
        <DialogTitle className="font-extrabold text-6xl tabular-nums leading-none">
          #{Math.round(counted)}
        </DialogTitle>
        <DialogDescription>{STATUS_LABEL[status]}</DialogDescription>
      </div>
      <dl className="grid w-full grid-cols-2 gap-x-6 gap-y-3 border-y py-4 text-start">
        <Figure label="WPM">{wpm}</Figure>
        <Figure label="Accuracy">{Math.round(accuracy)}%</Figure>
        <Figure label="Score">{Math.round(score)}</Figure>
        <Figure label="Attempts remaining">{attemptsRemaining}</Figure>
      </dl>
      <Button className="w-full" analyticsId={AnalyticsControl.RankRevealClose} onClick={onClose}>
        Close
      </Button>
    </>
  );
}

/**
 * HTML allows a div around each pair in a dl. It makes label and value one cell of the grid.
 */
const Figure = ({ label, children }: { label: string; children: ReactNode }) => (
  <div>
    <dt className="text-muted-foreground text-xs">{label}</dt>
    <dd className="font-semibold font-typing text-lg tabular-nums">{children}</dd>
  </div>
);

interface FailureProps {
  code: string;
  onClose: () => void;
}

/**
 * The alert role has the message read out as it appears. The note about a later submission follows
 * for certain codes only, since after a final refusal it would promise something that doesn't
 * happen.
 */
const Failure = ({ code, onClose }: FailureProps) => (
  <>
    <DialogTitle>Submission failed</DialogTitle>
    <div role="alert">
      <DialogDescription className="text-balance">{submissionError(code)}</DialogDescription>
    </div>
    {isSubmittedLater(code) && (
      <p className="text-balance text-sm leading-relaxed">
        {`This run is saved, and submitted by itself once the service can be reached. It counts until ${LATE_RUN_HOURS} hours after the competition’s end.`}
      </p>
    )}
    <Button
      variant="outline"
      className="w-full"
      analyticsId={AnalyticsControl.RankRevealDismissError}
      onClick={onClose}
    >
      Close
    </Button>
  </>
);
