/*
 * Opens a typing session over the course while the practice store holds a target, and turns a
 * finished run into a recorded attempt. Each opening gets its own typing store, which launches the
 * target's text. claimRun then checks a run against the target open at that moment and, if they
 * match, returns the attempt as its credit. Once it is known whether the run was saved,
 * recordAttempt shows the attempt, sends it and refreshes the academy store.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import { Button } from "@quillfield/design-system";
import {
  createDesktopTypingPorts,
  createTypingStore,
  type RunClaim,
  type SavedRun,
  TypingLayer,
  TypingScreen,
  type TypingStore,
  TypingStoreProvider,
  useOpenedTyping,
  useTyping,
} from "@quillfield/typing-ui";
import type { AcademyRecordAttemptInput } from "@quillfield/validators/academy";
import type { ComponentProps } from "react";
import { specByOrdinal } from "../course/lesson-specs";
import { AttemptStatus } from "../lesson/attempt-status";
import { type DrillPlace, useDrill } from "../lesson/use-drill";
import { NEXT_STEP_ID } from "../look/runner-frame";
import { useAcademy } from "../store/use-academy";
import { adviceAfter } from "./advice-after";
import { attemptOf, practiceVariant } from "./attempt-of";
import { type AcademyPracticeTarget, useAcademyPractice } from "./use-academy-practice";

/** Everything that the course has to type is typed here. */
export function AcademyPracticeOverlay() {
  const target = useAcademyPractice((state) => state.target);
  return target && <Practice target={target} />;
}

function Practice({ target }: { target: AcademyPracticeTarget }) {
  // While this is null the layer is already open, but without a typing screen in it.
  const store = useAcademyTypingStore(target);
  const { close } = useAcademyPractice.getState();
  // A passage has no spec, so its typing screen is given no speed or accuracy to reach.
  const spec = target.kind === "lesson" ? specByOrdinal(target.lessonOrdinal) : undefined;
  return (
    <TypingLayer
      label="Academy practice"
      analyticsSheet={AnalyticsSheet.AcademyPractice}
      onClose={close}
      focusAfter={() => nextStep(target)}
    >
      {store && (
        <TypingStoreProvider store={store}>
          <TypingScreen
            onClose={close}
            header={<PracticeHeader target={target} />}
            target={spec && { wpm: spec.passWpm, accuracy: spec.passAccuracy }}
          />
        </TypingStoreProvider>
      )}
    </TypingLayer>
  );
}

function PracticeHeader({ target }: { target: AcademyPracticeTarget }) {
  const isComplete = useTyping(({ phase }) => phase === "complete");
  const isLesson = target.kind === "lesson";
  return (
    <>
      <div className="min-w-0 flex-1">
        <p className="truncate font-bold text-muted-foreground text-xs uppercase tracking-[0.14em]">
          {isLesson
            ? `Lesson ${target.lessonOrdinal} · Screen ${target.screenOrdinal}`
            : target.eyebrow}
        </p>
        <h2 className="mt-0.5 truncate font-display font-semibold text-lg leading-tight">
          {target.label}
        </h2>
      </div>
      {isLesson ? (
        <DrillHeader drill={target} isComplete={isComplete} />
      ) : (
        isComplete && <BackButton>Back to the passages</BackButton>
      )}
    </>
  );
}

/** How the drill stands and, after a run, what to do next. */
function DrillHeader({ drill, isComplete }: { drill: DrillPlace; isComplete: boolean }) {
  const { isPassed, lastRun } = useDrill(drill);
  const repeat = useTyping((state) => state.repeat);
  const result = useTyping((state) => state.result);
  const spec = specByOrdinal(drill.lessonOrdinal);
  // Needs a known last run as well as the finished phase, so that the header doesn't speak of
  // falling short while no run of this drill is on hand. When true it brings up the target and
  // advice, offers Try again and turns the way back into the quieter, outlined button.
  const isShort = isComplete && !isPassed && lastRun !== undefined;
  return (
    <>
      <div role="status" className="max-w-lg text-end text-muted-foreground text-sm leading-tight">
        <AttemptStatus {...drill} />
        {isShort && spec && result && (
          <p className="mt-0.5 text-balance text-xs leading-tight">
            Target {spec.passWpm} WPM · {spec.passAccuracy}%. {adviceAfter(spec, result)}
          </p>
        )}
      </div>
      {isComplete && (
        <div className="flex shrink-0 gap-2">
          <BackButton variant={isShort ? "outline" : "default"}>Back to the lesson</BackButton>
          {isShort && (
            <Button
              size="sm"
              analyticsId={AnalyticsControl.TypingResultsRepeat}
              onClick={() => void repeat()}
            >
              Try again
            </Button>
          )}
        </div>
      )}
    </>
  );
}

/**
 * The caller's props are spread last, so its variant and label reach the button. Without a variant
 * the button keeps its own default.
 */
function BackButton(props: Pick<ComponentProps<typeof Button>, "variant" | "children">) {
  return (
    <Button
      size="sm"
      analyticsId={AnalyticsControl.TypingClose}
      onClick={useAcademyPractice.getState().close}
      {...props}
    />
  );
}

/** The typing store of one opening, which types the target at once. */
function useAcademyTypingStore(target: AcademyPracticeTarget): TypingStore | null {
  return useOpenedTyping(target, () => {
    const typing = createTypingStore(createDesktopTypingPorts({ claim: claimRun }));
    // The launch is not awaited, so the store is handed over at once. The variant given here is
    // the mark that attemptOf compares later: screen 2 of lesson 1 is filed as
    // "academy:lesson:1:2".
    void typing
      .getState()
      .launch(
        { mode: "drill", customText: target.body, keyboardLayout: target.layout },
        { locked: true, variant: practiceVariant(target) },
      );
    return typing;
  });
}

/** Records a run as an attempt at the drill that was open when it ended. */
function claimRun(run: Omit<SavedRun, "saved">): RunClaim | null {
  // Read at the time of the call, not captured at the opening, because the practice may have been
  // closed or moved to another drill since. attemptOf then returns null and the run is not
  // claimed.
  const { target } = useAcademyPractice.getState();
  // Whether the run will be saved isn't known yet. It is taken as saved, so that the credit names
  // the typing session.
  const attempt = attemptOf({ ...run, saved: true }, target, Date.now());
  if (!attempt) return null;
  // The same attempt, with the same attempt ID, but without the session ID: if saving fails there
  // is no stored session for it to refer to.
  const { typingSessionId: _, ...unfiled } = attempt;
  return {
    credit: { feature: "academy", input: attempt },
    onSaved: (saved) => void recordAttempt(saved ? attempt : unfiled),
  };
}

async function recordAttempt(attempt: AcademyRecordAttemptInput): Promise<void> {
  // Comes before the request, so that the learner doesn't wait on the network to see the attempt.
  useAcademy.getState().showAttempt(attempt);
  try {
    await getApi().academy.recordAttempt(attempt);
  } catch (error) {
    console.error("[academy] an attempt could not be recorded", error);
  }
  // Also runs after a failed request, since the catch only logs the error. It must stay after the
  // await, or it could fetch progress that lacks this attempt.
  await useAcademy.getState().refresh();
}

/** Whoever has passed the drill goes on from it. */
function nextStep(target: AcademyPracticeTarget): HTMLElement | null {
  // Looked up by ID because the button lies outside this overlay. A passage has no such step to go
  // on to.
  const next = target.kind === "lesson" ? document.getElementById(NEXT_STEP_ID) : null;
  // A disabled button can't take the focus, so null is returned while Next is still held.
  return next instanceof HTMLButtonElement && !next.disabled ? next : null;
}
