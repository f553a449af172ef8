/*
 * Builds the onboarding store, the notifier and their request handlers from the app context and
 * connects them. Presence messages reach the notifier through the shared listeners and may become
 * system notifications. A click on one brings up the main window and passes the notice's id to its
 * page, while a refused one draws attention to the window.
 */
import { IPC } from "@quillfield/validators/ipc";
import type { OnboardingFlags } from "@quillfield/validators/onboarding";
import { app, Notification } from "electron";
import { DEBUG_TOOLS_ENABLED, ENV_NAME } from "../../shared/environment";
import type { AppContext } from "../app-context";
import { createFileStorage } from "../core/key-file";
import { macModule } from "../core/mac-module";
import { notificationCapability, osNotificationSettingsUrl } from "../core/platform";
import { push } from "../core/push";
import { drawAttention } from "../core/window/draw-attention";
import { getMainWindow, showMainWindow } from "../core/window/main-window";
import { createNotificationPermission } from "./notification-permission";
import { mountOnboardingIpc } from "./onboarding-ipc";
import { createOnboardingStore } from "./onboarding-store";
import { mountOsNotificationsIpc } from "./os-notifications-ipc";
import { createOsNotifier, notificationOptions } from "./os-notifier";

/**
 * The environment's name is appended, so each environment has an identity of its own on Windows.
 */
const APP_ID = "app.quillfield.desktop";

/** The first run, and the notifications that it asks about. */
export function startOnboarding(context: AppContext): void {
  const { userData, platform, auth, sessionStore, analyticsConsent, presenceListeners } = context;
  // Windows shows no notification of an app without one.
  if (process.platform === "win32") app.setAppUserModelId(`${APP_ID}.${ENV_NAME}`);

  // Evaluated at each call, so the steps and the notifier follow the support that the system
  // reports at that moment.
  const capability = () => notificationCapability(platform, Notification.isSupported());
  const flags = (): OnboardingFlags => ({ notificationsPrimer: capability() === "available" });

  const store = createOnboardingStore({
    storage: createFileStorage(userData, "onboarding.json"),
    flags,
    // Any of them will do: the others may have been damaged along with the state.
    existingInstall: () =>
      analyticsConsent.read() !== null || auth.getCookie() !== "" || sessionStore.hasRuns(),
    resettable: [analyticsConsent],
  });
  // Comes before the handlers are mounted, so that the page finds the session already begun. A run
  // left at "warmUp" that still resolves to that step is stored as "welcome" with resumeFrom
  // "warmUp".
  store.beginSession();
  mountOnboardingIpc({ store, flags, platform, debugTools: DEBUG_TOOLS_ENABLED });

  const notifier = createOsNotifier({
    capability,
    // Without a window nothing is focused, so the notice goes to the system.
    isFocused: () => getMainWindow()?.isFocused() ?? false,
    create: (content) => new Notification(notificationOptions(platform.os, content)),
    onClick: showNotice,
    onFailed: () => drawAttention(getMainWindow()),
  });
  // Can be passed on its own, because it works through its closure and not through `this`.
  presenceListeners.add(notifier.handlePresenceMessage);
  mountOsNotificationsIpc({
    capability,
    permission: createNotificationPermission(platform, macModule("@quillfield/mac-notify")),
    notifier,
    osSettingsUrl: osNotificationSettingsUrl(platform.os),
  });
}

/** Shows the window, whose page opens what the notice speaks of. */
function showNotice(id: string): void {
  const window = showMainWindow();
  // Without a window there is no page to tell, and the click ends here.
  if (window) push(window, IPC.onboardingOnOsNotificationClicked, { id });
}
