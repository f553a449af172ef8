/*
 * Checks how progress rows become a lesson's status, the furthest open lesson, the passes per
 * stage and the chapter to continue with. The lesson cases run on the real course, so its 72
 * lessons and their split into stages are part of the expected numbers.
 */
import type { AcademyChapterId } from "@quillfield/validators/academy";
import { expect, test } from "vitest";
import { LESSON_SPECS, specByOrdinal } from "../course/lesson-specs";
import { lessonRow, passedRows } from "../testing/progress-rows";
import {
  lessonLock,
  lessonStatus,
  nextChapterId,
  nextLessonOrdinal,
  stageProgress,
  unlockedThrough,
} from "./course-progress";

const lesson65 = specByOrdinal(65);

// Screen 1 decides lesson 65, so a pass of screen 2 leaves it in progress. A stored place to
// resume doesn't count as a start by itself.
test.each([
  [undefined, "not_started"],
  [lessonRow(65, { resumeStep: 3 }), "not_started"],
  [lessonRow(65, { theoryCompletedAt: 1 }), "in_progress"],
  [lessonRow(65, { attemptCount: 3, passedScreens: [2] }), "in_progress"],
  [lessonRow(65, { passedScreens: [1] }), "passed"],
])("the status of a lesson comes from its row (%#)", (row, status) => {
  if (!lesson65) throw new Error("no lesson 65");
  expect(lessonStatus(lesson65, row)).toBe(status);
});

const all = LESSON_SPECS.map(({ ordinal }) => ordinal);

// With a gap at lesson 4, that lesson is the open one although stage 1 counts 4 passes. In the
// repeated row, the later copy of lesson 1 without a pass replaces the passed one.
test.each([
  ["nobody", [], 1, [0, 0, 0, 0]],
  ["a gap", passedRows(1, 2, 3, 5), 4, [4, 0, 0, 0]],
  ["a failed first lesson", [lessonRow(1, { attemptCount: 9 })], 1, [0, 0, 0, 0]],
  ["a repeated row", [...passedRows(1), lessonRow(1)], 1, [0, 0, 0, 0]],
  ["rows outside the course", [lessonRow(73, { passedScreens: [1, 2, 3] })], 1, [0, 0, 0, 0]],
  ["a finished course", passedRows(...all), 72, [20, 20, 16, 16]],
])("%s opens the right lessons", (_, rows, open, passed) => {
  expect(unlockedThrough(rows)).toBe(open);
  expect(nextLessonOrdinal(rows)).toBe(open);
  expect(stageProgress(rows).map((stage) => stage.passed)).toEqual(passed);
  const locked = LESSON_SPECS.filter(
    (spec) => lessonLock(spec, { unlockedThrough: open }).curriculum,
  );
  // Everything after the open lesson is locked: 68 lessons when 4 is open, none when 72 is.
  expect(locked).toHaveLength(72 - open);
});

test.each<[AcademyChapterId[], AcademyChapterId | undefined]>([
  [[], "ch1"],
  [["ch2"], "ch1"],
  [["ch1", "ch2"], "ch3"],
  [["ch1", "ch2", "ch3", "ch4"], undefined],
])("after %j, Continue offers %s", (completed, next) => {
  // Each case also holds a ch3 row that was begun but not completed, which must not keep ch3 from
  // being offered.
  const row = { quizCorrect: null, quizTotal: null, resumeStep: 2 };
  expect(
    nextChapterId([
      { ...row, chapterId: "ch3", completedAt: null },
      ...completed.map((chapterId) => ({ ...row, chapterId, completedAt: 1 })),
    ]),
  ).toBe(next);
});
