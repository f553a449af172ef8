import { STAGE_HEX } from "../look/stage-colors";
import type { CourseLesson, CourseStage, Curriculum } from "./course-types";
import { numberLessons } from "./number-lessons";
import { STAGE_1_LESSONS } from "./stage-1";
import { STAGE_2_LESSONS } from "./stage-2";
import { STAGE_3_LESSONS } from "./stage-3";
import { STAGE_4_LESSONS } from "./stage-4";
import { validate } from "./validate";

export const CURRICULUM: Curriculum = validate({
  version: 1,
  title: "The Quillfield Method",
  layout: "qwerty",
  language: "en",
  stages: [
    {
      ordinal: 1,
      name: "Learn to Type",
      goal: "Find every letter by feel, and leave the keyboard to your fingers.",
      colour: STAGE_HEX[1],
    },
    {
      ordinal: 2,
      name: "Applied Typing",
      goal: "Add capitals, figures and signs, until you can type whatever lands on your desk.",
      colour: STAGE_HEX[2],
    },
    {
      ordinal: 3,
      name: "Beyond Typing",
      goal: "Stop spelling, and let your hands run in pairs, endings and whole words.",
      colour: STAGE_HEX[3],
    },
    {
      ordinal: 4,
      name: "Adaptive Mastery",
      goal: "Find out what still slows you down, and train that and nothing else.",
      colour: STAGE_HEX[4],
    },
  ],
  lessons: numberLessons([
    { ordinal: 1, passAccuracy: 95, lessons: STAGE_1_LESSONS },
    { ordinal: 2, passAccuracy: 96, lessons: STAGE_2_LESSONS },
    { ordinal: 3, passAccuracy: 97, lessons: STAGE_3_LESSONS },
    { ordinal: 4, passAccuracy: 98, lessons: STAGE_4_LESSONS },
  ]),
});

export const LESSONS: readonly CourseLesson[] = CURRICULUM.lessons;
export const STAGES: readonly CourseStage[] = CURRICULUM.stages;
