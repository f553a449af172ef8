import type { WrittenLesson } from "../course-types";

export const STAGE_1_LESSONS: readonly WrittenLesson[] = [];
