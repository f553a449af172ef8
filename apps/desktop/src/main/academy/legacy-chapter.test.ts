/*
 * Checks that progress stored under lesson 1 moves to chapter ch1 when it belongs there, and that
 * rows already in ch1 are merged with it.
 */
import { type AcademyChapterProgress, untouchedLesson } from "@quillfield/validators/academy";
import { expect, test } from "vitest";
import { foldLegacyChapter } from "./legacy-chapter";

const ch1 = (changes: Partial<AcademyChapterProgress>): AcademyChapterProgress => ({
  chapterId: "ch1",
  completedAt: null,
  quizCorrect: null,
  quizTotal: null,
  resumeStep: null,
  ...changes,
});
const ch2 = { ...ch1({ resumeStep: 1 }), chapterId: "ch2" as const };

// Steps below 7 stay with the lesson, so 6 is untouched and 9 moves. Step 20 is cut to the
// chapter's last step, 16. In the last row the earlier completion and the further step win.
test.each([
  ["a step of the lesson", { resumeStep: 6 }, [ch2], 6, [ch2]],
  ["a step of the chapter", { resumeStep: 9 }, [ch2], null, [ch1({ resumeStep: 9 }), ch2]],
  ["a step past its end", { resumeStep: 20 }, [], null, [ch1({ resumeStep: 16 })]],
  ["a finished check", { theoryCompletedAt: 7 }, [], null, [ch1({ completedAt: 7 })]],
  [
    "both",
    { theoryCompletedAt: 1_000, resumeStep: 12 },
    [ch1({ completedAt: 2_000, quizCorrect: 3, resumeStep: 3 })],
    null,
    [ch1({ completedAt: 1_000, quizCorrect: 3, resumeStep: 12 })],
  ],
])("moves %s to where it belongs", (_name, stored, chapters, resumeStep, expected) => {
  // Lesson 2 has a step above the limit too, and must keep it.
  const lessons = [
    { ...untouchedLesson(1), ...stored },
    { ...untouchedLesson(2), resumeStep: 8 },
  ];
  const folded = foldLegacyChapter({ lessons, chapters });
  expect(folded.chapters).toEqual(expected);
  expect(folded.lessons.map((lesson) => lesson.resumeStep)).toEqual([resumeStep, 8]);
  // Folding twice must change nothing more, since the lesson keeps its theoryCompletedAt.
  expect(foldLegacyChapter(folded).chapters).toEqual(expected);
});
