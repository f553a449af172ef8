import { z } from "zod";

/** Spaces and line ends, and the symbols that are drawn as nothing: in Braille, notes, hieroglyphs. */
const GAPS = /[\t-\r\x85\p{Z}\u2800\u{1D159}\u{13441}\u{13442}]+/gu;

/**
 * What nobody sees: it breaks a line, turns round what stands behind it, or makes two names look the
 * same. Joiners and variants belong to many scripts and to emoji, tags to the flags of some countries.
 */
const HIDDEN =
  /(\u{1F3F4}[\u{E0030}-\u{E007A}]{3,6}\u{E007F})|(?![\t-\r\p{Join_Control}\p{Variation_Selector}])[\p{Cc}\p{Cs}\p{Default_Ignorable_Code_Point}\uFFF9-\uFFFC]/gu;

/** No language sets more marks on one letter; a pile of them covers the lines above and below. */
const PILED_MARKS = /([\p{Mn}\p{Me}\p{Join_Control}]{5})[\p{Mn}\p{Me}\p{Join_Control}]+/gu;

/** At the start they would sit on whatever stands before the name. */
const LEADING_MARKS = /^[\p{M}\p{Join_Control}\s]+/u;

/** A text without what could spoil what is shown beside it. */
export const cleanText = (text: string): string =>
  text.replace(HIDDEN, "$1").replace(PILED_MARKS, "$1");

/** The same for a name, which has one line and begins with something to see. */
export const cleanName = (name: string): string =>
  cleanText(name.replace(GAPS, " ")).replace(LEADING_MARKS, "").trimEnd();

/** A name that somebody gives for others to see. */
export const publicName = (max: number) =>
  z
    .string()
    .overwrite(cleanName)
    .refine((name) => name !== "", "Enter the name others should see.")
    .refine((name) => name.length <= max, `Use at most ${max} characters.`);

/** The same as it comes back: it may be from before there was a rule, and is never refused. */
export const StoredName = z.string().overwrite(cleanName);
