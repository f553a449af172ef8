// @vitest-environment jsdom
import type { KeyboardLayout } from "@quillfield/engine";
import type { AcademyDashboardResult } from "@quillfield/validators/academy";
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { LESSON_SPECS } from "../course/lesson-specs";
import { AcademyPath } from "../path/academy-path";
import { lessonRow, passedRows } from "../testing/progress-rows";
import { AcademyDashboard } from "./academy-dashboard";
import { recentAccuracy, speedSeries } from "./dashboard-figures";

/**
 * everFetched is left out, which is why show needs a cast; the dashboard treats it as false.
 */
const NO_RUNS = { recentAttempts: [], keySummaries: {}, keyTotalAttempts: 0 };

beforeEach(() => {
  // Stands in for the desktop bridge that the page's components call. No daily statistics are
  // available, and onArrived returns a function that does nothing.
  window.api = {
    stats: { daily: async () => null },
    session: { onArrived: () => () => {} },
  } as never;
});
// Removes the rendered page after each test, so that queries do not find elements of an earlier
// one.
afterEach(cleanup);

const show = (
  lessons: ReturnType<typeof passedRows>,
  chapters: Parameters<typeof AcademyDashboard>[0]["chapters"] = [],
  layout: KeyboardLayout = "qwerty",
) =>
  render(
    <AcademyDashboard
      lessons={lessons}
      chapters={chapters}
      data={NO_RUNS as unknown as AcademyDashboardResult}
      layout={layout}
      onContinue={vi.fn()}
      onBrowse={vi.fn()}
      onOpenChapter={vi.fn()}
    />,
  );

/**
 * Passing all of these makes the count equal to the number of specs, which is what turns the title
 * into "Course complete".
 */
const everyLesson = LESSON_SPECS.map(({ ordinal }) => ordinal);

// The second and third rows differ in resumeStep: 1 gives "Resume", while 0 is the start of a
// lesson and gives "Continue". The second still reads "Start here" because nothing has been
// passed.
test.each([
  ["a new learner", [], "Start here", /^Lesson 1 · /, "Begin"],
  [
    "one who went on a step",
    [lessonRow(1, { resumeStep: 1 })],
    "Start here",
    /^Lesson 1/,
    "Resume",
  ],
  [
    "one at the start of a lesson",
    [...passedRows(1, 2), lessonRow(3, { resumeStep: 0 })],
    "Pick up where you left off",
    /^Lesson 3/,
    "Continue",
  ],
  [
    "one who has finished",
    passedRows(...everyLesson),
    "Pick up where you left off",
    /^Course complete$/,
    "Continue",
  ],
])("%s is shown where to go", (_, lessons, eyebrow, headline, action) => {
  show(lessons);
  expect(screen.getByText(eyebrow)).toBeTruthy();
  expect(screen.getByRole("heading", { level: 2 }).textContent).toMatch(headline);
  expect(screen.getByRole("button", { name: action })).toBeTruthy();
});

test("whoever types on another layout is told which one the course teaches", () => {
  show([]);
  expect(screen.queryByText(/teaches QWERTY/)).toBeNull();
  // The first page has to go before the second is drawn, or both would be in the document.
  cleanup();
  show([], [], "azerty");
  expect(screen.getByText(/teaches QWERTY. With AZERTY/)).toBeTruthy();
});

test("a chapter that was read stays read, however far it was reopened", () => {
  // Both chapters stopped at step 3 and differ only in completedAt, so that field alone decides
  // between "Read" and "In progress".
  const row = { quizCorrect: null, quizTotal: null };
  show(
    [],
    [
      { ...row, chapterId: "ch1", completedAt: 5, resumeStep: 3 },
      { ...row, chapterId: "ch2", completedAt: null, resumeStep: 3 },
    ],
  );
  const status = (name: string) =>
    screen.getByRole("button", { name: new RegExp(name) }).textContent;
  expect(status("Chapter One")).toMatch(/Read/);
  expect(status("Chapter Two")).toMatch(/In progress/);
  // No row was supplied for this chapter; it is listed all the same.
  expect(status("Appendix E")).toMatch(/Not started/);
  expect(screen.getByText("1 / 5 read")).toBeTruthy();
});

const run = (lessonOrdinal: number, wpmNet: number, accuracy: number) =>
  ({ lessonOrdinal, wpmNet, accuracy }) as AcademyDashboardResult["recentAttempts"][number];

test("the figures come from the newest runs, the chart begins with the oldest", () => {
  // Lesson 99 is not in the course, so the middle run has no target speed.
  const newestFirst = [run(2, 9, 99), run(99, 8, 97), run(1, 7, 95)];
  // (99 + 97 + 95) / 3 = 97.
  expect(recentAccuracy(newestFirst)).toBe(97);
  // The eleventh run, with accuracy 0, lies outside the window. If it counted, the average would
  // fall from 90 to about 82.
  expect(recentAccuracy([...Array(10).fill(run(1, 5, 90)), run(1, 5, 0)])).toBe(90);
  expect(recentAccuracy([])).toBeNull();
  const [you, pace] = speedSeries(newestFirst, "#fff").map(({ points }) => points);
  // Speeds arrive as 9, 8, 7 and are drawn from the oldest run on.
  expect(you?.map(({ y }) => y)).toEqual([7, 8, 9]);
  // Lessons 1 and 2 ask for 6 and 7 WPM. The gap at x 2 belongs to lesson 99, and the last run
  // keeps x 3 instead of moving up.
  expect(pace).toEqual([
    { x: 1, y: 6 },
    { x: 3, y: 7 },
  ]);
});

test("lessons open in the order of the course, even one passed out of turn", () => {
  // jsdom has no scrollIntoView, so it must be defined before the path is rendered.
  Element.prototype.scrollIntoView = vi.fn();
  render(<AcademyPath lessons={passedRows(1, 2, 5)} onOpen={vi.fn()} />);
  // Cards are found by the two-digit number that begins their name.
  const card = (ordinal: string) =>
    screen.getByRole<HTMLButtonElement>("button", { name: new RegExp(`^${ordinal}`) });
  // The first lesson not yet passed takes the focus.
  expect(document.activeElement).toBe(card("03"));
  expect(card("02").textContent).toMatch(/Best 0 WPM$/);
  expect(card("03").textContent).toMatch(/20 min · \d screens$/);
  // Lesson 5 has a pass of its own but stays locked, because lesson 3 before it has none.
  expect(card("05").disabled).toBe(true);
  expect(card("05").textContent).toMatch(/Pass lesson 3 first$/);
});
