import { AnalyticsEvent } from "../analytics-event";

export const GA4_PAGE_VIEW = "page_view";
export const GA4_SELECT_CONTENT = "select_content";
export const GA4_VIEW_PROMOTION = "view_promotion";
export const GA4_SHEET_VIEW = "sheet_view";

/**
 * Google's recommended names, where one says the same. The nearest ones to other events want what
 * those don't carry, or would merge several of them into one report.
 */
const RECOMMENDED: Partial<Record<AnalyticsEvent, string>> = {
  sign_up_completed: "sign_up",
  sign_in_completed: "login",
  badge_unlocked: "unlock_achievement",
  ad_cta_clicked: "select_promotion",
};

export const ga4EventName = (event: AnalyticsEvent): string => RECOMMENDED[event] ?? event;

/** Every name that may ever be sent: the page makes no others, and the main process takes none. */
export const GA4_EVENT_NAMES: ReadonlySet<string> = new Set([
  ...Object.values(AnalyticsEvent).map(ga4EventName),
  GA4_PAGE_VIEW,
  GA4_SELECT_CONTENT,
  GA4_VIEW_PROMOTION,
  GA4_SHEET_VIEW,
]);
