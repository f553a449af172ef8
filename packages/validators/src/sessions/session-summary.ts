import { SessionAnalysisSchema, SessionRecordSchema } from "@quillfield/engine";
import { z } from "zod";
import { boundedText, DayShape } from "../fields";

/**
 * A run's metrics with what files it. It names no user and no profile: whoever stores it
 * resolves them, so no payload can file a session under somebody else.
 */
export const SessionSummary = SessionRecordSchema.extend({
  session_id: z.uuidv7(),
  schema_version: z.int().default(1),
  mode_variant: z.string().min(1),
  text_preview: boundedText(0, 200),
  local_day: DayShape,
  text_ref: z.string().nullish(),
  text_hash: z.string().nullish(),
  // Nullish, since summaries from before these two fields lack them.
  game_id: z.string().nullish(),
  drill_type: z.string().nullish(),
  challenge_id: z.string().nullish(),
  is_baseline: z.boolean().default(false),
  is_certification_attempt: z.boolean().default(false),
  started_at: z.int(),
  ended_at: z.int(),
});
export type SessionSummary = z.infer<typeof SessionSummary>;

/** A session as the service lists it back, with the profile it was uploaded under. */
export const RemoteSessionSummary = SessionSummary.extend({
  organization_id: z.string().nullish(),
});
export type RemoteSessionSummary = z.infer<typeof RemoteSessionSummary>;

export const SessionSyncItem = z.object({
  summary: SessionSummary,
  analysis: SessionAnalysisSchema,
  source_text: z.string(),
});
export type SessionSyncItem = z.infer<typeof SessionSyncItem>;

export const SyncRequestBody = z.object({ sessions: z.array(SessionSyncItem).min(1).max(100) });
export type SyncRequestBody = z.infer<typeof SyncRequestBody>;
