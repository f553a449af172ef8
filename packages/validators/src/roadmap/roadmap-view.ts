/*
 * Defines a roadmap in two forms: the planner's plan, with tight limits, and the view that is read
 * back, with looser ones. In the plan the drills sit inside their weeks; in the view they are one
 * flat list that refers to a week by number. A history entry extends the view with differences by
 * skill, so a field added to the view becomes part of past roadmaps too.
 */
import { SkillTagSchema } from "@quillfield/engine";
import { z } from "zod";
import { boundedText, Id } from "../fields";
import { RoadmapKeyboardLayout } from "./assessment";

/**
 * Weeks run from 1 to 4 and days from 1 to 5. `passWpm` must be above zero, while `passAccuracy`
 * may be 0, and a mark of 0 still gates a drill.
 */
export const DrillSpecSchema = z.object({
  week: z.int().min(1).max(4),
  day: z.int().min(1).max(5),
  title: boundedText(1, 120),
  skills: z.array(SkillTagSchema).min(1).max(3),
  minutes: z.int().min(1).max(60),
  instructions: boundedText(1, 600),
  // Optional, so that one missing mark never costs the whole plan.
  passWpm: z.number().positive().optional(),
  passAccuracy: z.number().min(0).max(100).optional(),
});

/**
 * Exactly four weeks with one to five drills each, so a valid plan holds from 4 to 20 drills.
 */
export const PlannerPlanSchema = z.object({
  title: boundedText(1, 120),
  overview: boundedText(1, 800),
  weeks: z
    .array(
      z.object({
        week: z.int().min(1).max(4),
        theme: boundedText(1, 120),
        goal: boundedText(1, 200),
        drills: z.array(DrillSpecSchema).min(1).max(5),
      }),
    )
    .length(4),
  targets: z.object({ netWpm: z.number().positive(), accuracy: z.number().min(0).max(100) }),
});
export type PlannerPlan = z.infer<typeof PlannerPlanSchema>;

/**
 * An empty object passes: a drill can be reported complete without naming a typing session.
 */
export const DrillCompleteBody = z.object({ typingSessionId: Id.optional() });
export type DrillCompleteBody = z.infer<typeof DrillCompleteBody>;

/**
 * `completedAt` decides whether a drill is done: null means open, and the plan's counting,
 * unlocking and locks go by it. It has to be present, so a drill that lacks it fails the parse and
 * doesn't count as open.
 */
export const RoadmapDrillView = z.object({
  id: z.string(),
  week: z.int(),
  day: z.int(),
  title: z.string(),
  skills: z.array(SkillTagSchema),
  minutes: z.int(),
  instructions: z.string(),
  /** Null while it is being written: the drill can't be practised yet. */
  passage: z.string().nullable(),
  passageStatus: z.enum(["pending", "ready", "fallback"]),
  completedAt: z.number().nullable(),
  // Nullish from here on: older services and older local copies lack these.
  typingSessionId: z.string().nullish(),
  passWpm: z.number().nullish(),
  passAccuracy: z.number().nullish(),
  attemptCount: z.int().nullish(),
  bestWpmNet: z.number().nullish(),
  bestAccuracy: z.number().nullish(),
  lastAttemptAt: z.number().nullish(),
});
export type RoadmapDrillView = z.infer<typeof RoadmapDrillView>;

export const RoadmapWeekView = z.object({
  week: z.int().min(1).max(4),
  theme: z.string(),
  goal: z.string(),
});
export type RoadmapWeekView = z.infer<typeof RoadmapWeekView>;

/**
 * `weeks` and `drills` may be empty here, since the plan's lengths aren't repeated.
 * `roadmapProgress` takes its return type from `progress`, so a field changed there must change in
 * that function as well.
 */
export const RoadmapView = z.object({
  id: z.string(),
  roadmapSessionId: z.string(),
  status: z.enum(["building", "active", "complete", "archived", "failed"]),
  title: z.string(),
  overview: z.string(),
  weeks: z.array(RoadmapWeekView),
  targets: z.object({ netWpm: z.number(), accuracy: z.number() }),
  language: z.string(),
  keyboardLayout: RoadmapKeyboardLayout,
  createdAt: z.number(),
  drills: z.array(RoadmapDrillView),
  progress: z.object({ done: z.int(), total: z.int(), currentWeek: z.int() }),
});
export type RoadmapView = z.infer<typeof RoadmapView>;

/**
 * `errorRate` is a share from 0 to 1, so 5 errors in 100 attempts are 0.05, whereas accuracy
 * elsewhere runs up to 100.
 */
export const SkillSummarySchema = z.object({
  skill: SkillTagSchema,
  attempts: z.int(),
  errorRate: z.number().min(0).max(1),
  avgLatencyMs: z.number().min(0),
  medianLatencyMs: z.number().min(0),
});
export type SkillSummary = z.infer<typeof SkillSummarySchema>;

/**
 * Either side may be null when a skill has no summary there, so check both before working out a
 * difference.
 */
export const SkillDeltaSchema = z.object({
  skill: SkillTagSchema,
  before: SkillSummarySchema.nullable(),
  after: SkillSummarySchema.nullable(),
});
export type SkillDelta = z.infer<typeof SkillDeltaSchema>;

/** A past roadmap, with what changed between its assessment and the next one. */
export const RoadmapHistoryEntry = RoadmapView.extend({ diff: z.array(SkillDeltaSchema) });
export type RoadmapHistoryEntry = z.infer<typeof RoadmapHistoryEntry>;
