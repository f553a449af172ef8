import type { WrittenLesson } from "../course-types";
import { lesson57 } from "./lesson-57";
import { lesson58 } from "./lesson-58";
import { lesson59 } from "./lesson-59";
import { lesson60 } from "./lesson-60";
import { lesson61 } from "./lesson-61";
import { lesson62 } from "./lesson-62";
import { lesson63 } from "./lesson-63";
import { lesson64 } from "./lesson-64";
import { lesson65 } from "./lesson-65";
import { lesson66 } from "./lesson-66";
import { lesson67 } from "./lesson-67";
import { lesson68 } from "./lesson-68";
import { lesson69 } from "./lesson-69";
import { lesson70 } from "./lesson-70";
import { lesson71 } from "./lesson-71";
import { lesson72 } from "./lesson-72";

export const STAGE_4_LESSONS: readonly WrittenLesson[] = [
  lesson57,
  lesson58,
  lesson59,
  lesson60,
  lesson61,
  lesson62,
  lesson63,
  lesson64,
  lesson65,
  lesson66,
  lesson67,
  lesson68,
  lesson69,
  lesson70,
  lesson71,
  lesson72,
];
