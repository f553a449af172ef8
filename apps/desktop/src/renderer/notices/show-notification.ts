import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { Notification, NotificationLevel } from "@quillfield/validators/notifications";
import { routeDeepLink } from "../deep-links/route-deep-link";
import { linkOf } from "./link-of";

const TOASTER = {
  info: toast.info,
  success: toast.success,
  warning: toast.warning,
  critical: toast.error,
} satisfies Record<NotificationLevel, unknown>;

/** Toasts a live notification. One that the user can act on stays, and asks for attention. */
export function show(notification: Notification): void {
  const { level, title, body, action } = notification;
  const link = linkOf(notification);
  if (!link) {
    TOASTER[level](title, { description: body });
    return;
  }
  getApi()
    .notifications.attention()
    .catch(() => {});
  TOASTER[level](title, {
    description: body,
    duration: Number.POSITIVE_INFINITY,
    action: {
      label: action?.kind === "open_throwdown" ? "Join now" : "Open",
      onClick: () => routeDeepLink(link),
    },
  });
}
