/*
 * Runs the main window against a fake Electron, whose windows record what they loaded and received
 * and whose events the tests emit by hand. It covers the life of the single window, its fullscreen
 * messages and the limits put on its page.
 */
import { IPC } from "@quillfield/validators/ipc";
import { afterEach, describe, expect, test, vi } from "vitest";
import { BrowserWindow, session, shell } from "../../../../test/electron";
import { ownPages } from "../own-pages";
import { createMainWindow, getMainWindow } from "./main-window";

const open = () => createMainWindow() as unknown as BrowserWindow;

/** Emits an event that can be prevented; answers whether it was. */
function isPrevented(source: NodeJS.EventEmitter, name: string, details: object = {}): boolean {
  const preventDefault = vi.fn();
  source.emit(name, { ...details, preventDefault });
  return preventDefault.mock.calls.length > 0;
}

describe("createMainWindow", () => {
  afterEach(() => {
    // The module under test keeps its window between tests; destroying it makes the next open()
    // build a new one.
    for (const window of BrowserWindow.getAllWindows()) window.destroy();
  });

  test("opens one window that fits the screen, and another once it was closed", () => {
    const window = open();
    // Both numbers are below the opening size of 1570 by 1000, so they come from the fake screen.
    expect(window.options).toMatchObject({
      title: "Quillfield — LOCAL",
      width: 1280,
      minHeight: 760,
    });
    expect(window.loaded).toBe(ownPages.url());
    expect(open()).toBe(window);
    expect(window.focused).toBe(true);
    window.destroy();
    expect(getMainWindow()).toBeNull();
    expect(open()).not.toBe(window);
  });

  test("tells its own page alone about every change of fullscreen", () => {
    const window = open();
    // A second window shows that the message goes to one page and isn't broadcast.
    const debugWindow = new BrowserWindow();
    window.setFullScreen(true);
    window.setFullScreen(false);
    expect(window.received).toEqual([
      [IPC.windowOnFullscreenChange, { fullscreen: true }],
      [IPC.windowOnFullscreenChange, { fullscreen: false }],
    ]);
    expect(debugWindow.received).toEqual([]);
  });

  test("holds the page in the app, without permissions or a title of its own", () => {
    const window = open();
    const { webContents } = window;
    const granted = vi.fn();
    session.askPermission(webContents, "media", granted);
    expect(granted).toHaveBeenCalledWith(false);
    expect(isPrevented(window, "page-title-updated")).toBe(true);
    expect(isPrevented(webContents, "will-attach-webview")).toBe(true);

    // The list of opened addresses is shared, so it is emptied before counting.
    shell.opened.length = 0;
    const web = "https://example.com/";
    expect(isPrevented(webContents, "will-navigate", { url: ownPages.url() })).toBe(false);
    expect(isPrevented(webContents, "will-navigate", { url: web })).toBe(true);
    expect(webContents.openWindow({ url: web })).toEqual({ action: "deny" });
    // One entry comes from the prevented navigation, the other from the denied pop-up.
    expect(shell.opened).toEqual([web, web]);

    const frame = (url: string) => isPrevented(webContents, "will-frame-navigate", { url });
    // The emitted event has no isMainFrame, so it counts as coming from a subframe.
    expect([frame("qf-game://one/"), frame(web)]).toEqual([false, true]);
    expect(shell.opened).toHaveLength(2);
  });
});
