import { z } from "zod";
import { boundedText, CalendarDay } from "../fields";

/** In display order. */
export const CATEGORY_ORDER = [
  "getting-started",
  "overview",
  "typing",
  "practice",
  "community",
  "settings",
  "troubleshooting",
] as const;

/** A document's lasting identity: its title may change, its slug never does. */
export const HelpSlug = z
  .string()
  .regex(/^[a-z0-9]+(?:-[a-z0-9]+)*$/, "Use a kebab-case slug, e.g. sign-in")
  .max(64);

export const HelpDocVersion = z
  .string()
  .max(16, "Use a MAJOR.MINOR version, e.g. 1.4")
  .regex(/^\d+\.\d+$/, "Use a MAJOR.MINOR version, e.g. 1.4");

export const IsoDay = CalendarDay;

/** A document's front matter. Strict, so that a misspelt key fails the build. */
export const HelpDocMeta = z
  .strictObject({
    slug: HelpSlug,
    title: boundedText(1, 80, z.string().trim()),
    summary: boundedText(1, 200, z.string().trim()),
    category: z.enum(CATEGORY_ORDER),
    version: HelpDocVersion,
    updatedAt: IsoDay,
    minAppVersion: z.string().regex(/^\d+\.\d+\.\d+$/, "Use a MAJOR.MINOR.PATCH version"),
    keywords: z
      .array(boundedText(1, 40, z.string().trim()))
      .max(20)
      .default([]),
    faq: z.boolean().default(false),
    faqOrder: z.int().min(1).max(99).optional(),
    related: z.array(HelpSlug).max(6).default([]),
    platforms: z
      .array(z.enum(["mac", "windows", "linux"]))
      .min(1)
      .optional(),
    draft: z.boolean().default(false),
  })
  .refine(({ faq, faqOrder }) => !faq || faqOrder !== undefined, {
    message: "A doc with faq: true needs a faqOrder — the accordion is an ordered list",
    path: ["faqOrder"],
  });
export type HelpDocMeta = z.infer<typeof HelpDocMeta>;

export const isHelpSlug = (documents: readonly { slug: string }[], slug: string): boolean =>
  documents.some((document) => document.slug === slug);
