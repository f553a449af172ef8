import { type AnalyticsSheet, isKnownSheet } from "./analytics-sheet";

/** The sheet on top: dialogs are added after, or inside, what they cover. */
export function readOpenSheet(): AnalyticsSheet | null {
  const sheets = [...document.querySelectorAll("[data-analytics-sheet]")];
  const ids = sheets.map((sheet) => sheet.getAttribute("data-analytics-sheet"));
  return ids.findLast(isKnownSheet) ?? null;
}
