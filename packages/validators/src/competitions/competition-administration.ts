// Only the web service's administration uses these records: nothing in this project does.
import { z } from "zod";
import { boundedText, Id } from "../fields";
import { LibraryCategoryId, LibraryImportResult, TextLevel } from "../library";
import { publicName } from "../names";
import { CompetitionLanguage } from "./competition-records";

/**
 * Only `language` is required, and an empty `prompt` passes. `approxWords` runs from 10 to 500,
 * both included.
 */
export const CompetitionTextGenerateBody = z.object({
  groupId: Id.optional(),
  prompt: boundedText(0, 2000).optional(),
  language: CompetitionLanguage,
  approxWords: z.int().min(10).max(500).optional(),
});
export type CompetitionTextGenerateBody = z.infer<typeof CompetitionTextGenerateBody>;

/**
 * An empty `body` is refused, though a `wordCount` of 0 isn't: the schema doesn't compare the two.
 */
export const CompetitionTextDraft = z.object({
  language: CompetitionLanguage,
  body: z.string().min(1),
  wordCount: z.int().min(0),
});
export type CompetitionTextDraft = z.infer<typeof CompetitionTextDraft>;

export const CompetitionCreateBody = z.object({
  title: publicName(120),
  textGroupId: Id,
  startsAt: z.int(),
  endsAt: z.int(),
});
export type CompetitionCreateBody = z.infer<typeof CompetitionCreateBody>;

/**
 * Each field may be left out, so an empty patch passes. One that is given keeps the rule it has on
 * creation.
 */
export const CompetitionPatchBody = CompetitionCreateBody.partial();
export type CompetitionPatchBody = z.infer<typeof CompetitionPatchBody>;

export const WeeklyTextSource = z.enum(["random_from_library", "ai", "custom", "upload_queue"]);
export type WeeklyTextSource = z.infer<typeof WeeklyTextSource>;

/**
 * The stored form, read more loosely than `WeeklyConfigUpdateBody` writes it: ids are plain text
 * here, and all keys must be present, with null for no value.
 */
export const WeeklyConfig = z.object({
  textSource: WeeklyTextSource,
  level: TextLevel.nullable(),
  // Any text: a stored id that no longer fits the rule must not fail the read.
  category: z.string().nullable(),
  customTextGroupId: z.string().nullable(),
  updatedAt: z.int(),
});
export type WeeklyConfig = z.infer<typeof WeeklyConfig>;

/**
 * The loose `!= null` catches both a missing id and an explicit null, as `nullish` lets both
 * through. "custom" without an id is refused at `customTextGroupId`; "ai" without one passes, and
 * "ai" with one passes too.
 */
export const WeeklyConfigUpdateBody = z
  .object({
    textSource: WeeklyTextSource,
    level: TextLevel.nullish(),
    category: LibraryCategoryId.nullish(),
    customTextGroupId: Id.nullish(),
  })
  .refine(
    ({ textSource, customTextGroupId }) => textSource !== "custom" || customTextGroupId != null,
    {
      message: "customTextGroupId is required when textSource is custom",
      path: ["customTextGroupId"],
    },
  );
export type WeeklyConfigUpdateBody = z.infer<typeof WeeklyConfigUpdateBody>;

/**
 * Its states differ from those of `WeeklyQueueItem`: only "queued" is in both, so the two can't
 * stand in for each other.
 */
export const LibraryQueueState = z.object({
  position: z.int(),
  state: z.enum(["queued", "held", "released"]),
  releasesAt: z.int().nullable(),
});
export type LibraryQueueState = z.infer<typeof LibraryQueueState>;

/**
 * `startsAt` and `endsAt` must be present even when there are no times yet, as null.
 */
export const WeeklyQueueItem = z.object({
  groupId: z.string(),
  name: z.string(),
  level: TextLevel,
  category: z.string(),
  categoryName: z.string(),
  languages: z.array(z.string()),
  position: z.int(),
  state: z.enum(["queued", "scheduled", "live"]),
  startsAt: z.int().nullable(),
  endsAt: z.int().nullable(),
});
export type WeeklyQueueItem = z.infer<typeof WeeklyQueueItem>;

/**
 * Adds to the import result how many were queued and the config. `replacedNext` must be null when
 * nothing was switched; leaving it out fails the parse.
 */
export const WeeklyQueueUploadResponse = LibraryImportResult.extend({
  queued: z.int().min(0),
  config: WeeklyConfig,
  /** Set when the next weekly competition was switched to the head of the queue. */
  replacedNext: z
    .object({
      competitionId: z.string(),
      startsAt: z.int(),
      previousTextGroupId: z.string(),
      textGroupId: z.string(),
    })
    .nullable(),
});
export type WeeklyQueueUploadResponse = z.infer<typeof WeeklyQueueUploadResponse>;
