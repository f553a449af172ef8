// Only the web service's administration imports texts. Here, a test holds the library's own to it.
import { z } from "zod";
import { boundedText } from "../fields";
import { LanguageCode } from "../languages";
import { TypingTextViolationSchema } from "../text";
import {
  DifficultyMultiplier,
  LibraryCategoryId,
  TextLevel,
  TextName,
  TextStatus,
  VariantBody,
} from "./library-fields";

/**
 * Together with the limit below, a file holds at most 100 × 10 = 1,000 variants.
 */
export const MAX_IMPORT_PASSAGES_PER_FILE = 100;
export const MAX_IMPORT_VARIANTS_PER_PASSAGE = 10;

/**
 * The multiplier has no default here, unlike in `LibraryVariantCreateBody`: an absent one stays
 * undefined and doesn't become 1.
 */
export const LibraryImportVariant = z.object({
  language: LanguageCode,
  body: VariantBody,
  difficultyMultiplier: DifficultyMultiplier.optional(),
});
export type LibraryImportVariant = z.infer<typeof LibraryImportVariant>;

/** Older import files write `category` for `categoryId`. The newer key wins. */
export function legacyCategoryKey(value: unknown): unknown {
  // This runs before any validation, so the value can be anything. What is no object goes on
  // unchanged, for the schema to refuse.
  if (typeof value !== "object" || value === null || Array.isArray(value)) return value;
  if (!("category" in value)) return value;
  const { category, ...rest } = value;
  // The old key is dropped in both cases. The presence of `categoryId` decides, not its value: if
  // it is there but undefined, it still wins, and the schema then refuses it.
  return "categoryId" in rest ? rest : { ...rest, categoryId: category };
}

/**
 * Kept as a plain object because the request has to extend it with `ref`, which the result of
 * `z.preprocess` can't do. Both users then add the same preprocessing and the same check for
 * repeats.
 */
const passage = z.object({
  name: TextName,
  level: TextLevel,
  categoryId: LibraryCategoryId,
  status: TextStatus.default("draft"),
  variants: z.array(LibraryImportVariant).min(1).max(MAX_IMPORT_VARIANTS_PER_PASSAGE),
});

function refuseRepeatedLanguages(
  { variants }: z.infer<typeof passage>,
  context: z.RefinementCtx,
): void {
  const seen = new Set<string>();
  for (const [index, { language }] of variants.entries()) {
    // The issue points at the repeat and not at the first use: `en, de, en, en` gives issues at 2
    // and 3. The loop goes on after an issue, so one parse reports them all.
    if (seen.has(language)) {
      context.addIssue({
        code: "custom",
        path: ["variants", index, "language"],
        message: `Duplicate language "${language}" in this passage`,
      });
    }
    seen.add(language);
  }
}

export const LibraryImportPassage = z.preprocess(
  legacyCategoryKey,
  passage.superRefine(refuseRepeatedLanguages),
);
export type LibraryImportPassage = z.infer<typeof LibraryImportPassage>;

/**
 * One invalid passage makes the whole file invalid.
 */
export const LibraryImportFile = z.object({
  version: z.literal(1),
  passages: z.array(LibraryImportPassage).min(1).max(MAX_IMPORT_PASSAGES_PER_FILE),
});
export type LibraryImportFile = z.infer<typeof LibraryImportFile>;

/**
 * `ref` is required here, and `LibraryImportPassageResult` has a field of the same name.
 */
export const LibraryImportRequest = z.object({
  passages: z
    .array(
      z.preprocess(
        legacyCategoryKey,
        passage.extend({ ref: boundedText(0, 200) }).superRefine(refuseRepeatedLanguages),
      ),
    )
    .min(1)
    .max(MAX_IMPORT_PASSAGES_PER_FILE),
});
export type LibraryImportRequest = z.infer<typeof LibraryImportRequest>;

export const LibraryImportIssue = z.object({
  field: z.string(),
  code: z.enum([
    "unsupported_characters",
    "inactive_language",
    "duplicate_name",
    "invalid_length",
    "unknown_category",
  ]),
  message: z.string(),
  violations: z.array(TypingTextViolationSchema).optional(),
});
export type LibraryImportIssue = z.infer<typeof LibraryImportIssue>;

const Count = z.int().min(0);

/**
 * A result may leave out the count and the issues, which then read as 0 and an empty list.
 * `groupId` has no default and stays undefined.
 */
export const LibraryImportPassageResult = z.object({
  ref: z.string(),
  name: z.string(),
  status: z.enum(["created", "skipped_duplicate", "rejected"]),
  groupId: z.string().optional(),
  variantsCreated: Count.default(0),
  issues: z.array(LibraryImportIssue).default([]),
});
export type LibraryImportPassageResult = z.infer<typeof LibraryImportPassageResult>;

export const LibraryImportResult = z.object({
  created: Count,
  skipped: Count,
  rejected: Count,
  passages: z.array(LibraryImportPassageResult),
});
export type LibraryImportResult = z.infer<typeof LibraryImportResult>;
