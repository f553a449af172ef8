import { z } from "zod";
import { boundedText } from "../fields";
import { HelpSlug } from "./help-documents";

export const HELP_VIDEO_THUMB_MAX_BYTES = 512 * 1024;

export const HelpVideoStatus = z.enum(["draft", "published", "archived"]);
export type HelpVideoStatus = z.infer<typeof HelpVideoStatus>;

export const HelpVideoProvider = z.enum(["youtube", "vimeo", "loom", "other"]);
export type HelpVideoProvider = z.infer<typeof HelpVideoProvider>;

export const HelpVideoThumbMimeType = z.enum(["image/png", "image/jpeg", "image/webp"]);
export type HelpVideoThumbMimeType = z.infer<typeof HelpVideoThumbMimeType>;

const HTTPS_CREDENTIALS = /^https:\/\/[^/?#]*@/;
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are what must not pass
const URL_CONTROL_CHARS = /[\s\u0000-\u001f\u007f]/;

// Not `z.url()`: it trims the text first, and a link must not carry white space at all.
export const HelpVideoUrl = z
  .string()
  .refine((link) => URL.canParse(link), "Invalid URL")
  .refine((link) => link.startsWith("https://"), "The link must start with https://")
  .refine((link) => !HTTPS_CREDENTIALS.test(link), "Remove the username and password from the link")
  .refine(
    (link) => !URL_CONTROL_CHARS.test(link),
    "The link has a space or line break in it — paste it again without one",
  );

export const HelpVideoPublic = z.object({
  id: z.string(),
  title: z.string(),
  description: z.string(),
  url: HelpVideoUrl,
  provider: HelpVideoProvider,
  durationSeconds: z.int().nullable(),
  category: z.string().nullable(),
  relatedDocSlug: z.string().nullable(),
  thumbHash: z.string(),
  thumbMimeType: HelpVideoThumbMimeType,
});
export type HelpVideoPublic = z.infer<typeof HelpVideoPublic>;

export const HelpVideoListResponse = z.object({ videos: z.array(HelpVideoPublic) });
export type HelpVideoListResponse = z.infer<typeof HelpVideoListResponse>;

/** The badge on a video's card, null where there is to be none. */
export function formatVideoDuration(duration: unknown): string | null {
  if (typeof duration !== "number" || !Number.isInteger(duration) || duration <= 0) return null;
  const hours = Math.floor(duration / 3600);
  const minutes = Math.floor((duration % 3600) / 60);
  const seconds = String(duration % 60).padStart(2, "0");
  return hours > 0
    ? `${hours}:${String(minutes).padStart(2, "0")}:${seconds}`
    : `${minutes}:${seconds}`;
}

// Only the web service's administration uses the rest: nothing in this project does.

const Title = boundedText(0, 80, z.string().trim().min(1, "A title is required"));
const Description = boundedText(0, 300, z.string().trim());
const DurationSeconds = z.int().min(1).max(86_400).nullable();
const Category = boundedText(1, 40, z.string().trim()).nullable();
const SortOrder = z.int().min(0).max(9999);

export const HelpVideoCreateBody = z.object({
  title: Title,
  description: Description.default(""),
  url: HelpVideoUrl,
  provider: HelpVideoProvider.default("other"),
  durationSeconds: DurationSeconds.default(null),
  category: Category.default(null),
  relatedDocSlug: HelpSlug.nullable().default(null),
  sortOrder: SortOrder.default(0),
});
export type HelpVideoCreateBody = z.infer<typeof HelpVideoCreateBody>;

export const HelpVideoPatchBody = z
  .object({
    title: Title,
    description: Description,
    url: HelpVideoUrl,
    provider: HelpVideoProvider,
    durationSeconds: DurationSeconds,
    category: Category,
    relatedDocSlug: HelpSlug.nullable(),
    sortOrder: SortOrder,
  })
  .partial();
export type HelpVideoPatchBody = z.infer<typeof HelpVideoPatchBody>;

export const HelpVideoThumb = z.object({
  hash: z.string(),
  mimeType: HelpVideoThumbMimeType,
  width: z.int().min(1),
  height: z.int().min(1),
  sizeBytes: z.int().min(0),
});
export type HelpVideoThumb = z.infer<typeof HelpVideoThumb>;

export const HelpVideoAdminRow = z.object({
  id: z.string(),
  status: HelpVideoStatus,
  title: z.string(),
  description: z.string(),
  url: z.string(),
  provider: HelpVideoProvider,
  durationSeconds: z.int().nullable(),
  category: z.string().nullable(),
  relatedDocSlug: z.string().nullable(),
  sortOrder: z.int(),
  thumb: HelpVideoThumb.nullable(),
  createdAt: z.int(),
  updatedAt: z.int(),
});
export type HelpVideoAdminRow = z.infer<typeof HelpVideoAdminRow>;

export const HelpVideoAdminListResponse = z.object({ videos: z.array(HelpVideoAdminRow) });
export type HelpVideoAdminListResponse = z.infer<typeof HelpVideoAdminListResponse>;

export const HelpVideoAdminResponse = z.object({ video: HelpVideoAdminRow });
export type HelpVideoAdminResponse = z.infer<typeof HelpVideoAdminResponse>;
