/*
 * Holds the per-system wording and card shape for the notifications step. The screen picks one
 * entry by the platform's `os`, then chooses between its notes by the current permission, while
 * the sample cards take only the radius from the same entry. Nothing here changes at run time.
 */
import type { DesktopOs, PlatformInfo } from "@quillfield/validators/onboarding";

export interface NotificationCopy {
  /** For a user who was not asked yet. */
  primerNote: string;
  /**
   * Shown while the permission is "denied". The mac and Windows texts promise that the screen
   * updates by itself, which holds because `NotificationsScreen` loads the permission again when
   * the window gets the focus. Keep the two in step.
   */
  blockedNote: string;
  settingsHowTo: string;
  /**
   * Labels the button that replaces "Turn on notifications" after a refusal, and is seen only if
   * the system's settings can be opened from the app.
   */
  osSettingsLabel: string;
  testBlockedNote: string;
  /** The corners of the system's own notifications. */
  cardRadius: string;
}

/**
 * `cardRadius` goes unchanged into an inline style, so each value needs its CSS unit. A system
 * added to `DesktopOs` won't compile until it has a full entry here.
 */
const COPY: Readonly<Record<DesktopOs, NotificationCopy>> = {
  mac: {
    primerNote:
      "macOS may ask for permission the first time. Change this any time in System Settings.",
    blockedNote:
      "Notifications are turned off for Quillfield. Allow them in System Settings → Notifications, then come back — this screen updates by itself. In-app notices still work.",
    cardRadius: "18px",
    settingsHowTo:
      "Quillfield uses your Mac's notification settings. To turn notifications on or off, open System Settings → Notifications → Quillfield and switch Allow notifications.",
    osSettingsLabel: "Open System Settings",
    testBlockedNote:
      "macOS didn't show it. Allow notifications for Quillfield in System Settings, then try again.",
  },
  windows: {
    primerNote:
      "Windows shows these in the corner of your screen and keeps them in the notification centre. Change this any time in Windows Settings.",
    blockedNote:
      "Notifications are turned off for Quillfield. Allow them in Windows notification settings, then come back — this screen updates by itself. In-app notices still work.",
    cardRadius: "8px",
    settingsHowTo:
      "Quillfield uses your Windows notification settings. To turn notifications on or off, open Settings → System → Notifications and find Quillfield in the list of apps.",
    osSettingsLabel: "Open Windows notification settings",
    testBlockedNote:
      "Windows didn't show it. Allow notifications for Quillfield in notification settings, and check that Do not disturb is off, then try again.",
  },
  linux: {
    primerNote:
      "Shown by your desktop's notification service. Change this any time in your desktop's settings.",
    blockedNote:
      "Your desktop's notification service is holding these back. Allow Quillfield to notify you there, then come back. In-app notices still work.",
    cardRadius: "14px",
    settingsHowTo:
      "Quillfield uses your desktop's notification service. To turn notifications on or off, open your desktop's settings and look for Quillfield under Notifications.",
    osSettingsLabel: "Open system settings",
    testBlockedNote:
      "Your desktop's notification service didn't show it. Allow Quillfield to notify you in your desktop's settings, then try again.",
  },
};

/**
 * Needs only `os`, so a caller may pass a whole `PlatformInfo` or just that field.
 */
export const notificationCopy = ({ os }: Pick<PlatformInfo, "os">): NotificationCopy => COPY[os];
