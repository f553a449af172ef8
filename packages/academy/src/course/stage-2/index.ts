import type { WrittenLesson } from "../course-types";
import { lesson21 } from "./lesson-21";
import { lesson22 } from "./lesson-22";
import { lesson23 } from "./lesson-23";
import { lesson24 } from "./lesson-24";
import { lesson25 } from "./lesson-25";
import { lesson26 } from "./lesson-26";
import { lesson27 } from "./lesson-27";
import { lesson28 } from "./lesson-28";
import { lesson29 } from "./lesson-29";
import { lesson30 } from "./lesson-30";
import { lesson31 } from "./lesson-31";
import { lesson32 } from "./lesson-32";
import { lesson33 } from "./lesson-33";
import { lesson34 } from "./lesson-34";
import { lesson35 } from "./lesson-35";
import { lesson36 } from "./lesson-36";
import { lesson37 } from "./lesson-37";
import { lesson38 } from "./lesson-38";
import { lesson39 } from "./lesson-39";
import { lesson40 } from "./lesson-40";

export const STAGE_2_LESSONS: readonly WrittenLesson[] = [
  lesson21,
  lesson22,
  lesson23,
  lesson24,
  lesson25,
  lesson26,
  lesson27,
  lesson28,
  lesson29,
  lesson30,
  lesson31,
  lesson32,
  lesson33,
  lesson34,
  lesson35,
  lesson36,
  lesson37,
  lesson38,
  lesson39,
  lesson40,
];
