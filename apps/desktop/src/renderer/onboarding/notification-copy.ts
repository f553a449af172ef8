/*
 * Holds the notification texts that differ by operating system and hands out the set for one of
 * them. The lookup goes straight from the platform's `os` value into a constant table, with no
 * state and no fallback.
 */
import type { DesktopOs, PlatformInfo } from "@quillfield/validators/onboarding";

interface NotificationCopy {
  settingsHowTo: string;
  osSettingsLabel: string;
  /**
   * Speaks of a notification that was just tried and did not appear, and ends by asking for
   * another try, so it only fits after such a failure.
   */
  testBlockedNote: string;
}

/**
 * The `Record` over `DesktopOs` makes the compiler demand an entry for each system, which is why
 * the lookup below can index without a default.
 */
const COPY: Readonly<Record<DesktopOs, NotificationCopy>> = {
  mac: {
    settingsHowTo:
      "Quillfield uses your Mac's notification settings. To turn notifications on or off, open System Settings → Notifications → Quillfield and switch Allow notifications.",
    osSettingsLabel: "Open System Settings",
    testBlockedNote:
      "macOS didn't show it. Allow notifications for Quillfield in System Settings, then try again.",
  },
  windows: {
    settingsHowTo:
      "Quillfield uses your Windows notification settings. To turn notifications on or off, open Settings → System → Notifications and find Quillfield in the list of apps.",
    osSettingsLabel: "Open Windows notification settings",
    testBlockedNote:
      "Windows didn't show it. Allow notifications for Quillfield in notification settings, and check that Do not disturb is off, then try again.",
  },
  linux: {
    settingsHowTo:
      "Quillfield uses your desktop's notification service. To turn notifications on or off, open your desktop's settings and look for Quillfield under Notifications.",
    osSettingsLabel: "Open system settings",
    testBlockedNote:
      "Your desktop's notification service didn't show it. Allow Quillfield to notify you in your desktop's settings, then try again.",
  },
};

/**
 * Hands out the table's own object and not a copy, so callers must treat it as read-only.
 */
export const notificationCopy = ({ os }: Pick<PlatformInfo, "os">): NotificationCopy => COPY[os];
