/** The kind of interaction that every event carries as its property `type`. */
export const AnalyticsInteraction = {
  PageView: "page_view",
  Select: "select",
  Impression: "impression",
  Outcome: "outcome",
  SheetView: "sheet_view",
} as const;

export type AnalyticsInteraction = (typeof AnalyticsInteraction)[keyof typeof AnalyticsInteraction];

/** Items that are reported once they have become viewable. */
export const AnalyticsImpression = { Ad: "ad" } as const;

export type AnalyticsImpression = (typeof AnalyticsImpression)[keyof typeof AnalyticsImpression];
