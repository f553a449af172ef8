import type { WrittenLesson } from "../course-types";

export const STAGE_3_LESSONS: readonly WrittenLesson[] = [];
