import { SessionAnalysisSchema } from "@quillfield/engine";
import { z } from "zod";
import { SessionSummary } from "./session-summary";

/** What a run counts for beyond itself: the input of the call by which that feature records it. */
export const RunCredit = z.object({
  feature: z.enum(["academy", "roadmap"]),
  input: z.unknown(),
});
export type RunCredit = z.infer<typeof RunCredit>;

export const SessionSaveInput = z.object({
  summary: SessionSummary,
  analysis: SessionAnalysisSchema,
  sourceText: z.string(),
  /** The keystroke log: stored as it comes, checked when a replay reads it back. */
  log: z.unknown(),
  /** Filed with the run, and made good at the next start if the app dies before that call. */
  credit: RunCredit.optional(),
});
export type SessionSaveInput = z.input<typeof SessionSaveInput>;

/** How the failure of a save begins when the run itself is filed, but not its keystrokes. */
export const FILED_WITHOUT_LOG = "The run is filed without its keystrokes";

/** A stored session as it is read back. Loose, so that newer columns reach the page. */
export const SessionSummaryDto = z.looseObject({
  session_id: z.string(),
  mode: z.string(),
  input_policy: z.string(),
  language: z.string(),
  wpm_gross: z.number(),
  wpm_net: z.number(),
  accuracy: z.number(),
  consistency: z.number().nullable(),
  duration_seconds: z.number(),
  total_keystrokes: z.number(),
  correct_keystrokes: z.number(),
  error_count: z.number(),
  uncorrected_errors: z.number(),
  mode_variant: z.string(),
  text_preview: z.string(),
  local_day: z.string().nullable(),
  game_id: z.string().nullish(),
  drill_type: z.string().nullish(),
  challenge_id: z.string().nullish(),
  is_baseline: z.boolean(),
  is_certification_attempt: z.boolean(),
  started_at: z.number(),
  ended_at: z.number(),
});
export type SessionSummaryDto = z.infer<typeof SessionSummaryDto>;

export const SessionListInput = z.object({
  limit: z.int().min(1).max(200).optional(),
  cursor: z.string().optional(),
  mode: z.string().optional(),
});
export type SessionListInput = z.infer<typeof SessionListInput>;

export const SessionListResult = z.object({
  sessions: z.array(SessionSummaryDto),
  nextCursor: z.string().nullable(),
});
export type SessionListResult = z.infer<typeof SessionListResult>;

/** Only ids that the app minted pass, so no path-shaped text ever reaches a file name. */
export const SessionIdInput = z.object({ sessionId: z.uuidv7() });
export type SessionIdInput = z.infer<typeof SessionIdInput>;

export const SessionAiReviewInput = SessionIdInput;
export type SessionAiReviewInput = SessionIdInput;

export const SessionGetResult = z.object({
  summary: SessionSummaryDto,
  analysis: SessionAnalysisSchema,
  sourceText: z.string(),
});
export type SessionGetResult = z.infer<typeof SessionGetResult>;
