/*
 * Defines the skill names once, as constant lists by group, and derives the run-time enum and the
 * static types from them. A name added to a group therefore reaches ALL_SKILLS, the schema and the
 * union type together.
 */
import { z } from "zod";

export const ROW_SKILLS = ["top_row", "home_row", "bottom_row", "number_row"] as const;

export const FINGER_SKILLS = [
  "left_pinky",
  "left_ring",
  "left_middle",
  "left_index",
  "right_index",
  "right_middle",
  "right_ring",
  "right_pinky",
] as const;

export const CLASS_SKILLS = ["capitals", "punctuation", "symbols"] as const;

export const MOTION_SKILLS = ["same_finger_bigram"] as const;

export const ALL_SKILLS = [
  ...ROW_SKILLS,
  ...FINGER_SKILLS,
  ...CLASS_SKILLS,
  ...MOTION_SKILLS,
] as const;

export const SkillTagSchema = z.enum(ALL_SKILLS);

export type RowSkill = (typeof ROW_SKILLS)[number];
export type FingerSkill = (typeof FINGER_SKILLS)[number];
export type SkillTag = (typeof ALL_SKILLS)[number];
