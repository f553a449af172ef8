import type { DeepLinkRoute } from "@quillfield/validators/deep-links";
import type { Notification } from "@quillfield/validators/notifications";
import { FEATURES } from "../features";

const links = new Map(FEATURES.flatMap(({ noticeLinks }) => Object.entries(noticeLinks ?? {})));

/** Where opening a notification leads; null for one that is only to be read. */
export const linkOf = (notification: Notification): DeepLinkRoute | null =>
  links.get(notification.kind)?.(notification) ?? null;
