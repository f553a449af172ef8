/*
 * Turns the raw facts about the machine into the device fields of a request. A platform without a
 * known counterpart, such as freebsd, is told as Linux, and a display of 1280.4 by 720 becomes
 * 1280x720.
 */
import { OperatingSystem, osFromNodePlatform } from "@quillfield/analytics/vocabulary";

const OS_NAMES: Readonly<Record<OperatingSystem, string>> = {
  macos: "MacOS",
  windows: "Windows",
  linux: "Linux",
};

export type DeviceDescription = ReturnType<typeof describeDevice>;

/** What every request tells about the machine. */
export function describeDevice(machine: {
  platform: string;
  osVersion: string;
  locale: string;
  displaySize: { width: number; height: number };
}) {
  const { platform, osVersion, locale, displaySize } = machine;
  return {
    category: "desktop",
    operating_system: OS_NAMES[osFromNodePlatform(platform) ?? OperatingSystem.Linux],
    operating_system_version: osVersion,
    language: locale,
    screen_resolution: `${Math.round(displaySize.width)}x${Math.round(displaySize.height)}`,
  };
}
