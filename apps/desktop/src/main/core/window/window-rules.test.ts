/*
 * Tests the window helpers one by one, apart from the main window: which addresses a page or frame
 * may go to, which reach the system browser, which downloads count as badge images and where they
 * are saved, and how the wait for fullscreen ends. Fake timers and a fake Electron stand in for
 * the clock, the windows and the shell.
 */
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { BrowserWindow, shell } from "../../../../test/electron";
import { createAppPages } from "../app-pages";
import { badgeImageSavePath, isBadgeImageDownload } from "./badge-downloads";
import { awaitFullscreenTransition } from "./fullscreen";
import { createNavigationRules } from "./navigation";
import { openExternalSafely } from "./open-external";

describe("createNavigationRules", () => {
  // One page address serves both rule sets, so the table shows what a development server adds: its
  // own origin, while the packaged page stays allowed.
  const packagedPage = pathToFileURL("/app/renderer/index.html");
  const packaged = createNavigationRules(createAppPages({ packagedPage }));
  const development = createNavigationRules(
    createAppPages({ packagedPage, devServer: "http://localhost:5173/" }),
  );

  test.each([
    [`${packagedPage}#debug`, true, true],
    [new URL("other.html", packagedPage).href, false, false],
    [`file://server${packagedPage.pathname}`, false, false],
    ["http://localhost:5173/page", false, true],
    ["http://localhost:5174/", false, false],
    ["http://localhost:5173.evil.test/", false, false],
    ["qf-game://one/index.html", false, false],
    ["nonsense", false, false],
  ])("%s: packaged %s, with a development server %s", (url, whenPackaged, whenDeveloping) => {
    // Only the internal rule is asked here, so the game address is refused; the test for frames
    // below allows it.
    expect(packaged.isAllowedInternalNavigation(url)).toBe(whenPackaged);
    expect(development.isAllowedInternalNavigation(url)).toBe(whenDeveloping);
  });

  test.runIf(process.platform === "win32")("knows its page by either case of the drive", () => {
    // Drive letters have no case on Windows, yet URLs compare as text, so c: and C: must be made
    // to match.
    const pages = createAppPages({ packagedPage: pathToFileURL("c:/app/index.html") });
    expect(pages.owns("file:///C:/app/index.html")).toBe(true);
    expect(pages.owns("file:///D:/app/index.html")).toBe(false);
  });

  test("lets frames show games, but no web page", () => {
    expect(packaged.isAllowedFrameNavigation("qf-game://one/index.html")).toBe(true);
    expect(packaged.isAllowedFrameNavigation("https://example.com/")).toBe(false);
  });
});

test("openExternalSafely opens web addresses alone", () => {
  for (const url of ["https://example.com", "mailto:a@b.c", "file:///etc/passwd", "nonsense"]) {
    openExternalSafely(url);
  }
  // The slash at the end shows that the parsed address is passed on, not the text as given.
  expect(shell.opened).toEqual(["https://example.com/"]);
});

describe("badge downloads", () => {
  const name = "quillfield-badge-first-steps-1200x630.png";

  test.each([
    ["blob:file:///1", name, true],
    ["https://example.com/", name, false],
    ["blob:file:///1", "quillfield-badge-../x-1200x630.png", false],
    ["blob:file:///1", "report.pdf", false],
  ])("%s as %s: %s", (url, fileName, expected) => {
    const item = { getURL: () => url, getFilename: () => fileName };
    expect(isBadgeImageDownload(item)).toBe(expected);
  });

  test("never replaces a file", () => {
    const taken = new Set<string>();
    const save = () => {
      // The set takes the place of the disk check. The second save finds "a.png" taken and gets "
      // (2)"; the third passes over both.
      const path = badgeImageSavePath("/downloads", "a.png", (candidate) => taken.has(candidate));
      taken.add(path);
      return path;
    };
    expect([save(), save(), save()]).toEqual(
      ["a.png", "a (2).png", "a (3).png"].map((file) => join("/downloads", file)),
    );
  });
});

describe("awaitFullscreenTransition", () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  test("answers when the window reports the change", async () => {
    const window = new BrowserWindow();
    // The wait has to begin before the change, since a window already in the wanted state is
    // answered at once and no listener is tested.
    const settled = awaitFullscreenTransition(window as never, true);
    window.setFullScreen(true);
    expect(await settled).toBe(true);
    // Neither the listener nor the timer may outlive the answer.
    expect([window.listenerCount("enter-full-screen"), vi.getTimerCount()]).toEqual([0, 0]);
  });

  test("answers the state of the moment when the window never reports it", async () => {
    const window = new BrowserWindow();
    // Set directly, so that no event is emitted and only the timer can end the wait.
    window.fullscreen = true;
    const settled = awaitFullscreenTransition(window as never, false);
    await vi.advanceTimersByTimeAsync(2_000);
    // The window was asked to leave fullscreen but is still in it, so the answer is true, not the
    // wanted false.
    expect(await settled).toBe(true);
    expect(window.listenerCount("leave-full-screen")).toBe(0);
  });
});
