/*
 * Describes a language as it is read, and the bodies that create or change one. They share the
 * rule for the code.
 */
import { z } from "zod";
import { boundedText } from "../fields";

export const LanguageCode = boundedText(2, 10);

export const Language = z.object({
  id: z.string(),
  code: LanguageCode,
  name: z.string().min(1),
  active: z.boolean(),
  sortOrder: z.int(),
});
export type Language = z.infer<typeof Language>;

// Only the web service's administration uses the rest: nothing in this project does.

const LanguageName = boundedText(1, 80);

export const LanguageCreateBody = z.object({
  code: LanguageCode,
  name: LanguageName,
  active: z.boolean().default(true),
  sortOrder: z.int().default(0),
});
export type LanguageCreateBody = z.infer<typeof LanguageCreateBody>;

/**
 * Without defaults, an absent `active` or `sortOrder` stays absent. With them, a change of name
 * alone would also set true and 0.
 */
export const LanguagePatchBody = z
  .object({ code: LanguageCode, name: LanguageName, active: z.boolean(), sortOrder: z.int() })
  .partial();
export type LanguagePatchBody = z.infer<typeof LanguagePatchBody>;
