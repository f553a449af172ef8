export type NotificationCategory = "raceStart" | "dailyDrill" | "badge";

/** The in-app notifications that the operating system shows as well, by their kind. */
export const NOTIFICATION_KIND_CATEGORY: Readonly<Record<string, NotificationCategory>> = {
  throwdown_starting: "raceStart",
};

/** The categories that are posted so far; the others are announced as coming. */
export const LIVE_NOTIFICATION_CATEGORIES: readonly NotificationCategory[] = [
  ...new Set(Object.values(NOTIFICATION_KIND_CATEGORY)),
];
