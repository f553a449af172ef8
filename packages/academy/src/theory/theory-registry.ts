import type { QuizQuestion, SectionSlide, TheorySection } from "./book-types";
import { QUIZ_CH1 } from "./chapter-1/quiz";
import { THEORY_CH1 } from "./chapter-1/sections";
import { SLIDES_CH1 } from "./chapter-1/slides";
import { QUIZ_CH2 } from "./chapter-2/quiz";
import { THEORY_CH2 } from "./chapter-2/sections";
import { SLIDES_CH2 } from "./chapter-2/slides";
import { QUIZ_CH3 } from "./chapter-3/quiz";
import { THEORY_CH3 } from "./chapter-3/sections";
import { SLIDES_CH3 } from "./chapter-3/slides";
import { QUIZ_CH4 } from "./chapter-4/quiz";
import { THEORY_CH4 } from "./chapter-4/sections";
import { SLIDES_CH4 } from "./chapter-4/slides";
import { THEORY_PRACTICE_PARAGRAPHS } from "./practice-paragraphs/sections";
import { SLIDES_PRACTICE_PARAGRAPHS } from "./practice-paragraphs/slides";

export const SECTIONS_BY_CHAPTER: ReadonlyMap<string, readonly TheorySection[]> = new Map([
  ["ch1", THEORY_CH1.sections],
  ["ch2", THEORY_CH2.sections],
  ["ch3", THEORY_CH3.sections],
  ["ch4", THEORY_CH4.sections],
  ["practice-paragraphs", THEORY_PRACTICE_PARAGRAPHS.sections],
]);

export const QUESTIONS_BY_SECTION: ReadonlyMap<string, readonly QuizQuestion[]> = Map.groupBy(
  [...QUIZ_CH1, ...QUIZ_CH2, ...QUIZ_CH3, ...QUIZ_CH4],
  ({ sectionId }) => sectionId,
);

export const SLIDE_BY_SECTION: ReadonlyMap<string, SectionSlide> = new Map(
  [...SLIDES_CH1, ...SLIDES_CH2, ...SLIDES_CH3, ...SLIDES_CH4, ...SLIDES_PRACTICE_PARAGRAPHS].map(
    (slide) => [slide.sectionId, slide],
  ),
);

export const theorySections = (chapterId = "ch1"): readonly TheorySection[] =>
  SECTIONS_BY_CHAPTER.get(chapterId) ?? [];

export const questionsForSection = (sectionId: string): readonly QuizQuestion[] =>
  QUESTIONS_BY_SECTION.get(sectionId) ?? [];

export const slideForSection = (sectionId: string): SectionSlide | undefined =>
  SLIDE_BY_SECTION.get(sectionId);
