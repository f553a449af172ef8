import type { NotificationRow } from "@quillfield/validators/notifications";

const dayFormat = new Intl.DateTimeFormat(undefined, {
  weekday: "short",
  day: "numeric",
  month: "short",
});

const dayKey = ({ createdAt }: NotificationRow): string => dayFormat.format(createdAt);

/** Files the items under their local days, both in the order of the items. */
export const groupByDay = (
  items: readonly NotificationRow[],
): [day: string, items: NotificationRow[]][] => [...Map.groupBy(items, dayKey)];
