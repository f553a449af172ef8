/*
 * Describes who is online and the messages about it, told apart by `type`: a roster carries a list
 * of users, a patch one user's state, and a notification travels in the same union.
 */
import { z } from "zod";
import { Notification } from "../notifications";

export const PresenceSnapshotResult = z.object({ online: z.array(z.string()) });
export type PresenceSnapshotResult = z.infer<typeof PresenceSnapshotResult>;

export const PresenceMessagePayload = z.discriminatedUnion("type", [
  z.object({ type: z.literal("roster"), online: z.array(z.string()) }),
  z.object({ type: z.literal("patch"), userId: z.string(), online: z.boolean() }),
  z.object({ type: z.literal("notification"), notification: Notification }),
]);
export type PresenceMessagePayload = z.infer<typeof PresenceMessagePayload>;
