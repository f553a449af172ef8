import { expect, test } from "vitest";
import { CHAPTERS, chapterById } from "./chapters";
import { quizPassed } from "./quiz-passed";
import {
  QUESTIONS_BY_SECTION,
  questionsForSection,
  SLIDE_BY_SECTION,
  slideForSection,
  theorySections,
} from "./theory-registry";

test("every section finds its slide and its questions", () => {
  const sections = CHAPTERS.flatMap(({ id }) => theorySections(id));
  expect(sections).toHaveLength(37);
  for (const { id } of sections) {
    expect(slideForSection(id)?.sectionId).toBe(id);
    expect(questionsForSection(id).length > 0, id).toBe(!id.startsWith("practice"));
  }
  expect(SLIDE_BY_SECTION.size).toBe(37);
  expect([...QUESTIONS_BY_SECTION.values()].flat()).toHaveLength(75);
  expect(questionsForSection("ch1-s2").map(({ id }) => id)).toEqual(["ch1-q3", "ch1-q4", "ch1-q5"]);
});

test("the first chapter is read by default, and unknown ids find nothing", () => {
  expect(theorySections()).toBe(theorySections("ch1"));
  expect(theorySections("ch5")).toEqual([]);
  expect(questionsForSection("ch5-s1")).toEqual([]);
  expect(slideForSection("ch5-s1")).toBeUndefined();
  expect(chapterById("ch5")).toBeUndefined();
});

test("a check passes with two thirds right, rounded up", () => {
  const needed = Array.from({ length: 11 }, (_, total) =>
    Array.from({ length: total + 1 }, (_, correct) => correct).find((correct) =>
      quizPassed(correct, total),
    ),
  );
  expect(needed).toEqual([0, 1, 2, 2, 3, 4, 4, 5, 6, 6, 7]);
});
