import { EventEmitter } from "node:events";
import type Electron from "electron";
import { refuseOtherStarts, takeInstanceLock } from "../system/instance-lock";
import { registerLinkHandler } from "../system/link-handler";
import { dialog } from "./dialog";
import { appPackage, browser, paths } from "./runtime";
import { readDisplays } from "./screen";

type Covered =
  | "exit"
  | "getAppPath"
  | "getLocale"
  | "getName"
  | "getPath"
  | "getVersion"
  | "isPackaged"
  | "isReady"
  | "quit"
  | "hasSingleInstanceLock"
  | "requestSingleInstanceLock"
  | "setAsDefaultProtocolClient"
  | "setAppUserModelId"
  | "setName"
  | "setPath"
  | "userAgentFallback"
  | "whenReady";

const ready = Promise.withResolvers<void>();
// The whole program has loaded, and has set folders, schemes and listeners as it did.
const loaded = new Promise<void>((resolve) => void setImmediate(resolve));
let isReady = false;
let leaving = false;
let hasLock = false;

export const app = Object.assign(new EventEmitter(), {
  isPackaged: false,
  userAgentFallback: `${appPackage.name}/${appPackage.version}`,
  isReady: () => isReady,
  whenReady: () => ready.promise,
  getName: () => appPackage.name,
  setName(name) {
    appPackage.name = name;
  },
  getVersion: () => appPackage.version,
  getAppPath: () => appPackage.folder,
  getPath: paths.get,
  setPath: paths.set,
  getLocale: () => navigator.language,
  setAppUserModelId() {},
  hasSingleInstanceLock: () => hasLock,
  requestSingleInstanceLock(data) {
    hasLock ||= takeInstanceLock(paths.get("userData"), data, (start) => {
      app.emit("second-instance", {}, start.argv, start.cwd, start.data);
    });
    // The browser takes longer to start than the rest of the program to load: begin at once.
    if (hasLock) start();
    return hasLock;
  },
  setAsDefaultProtocolClient: (scheme, program = process.execPath, args = []) =>
    registerLinkHandler({ scheme, appName: appPackage.name, program, args }),
  quit() {
    if (leaving) return;
    let kept = false;
    const preventDefault = () => {
      kept = true;
    };
    app.emit("before-quit", { preventDefault });
    if (!kept) app.exit(0);
  },
  exit(code = 0) {
    if (leaving) return;
    leaving = true;
    refuseOtherStarts();
    // The browser first: it saves what its pages have stored, and none may outlive the app.
    browser.close().then(() => {
      app.emit("will-quit", { preventDefault() {} });
      app.emit("quit", {}, code);
      process.exit(code);
    });
  },
} satisfies Pick<Electron.App, Covered>);

export function lastWindowClosed(): void {
  if (leaving) return;
  if (app.listenerCount("window-all-closed") > 0) app.emit("window-all-closed");
  else app.quit();
}

function fail(reason: string) {
  console.error(reason);
  dialog.showErrorBox("Quillfield", reason);
  app.exit(1);
}

let started = false;

async function start() {
  // The program may have found another instance and left again while it loaded.
  if (leaving || started) return;
  started = true;
  try {
    const [firstPage] = await Promise.all([browser.start(), loaded]);
    await readDisplays(firstPage);
  } catch (error) {
    if (leaving) return;
    // What the system refuses is for the program to explain: the folders are its own.
    if (error instanceof Error && "code" in error) ready.reject(error);
    else fail(error instanceof Error ? error.message : String(error));
    return;
  }
  isReady = true;
  app.emit("ready", {});
  ready.resolve();
}

browser.events.on("end", (inOrder, lastLines) => {
  if (inOrder || leaving) return;
  const display = process.env.WAYLAND_DISPLAY || process.env.DISPLAY;
  const reason = isReady
    ? "Quillfield has to close: its browser has ended unexpectedly."
    : `Quillfield's browser could not start${display ? ` on display ${display}` : ""}.`;
  fail(lastLines ? `${reason} It wrote:\n${lastLines}` : reason);
});
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"] as const) process.on(signal, () => app.quit());

loaded.then(start);
