/*
 * Holds the field rules that the library's other schemas share, so that a bound is changed in one
 * place.
 */
import { z } from "zod";
import { boundedText } from "../fields";
import { publicName } from "../names";

export const LIBRARY_CATEGORY_ID_MAX = 40;
export const LIBRARY_CATEGORY_NAME_MAX = 60;

/**
 * Each dash needs a letter or digit on both sides, which refuses `a--b` and `-ab`. The pattern
 * alone would pass `a`; the minimum refuses it.
 */
export const LibraryCategoryId = z
  .string()
  .min(2)
  .max(LIBRARY_CATEGORY_ID_MAX)
  .regex(
    /^[a-z0-9]+(?:-[a-z0-9]+)*$/,
    "Use lowercase letters, digits and single dashes (e.g. space-exploration)",
  );

export const CategoryName = publicName(LIBRARY_CATEGORY_NAME_MAX);

export const TextLevel = z.enum(["easy", "medium", "hard", "super_hard", "numbers"]);
export type TextLevel = z.infer<typeof TextLevel>;

/** Weights a text's competition scores by its difficulty. */
export const DifficultyMultiplier = z.number().min(1).max(1.5);

export const TextName = publicName(120);
export const VariantBody = boundedText(1, 20_000);
export const TextStatus = z.enum(["draft", "ready"]);
