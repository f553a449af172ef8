import { TrackingStatus } from "@quillfield/validators/analytics";
import type { DesktopOs, PlatformInfo } from "@quillfield/validators/onboarding";
import type { PermissionModule } from "../core/mac-module";

export type TrackingAuthority = ReturnType<typeof createTrackingAuthority>;

/**
 * The system's word on tracking, which outranks the user's answer here. It is heard in builds of
 * the Mac App Store alone, and nothing is remembered: it may change in the system's settings.
 */
export function createTrackingAuthority({ channel }: PlatformInfo, native: PermissionModule) {
  const applies = channel === "mac-app-store";

  function status(): TrackingStatus {
    if (!applies) return "unavailable";
    try {
      return toStatus(native.status());
    } catch {
      return "unavailable";
    }
  }

  return {
    status,
    /** Has the system ask the user. */
    async request(): Promise<TrackingStatus> {
      if (!applies) return "unavailable";
      try {
        return toStatus(await native.request());
      } catch {
        return "unavailable";
      }
    },
    allows: () => !applies || status() === "authorized",
  };
}

const toStatus = (answer: unknown): TrackingStatus =>
  TrackingStatus.safeParse(answer).data ?? "unavailable";

export const trackingSettingsUrl = (os: DesktopOs): string | null =>
  os === "mac"
    ? "x-apple.systempreferences:com.apple.preference.security?Privacy_UserTracking"
    : null;
