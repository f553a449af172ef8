// @vitest-environment jsdom
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { useAccount } from "@quillfield/app-state";
import type { AcademyLessonProgress } from "@quillfield/validators/academy";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { lessonRow, passedRows } from "../testing/progress-rows";
import { useAcademy } from "./use-academy";

const academy = {
  progress: vi.fn(),
  dashboard: vi.fn(),
  recordResume: vi.fn(),
  recordChapter: vi.fn(),
};
const fresh = useAcademy.getState();
const course = () => useAcademy.getState();
const answerWith = (...lessons: AcademyLessonProgress[]) =>
  academy.progress.mockResolvedValueOnce({ lessons, chapters: [], everFetched: true });
const useProfile = (activeOrganizationId: string | null) =>
  useAccount.setState({ me: { user: { id: "ada" }, activeOrganizationId } as never });

beforeEach(async () => {
  window.api = { academy } as never;
  academy.dashboard.mockResolvedValue({ recentAttempts: [] });
  academy.recordResume.mockResolvedValue(true);
  academy.recordChapter.mockRejectedValue(new Error("closing"));
  // A profile of its own, so that no test finds the places of the one before.
  useProfile(crypto.randomUUID());
  answerWith();
  await course().refresh();
  useAcademy.setState(fresh);
});

describe("opening", () => {
  test.each([
    [3, 99, 8],
    [3, -2, 0],
    [3, undefined, 4],
    [4, undefined, 0],
  ])("lesson %i at step %s shows step %i", (ordinal, step, shown) => {
    useAcademy.setState({ lessons: [lessonRow(3, { resumeStep: 4 })] });
    course().openLesson(ordinal, step);
    expect(course()).toMatchObject({ view: "lesson", lessonOrdinal: ordinal, stepIndex: shown });
  });

  test.each([
    ["ch1", null, 16, 16],
    ["ch1", 9, 16, 0],
    ["practice-paragraphs", null, 4, 4],
    ["practice-paragraphs", null, 6, 2],
    ["practice-paragraphs", 9, 6, 2],
  ] as const)("%s, completed at %s and left at step %i, opens at step %i", (...row) => {
    const [chapterId, completedAt, resumeStep, shown] = row;
    const quiz = { quizCorrect: null, quizTotal: null };
    useAcademy.setState({ chapters: [{ chapterId, completedAt, resumeStep, ...quiz }] });
    course().openChapter(chapterId);
    expect(course().stepIndex).toBe(shown);
  });

  test("what doesn't exist changes nothing", () => {
    course().openLesson(73);
    course().openChapter("ch9" as never);
    course().goToStep(1);
    expect(course()).toMatchObject({ view: "dashboard", lessonOrdinal: null, stepIndex: 0 });
    expect(academy.recordResume).not.toHaveBeenCalled();
  });

  test("Continue offers the chapters first, then the next lesson", () => {
    const read = (...ids: string[]) =>
      useAcademy.setState({
        lessons: passedRows(1, 2),
        chapters: ids.map((chapterId) => ({ chapterId, completedAt: 1 })) as never,
      });
    read("ch1", "ch2");
    course().continueCourse();
    expect(course()).toMatchObject({ view: "chapter", chapterId: "ch3", lessonOrdinal: null });
    read("ch1", "ch2", "ch3", "ch4");
    course().continueCourse();
    expect(course()).toMatchObject({ view: "lesson", lessonOrdinal: 3, chapterId: null });
  });
});

test("a drill holds until it is passed, and going back is free", () => {
  course().openLesson(1, 1);
  course().next();
  expect(course().stepIndex).toBe(1);
  useAcademy.setState({ lessons: [lessonRow(1, { passedScreens: [1] })] });
  course().next();
  course().next();
  expect(course().stepIndex).toBe(2);
  course().back();
  expect(course().stepIndex).toBe(1);
  expect(academy.recordResume.mock.calls).toEqual([
    [{ lessonOrdinal: 1, step: 2 }],
    [{ lessonOrdinal: 1, step: 1 }],
  ]);
});

test("a passed drill lets go before the service has heard of it", () => {
  const metrics = { wpmNet: 6, accuracy: 95 } as never;
  const attempt = { lessonOrdinal: 1, screenOrdinal: 1, metrics, completion: 1, attemptedAt: 5 };
  course().openLesson(1, 1);
  course().showAttempt({ ...attempt, attemptId: "a" } as never);
  expect(course().canLeaveCurrentStep()).toBe(true);
  expect(course().progressFor(1)).toMatchObject({ attemptCount: 1, firstPassedAt: 5 });
});

test("each arrival at a chapter's end counts, opening it there doesn't", () => {
  const track = vi.spyOn(analytics, "track");
  course().openChapter("ch1", 16);
  course().back();
  course().next();
  expect(track.mock.calls).toEqual([
    [AnalyticsEvent.AcademyChapterOpened, { chapterId: "ch1" }],
    [AnalyticsEvent.AcademyChapterCompleted, { chapterId: "ch1" }],
  ]);
});

describe("reading the progress", () => {
  test("doesn't take back a step that was reached meanwhile", async () => {
    answerWith(lessonRow(1, { passedScreens: [1], attemptCount: 1 }));
    course().openLesson(1);
    const refreshing = course().refresh();
    course().next();
    await refreshing;
    expect(course().progressFor(1)).toMatchObject({ passedScreens: [1], resumeStep: 1 });
    course().openDashboard();
    course().openLesson(1);
    expect(course().stepIndex).toBe(1);
  });

  test("shows no profile the rows of another", async () => {
    course().openLesson(1);
    course().next();
    answerWith(...passedRows(1, 2));
    const refreshing = course().refresh();
    useProfile("club");
    await refreshing;
    expect(course().progressFor(2)).toBeUndefined();
    answerWith();
    await course().refresh();
    expect(course()).toMatchObject({ lessons: [], loading: false });
  });

  test("leaves the screen usable when it fails", async () => {
    vi.spyOn(console, "error").mockReturnValue();
    academy.progress.mockRejectedValueOnce(new Error("refused"));
    await course().refresh();
    expect(course().loading).toBe(false);
  });
});
