import * as z from "zod";
import { HttpsUrl, Id } from "../fields";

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
  title: z.string().min(1).max(200),
  body: z.string().max(2000).optional(),
  createdAt: z.int(),
  data: z.unknown().optional(),
  action: NotificationAction.optional(),
});
export type Notification = z.infer<typeof Notification>;

export const NotificationRow = Notification.extend({
  body: z
    .string()
    .max(2000)
    .nullish()
    .transform((body) => body ?? undefined),
  readAt: z.int().nullable(),
});
export type NotificationRow = z.infer<typeof NotificationRow>;

export const NotificationMarkReadInput = z.object({ id: Id });
export type NotificationMarkReadInput = z.infer<typeof NotificationMarkReadInput>;
