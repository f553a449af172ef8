/*
 * Opens one window with the bridge as its preload script and reports the steps of its life to the
 * parent process. The parent can also send a function's source under an id; it is run with
 * Electron's module, and the result or the error goes back with that id.
 */
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import * as electron from "electron";

// A small app for the tests, which run functions of their own in its main process.

const { app, BrowserWindow, ipcMain, protocol } = electron;

app.setPath("userData", process.env.TEST_USER_DATA as string);
// Electron accepts this only before the app is ready.
protocol.registerSchemesAsPrivileged([
  { scheme: "qf-game", privileges: { standard: true, secure: true, supportFetchAPI: true } },
]);

if (!app.requestSingleInstanceLock({ from: "test" })) app.quit();

const tell = (message: unknown) => process.send?.(message);

process.on("message", async ({ id, source }: { id: number; source: string }) => {
  try {
    // Built from text, the function sees globals and its argument, but no variables from where it
    // was written.
    const work = new Function(`return (${source})`)();
    tell({ id, value: await work(electron) });
  } catch (error) {
    tell({ id, error: String(error) });
  }
});
// The open channel to the parent must not keep the process alive by itself.
process.channel?.unref();

ipcMain.handle("echo", (event, ...values) => ({ url: event.senderFrame?.url, values }));
ipcMain.handle("fail", () => {
  throw new Error("no such luck");
});

app.on("window-all-closed", () => {
  tell({ event: "window-all-closed" });
  app.quit();
});
app.on("before-quit", () => tell({ event: "before-quit" }));

app.whenReady().then(() => {
  const window = new BrowserWindow({
    title: "Fixed title",
    width: 900,
    height: 600,
    minWidth: 500,
    minHeight: 400,
    show: false,
    webPreferences: { preload: join(import.meta.dirname, "bridge.js") },
  });
  // Keeps "Fixed title" on the window when the page brings a title of its own.
  window.on("page-title-updated", (event) => event.preventDefault());
  window.once("ready-to-show", () => {
    window.show();
    tell({ event: "shown" });
  });
  window.loadURL(`${pathToFileURL(join(import.meta.dirname, "page.html"))}#start`);
});
