import type { WrittenLesson } from "../course-types";

export const STAGE_4_LESSONS: readonly WrittenLesson[] = [];
