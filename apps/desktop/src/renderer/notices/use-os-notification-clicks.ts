/*
 * Connects clicks on system notifications to places in the app. A click brings just an id, so the
 * hook remembers recent notifications from presence messages and looks the id up there.
 */
import { getApi, onPresenceMessage } from "@quillfield/app-state";
import type { Notification } from "@quillfield/validators/notifications";
import { OsNotificationClick } from "@quillfield/validators/onboarding";
import { useEffect } from "react";
import { routeDeepLink } from "../deep-links/route-deep-link";
import { linkOf } from "./link-of";

const RECENT_MAX = 20;

/** Opens what an operating system's notification was about when the user clicks it. */
export function useOsNotificationClicks(): void {
  useEffect(() => {
    const recent = new Map<string, Notification>();
    const stopListening = onPresenceMessage((message) => {
      if (message.type !== "notification") return;
      recent.set(message.notification.id, message.notification);
      // A Map iterates in insertion order, so the first key is the earliest one held: the 21st
      // distinct id pushes out the first.
      const [oldest] = recent.keys();
      if (recent.size > RECENT_MAX && oldest !== undefined) recent.delete(oldest);
    });
    const stopClicks = getApi().onboarding.onOsNotificationClicked((payload) => {
      // A payload that fails to parse and an id no longer held both end as undefined, and the
      // click then does nothing.
      const click = OsNotificationClick.safeParse(payload).data;
      const notification = click && recent.get(click.id);
      const link = notification && linkOf(notification);
      if (link) routeDeepLink(link);
    });
    return () => {
      stopListening();
      stopClicks();
    };
  }, []);
}
