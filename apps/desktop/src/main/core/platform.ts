/*
 * Works out which OS a build counts as, which channel it came through and whether that is a store,
 * from facts the caller hands in. The resulting record then decides about notifications, and its
 * OS picks the address of the system's notification settings.
 */
import type {
  DesktopOs,
  DistributionChannel,
  NotificationCapability,
  PlatformInfo,
} from "@quillfield/validators/onboarding";

const STORE_CHANNELS: ReadonlySet<DistributionChannel> = new Set([
  "mac-app-store",
  "windows-store",
  "linux-snap",
]);

interface Build {
  platform: string;
  isMacAppStore: boolean;
  isWindowsStore: boolean;
  isPackaged: boolean;
  environment: Readonly<Record<string, string | undefined>>;
}

export function detectDistribution(build: Build): PlatformInfo {
  const os = osOf(build.platform);
  // Store flags don't count in an unpackaged build: it is "development", hence never a store
  // build.
  const channel = build.isPackaged ? channelOf(os, build) : "development";
  return { os, channel, storeBuild: STORE_CHANNELS.has(channel) };
}

function osOf(platform: string): DesktopOs {
  if (platform === "darwin") return "mac";
  // Whatever is neither macOS nor Windows counts as Linux, "freebsd" too.
  return platform === "win32" ? "windows" : "linux";
}

function channelOf(os: DesktopOs, build: Build): DistributionChannel {
  if (os === "mac") return build.isMacAppStore ? "mac-app-store" : "mac-direct";
  if (os === "windows") return build.isWindowsStore ? "windows-store" : "windows-direct";
  // The first variable that isn't empty wins: with `SNAP` "", `FLATPAK_ID` "f" and `APPIMAGE` "a",
  // the answer is "linux-flatpak".
  if (build.environment.SNAP) return "linux-snap";
  if (build.environment.FLATPAK_ID) return "linux-flatpak";
  return build.environment.APPIMAGE ? "linux-appimage" : "linux-other";
}

/** Whether this build may post OS notifications: macOS takes none from an unsigned one. */
export function notificationCapability(
  { channel }: PlatformInfo,
  isSupported: boolean,
): NotificationCapability {
  if (!isSupported) return "unsupported";
  return channel === "mac-direct" ? "unsigned" : "available";
}

const NOTIFICATION_SETTINGS: Record<DesktopOs, string | null> = {
  mac: "x-apple.systempreferences:com.apple.Notifications-Settings.extension",
  windows: "ms-settings:notifications",
  linux: null,
};

/**
 * Null on Linux, where there is no address to open.
 */
export function osNotificationSettingsUrl(os: DesktopOs): string | null {
  return NOTIFICATION_SETTINGS[os];
}
