/*
 * Answers the page's questions about system notifications and carries out what it asks for. The
 * permission request, the confirmation and the test share one slot, so they never overlap: a call
 * that comes during another waits for that one and starts nothing itself. Their replies carry a
 * state read after the slot has settled, so an answer just given to the permission question is
 * already in it.
 */
import { IPC } from "@quillfield/validators/ipc";
import type {
  NotificationCapability,
  NotificationPermission,
  NotificationsState,
} from "@quillfield/validators/onboarding";
import { handleMainWindowRequest, handleRequest } from "../core/handle";
import { openSystemSettings } from "../core/window/open-external";
import type { NotificationPermissionReader } from "./notification-permission";
import type { OsNotifier } from "./os-notifier";

/** Nothing here shows a notice of the page's choosing: the texts and the settings page are fixed. */
export function mountOsNotificationsIpc(deps: {
  capability: () => NotificationCapability;
  permission: NotificationPermissionReader;
  notifier: Pick<OsNotifier, "showConfirmation" | "showTest">;
  osSettingsUrl: string | null;
}): void {
  const { capability, permission, notifier, osSettingsUrl } = deps;
  const exclusively = createSlot();

  const state = async (): Promise<NotificationsState> => ({
    capability: capability(),
    permission: await permission.status(),
    canOpenOsSettings: osSettingsUrl !== null,
  });

  handleRequest(IPC.onboardingNotifications, state);

  handleMainWindowRequest(IPC.onboardingRequestNotificationPermission, state, async () => {
    await exclusively(async () => {
      await permission.request();
      // This value reaches a test call that came while the question was open: it then reports
      // shown as false, as no notice was posted.
      return false;
    });
    return state();
  });

  handleMainWindowRequest(IPC.onboardingConfirmNotifications, state, async () => {
    await exclusively(async () => {
      // Reads the permission without asking for it, so a status of "not-determined" posts nothing.
      const mayShow = allowsNotices(await permission.status());
      return mayShow && notifier.showConfirmation();
    });
    return state();
  });

  handleMainWindowRequest(
    IPC.onboardingTestNotification,
    async () => ({ state: await state(), shown: false }),
    async () => {
      const shown = await exclusively(async () => {
        const status = await permission.status();
        // Only an undecided permission raises the question. "not-determined" answered with
        // "granted" goes on to the notice; "denied" skips both.
        const answer = status === "not-determined" ? await permission.request() : status;
        return allowsNotices(answer) && notifier.showTest();
      });
      return { state: await state(), shown };
    },
  );

  handleMainWindowRequest(
    IPC.onboardingOpenOsNotificationSettings,
    () => {},
    () => openSystemSettings(osSettingsUrl),
  );
}

/** A system that doesn't tell may well show them. */
const allowsNotices = (permission: NotificationPermission): boolean =>
  permission === "granted" || permission === "unknown";

/** Runs one action at a time: whoever comes meanwhile shares its result and starts nothing. */
function createSlot() {
  let running: Promise<boolean> | null = null;
  return (action: () => Promise<boolean>): Promise<boolean> => {
    // A rejection becomes false before it is shared, so no caller of the slot has to handle
    // another one's error.
    running ??= action()
      .catch(() => false)
      .finally(() => {
        running = null;
      });
    return running;
  };
}
