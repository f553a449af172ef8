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

/** A race is announced at most so long before its start. */
const RACE_NOTICE_MS = 5 * 60_000;
const raceNotices = new Map<string, ReturnType<typeof setTimeout>>();

/** One notice for each race, the latest, and none once the race has begun. */
function raceNoticeId(throwdownId: string): string {
  const id = `race-${throwdownId}`;
  clearTimeout(raceNotices.get(id));
  // The toast's own clock stands still while nobody looks at the window.
  const takeDown = () => {
    raceNotices.delete(id);
    toast.dismiss(id);
  };
  raceNotices.set(id, setTimeout(takeDown, RACE_NOTICE_MS));
  return id;
}

/** Toasts a live notification. One that the user can act on stays while it is true, and asks for attention. */
export function show(notification: Notification): void {
  const { id, level, title, body, action } = notification;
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
    id: action?.kind === "open_throwdown" ? raceNoticeId(action.throwdownId) : id,
    action: {
      label: action?.kind === "open_throwdown" ? "Join now" : "Open",
      onClick: () => routeDeepLink(link),
    },
  });
}
