import { guardRequests } from "./chromium/requests";
import * as electron from "./electron";
import { handleDownloads } from "./electron/downloads";
import { answerFromHandler, toAppUrl, toShownPolicy } from "./electron/protocol";
import { browser, ownSources } from "./electron/runtime";
import { readSystemVersion } from "./system/system-version";

const POLICY_TAG = /<meta\s[^>]*content-security-policy[^>]*>/gi;

const { app, BrowserWindow } = electron;

Object.assign(process, {
  type: "browser",
  defaultApp: true,
  getSystemVersion: readSystemVersion,
});

browser.events.on("start", (devtools) => {
  handleDownloads(devtools);
  guardRequests(devtools, ownSources, {
    startPage: browser.startPage.url,
    async mayNavigate(frameId, url) {
      const searches = BrowserWindow.getAllWindows().map(async ({ webContents }) =>
        (await webContents.hasFrame(frameId)) ? webContents : Promise.reject(new Error("not here")),
      );
      const owner = await Promise.any(searches).catch(() => null);
      return owner?.mayNavigate(frameId, url) ?? false;
    },
    answer: ({ url, method }) => answerFromHandler(toAppUrl(url), { method }),
    preparePage: (html) => html.replace(POLICY_TAG, toShownPolicy),
  });
});
browser.events.on("page-closed", BrowserWindow.targetClosed);
browser.events.on("end", (inOrder) => {
  if (inOrder) BrowserWindow.allClosed();
  // There it ends only when the user quits it: the app has nothing left to be seen by.
  if (inOrder && process.platform === "darwin") app.quit();
});

/**
 * On macOS, an app lives on without a window until it is opened again: by another start, or in the
 * Dock, where it has its browser's icon. The browser then opens a window of its own.
 */
function activate() {
  if (process.platform !== "darwin") return;
  app.emit("activate", {}, BrowserWindow.getAllWindows().length > 0);
}
app.on("second-instance", activate);
browser.events.on("stray-window", activate);

export * from "./electron";
export default electron;
