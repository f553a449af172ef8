import { SessionAnalysisSchema, SessionRecordSchema } from "@quillfield/engine";
import { z } from "zod";
import { boundedText, DayShape, readableList } from "../fields";

/** Of a mode, a text, a game: room for the address of a web page. */
const Name = boundedText(0, 2000);

/** Longer than a long novel, of which somebody may type a page. */
export const SourceText = boundedText(0, 5_000_000);

/**
 * A run's metrics with what files it. It names no user and no profile: whoever stores it
 * resolves them, so no payload can file a session under somebody else.
 */
export const SessionSummary = SessionRecordSchema.extend({
  session_id: z.uuidv7(),
  schema_version: z.int().default(1),
  language: boundedText(1, 100),
  mode_variant: boundedText(1, 2000),
  text_preview: boundedText(0, 200),
  local_day: DayShape,
  text_ref: Name.nullish(),
  text_hash: Name.nullish(),
  // Nullish, since summaries from before these two fields lack them.
  game_id: Name.nullish(),
  drill_type: Name.nullish(),
  challenge_id: Name.nullish(),
  is_baseline: z.boolean().default(false),
  is_certification_attempt: z.boolean().default(false),
  started_at: z.int(),
  ended_at: z.int(),
});
export type SessionSummary = z.infer<typeof SessionSummary>;

/** A session as the service lists it back, with the profile it was uploaded under. */
export const RemoteSessionSummary = SessionSummary.extend({
  organization_id: Name.nullish(),
});
export type RemoteSessionSummary = z.infer<typeof RemoteSessionSummary>;

/** As much of a page of that list as tells what to fetch. */
export const RemoteSessionPage = z.object({
  sessions: readableList(RemoteSessionSummary.pick({ session_id: true, organization_id: true })),
  nextCursor: z.string().nullable(),
});

export const SessionSyncItem = z.object({
  summary: SessionSummary,
  analysis: SessionAnalysisSchema,
  source_text: SourceText,
});
export type SessionSyncItem = z.infer<typeof SessionSyncItem>;

const batchOf = <Item extends z.ZodType>(item: Item) =>
  z.object({ sessions: z.array(item).min(1).max(100) });

/** For who looks at each run by itself. */
export const UncheckedSyncRequest = batchOf(z.unknown());

export const SyncRequestBody = batchOf(SessionSyncItem);
export type SyncRequestBody = z.infer<typeof SyncRequestBody>;

/** Room for a hundred ordinary runs, or for one that was left open for a day. */
export const MAX_SYNC_BYTES = 8 * 1024 * 1024;
