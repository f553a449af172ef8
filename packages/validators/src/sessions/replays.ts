/*
 * Describes a row of the replay list, the query that asks for rows and the page that answers it.
 * Sort keys and sync states start as const arrays, from which a schema and then a type of the same
 * name are built, so a new value goes into the array.
 */
import { SessionModeSchema } from "@quillfield/engine";
import { z } from "zod";
import { DayShape } from "../fields";

export const SYNC_STATUSES = ["local", "synced", "syncing", "failed"] as const;
export const SyncStatus = z.enum(SYNC_STATUSES);
export type SyncStatus = z.infer<typeof SyncStatus>;

export const REPLAY_SORT_KEYS = ["newest", "wpm", "accuracy", "duration"] as const;
export const ReplaySortKey = z.enum(REPLAY_SORT_KEYS);
export type ReplaySortKey = z.infer<typeof ReplaySortKey>;

export const ReplayListItem = z.object({
  sessionId: z.uuidv7(),
  endedAt: z.int(),
  mode: SessionModeSchema,
  modeVariant: z.string().min(1),
  wpmNet: z.number(),
  accuracy: z.number(),
  durationSeconds: z.number(),
  textPreview: z.string(),
  syncStatus: SyncStatus,
});
export type ReplayListItem = z.infer<typeof ReplayListItem>;

/**
 * Parsing fills in `sort` alone; the other fields stay absent when they are left out. A limit of 0
 * or 101 is refused, not clamped.
 */
export const ReplayQuery = z.object({
  sort: ReplaySortKey.default("newest"),
  mode: SessionModeSchema.optional(),
  minWpm: z.number().optional(),
  maxWpm: z.number().optional(),
  minAccuracy: z.number().optional(),
  maxAccuracy: z.number().optional(),
  fromDay: DayShape.optional(),
  toDay: DayShape.optional(),
  cursor: z.string().optional(),
  offset: z.int().min(0).optional(),
  limit: z.int().min(1).max(100).optional(),
});
export type ReplayQuery = z.infer<typeof ReplayQuery>;

export const ReplayListInput = ReplayQuery;
/**
 * The query before parsing, where `sort` may be missing. ReplayQuery's own type is the one after,
 * where it is set.
 */
export type ReplayListInput = z.input<typeof ReplayQuery>;

/** `nextCursor` is the next page's offset in decimal, null on the last page. */
export const ReplayListResult = z.object({
  items: z.array(ReplayListItem),
  nextCursor: z.string().nullable(),
  /** Set while some of the account's runs have yet to come to this machine. */
  isPartial: z.boolean().optional(),
});
export type ReplayListResult = z.infer<typeof ReplayListResult>;
