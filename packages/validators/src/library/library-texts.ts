/*
 * Describes library texts as they are read: a summary over all languages, the full text in one
 * language, the recently opened ones, and the outcome of asking for a text. Names and bodies are
 * plain strings here, without the bounds that the administration's schemas set.
 */
import { z } from "zod";
import { Id } from "../fields";
import { LanguageCode } from "../languages";
import { TextLevel } from "./library-fields";

/**
 * Spread into summary and detail, so that the two stay alike. The key is `category` here, but
 * `categoryId` in the administration's bodies.
 */
const categoryFields = { category: Id, categoryName: z.string().optional() };

/**
 * Nothing ties `words` to `languages`: a listed language may have no length.
 */
export const LibraryTextSummary = z.object({
  id: z.string(),
  name: z.string(),
  level: TextLevel,
  ...categoryFields,
  languages: z.array(z.string()),
  /** Length in words by language: translations differ. */
  words: z.record(z.string(), z.number()).default({}),
});
export type LibraryTextSummary = z.infer<typeof LibraryTextSummary>;

export const LibraryTextDetail = z.object({
  id: z.string(),
  name: z.string(),
  level: TextLevel,
  ...categoryFields,
  language: z.string(),
  body: z.string(),
  wordCount: z.number(),
  difficultyMultiplier: z.number(),
  specialCharacters: z.array(z.string()).default([]),
});
export type LibraryTextDetail = z.infer<typeof LibraryTextDetail>;

export const LibraryOpenedBody = z.object({ language: LanguageCode });
export type LibraryOpenedBody = z.infer<typeof LibraryOpenedBody>;

export const LibraryRecentEntry = z.object({
  text: LibraryTextSummary,
  language: LanguageCode,
  openedAt: z.int(),
});
export type LibraryRecentEntry = z.infer<typeof LibraryRecentEntry>;

export const LibraryRecentResponse = z.object({
  recent: z.array(LibraryRecentEntry).default([]),
});
export type LibraryRecentResponse = z.infer<typeof LibraryRecentResponse>;

export const LibraryTextInput = z.object({ groupId: Id, language: LanguageCode });
export type LibraryTextInput = z.infer<typeof LibraryTextInput>;

/**
 * `ok` picks the branch, so `body` can be read only after checking it, and a failure carries one
 * of two codes.
 */
export const LibraryTextResult = z.discriminatedUnion("ok", [
  z.object({
    ok: z.literal(true),
    body: z.string(),
    specialCharacters: z.array(z.string()).default([]),
  }),
  z.object({ ok: z.literal(false), code: z.enum(["not_found", "network"]) }),
]);
export type LibraryTextResult = z.infer<typeof LibraryTextResult>;
