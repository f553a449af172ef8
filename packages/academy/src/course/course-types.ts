import type { SkillTag } from "@quillfield/engine";

export const SCREEN_KINDS = [
  "isolate",
  "anchor",
  "alternate",
  "blend",
  "timed",
  "warmup",
  "words",
  "prose",
  "checklist",
  "ngram",
  "sfb",
  "burst",
] as const;
export type ScreenKind = (typeof SCREEN_KINDS)[number];

export interface LessonScreen {
  /** The screen's place in its lesson, from 1. */
  ordinal: number;
  kind: ScreenKind;
  label: string;
  /** The instruction; on a screen without a body, what the learner reads. */
  note: string;
  /** The text to type, in printable ASCII and line feeds; empty where there is nothing to type. */
  body: string;
  /** The chunks that the body drills, shown above it. */
  deck: readonly string[];
}

/** A character (letters as capitals) or the name of a key without one. */
export type KeyToken = string;

export interface CourseLesson {
  /** The lesson's place in the course, from 1. */
  ordinal: number;
  stage: StageOrdinal;
  title: string;
  kind: string;
  newKeys: readonly KeyToken[];
  /** The lower-case letters introduced so far, in alphabetical order. */
  knownLetters: string;
  skills: readonly SkillTag[];
  minutes: number;
  passWpm: number;
  passAccuracy: number;
  screens: readonly LessonScreen[];
}

export type StageOrdinal = 1 | 2 | 3 | 4;

export interface CourseStage {
  ordinal: StageOrdinal;
  name: string;
  goal: string;
  colour: string;
}

export interface Curriculum {
  version: number;
  title: string;
  layout: "qwerty";
  language: "en";
  stages: readonly CourseStage[];
  lessons: readonly CourseLesson[];
}

/**
 * A lesson as it is written. What follows from its place in the course (ordinals, known letters,
 * accuracy, minutes) is filled in when the course is put together.
 */
export interface WrittenLesson {
  title: string;
  kind: string;
  newKeys?: readonly KeyToken[];
  skills: readonly SkillTag[];
  passWpm: number;
  screens: readonly WrittenScreen[];
}

export interface WrittenScreen {
  kind: ScreenKind;
  label: string;
  note: string;
  /** One string a line; left out where there is nothing to type. */
  body?: readonly string[];
  deck?: readonly string[];
}
