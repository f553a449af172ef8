import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import type { Notification } from "@quillfield/validators/notifications";
import { FEATURES } from "../features";

const links = new Map(FEATURES.flatMap(({ noticeLinks }) => Object.entries(noticeLinks ?? {})));

/** Whether the user is already at what a notification is about. */
export async function isInView(notification: Notification): Promise<boolean> {
  const answers = await Promise.all(FEATURES.map((feature) => feature.isInView?.(notification)));
  return answers.includes(true);
}

/** Where opening a notification leads; null for one that is only to be read. */
export const linkOf = (notification: Notification): DeepLinkRoute | null =>
  links.get(notification.kind)?.(notification) ?? null;
