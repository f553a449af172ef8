/*
 * Pins the exact messages, in order, with which a chapter write is refused, and the empty chapter
 * list that a progress answer gets by default.
 */
import { expect, test } from "vitest";
import { issuesOf } from "../testing/issues-of";
import { AcademyChapterBody, AcademyProgressResponse } from ".";

const TOGETHER = "correct and total travel together";
const NOTHING = "nothing to record";

// A `resumeStep` of 0 is something to record, a null `completedAt` isn't. A lone `total` breaks
// two rules, and both are reported.
test.each([
  [{}, [NOTHING]],
  [{ completedAt: null }, [NOTHING]],
  [{ resumeStep: 0 }, []],
  [{ correct: 4 }, [TOGETHER]],
  [{ total: 4 }, [TOGETHER, NOTHING]],
  [{ correct: 5, total: 4 }, ["a score cannot beat the paper"]],
  [{ correct: 4, total: 4 }, []],
])("a chapter write of %j is refused for %j", (fields, issues) => {
  expect(issuesOf(AcademyChapterBody, { chapterId: "ch1", ...fields })).toEqual(issues);
});

test("an answer of a service without chapters still refreshes the lessons", () => {
  const answer = { lessons: [], fetchedAt: 1 };
  expect(AcademyProgressResponse.parse(answer)).toEqual({ ...answer, chapters: [] });
});
