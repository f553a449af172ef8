/*
 * Describes the texts that a user enters and the records kept of them.
 */
import { z } from "zod";
import { boundedText } from "../fields";

/**
 * The limit counts UTF-16 units, so an emoji stored as a surrogate pair uses two of the 20,000.
 */
export const CustomTextRememberInput = z.object({ text: boundedText(1, 20_000) });
export type CustomTextRememberInput = z.infer<typeof CustomTextRememberInput>;

export const CustomTextIdInput = z.object({ id: z.uuidv7() });
export type CustomTextIdInput = z.infer<typeof CustomTextIdInput>;

export const SavedCustomText = z.object({
  id: z.uuidv7(),
  body: z.string(),
  preview: z.string(),
  charCount: z.int().min(0),
  wordCount: z.int().min(0),
  createdAt: z.int(),
  lastUsedAt: z.int(),
  runCount: z.int().min(1),
});
export type SavedCustomText = z.infer<typeof SavedCustomText>;
