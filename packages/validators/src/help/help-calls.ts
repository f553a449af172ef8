import { z } from "zod";
import { Id } from "../fields";
import { HelpDocVersion, HelpSlug } from "./help-documents";
import { HelpVideoProvider, HelpVideoUrl } from "./help-videos";

export const HelpRecentMarkInput = z.object({ slug: HelpSlug, version: HelpDocVersion });
export type HelpRecentMarkInput = z.infer<typeof HelpRecentMarkInput>;

export const HelpRecentEntry = HelpRecentMarkInput.extend({
  /** Unix seconds. */
  viewedAt: z.int().min(0),
});
export type HelpRecentEntry = z.infer<typeof HelpRecentEntry>;

export const HelpVideoRendererRow = z.object({
  id: Id,
  title: z.string(),
  description: z.string(),
  url: HelpVideoUrl,
  provider: HelpVideoProvider,
  durationSeconds: z.int().nullable(),
  category: z.string().nullable(),
  relatedDocSlug: z.string().nullable(),
  // The page may load images from itself and from data URLs alone.
  thumbnailDataUrl: z
    .string()
    .regex(/^data:image\/(?:png|jpeg|webp);base64,/)
    .nullable(),
});
export type HelpVideoRendererRow = z.infer<typeof HelpVideoRendererRow>;

export const HelpVideoRendererSnapshot = z.object({
  /** Unix seconds of the last successful fetch, 0 before the first. */
  fetchedAt: z.int().min(0),
  videos: z.array(HelpVideoRendererRow),
});
export type HelpVideoRendererSnapshot = z.infer<typeof HelpVideoRendererSnapshot>;

export const emptyHelpVideoSnapshot = (): HelpVideoRendererSnapshot => ({
  fetchedAt: 0,
  videos: [],
});
