/*
 * Walks the reader through one chapter, step by step, and marks it as read when they finish from
 * the summary. The store owns the chapter id and the step index, the list of steps is derived from
 * the id, and the scores and the asking flag live only as long as the open chapter is mounted. A
 * passed check sends its score up through the theory step into the score map, which is read once,
 * at the end. Finishing writes to the store first, then to the API, and then refreshes the store.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import { Button, Icon, signal } from "@quillfield/design-system";
import type { AcademyChapterId } from "@quillfield/validators/academy";
import { useEffect, useMemo, useState } from "react";
import { SKIP_HINT_ID } from "../look/runner-frame";
import { buildChapterSteps } from "../progress/chapter-steps";
import { Runner } from "../runner/runner";
import { Slide } from "../runner/slide";
import { writeChapter } from "../store/progress-rows";
import { recordPlace, useAcademy } from "../store/use-academy";
import { type ChapterSpec, chapterById } from "../theory/chapters";
import { TheoryStep } from "./theory-step";

const ACCENT = signal.emerald;

interface Score {
  correct: number;
  total: number;
}

/** Walks through the open chapter of the book. */
export function ChapterRunner() {
  // Without an open chapter the empty value itself is returned, so nothing is drawn.
  const chapterId = useAcademy((state) => state.chapterId);
  // Another chapter counts its checks anew.
  return chapterId && <OpenChapter key={chapterId} chapterId={chapterId} />;
}

function OpenChapter({ chapterId }: { chapterId: AcademyChapterId }) {
  const stepIndex = useAcademy((state) => state.stepIndex);
  // Taken without subscribing: in this component only a changed step index redraws through the
  // store.
  const { next, back, openDashboard } = useAcademy.getState();
  const steps = useMemo(() => buildChapterSteps(chapterId), [chapterId]);
  /** The checks passed since the chapter was opened, by section. */
  const [scores, setScores] = useState<ReadonlyMap<string, Score>>(new Map());

  // Set by the check on show and handed to the runner. The check puts it back to false when it is
  // scored or unmounted, so the flag does not outlast the questions.
  const [isAsking, setAsking] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each place is recorded once shown.
  useEffect(() => recordPlace(useAcademy.getState()), [stepIndex]);

  const chapter = chapterById(chapterId);
  // An index past the end gives undefined, and the return below then draws nothing. That return
  // has to stay under the hooks, which must run on every render.
  const step = steps[stepIndex];
  if (!chapter || !step) return null;

  // Not awaited, so a slow request does not hold up the dashboard. The call still runs
  // synchronously as far as its first await, which means the store already has the completion when
  // the dashboard opens.
  const finish = () => {
    void recordCompleted(chapterId, [...scores.values()]);
    openDashboard();
  };
  return (
    <Runner
      eyebrow={chapter.eyebrow}
      title={chapter.title}
      pill="Before you type"
      accent={ACCENT}
      steps={steps}
      stepIndex={stepIndex}
      exit={{
        label: "Dashboard",
        analyticsId: AnalyticsControl.AcademyOpenDashboard,
        onClick: openDashboard,
      }}
      back={{ analyticsId: AnalyticsControl.AcademyChapterBack, onClick: back }}
      next={{
        analyticsId: AnalyticsControl.AcademyChapterNext,
        onClick: step.kind === "summary" ? finish : next,
      }}
      isAsking={isAsking}
      aside={step.kind !== "summary" && <SkipButton />}
    >
      {step.kind === "summary" ? (
        <ChapterSummary chapter={chapter} />
      ) : (
        <TheoryStep
          key={stepIndex}
          step={step}
          chapterId={chapterId}
          fallbackAccent={ACCENT}
          fallbackEyebrow={chapter.eyebrow}
          onAsking={setAsking}
          onQuizScored={(sectionId, correct, total) =>
            setScores((before) => new Map(before).set(sectionId, { correct, total }))
          }
        />
      )}
    </Runner>
  );
}

/**
 * The hint is hidden from view, yet the button still takes its description from it through the
 * shared id.
 */
function SkipButton() {
  return (
    <>
      <Button
        variant="outline"
        aria-describedby={SKIP_HINT_ID}
        analyticsId={AnalyticsControl.AcademyChapterSkip}
        onClick={useAcademy.getState().skipToLesson}
      >
        Skip the intro
        <Icon name="next" size="sm" />
      </Button>
      <p id={SKIP_HINT_ID} hidden>
        Leaves this chapter unread and opens the next lesson.
      </p>
    </>
  );
}

function ChapterSummary({ chapter }: { chapter: ChapterSpec }) {
  const { eyebrow, summary, offeredByContinue } = chapter;
  return (
    <Slide
      accent={ACCENT}
      eyebrow={eyebrow}
      headline={offeredByContinue ? "That is the chapter." : "That is the appendix."}
      standfirst={
        offeredByContinue
          ? "The keyboard is next. Everything from here is something to type."
          : "Come back to it whenever you want a measured minute against a known length."
      }
      mark="star"
      flourish="loop"
    >
      <p className="max-w-[40ch] text-balance font-bold text-2xl leading-snug">{summary}</p>
    </Slide>
  );
}

/**
 * Only passed checks are in the scores. Results of 3 of 3 and 2 of 3 are sent as 5 correct out of
 * 6; with no passed check the total is 0 and both fields are left out.
 */
async function recordCompleted(chapterId: AcademyChapterId, scores: readonly Score[]) {
  const sum = (read: (score: Score) => number) =>
    scores.reduce((total, score) => total + read(score), 0);
  const total = sum((score) => score.total);
  // Read once, so that the store and the API get the same moment.
  const completedAt = Date.now();
  // At once: Continue would open the chapter again until the record is through.
  useAcademy.setState(({ chapters }) => ({
    chapters: writeChapter(chapters, { chapterId, completedAt }),
  }));
  try {
    await getApi().academy.recordChapter({
      chapterId,
      completedAt,
      ...(total > 0 && { correct: sum((score) => score.correct), total }),
    });
  } catch (error) {
    // Logged and not thrown again, because the caller does not wait for this promise and the
    // refresh below should follow a failure too.
    console.error("[academy] a chapter could not be recorded as read", error);
  }
  await useAcademy.getState().refresh();
}
