import {
  type AcademyChapterProgress,
  type AcademyLessonProgress,
  earliest,
  furthest,
} from "@quillfield/validators/academy";

// The first chapter was once part of lesson 1: what older builds stored there is the chapter's.

const LEGACY_LESSON = 1;
/** A stored step of the lesson from here on dates from before. */
const LESSON_STEPS_AFTER_SPLIT = 7;
const CHAPTER_LAST_STEP = 16;

interface CourseRows {
  lessons: AcademyLessonProgress[];
  chapters: AcademyChapterProgress[];
}

const isOldStep = (step: number | null): step is number =>
  step !== null && step >= LESSON_STEPS_AFTER_SPLIT;

/** Moves that progress from the lesson to the chapter, for whoever reads the rows. */
export function foldLegacyChapter({ lessons, chapters }: CourseRows): CourseRows {
  const legacy = legacyChapter(lessons);
  const stored = chapters.some(({ chapterId }) => chapterId === "ch1");
  return {
    lessons: lessons.map((lesson) =>
      lesson.lessonOrdinal === LEGACY_LESSON && isOldStep(lesson.resumeStep)
        ? { ...lesson, resumeStep: null }
        : lesson,
    ),
    chapters:
      legacy && !stored
        ? [legacy, ...chapters]
        : chapters.map((chapter) =>
            legacy && chapter.chapterId === "ch1" ? addLegacy(chapter, legacy) : chapter,
          ),
  };
}

function legacyChapter(lessons: AcademyLessonProgress[]): AcademyChapterProgress | null {
  const lesson = lessons.find(({ lessonOrdinal }) => lessonOrdinal === LEGACY_LESSON);
  if (!lesson) return null;
  const { theoryCompletedAt: completedAt, resumeStep: step } = lesson;
  const resumeStep = isOldStep(step) ? Math.min(step, CHAPTER_LAST_STEP) : null;
  if (completedAt === null && resumeStep === null) return null;
  return { chapterId: "ch1", completedAt, quizCorrect: null, quizTotal: null, resumeStep };
}

const addLegacy = (
  chapter: AcademyChapterProgress,
  legacy: AcademyChapterProgress,
): AcademyChapterProgress => ({
  ...chapter,
  completedAt: earliest(chapter.completedAt, legacy.completedAt),
  resumeStep: furthest(chapter.resumeStep, legacy.resumeStep),
});
