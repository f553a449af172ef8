import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { createProfileGuard, forgetWithUser, getApi, getContextKey } from "@quillfield/app-state";
import type {
  AcademyChapterId,
  AcademyChapterProgress,
  AcademyDashboardResult,
  AcademyLessonProgress,
  AcademyRecordAttemptInput,
} from "@quillfield/validators/academy";
import { create } from "zustand";
import { specByOrdinal } from "../course/lesson-specs";
import { gradeAttempt } from "../grading/grade-attempt";
import { buildChapterSteps, type ChapterStep, rereadStep } from "../progress/chapter-steps";
import { nextChapterId, nextLessonOrdinal } from "../progress/course-progress";
import { type LessonStep, stepsForLesson } from "../progress/lesson-steps";
import { canAdvance, clampResume } from "../progress/step-rules";
import { chapterById } from "../theory/chapters";
import {
  countAttempt,
  keepPlaces,
  type ProgressRows,
  reachLessonStep,
  writeChapter,
} from "./progress-rows";

export type AcademyView = "dashboard" | "path" | "lesson" | "chapter";

export interface AcademyState extends ProgressRows {
  view: AcademyView;
  lessonOrdinal: number | null;
  chapterId: AcademyChapterId | null;
  /** The step that the open runner shows, from 0. */
  stepIndex: number;
  /** Null until the first refresh has ended. */
  dashboard: AcademyDashboardResult | null;
  loading: boolean;

  /** Reads the active profile's progress. What can't be read stays as it was. */
  refresh(): Promise<void>;
  /** Shows an attempt while it is being recorded, which the service can draw out for seconds. */
  showAttempt(attempt: AcademyRecordAttemptInput): void;
  openPath(): void;
  openDashboard(): void;
  /** Opens a lesson at a step, or where the learner left it. */
  openLesson(ordinal: number, step?: number): void;
  /** The same, except that a chapter that has been read opens to be read again. */
  openChapter(id: AcademyChapterId, step?: number): void;
  /** Opens the next lesson, whatever is left to read. */
  skipToLesson(): void;
  goToStep(index: number): void;
  canLeaveCurrentStep(): boolean;
  next(): void;
  back(): void;
  /** Opens the next chapter to read or, after the last of them, the next lesson. */
  continueCourse(): void;
  progressFor(ordinal: number): AcademyLessonProgress | undefined;
  chapterProgressFor(id: AcademyChapterId): AcademyChapterProgress | undefined;
}

type Place = Pick<AcademyState, "view" | "lessonOrdinal" | "chapterId" | "stepIndex">;

export function currentSteps({
  view,
  lessonOrdinal,
  chapterId,
}: Pick<Place, "view" | "lessonOrdinal" | "chapterId">): (LessonStep | ChapterStep)[] {
  if (view === "chapter") return chapterId ? buildChapterSteps(chapterId) : [];
  return lessonOrdinal === null ? [] : stepsForLesson(lessonOrdinal);
}

/** Stores the place for the next visit. Nobody waits for it, and a failure is made good later. */
export function recordPlace({ view, lessonOrdinal, chapterId, stepIndex: step }: Place): void {
  const { academy } = getApi();
  const recorded =
    view === "chapter"
      ? chapterId && academy.recordChapter({ chapterId, resumeStep: step })
      : lessonOrdinal !== null && academy.recordResume({ lessonOrdinal, step });
  if (recorded) recorded.catch(() => {});
}

const placeIn = (
  steps: readonly (LessonStep | ChapterStep)[],
  step: number | undefined,
  stored: number | null | undefined,
): number =>
  step === undefined ? clampResume(steps, stored) : Math.min(Math.max(0, step), steps.length - 1);

/** What the course's screen shows, and how far the learner has come. */
export const useAcademy = create<AcademyState>()((set, get) => {
  const answers = createProfileGuard();
  /** Whose rows the store holds. */
  let shownContext: string | null = null;

  return {
    view: "dashboard",
    lessonOrdinal: null,
    chapterId: null,
    stepIndex: 0,
    lessons: [],
    chapters: [],
    dashboard: null,
    loading: false,

    async refresh() {
      const context = getContextKey();
      const isCurrent = answers.expect();
      set({ loading: true });
      try {
        const read = await getApi().academy.progress();
        const dashboard = await getApi().academy.dashboard();
        if (!isCurrent()) return;
        const rows = context === shownContext ? keepPlaces(read, get()) : read;
        shownContext = context;
        set({ lessons: rows.lessons, chapters: rows.chapters, dashboard, loading: false });
      } catch (error) {
        console.error("[academy] progress could not be read", error);
        set({ loading: false });
      }
    },

    showAttempt({ attemptId: id, attemptedAt: gradedAt, completion, metrics, ...attempt }) {
      const { lessonOrdinal, screenOrdinal } = attempt;
      const spec = specByOrdinal(lessonOrdinal);
      if (!spec) return;
      const { wpmNet, accuracy, passed, verdict } = gradeAttempt({ spec, metrics, completion });
      const place = { id, lessonOrdinal, screenOrdinal };
      // Progress that was asked for before would take the attempt back.
      answers.drop();
      const summary = { ...place, wpmNet, accuracy, passed, verdict, gradedAt };
      set(({ lessons, dashboard }) => ({
        lessons: countAttempt(lessons, summary),
        dashboard: dashboard && {
          ...dashboard,
          recentAttempts: [summary, ...dashboard.recentAttempts],
        },
      }));
    },

    openPath: () => set({ view: "path" }),
    openDashboard: () => set({ view: "dashboard" }),

    openLesson(ordinal, step) {
      const steps = stepsForLesson(ordinal);
      if (steps.length === 0) return;
      set({
        view: "lesson",
        lessonOrdinal: ordinal,
        chapterId: null,
        stepIndex: placeIn(steps, step, get().progressFor(ordinal)?.resumeStep),
      });
    },

    openChapter(id, step) {
      const steps = buildChapterSteps(id);
      if (steps.length === 0) return;
      analytics.track(AnalyticsEvent.AcademyChapterOpened, { chapterId: id });
      const row = get().chapterProgressFor(id);
      // Nothing asks for the appendix to be finished: whoever has seen its end has read it.
      const isThrough = !chapterById(id)?.offeredByContinue && row?.resumeStep === steps.length - 1;
      const isRead = row?.completedAt != null || isThrough;
      set({
        view: "chapter",
        chapterId: id,
        lessonOrdinal: null,
        stepIndex: placeIn(steps, step ?? (isRead ? rereadStep(id) : undefined), row?.resumeStep),
      });
    },

    skipToLesson: () => get().openLesson(nextLessonOrdinal(get().lessons)),

    goToStep(index) {
      const before = get();
      const steps = currentSteps(before);
      if (steps.length === 0) return;
      const stepIndex = placeIn(steps, index, null);
      const { view, chapterId, lessonOrdinal, lessons, chapters } = before;
      set({ stepIndex });
      recordPlace(get());
      if (view === "chapter" && chapterId) {
        set({ chapters: writeChapter(chapters, { chapterId, resumeStep: stepIndex }) });
        if (stepIndex === steps.length - 1 && stepIndex > before.stepIndex) {
          analytics.track(AnalyticsEvent.AcademyChapterCompleted, { chapterId });
        }
      } else if (lessonOrdinal !== null) {
        set({ lessons: reachLessonStep(lessons, lessonOrdinal, stepIndex) });
      }
    },

    canLeaveCurrentStep() {
      const { lessonOrdinal, stepIndex, progressFor } = get();
      if (lessonOrdinal === null) return true;
      const step = stepsForLesson(lessonOrdinal)[stepIndex];
      return !step || !isHeld(step, lessonOrdinal, progressFor(lessonOrdinal));
    },

    next() {
      if (get().canLeaveCurrentStep()) get().goToStep(get().stepIndex + 1);
    },
    back: () => get().goToStep(get().stepIndex - 1),

    continueCourse() {
      const chapterId = nextChapterId(get().chapters);
      if (chapterId) get().openChapter(chapterId);
      else get().skipToLesson();
    },

    progressFor: (ordinal) => get().lessons.find((row) => row.lessonOrdinal === ordinal),
    chapterProgressFor: (id) => get().chapters.find((row) => row.chapterId === id),
  };
});

forgetWithUser(useAcademy);

/** Whether a step of a lesson still waits for its drill to be passed. */
export function isHeld(
  step: LessonStep,
  lessonOrdinal: number,
  row: Pick<AcademyLessonProgress, "passedScreens"> | undefined,
): boolean {
  const passedScreens = row?.passedScreens ?? [];
  const gate = specByOrdinal(lessonOrdinal)?.gatingScreen;
  const lessonPassed = gate !== undefined && passedScreens.includes(gate);
  return !canAdvance(step, { passedScreens, lessonPassed });
}
