import { getApi } from "@quillfield/app-state";
import { toast } from "@quillfield/design-system";
import type { Notification, NotificationLevel } from "@quillfield/validators/notifications";
import { routeDeepLink } from "../deep-links/route-deep-link";
import { isInView, linkOf } from "./link-of";

const TOASTER = {
  info: toast.info,
  success: toast.success,
  warning: toast.warning,
  critical: toast.error,
} satisfies Record<NotificationLevel, unknown>;

/** A race is announced at most so long before its start. */
const RACE_NOTICE_MS = 5 * 60_000;
const raceNotices = new Map<string, ReturnType<typeof setTimeout>>();

const raceNoticeId = (throwdownId: string) => `race-${throwdownId}`;

export function dismissRaceNotice(throwdownId: string): void {
  const id = raceNoticeId(throwdownId);
  clearTimeout(raceNotices.get(id));
  if (raceNotices.delete(id)) toast.dismiss(id);
}

/** One notice for each race, the latest, and none once the race has begun. */
function keepRaceNotice(throwdownId: string): string {
  const id = raceNoticeId(throwdownId);
  clearTimeout(raceNotices.get(id));
  // The toast's own clock stands still while nobody looks at the window.
  raceNotices.set(id, setTimeout(dismissRaceNotice, RACE_NOTICE_MS, throwdownId));
  return id;
}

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
  if (await isInView(notification)) return;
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
