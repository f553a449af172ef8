import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import type { Notification } from "@quillfield/validators/notifications";
import { FEATURES } from "../features";

const notices = new Map(FEATURES.flatMap(({ notices = {} }) => Object.entries(notices)));

/** Where opening a notification leads; null for one that is only to be read. */
export const linkOf = (notification: Notification): DeepLinkRoute | null =>
  notices.get(notification.kind)?.linkOf(notification) ?? null;

/** Whether the user is already at what a notification is about. */
export const isInView = async (notification: Notification): Promise<boolean> =>
  (await notices.get(notification.kind)?.isInView?.(notification)) ?? false;
