/*
 * Describes what is answered about throwdowns: one race in full, its results, a page of the feed
 * and the typing state of participants. Each schema shares its name with the type inferred from
 * it, so the two can't drift apart. Small shapes are reused in larger ones: a standing serves both
 * the results and a feed entry's preview, and a participant gains a state in the live answer.
 */
import { z } from "zod";
import { Id, readableList } from "../fields";
import { StoredName } from "../names";
import { ThrowdownStatus } from "./race-frames";
import { ThrowdownTextSource } from "./race-requests";
import { StartBehaviour, StartPolicy, ThrowdownMode } from "./race-rules";

// Defaults, not optional fields: an older service leaves these two out.
const modeFields = {
  mode: ThrowdownMode.default("wait_for_all"),
  raceDurationMs: z.int().nullable().default(null),
};

/**
 * A default stands in only for a missing key. Without `mode` this parses to "wait_for_all", but a
 * null or unknown mode fails the whole detail.
 */
export const ThrowdownDetail = z.object({
  id: z.string(),
  joinCode: z.string(),
  status: ThrowdownStatus,
  isPublic: z.boolean(),
  maxPlayers: z.int(),
  playerCount: z.int(),
  wordCount: z.int(),
  language: z.string(),
  attempts: z.int(),
  hostId: z.string(),
  textBody: z.string(),
  ...modeFields,
});
export type ThrowdownDetail = z.infer<typeof ThrowdownDetail>;

/**
 * Null is allowed where a missing key is not. `wpm` must be whole here, while
 * ThrowdownFinalStanding also takes fractions such as 71.5.
 */
export const ThrowdownStanding = z.object({
  finishRank: z.int().nullable(),
  displayName: StoredName,
  wpm: z.int().nullable(),
  accuracy: z.number().nullable(),
});
export type ThrowdownStanding = z.infer<typeof ThrowdownStanding>;

export const ThrowdownResultsResponse = z.object({
  status: ThrowdownStatus,
  completedAt: z.int().nullable(),
  standings: readableList(ThrowdownStanding),
});
export type ThrowdownResultsResponse = z.infer<typeof ThrowdownResultsResponse>;

/**
 * A vocabulary apart from ThrowdownStatus: only "cancelled" is in both, so a status can't be
 * passed on as a label.
 */
export const ThrowdownLabel = z.enum(["scheduled", "live", "finished", "cancelled"]);
export type ThrowdownLabel = z.infer<typeof ThrowdownLabel>;

export const ThrowdownParticipant = z.object({ userId: z.string(), displayName: StoredName });
export type ThrowdownParticipant = z.infer<typeof ThrowdownParticipant>;

export const ThrowdownFeedEntry = z.object({
  id: Id,
  title: StoredName,
  joinCode: z.string(),
  label: ThrowdownLabel,
  language: z.string(),
  textSource: ThrowdownTextSource,
  startBehaviour: StartBehaviour,
  startPolicy: StartPolicy.nullable(),
  scheduledStartAt: z.int().nullable(),
  ...modeFields,
  completedAt: z.int().nullable(),
  createdAt: z.int(),
  isPublic: z.boolean(),
  isCreator: z.boolean(),
  textPreview: z.string(),
  participants: readableList(ThrowdownParticipant),
  leaderboardPreview: readableList(ThrowdownStanding),
});
export type ThrowdownFeedEntry = z.infer<typeof ThrowdownFeedEntry>;

/**
 * A null `nextCursor` can't be sent back as it is: ThrowdownFeedInput takes a string or no cursor
 * at all.
 */
export const ThrowdownsFeedResponse = z.object({
  throwdowns: readableList(ThrowdownFeedEntry),
  nextCursor: z.string().nullable(),
  serverNow: z.int(),
});
export type ThrowdownsFeedResponse = z.infer<typeof ThrowdownsFeedResponse>;

export const ThrowdownParticipantState = z.enum(["not_started", "typing", "finished"]);
export type ThrowdownParticipantState = z.infer<typeof ThrowdownParticipantState>;

/**
 * The participants are a plain array, so a single one with an unknown state makes the whole entry
 * fail.
 */
export const ThrowdownLiveEntry = z.object({
  id: z.string(),
  status: ThrowdownStatus,
  participants: z.array(ThrowdownParticipant.extend({ state: ThrowdownParticipantState })),
});
export type ThrowdownLiveEntry = z.infer<typeof ThrowdownLiveEntry>;

export const ThrowdownsLiveResponse = z.object({ throwdowns: readableList(ThrowdownLiveEntry) });
export type ThrowdownsLiveResponse = z.infer<typeof ThrowdownsLiveResponse>;
