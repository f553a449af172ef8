/*
 * Holds the shapes of the typing assessment: the questionnaire and start request, the measured
 * metrics, the analysis of an attempt and the view of a run under way. The view nests the
 * questionnaire and the latest analysis, so their limits apply there too. The coach's text has
 * frames of its own, told apart by `type`. Schemas are built from one another as the module loads,
 * so each must stay declared above its first use.
 */
import { KeyboardLayoutSchema, SkillTagSchema } from "@quillfield/engine";
import { z } from "zod";
import { boundedText, Id } from "../fields";
import { LanguageCode } from "../languages";

/**
 * The roadmap schemas take the layout from here, so a layout added in the engine reaches all of
 * them at once.
 */
export const RoadmapKeyboardLayout = KeyboardLayoutSchema;

export const AnalysisStatus = z.enum(["pending", "ready", "failed"]);
export type AnalysisStatus = z.infer<typeof AnalysisStatus>;

/** The assessment's questionnaire, apart from the app's first-run steps. */
export const OnboardingProfileSchema = z.object({
  typesMost: z.enum(["code", "emails", "essays", "chat"]),
  goal: z.enum(["speed", "accuracy", "comfort"]),
  minutesPerDay: z.int().min(5).max(60),
  selfRated: z.enum(["beginner", "okay", "fast"]),
});
export type OnboardingProfile = z.infer<typeof OnboardingProfileSchema>;

export const StartAssessmentBody = z.object({
  profile: OnboardingProfileSchema,
  language: LanguageCode,
  keyboardLayout: RoadmapKeyboardLayout,
});
export type StartAssessmentBody = z.infer<typeof StartAssessmentBody>;

/**
 * A whole number from 0 up; fractions and negative values fail.
 */
const Count = z.int().min(0);

/**
 * `accuracy` and `consistency` run from 0 to 100, whereas an analysis gives its `confidence` from
 * 0 to 1. `consistency` may be null but not left out. Each count is checked by itself; none is
 * compared with the total.
 */
export const ComputedMetricsSchema = z.object({
  wpmGross: z.number().min(0),
  wpmNet: z.number().min(0),
  accuracy: z.number().min(0).max(100),
  consistency: z.number().min(0).max(100).nullable(),
  durationMs: z.number().min(0),
  totalKeystrokes: Count,
  correctKeystrokes: Count,
  incorrectKeystrokes: Count,
  uncorrectedErrors: Count,
});

/** The statistics of one unit with every count bounded, as the service takes them. */
export const UnitStatsSchema = z.object({
  attempts: Count,
  errors: Count,
  latencySumMs: z.number().min(0),
  latencyCount: Count,
  latencyHistogram: z.record(z.string(), Count),
});

export const AttemptSubmitBody = z.object({ sessionId: Id });
export type AttemptSubmitBody = z.infer<typeof AttemptSubmitBody>;

/**
 * `nextFocus` needs at least one skill, while strengths, weaknesses and weak skills may be empty
 * lists. A list over its maximum fails the whole parse; it isn't cut to length.
 */
export const AttemptAnalysisSchema = z.object({
  headline: boundedText(3, 160),
  summary: boundedText(20, 700),
  strengths: z.array(z.string()).max(3),
  weaknesses: z.array(z.object({ skill: SkillTagSchema, evidence: z.string() })).max(3),
  weakSkills: z.array(SkillTagSchema).max(5),
  nextFocus: z.array(SkillTagSchema).min(1).max(3),
  coachingTip: boundedText(0, 300),
  confidence: z.number().min(0).max(1),
});
export type AttemptAnalysis = z.infer<typeof AttemptAnalysisSchema>;

/**
 * The outer `status` is about the run, the inner one about a single attempt's analysis.
 * `pendingAttempt` and `latestAnalysis` are null, not absent, when there is none. `analysis` has a
 * null of its own, so an attempt can be reported while its status is still pending.
 */
export const AssessmentView = z.object({
  sessionId: z.string(),
  status: z.enum(["assessing", "planning"]),
  language: z.string(),
  keyboardLayout: RoadmapKeyboardLayout,
  profile: OnboardingProfileSchema,
  submittedCount: z.int(),
  /** The least number of passages. A run may go on longer, so it is no total to count towards. */
  totalExpected: z.int(),
  pendingAttempt: z.object({ id: z.string(), ordinal: z.int(), passage: z.string() }).nullable(),
  latestAnalysis: z
    .object({
      attemptId: z.string(),
      ordinal: z.int(),
      status: AnalysisStatus,
      analysis: AttemptAnalysisSchema.nullable(),
    })
    .nullable(),
});
export type AssessmentView = z.infer<typeof AssessmentView>;

/**
 * A snapshot says by its own flag whether the text is finished; a delta has no such flag, so a
 * separate `done` frame tells the end.
 */
export const CoachStreamFrame = z.discriminatedUnion("type", [
  z.object({ type: z.literal("snapshot"), text: z.string(), done: z.boolean() }),
  z.object({ type: z.literal("delta"), delta: z.string() }),
  z.object({ type: z.literal("done") }),
  /** The analysis starts over: what was shown so far no longer counts. */
  z.object({ type: z.literal("reset") }),
]);
export type CoachStreamFrame = z.infer<typeof CoachStreamFrame>;
