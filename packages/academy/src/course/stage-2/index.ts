import type { WrittenLesson } from "../course-types";

export const STAGE_2_LESSONS: readonly WrittenLesson[] = [];
