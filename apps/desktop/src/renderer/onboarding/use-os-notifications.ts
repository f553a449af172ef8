import { getApi } from "@quillfield/app-state";
import { NotificationsState, NotificationTestResult } from "@quillfield/validators/onboarding";
import { create } from "zustand";

interface OsNotifications extends NotificationsState {
  loaded: boolean;
  load: () => Promise<void>;
  /** Asks for one test notification. Answers whether the system showed it. */
  test: () => Promise<boolean>;
  openOsSettings: () => Promise<void>;
}

/** What the operating system lets this app show. */
export const useOsNotifications = create<OsNotifications>()((set) => ({
  loaded: false,
  capability: "unsupported",
  permission: "unknown",
  canOpenOsSettings: false,

  async load() {
    try {
      set(NotificationsState.parse(await getApi().onboarding.notifications()));
    } catch {
      // What was known before stays.
    }
    set({ loaded: true });
  },
  async test() {
    try {
      const answer = await getApi().onboarding.testNotification();
      const { state, shown } = NotificationTestResult.parse(answer);
      set({ ...state, loaded: true });
      return shown;
    } catch {
      return false;
    }
  },
  async openOsSettings() {
    try {
      await getApi().onboarding.openOsNotificationSettings();
    } catch {
      // The text above the button says where to find them.
    }
  },
}));
