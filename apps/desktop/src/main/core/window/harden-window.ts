/*
 * Holds what a window needs before it shows a page: the preferences for its creation, then the
 * handlers that confine it, then the loading itself. The navigation rules are built once from the
 * app's own pages and shared by all windows. Web addresses that the page tries to reach go to the
 * system browser instead.
 */
import { join } from "node:path";
import type { BrowserWindow, WebPreferences } from "electron";
import { ownPages } from "../own-pages";
import { installBadgeDownloadHandler } from "./badge-downloads";
import { createNavigationRules } from "./navigation";
import { openExternalSafely } from "./open-external";

const { isAllowedInternalNavigation, isAllowedFrameNavigation } = createNavigationRules(ownPages);

/** The page settings of every window of the app. */
export function secureWebPreferences(): WebPreferences {
  return {
    preload: join(import.meta.dirname, "../bridge/bridge.js"),
    contextIsolation: true,
    sandbox: true,
    nodeIntegration: false,
    nodeIntegrationInWorker: false,
    nodeIntegrationInSubFrames: false,
    webSecurity: true,
    allowRunningInsecureContent: false,
    experimentalFeatures: false,
    spellcheck: false,
  };
}

/** Keeps a window on the app's own pages, without permissions, pop-ups or a title of the page's. */
export function hardenWindow(window: BrowserWindow): void {
  const { webContents } = window;
  const { session } = webContents;

  // Electron asks through two ways: a request waits for an answer, a check wants one at once. Both
  // refuse.
  session.setPermissionRequestHandler((_contents, _permission, answer) => answer(false));
  session.setPermissionCheckHandler(() => false);
  installBadgeDownloadHandler(session);
  webContents.setWebRTCIPHandlingPolicy("disable_non_proxied_udp");

  webContents.setWindowOpenHandler(({ url }) => {
    openExternalSafely(url);
    return { action: "deny" };
  });
  webContents.on("will-navigate", (event) => {
    if (isAllowedInternalNavigation(event.url)) return;
    event.preventDefault();
    openExternalSafely(event.url);
  });
  webContents.on("will-frame-navigate", (event) => {
    // This event also fires for the main frame, which will-navigate above already handles. A
    // refused frame is stopped without opening the browser.
    if (!event.isMainFrame && !isAllowedFrameNavigation(event.url)) event.preventDefault();
  });
  webContents.on("will-attach-webview", (event) => event.preventDefault());
  // Without this, the page's title element would replace the title given at creation.
  window.on("page-title-updated", (event) => event.preventDefault());
}

/** Loads the app's page; its hash tells which window it is for. */
export function loadRenderer(window: BrowserWindow, hash?: string): void {
  window.loadURL(ownPages.url(hash)).catch((error: unknown) => {
    console.error("[main] could not load the page", error);
  });
}
