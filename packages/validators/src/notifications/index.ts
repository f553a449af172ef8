import { z } from "zod";
import { boundedText, HttpsUrl, Id } from "../fields";
import { cleanName } from "../names";

export { isDurableKind, NOTIFICATION_KINDS } from "./notification-kinds";

export const NotificationLevel = z.enum(["info", "success", "warning", "critical"]);
export type NotificationLevel = z.infer<typeof NotificationLevel>;

export const NotificationAction = z.discriminatedUnion("kind", [
  z.object({ kind: z.literal("open_throwdown"), throwdownId: Id }),
  z.object({ kind: z.literal("open_url"), url: HttpsUrl }),
]);
export type NotificationAction = z.infer<typeof NotificationAction>;

export const Notification = z.object({
  /** The same notification can come live and through the feed: the id lets it show once. */
  id: Id,
  kind: Id,
  level: NotificationLevel,
  // It may name a race.
  title: boundedText(1, 200).overwrite(cleanName),
  body: boundedText(0, 2000)
    .nullish()
    .transform((body) => body ?? undefined)
    .optional(),
  createdAt: z.int(),
  data: z.unknown().optional(),
  action: NotificationAction.optional(),
});
export type Notification = z.infer<typeof Notification>;

export const NotificationRow = Notification.extend({
  readAt: z.int().nullable(),
});
export type NotificationRow = z.infer<typeof NotificationRow>;

export const NotificationMarkReadInput = z.object({ id: Id });
export type NotificationMarkReadInput = z.infer<typeof NotificationMarkReadInput>;

/** Whom the web service sends a notification to: nothing in this project uses it. */
export const NotificationAudience = z.discriminatedUnion("kind", [
  z.object({ kind: z.literal("users"), userIds: z.array(Id).min(1).max(5000) }),
  z.object({ kind: z.literal("all") }),
  z.object({ kind: z.literal("platform_admins") }),
  z.object({ kind: z.literal("org"), orgId: Id, adminsOnly: z.boolean().optional() }),
]);
export type NotificationAudience = z.infer<typeof NotificationAudience>;
