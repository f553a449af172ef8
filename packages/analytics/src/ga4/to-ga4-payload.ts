/*
 * Maps one analytics envelope to the GA4 event that is sent for it. Properties and context are
 * first flattened into parameters; then the envelope's type decides the event name and which
 * parameters are renamed or added. The user id and the timestamp stay outside the parameters.
 */
import type { Ga4EventPayload } from "@quillfield/validators/analytics";
import type { AnalyticsEnvelope } from "../analytics-envelope";
import type { AnalyticsEvent } from "../analytics-event";
import {
  GA4_PAGE_VIEW,
  GA4_SELECT_CONTENT,
  GA4_SHEET_VIEW,
  GA4_VIEW_PROMOTION,
  ga4EventName,
} from "./event-names";
import { contextParams, type Ga4Params, toParams } from "./to-params";

export interface Ga4Options {
  /** The address under which a page appears in the reports. */
  pageLocation?: (page: string) => string | undefined;
}

export type Ga4Payload = Ga4EventPayload & { userId: string | null };

export function toGa4Payload(envelope: AnalyticsEnvelope, options: Ga4Options = {}): Ga4Payload {
  const { properties, context, timestamp } = envelope;
  // The context's `userId` is never read here: only `analyticsId` identifies the user, and
  // anything but a string becomes null.
  const { analyticsId } = context;
  // Context parameters are spread last, so they win over an event's own property of the same name,
  // such as `profile`.
  return {
    ...mapEnvelope(envelope, { ...toParams(properties), ...contextParams(context) }, options),
    userId: typeof analyticsId === "string" ? analyticsId : null,
    userProperties: {},
    timestamp,
  };
}

function mapEnvelope(
  { type, name }: AnalyticsEnvelope,
  params: Ga4Params,
  { pageLocation }: Ga4Options,
): Pick<Ga4Payload, "name" | "params"> {
  switch (type) {
    case "track": {
      const ga4Name = ga4EventName(name as AnalyticsEvent);
      return { name: ga4Name, params: mapTrackParams(ga4Name, params) };
    }
    case "page": {
      // Without a `pageLocation` option, or when it answers undefined or an empty text,
      // `page_location` is not set here.
      const location = pageLocation?.(name);
      return {
        name: GA4_PAGE_VIEW,
        params: { ...params, page_title: name, ...(location && { page_location: location }) },
      };
    }
    // `content_id` comes after the spread, so the envelope's name replaces any property that was
    // converted to the same parameter.
    case "select":
      return {
        name: GA4_SELECT_CONTENT,
        params: { ...rename(params, { control: "content_type" }), content_id: name },
      };
    case "impression":
      return {
        name: GA4_VIEW_PROMOTION,
        params: toPromotion(params, { layout: "creative_name" }),
      };
    case "sheet":
      return { name: GA4_SHEET_VIEW, params };
  }
}

/**
 * Expects parameters that have been through `toParams`: it looks for `badge_id`, not `badgeId`.
 */
function mapTrackParams(ga4Name: string, params: Ga4Params): Ga4Params {
  if (ga4Name === "unlock_achievement") return rename(params, { badge_id: "achievement_id" });
  return ga4Name === "select_promotion" ? toPromotion(params) : params;
}

/**
 * Adds the `items` list here because `toParams` drops arrays. An ad id "a" gives both
 * `promotion_id: "a"` and `items: [{ item_id: "a" }]`; an id that isn't a string gives no `items`.
 */
function toPromotion(params: Ga4Params, names: Record<string, string> = {}): Ga4Params {
  const { ad_id: adId } = params;
  return {
    ...rename(params, { ad_id: "promotion_id", placement: "creative_slot", ...names }),
    ...(typeof adId === "string" && { items: [{ item_id: adId }] }),
  };
}

const rename = (params: Ga4Params, names: Record<string, string>): Ga4Params =>
  Object.fromEntries(Object.entries(params).map(([name, value]) => [names[name] ?? name, value]));
