import type { AnalyticsSheet } from "./analytics-sheet";
import { type Analytics, type AnalyticsOptions, createAnalytics } from "./create-analytics";
import type { SelectReporter } from "./select-reporter";

let client = createAnalytics({ sinks: [] });

/** The client that every screen reports to. It goes nowhere until `connectAnalytics`. */
export const analytics: Analytics = {
  track: (event, properties) => client.track(event, properties),
  page: (page, properties) => client.page(page, properties),
  select: (control, properties) => client.select(control, properties),
  impression: (item, properties) => client.impression(item, properties),
  sheet: (sheet) => client.sheet(sheet),
  flush: () => client.flush(),
};

/** Called once, when the UI's script loads and before anything is shown. */
export function connectAnalytics(options: AnalyticsOptions): void {
  client = createAnalytics(options);
}

export const reportSelect: SelectReporter = (control, properties) =>
  analytics.select(control, properties);

export const reportSheetView = (sheet: AnalyticsSheet): void => analytics.sheet(sheet);
