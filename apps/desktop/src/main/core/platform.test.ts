/*
 * Checks how facts about a build turn into an OS, a channel and a store flag, and what the channel
 * means for notifications. Everything is passed in, so each platform can be tested on any machine.
 */
import { describe, expect, test } from "vitest";
import { detectDistribution, notificationCapability } from "./platform";

/**
 * A packaged Linux build without any markers; each case overrides only the facts it is about.
 */
const build = {
  platform: "linux",
  isMacAppStore: false,
  isWindowsStore: false,
  isPackaged: true,
  environment: {},
};

describe("detectDistribution", () => {
  // The first row shows that an unpackaged build is "development" even with the store flag set. An
  // empty `SNAP` counts as unset, and Flatpak then wins over AppImage.
  test.each([
    [{ platform: "darwin", isMacAppStore: true, isPackaged: false }, "mac", "development", false],
    [{ platform: "darwin", isMacAppStore: true }, "mac", "mac-app-store", true],
    [{ platform: "darwin" }, "mac", "mac-direct", false],
    [{ platform: "win32", isWindowsStore: true }, "windows", "windows-store", true],
    [{ platform: "win32" }, "windows", "windows-direct", false],
    [{ environment: { SNAP: "/s", FLATPAK_ID: "f" } }, "linux", "linux-snap", true],
    [
      { environment: { SNAP: "", FLATPAK_ID: "f", APPIMAGE: "a" } },
      "linux",
      "linux-flatpak",
      false,
    ],
    [{ environment: { APPIMAGE: "a" } }, "linux", "linux-appimage", false],
    [{ platform: "freebsd" }, "linux", "linux-other", false],
  ])("%j", (facts, os, channel, storeBuild) => {
    expect(detectDistribution({ ...build, ...facts })).toEqual({ os, channel, storeBuild });
  });
});

test("only a directly distributed macOS build is held back from posting notifications", () => {
  const direct = detectDistribution({ ...build, platform: "darwin" });
  const store = detectDistribution({ ...build, platform: "darwin", isMacAppStore: true });
  expect(notificationCapability(direct, true)).toBe("unsigned");
  expect(notificationCapability(store, true)).toBe("available");
  // Missing support outweighs the channel, even for a store build.
  expect(notificationCapability(store, false)).toBe("unsupported");
});
