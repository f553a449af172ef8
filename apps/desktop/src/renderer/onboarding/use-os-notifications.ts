import { createAnswerGuard, getApi } from "@quillfield/app-state";
import { NotificationsState, NotificationTestResult } from "@quillfield/validators/onboarding";
import { create } from "zustand";

interface OsNotifications extends NotificationsState {
  loaded: boolean;
  load: () => Promise<void>;
  /** Has the system ask the user, where it does such a thing. */
  request: () => Promise<void>;
  /** Shows a notification that says that they work. */
  confirm: () => Promise<void>;
  /** Asks for one test notification. Answers whether the system showed it. */
  test: () => Promise<boolean>;
  openOsSettings: () => Promise<void>;
}

/** What the operating system lets this app show. */
export const useOsNotifications = create<OsNotifications>()((set) => {
  const answers = createAnswerGuard();

  async function refresh(ask: () => Promise<NotificationsState>) {
    const isCurrent = answers.expect();
    try {
      const state = NotificationsState.parse(await ask());
      if (isCurrent()) set(state);
    } catch {
      // What was known before stays.
    }
    set({ loaded: true });
  }

  return {
    loaded: false,
    capability: "unsupported",
    permission: "unknown",
    canOpenOsSettings: false,

    load: () => refresh(() => getApi().onboarding.notifications()),
    request: () => refresh(() => getApi().onboarding.requestNotificationPermission()),
    confirm: () => refresh(() => getApi().onboarding.confirmNotifications()),
    async test() {
      const isCurrent = answers.expect();
      try {
        const answer = await getApi().onboarding.testNotification();
        const { state, shown } = NotificationTestResult.parse(answer);
        if (isCurrent()) set({ ...state, loaded: true });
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
  };
});
