import type { WrittenLesson } from "../course-types";
import { lesson41 } from "./lesson-41";
import { lesson42 } from "./lesson-42";
import { lesson43 } from "./lesson-43";
import { lesson44 } from "./lesson-44";
import { lesson45 } from "./lesson-45";
import { lesson46 } from "./lesson-46";
import { lesson47 } from "./lesson-47";
import { lesson48 } from "./lesson-48";
import { lesson49 } from "./lesson-49";
import { lesson50 } from "./lesson-50";
import { lesson51 } from "./lesson-51";
import { lesson52 } from "./lesson-52";
import { lesson53 } from "./lesson-53";
import { lesson54 } from "./lesson-54";
import { lesson55 } from "./lesson-55";
import { lesson56 } from "./lesson-56";

export const STAGE_3_LESSONS: readonly WrittenLesson[] = [
  lesson41,
  lesson42,
  lesson43,
  lesson44,
  lesson45,
  lesson46,
  lesson47,
  lesson48,
  lesson49,
  lesson50,
  lesson51,
  lesson52,
  lesson53,
  lesson54,
  lesson55,
  lesson56,
];
