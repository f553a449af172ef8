import {
  type Notification,
  NotificationAction,
  NotificationLevel,
} from "@quillfield/validators/notifications";
import type { PresenceMessagePayload } from "@quillfield/validators/presence";
import { z } from "zod";
import { parseJson } from "../core/parse-json";

const Text = z.string().min(1);

// Looser than the pages' own check, so that a notice too long for them still reaches the system's
// notifications, which cut it.
const LiveNotification = z
  .object({
    id: Text,
    kind: Text,
    level: NotificationLevel,
    title: Text,
    createdAt: z.number(),
    body: z.unknown().optional(),
    data: z.unknown().optional(),
    action: NotificationAction.optional(),
  })
  .transform(
    ({ body, data, action, ...notification }): Notification => ({
      ...notification,
      ...(typeof body === "string" && { body }),
      ...(data !== undefined && { data }),
      ...(action && { action }),
    }),
  );

const PresenceFrame = z.discriminatedUnion("type", [
  z.object({ type: z.literal("roster"), online: z.array(z.string()) }),
  z.object({ type: z.literal("patch"), userId: z.string(), online: z.boolean() }),
  z.object({ type: z.literal("notification"), notification: LiveNotification }),
]);

/** What a frame of the presence socket tells; null when it makes no sense. */
export const parsePresenceServerMessage = (text: string): PresenceMessagePayload | null =>
  PresenceFrame.safeParse(parseJson(text)).data ?? null;
