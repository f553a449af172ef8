/*
 * Turns a live notification into a toast, with the link deciding how. Without one, a plain toast
 * is shown and the function ends; with one, the app asks for attention and shows a lasting toast,
 * unless the subject is already in view.
 */
import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { Notification, NotificationLevel } from "@quillfield/validators/notifications";
import { routeDeepLink } from "../deep-links/route-deep-link";
import { isInView, linkOf } from "./link-of";
import { keepRaceNotice } from "./race-notice";

const TOASTER = {
  info: toast.info,
  success: toast.success,
  warning: toast.warning,
  critical: toast.error,
} satisfies Record<NotificationLevel, unknown>;

/** Toasts a live notification. One that the user can act on stays while it is true, and asks for attention. */
export async function show(notification: Notification): Promise<void> {
  const { id, level, title, body, action } = notification;
  const link = linkOf(notification);
  if (!link) {
    TOASTER[level](title, { description: body });
    return;
  }
  getApi()
    .notifications.attention()
    .catch(() => {});
  // Attention has been requested by now, so being in view spares the user the toast alone.
  if (await isInView(notification)) return;
  // Calling keepRaceNotice here also starts the timer that later dismisses the toast under the
  // same id, "race-x" for throwdown "x".
  TOASTER[level](title, {
    description: body,
    duration: Number.POSITIVE_INFINITY,
    id: action?.kind === "open_throwdown" ? keepRaceNotice(action.throwdownId) : id,
    action: {
      label: action?.kind === "open_throwdown" ? "Join now" : "Open",
      onClick: () => routeDeepLink(link),
    },
  });
}
