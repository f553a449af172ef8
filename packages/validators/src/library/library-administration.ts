/*
 * Describes the library's categories and the bodies that administer categories, texts and
 * variants, built from the shared field rules. Creating a variant takes more than a check of its
 * fields: the text is checked for its language, sanitised and then measured again, in that order.
 */
import { z } from "zod";
import { LanguageCode } from "../languages";
import { addTypingTextIssues, checkSanitizedLength, sanitizedTypingText } from "../text";
import {
  CategoryName,
  DifficultyMultiplier,
  LibraryCategoryId,
  TextLevel,
  TextName,
  TextStatus,
  VariantBody,
} from "./library-fields";

export const LibraryCategory = z.object({ id: z.string(), name: z.string() });
export type LibraryCategory = z.infer<typeof LibraryCategory>;

// Only the web service's administration uses the rest: nothing in this project does.

export const LibraryCategoryAdminRow = LibraryCategory.extend({ textCount: z.int().min(0) });
export type LibraryCategoryAdminRow = z.infer<typeof LibraryCategoryAdminRow>;

export const LibraryCategoryCreateBody = z.object({
  name: CategoryName,
  id: LibraryCategoryId.optional(),
});
export type LibraryCategoryCreateBody = z.infer<typeof LibraryCategoryCreateBody>;

/** Strict, so that a rename can never carry a new id. */
export const LibraryCategoryRenameBody = z.strictObject({ name: CategoryName });
export type LibraryCategoryRenameBody = z.infer<typeof LibraryCategoryRenameBody>;

export const LibraryTextCreateBody = z.object({
  name: TextName,
  level: TextLevel,
  categoryId: LibraryCategoryId,
});
export type LibraryTextCreateBody = z.infer<typeof LibraryTextCreateBody>;

/**
 * `partial` keeps the object strict: `{}` passes, while an unknown key is refused and not silently
 * dropped.
 */
export const LibraryTextPatchBody = z
  .strictObject({
    name: TextName,
    level: TextLevel,
    categoryId: LibraryCategoryId,
    status: TextStatus,
  })
  .partial();
export type LibraryTextPatchBody = z.infer<typeof LibraryTextPatchBody>;

/**
 * An issue from the first check stops the chain before the transform. The last check is needed
 * because sanitising can lengthen a text: 20,000 ellipses pass `VariantBody`, become three dots
 * each, and are refused at 60,000 characters.
 */
export const LibraryVariantCreateBody = z
  .object({
    language: LanguageCode,
    body: VariantBody,
    difficultyMultiplier: DifficultyMultiplier.default(1),
  })
  .superRefine(({ body, language }, context) =>
    addTypingTextIssues(context, body, { language, path: ["body"] }),
  )
  .transform((variant) => ({
    ...variant,
    body: sanitizedTypingText(variant.body, variant.language),
  }))
  .superRefine(({ body }, context) => checkSanitizedLength(context, body, ["body"]));
export type LibraryVariantCreateBody = z.infer<typeof LibraryVariantCreateBody>;

/**
 * A patch carries no language, which the check and the sanitising both take, so here just the
 * bounds of `VariantBody` apply.
 */
export const LibraryVariantPatchBody = z
  .object({ body: VariantBody, difficultyMultiplier: DifficultyMultiplier })
  .partial();
export type LibraryVariantPatchBody = z.infer<typeof LibraryVariantPatchBody>;
