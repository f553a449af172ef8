import type Electron from "electron";
import { guardRequests } from "./chromium/requests";
import { app } from "./electron/app";
import { BrowserWindow } from "./electron/browser-window";
import { clipboard } from "./electron/clipboard";
import { handleDownloads } from "./electron/downloads";
import { ipcMain } from "./electron/ipc-main";
import { Notification } from "./electron/notification";
import { ownSources } from "./electron/own-sources";
import { answerFromHandler, protocol, toAppUrl, toShownPolicy } from "./electron/protocol";
import { browser } from "./electron/runtime";
import { safeStorage } from "./electron/safe-storage";
import { screen } from "./electron/screen";
import { session } from "./electron/session";
import { shell } from "./electron/shell";
import { webContents } from "./electron/web-contents";

const POLICY_TAG = /<meta\s[^>]*content-security-policy[^>]*>/gi;

Object.assign(process, { type: "browser", defaultApp: true });

browser.events.on("start", (devtools) => {
  handleDownloads(devtools);
  guardRequests(devtools, ownSources, {
    startPage: browser.startPage.url,
    mayNavigate(frameId, url) {
      for (const { webContents } of BrowserWindow.getAllWindows()) {
        const allowed = webContents.mayNavigate(frameId, url);
        if (allowed !== null) return allowed;
      }
      return false;
    },
    answer: ({ url, method }) => answerFromHandler(toAppUrl(url), { method }),
    preparePage: (html) => html.replace(POLICY_TAG, toShownPolicy),
  });
});
browser.events.on("page-closed", BrowserWindow.targetClosed);
browser.events.on("end", (inOrder) => {
  if (inOrder) BrowserWindow.allClosed();
});

/** Requests of the main process itself: the browser's network is closed. */
const net = { fetch: globalThis.fetch } satisfies Pick<Electron.Net, "fetch">;

export {
  app,
  BrowserWindow,
  clipboard,
  ipcMain,
  Notification,
  net,
  protocol,
  safeStorage,
  screen,
  session,
  shell,
  webContents,
};
export default {
  app,
  BrowserWindow,
  clipboard,
  ipcMain,
  Notification,
  net,
  protocol,
  safeStorage,
  screen,
  session,
  shell,
  webContents,
};
