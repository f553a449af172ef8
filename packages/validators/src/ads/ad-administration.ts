// Only the web service's administration uses these records: nothing in this project does.
import { z } from "zod";
import { boundedText, CalendarDay, HttpsUrl } from "../fields";
import { ActiveAd, AdImageMeta, AdPlacementRow } from "./active-ad";
import {
  AdCreativeSet,
  AdImageVariant,
  AdKind,
  AdLayout,
  AdPlacement,
  isLayoutAllowed,
} from "./ad-vocabulary";

export { isRealCalendarDay } from "../fields";

export const AdStatus = z.enum(["draft", "scheduled"]);
export type AdStatus = z.infer<typeof AdStatus>;

export const AdDay = CalendarDay;

/**
 * Days are zero-padded YYYY-MM-DD, so comparing them as text follows the calendar. Equal days pass
 * as a slot of one day.
 */
export const AdSlotInput = z
  .object({ startDay: AdDay, endDay: AdDay })
  .refine(({ startDay, endDay }) => startDay <= endDay, {
    message: "The end date must be on or after the start date",
    path: ["endDay"],
  });
export type AdSlotInput = z.infer<typeof AdSlotInput>;

/**
 * Without a `creativeSet` the placement uses set 1. The issue is put on `layout`, so a form can
 * show it at that field.
 */
export const AdPlacementInput = z
  .object({ placement: AdPlacement, layout: AdLayout, creativeSet: AdCreativeSet.default(1) })
  .refine(({ placement, layout }) => isLayoutAllowed(placement, layout), {
    message: "That layout is not available on this surface",
    path: ["layout"],
  });
export type AdPlacementInput = z.infer<typeof AdPlacementInput>;

/**
 * Trimming comes before the length check: a title of two spaces becomes empty and fails the
 * minimum of 1.
 */
const text = (max: number) => boundedText(1, max, z.string().trim());

/**
 * Holds the fields alone. The rules between them are added after `AdCreate` and `AdPatch` are
 * derived, so both share one definition.
 */
export const adContent = z.object({
  kind: AdKind,
  badgeLabel: text(24).nullish(),
  title: text(80),
  subtitle: text(120).nullish(),
  message: text(280),
  ctaLabel: text(32),
  ctaUrl: HttpsUrl,
  slots: z.array(AdSlotInput).min(1).max(12),
  placements: z.array(AdPlacementInput).min(1).max(6),
});

/**
 * Both fields are optional because a patch may leave out either one.
 */
interface AdForm {
  kind?: AdKind | undefined;
  placements?: readonly AdPlacementInput[] | undefined;
}

/** The rules between an ad's kind and its placements. A change without placements has none. */
export function refineAd({ kind, placements }: AdForm, context: z.RefinementCtx): void {
  if (!placements) return;
  // Paths are relative to the list: `[1, "layout"]` is reported at `placements.1.layout`, and an
  // empty path at the list itself.
  const report = (path: (string | number)[], message: string) =>
    context.addIssue({ code: "custom", path: ["placements", ...path], message });
  const seen = new Set<AdPlacement>();
  for (const [index, { placement, layout }] of placements.entries()) {
    // The first use of a surface isn't reported, only its repeats: the same one three times gives
    // two issues.
    if (seen.has(placement)) report([index, "placement"], "That surface is already configured");
    seen.add(placement);
    if (kind === "text" && layout !== "text") {
      report([index, "layout"], "A text ad can only use the text layout");
    }
  }
  // `every` also holds for an empty list, so that is reported too. A form without a `kind` skips
  // this rule and the one for text ads.
  if (kind === "image" && placements.every(({ layout }) => layout === "text")) {
    report([], "An image ad needs at least one placement that shows the image");
  }
}

export const AdCreate = adContent.superRefine(refineAd);
export type AdCreate = z.infer<typeof AdCreate>;

/**
 * An empty patch passes, but a field that is given keeps its own limits: `slots` may be left out,
 * not emptied.
 */
export const AdPatch = adContent.partial().superRefine(refineAd);
export type AdPatch = z.infer<typeof AdPatch>;

export const AdSlotRow = z.object({ id: z.string(), startDay: AdDay, endDay: AdDay });
export type AdSlotRow = z.infer<typeof AdSlotRow>;

export const AdAdminRow = ActiveAd.extend({
  status: AdStatus,
  slots: z.array(AdSlotRow),
  placements: z.array(AdPlacementRow),
  createdAt: z.string(),
  updatedAt: z.string(),
});
export type AdAdminRow = z.infer<typeof AdAdminRow>;

export const AdAdminListResponse = z.object({ ads: z.array(AdAdminRow) });
export type AdAdminListResponse = z.infer<typeof AdAdminListResponse>;

export const AdAdminResponse = z.object({ ad: AdAdminRow });
export type AdAdminResponse = z.infer<typeof AdAdminResponse>;

export const AdVariantImageMeta = AdImageMeta.extend({ variant: AdImageVariant });
export type AdVariantImageMeta = z.infer<typeof AdVariantImageMeta>;
