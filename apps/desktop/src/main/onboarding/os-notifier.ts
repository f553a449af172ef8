import {
  type DesktopOs,
  NOTIFICATION_KIND_CATEGORY,
  type NotificationCapability,
} from "@quillfield/validators/onboarding";
import type { PresenceMessagePayload } from "@quillfield/validators/presence";
import type { Notification, NotificationConstructorOptions } from "electron";
import { trimBody } from "./trim-body";

/** How long the system gets to refuse a notice before it counts as shown. */
const POST_SETTLE_MS = 500;
const MAC_NOTIFICATION_SOUND = "Glass";

interface NoticeContent {
  title: string;
  body: string;
}

const CONFIRMATION: NoticeContent = {
  title: "Notifications are ready",
  body: "We'll let you know when a race you joined is about to start.",
};
const TEST: NoticeContent = {
  title: "Test notification",
  body: "If you can see this, notifications are working.",
};

export type OsNotifier = ReturnType<typeof createOsNotifier>;

/** Shows what can't wait for the user to come back to the window, and two notices of its own. */
export function createOsNotifier(options: {
  capability: () => NotificationCapability;
  isFocused: () => boolean;
  create: (content: NoticeContent) => Notification;
  onClick: (id: string) => void;
  onFailed: () => void;
}) {
  const { capability, isFocused, create, onClick, onFailed } = options;
  /** A notification that nobody holds is collected, and its click is lost. */
  const held = new Set<Notification>();

  function createHeld(content: NoticeContent): Notification {
    const notification = create(content);
    held.add(notification);
    const release = () => void held.delete(notification);
    notification.once("click", release);
    notification.once("close", release);
    notification.once("failed", release);
    return notification;
  }

  /** Answers whether the system has taken it. */
  async function post(content: NoticeContent): Promise<boolean> {
    if (capability() !== "available") return false;
    const notification = createHeld(content);
    return new Promise((resolve) => {
      const timer = setTimeout(resolve, POST_SETTLE_MS, true);
      const settle = (isShown: boolean) => () => {
        clearTimeout(timer);
        resolve(isShown);
      };
      notification.once("show", settle(true));
      notification.once("failed", settle(false));
      notification.show();
    });
  }

  return {
    showConfirmation: () => post(CONFIRMATION),
    showTest: () => post(TEST),

    /** Answers whether the message has become a notification of the system. */
    handlePresenceMessage(message: PresenceMessagePayload): boolean {
      if (message.type !== "notification") return false;
      const { id, kind, title, body = "" } = message.notification;
      // In a focused window the user sees the app's own notice.
      const isWanted = Object.hasOwn(NOTIFICATION_KIND_CATEGORY, kind) && !isFocused();
      if (!isWanted || capability() !== "available") return false;
      const notification = createHeld({ title, body: trimBody(body) });
      notification.once("click", () => onClick(id));
      notification.once("failed", onFailed);
      notification.show();
      return true;
    },
  };
}

export const notificationOptions = (
  os: DesktopOs,
  { title, body }: NoticeContent,
): NotificationConstructorOptions => ({
  title,
  body,
  silent: false,
  ...(os === "mac" && { sound: MAC_NOTIFICATION_SOUND }),
});
