import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { useUi, withViewTransition } from "@quillfield/app-state";
import type { HelpDocRecord } from "../documents/help-doc";

type Source = "faq" | "recent" | "search" | "browse" | "related";

/** Opens a document that a list offered, and reports which list it was. */
export function openDoc({ slug, version }: HelpDocRecord, source: Source): void {
  analytics.track(AnalyticsEvent.HelpDocViewed, { slug, version, source });
  followDocLink(slug);
}

export const followDocLink = (slug: string): void =>
  withViewTransition(() => useUi.getState().openHelpDoc(slug));
