/*
 * Defines the inputs and results of the roadmap calls, from starting an assessment and submitting
 * its passages to building the plan, following the coach and completing drills. A start yields a
 * session id and an attempt id; submitting and opening the coach take an attempt id, building
 * takes a session id. Calls that can be refused answer with a union on `ok`, whose failures carry
 * a code from a fixed list. The plan and dashboard results have no such union and use null for
 * data that isn't there.
 */
import { z } from "zod";
import { Id } from "../fields";
import {
  AnalysisStatus,
  ComputedMetricsSchema,
  RoadmapKeyboardLayout,
  StartAssessmentBody,
} from "./assessment";
import { RoadmapHistoryEntry, RoadmapView } from "./roadmap-view";

/**
 * The same schema as the assessment's start body, so a change to that body changes this call too.
 */
export const RoadmapStartInput = StartAssessmentBody;
export type RoadmapStartInput = StartAssessmentBody;

export const StartedRun = z.object({
  sessionId: z.string(),
  attemptId: z.string(),
  ordinal: z.int(),
  /** The least number of passages, never the total that the run counts towards. */
  totalExpected: z.int(),
  passage: z.string(),
  language: z.string(),
  keyboardLayout: RoadmapKeyboardLayout,
  resumed: z.boolean(),
});
export type StartedRun = z.infer<typeof StartedRun>;

/**
 * `retryAfterMs` is optional on every failure and not tied to `rate_limited`, so a caller must
 * cope with that code coming without a delay.
 */
export const RoadmapStartResult = z.discriminatedUnion("ok", [
  z.object({ ok: z.literal(true), run: StartedRun }),
  z.object({
    ok: z.literal(false),
    code: z.enum([
      "rate_limited",
      "in_progress",
      "analysis_failed",
      "invalid_language",
      "bad_input",
      "network",
    ]),
    retryAfterMs: z.number().optional(),
  }),
]);
export type RoadmapStartResult = z.infer<typeof RoadmapStartResult>;

/**
 * `sessionId` must be a version 7 UUID here, whereas the build input takes other versions too: the
 * two fields share a name but not a rule.
 */
export const RoadmapSubmitInput = z.object({ attemptId: Id, sessionId: z.uuidv7() });
export type RoadmapSubmitInput = z.infer<typeof RoadmapSubmitInput>;

/**
 * Success is strict, so an unexpected field fails the parse; on failure extra fields are dropped.
 * `analysisStatus` may still be pending on success, so metrics can arrive before the analysis
 * does.
 */
export const RoadmapSubmitResult = z.discriminatedUnion("ok", [
  z.strictObject({
    ok: z.literal(true),
    metrics: ComputedMetricsSchema,
    analysisStatus: AnalysisStatus,
  }),
  z.object({
    ok: z.literal(false),
    code: z.enum([
      "session_missing",
      "sync_failed",
      "log_missing",
      "log_upload_failed",
      "text_mismatch",
      "implausible",
      "bad_input",
      "network",
    ]),
  }),
]);
export type RoadmapSubmitResult = z.infer<typeof RoadmapSubmitResult>;

export const RoadmapBuildInput = z.object({ sessionId: z.uuid() });
export type RoadmapBuildInput = z.infer<typeof RoadmapBuildInput>;

/**
 * Success doesn't promise an id: `roadmapId` may be null and needs a check apart from `ok`.
 */
export const RoadmapBuildResult = z.discriminatedUnion("ok", [
  z.strictObject({ ok: z.literal(true), roadmapId: z.string().nullable() }),
  z.object({
    ok: z.literal(false),
    code: z.enum(["not_ready", "not_found", "bad_input", "network"]),
  }),
]);
export type RoadmapBuildResult = z.infer<typeof RoadmapBuildResult>;

export const RoadmapCoachOpenInput = z.object({ attemptId: z.uuid() });
export type RoadmapCoachOpenInput = z.infer<typeof RoadmapCoachOpenInput>;

/** Always the whole narration so far, so a lost push costs no more than a repaint. */
export const RoadmapCoachDelta = z.object({ text: z.string(), done: z.boolean() });
export type RoadmapCoachDelta = z.infer<typeof RoadmapCoachDelta>;

/**
 * When `roadmap` is null, `everFetched` tells a plan that was looked up and not found from one
 * that hasn't been fetched yet.
 */
export const RoadmapPlanResult = z.object({
  roadmap: RoadmapView.nullable(),
  everFetched: z.boolean(),
});
export type RoadmapPlanResult = z.infer<typeof RoadmapPlanResult>;

/** What a run measured, never a verdict: the main process grades it. */
export const RoadmapCompleteDrillInput = z.object({
  drillId: z.uuid(),
  typingSessionId: z.uuidv7(),
  metrics: z.object({
    wpmNet: z.number(),
    accuracy: z.number(),
    completion: z.number().min(0).max(1).optional(),
  }),
});
export type RoadmapCompleteDrillInput = z.infer<typeof RoadmapCompleteDrillInput>;

/**
 * `ungated` is for a drill without marks, so it is neither a pass against a mark nor a shortfall.
 */
export const RoadmapDrillVerdict = z.enum([
  "passed",
  "ungated",
  "accuracy_short",
  "speed_short",
  "both_short",
  "incomplete",
]);
export type RoadmapDrillVerdict = z.infer<typeof RoadmapDrillVerdict>;

/**
 * Falling short is still `ok: true`, with the verdict and shortfall to explain it; `ok: false` is
 * left for a drill that wasn't found. `synced` is reported apart from `passed`, so neither implies
 * the other. `required` may be null as a whole or in either mark, while `shortfall` has both
 * numbers each time.
 */
export const RoadmapCompleteDrillResult = z.discriminatedUnion("ok", [
  z.object({
    ok: z.literal(true),
    synced: z.boolean(),
    passed: z.boolean(),
    verdict: RoadmapDrillVerdict,
    required: z.object({ wpm: z.number().nullable(), accuracy: z.number().nullable() }).nullable(),
    shortfall: z.object({ wpm: z.number(), accuracy: z.number() }),
  }),
  z.object({ ok: z.literal(false), code: z.literal("not_found") }),
]);
export type RoadmapCompleteDrillResult = z.infer<typeof RoadmapCompleteDrillResult>;

/**
 * Only the types are checked, without the bounds and whole-number rules that the assessment's
 * metrics have. The duration is in seconds here, in milliseconds there.
 */
export const RoadmapDrillRun = z.object({
  drillId: z.string(),
  endedAt: z.number(),
  wpmNet: z.number(),
  wpmGross: z.number(),
  accuracy: z.number(),
  consistency: z.number().nullable(),
  durationSeconds: z.number(),
  totalKeystrokes: z.number(),
  errorCount: z.number(),
  uncorrectedErrors: z.number(),
});
export type RoadmapDrillRun = z.infer<typeof RoadmapDrillRun>;

export const RoadmapDashboardResult = z.object({
  runs: z.array(RoadmapDrillRun),
  /** Null when past roadmaps could not be read, empty when there are none. */
  history: z.array(RoadmapHistoryEntry).nullable(),
});
export type RoadmapDashboardResult = z.infer<typeof RoadmapDashboardResult>;
