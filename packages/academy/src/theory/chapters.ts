/*
 * Keeps the book's table of contents and a way to look a chapter up by id. The array is the single
 * source: it holds the reading order, and the map is built from it once, when the module loads. An
 * entry added to the array therefore reaches the lookup with no second edit.
 */
import type { AcademyChapterId } from "@quillfield/validators/academy";

export interface ChapterSpec {
  id: AcademyChapterId;
  /** The chapter's place in the book, from 1. */
  ordinal: number;
  eyebrow: string;
  title: string;
  summary: string;
  /**
   * Separate from offeredByContinue: the appendix has content and still isn't offered.
   */
  hasContent: boolean;
  /** The appendix is there to come back to: Continue never opens it. */
  offeredByContinue: boolean;
}

/**
 * Ordinals are written by hand and match the array order, 1 to 5, so moving an entry means
 * renumbering. The appendix takes 5 although its eyebrow carries a letter.
 */
export const CHAPTERS: readonly ChapterSpec[] = [
  {
    id: "ch1",
    ordinal: 1,
    eyebrow: "Chapter One",
    title: "Typing without looking down",
    summary: "What fast typists do, and four stories about typing you can stop believing.",
    hasContent: true,
    offeredByContinue: true,
  },
  {
    id: "ch2",
    ordinal: 2,
    eyebrow: "Chapter Two",
    title: "Chair, screen, keyboard",
    summary: "Set up your desk once, with a tape measure, so that nothing aches later.",
    hasContent: true,
    offeredByContinue: true,
  },
  {
    id: "ch3",
    ordinal: 3,
    eyebrow: "Chapter Three",
    title: "Which finger, which key",
    summary: "Nine colours show which finger owns each key, and how it gets there and back.",
    hasContent: true,
    offeredByContinue: true,
  },
  {
    id: "ch4",
    ordinal: 4,
    eyebrow: "Chapter Four",
    title: "Twenty minutes a day",
    summary: "How to spend a practice session, read its figures and sit out a plateau.",
    hasContent: true,
    offeredByContinue: true,
  },
  {
    id: "practice-paragraphs",
    ordinal: 5,
    eyebrow: "Appendix E",
    title: "Passages to type",
    summary:
      "Twenty short pieces for days without a lesson, from a walk in the woods to code review.",
    hasContent: true,
    offeredByContinue: false,
  },
];

/**
 * Keyed by plain string, so an unchecked id can be looked up without a cast. If two chapters
 * shared an id, the later one would win.
 */
const chapters: ReadonlyMap<string, ChapterSpec> = new Map(
  CHAPTERS.map((chapter) => [chapter.id, chapter]),
);

/**
 * An unknown id gives undefined instead of throwing, so callers have to handle that case.
 */
export const chapterById = (id: string): ChapterSpec | undefined => chapters.get(id);
