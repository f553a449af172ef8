import { EventEmitter } from "node:events";
import { accessSync, constants } from "node:fs";
import { type BrowserProcess, launchBrowser } from "./browser-process";
import type { DevtoolsSession } from "./devtools-pipe";
import { findBrowser, wrongChoice } from "./find-browser";
import { guardFrames } from "./guard-frames";
import { loadExtension } from "./load-extension";
import { createStartPage, type StartPage } from "./start-page";
import { createWindowExtension, type WindowExtension } from "./window-extension";

/** One window's page, which shows the start page. */
export interface BrowserPage {
  targetId: string;
  session: DevtoolsSession;
  /** Its frames in processes of their own. */
  frames: ReadonlyMap<string, DevtoolsSession>;
}

interface BrowserEvents {
  /** A new browser process: the place to switch on what holds for all its pages. */
  start: [browser: DevtoolsSession];
  "page-closed": [targetId: string];
  /** The user has had the browser open a window of its own, which is closed again. */
  "stray-window": [];
  /** The process has ended, in order or because it died, with what it wrote last. */
  end: [inOrder: boolean, lastLines: string];
}

export interface Browser {
  readonly events: EventEmitter<BrowserEvents>;
  /** Starts the browser with a first window, which the next `openPage` gets. */
  start(): Promise<BrowserPage>;
  openPage(): Promise<BrowserPage>;
  drawAttention(windowId: number, wanted: boolean): Promise<void>;
  /** Keeps the browser's own notes on downloads out of the windows. */
  hideDownloads(): Promise<void>;
  close(): Promise<void>;
  readonly startPage: StartPage;
}

const howToInstall: Partial<Record<NodeJS.Platform, string>> = {
  darwin: "install one, for example with: brew install --cask chromium",
  win32: "install one, for example with: winget install Google.Chrome",
};
/** On a busy machine it takes seconds to save what its pages have stored; a kill would lose that. */
const CLOSE_LIMIT_MS = 15_000;
const RELAUNCH_DELAY_MS = 200;
const MAX_RELAUNCHES = 20;

export function createBrowser(appName: string, profileFolder: () => string): Browser {
  const startPage = createStartPage(profileFolder);
  const events = new EventEmitter<BrowserEvents>();
  let current: BrowserProcess | null = null;
  const free: BrowserPage[] = [];
  const wanted: PromiseWithResolvers<BrowserPage>[] = [];
  let extension: WindowExtension | null = null;
  let relaunches = 0;
  let closed = false;

  function launch() {
    requireDisplay();
    startPage.prepare(appName);
    requireProfile(profileFolder());
    const started = launchBrowser({
      program: requireBrowser(),
      profileFolder: profileFolder(),
      startPage: startPage.url(),
    });
    current = started;
    const { browser } = started.pipe;

    browser.on("Target.attachedToTarget", ({ sessionId, targetInfo }) => {
      if (targetInfo.type !== "page") return;
      const session = started.pipe.session(sessionId);
      // Any other was opened by the page, by a key, or by a second start of the browser by hand.
      const isOwn = targetInfo.url === startPage.url() && !targetInfo.openerId;
      if (!isOwn) browser.send("Target.closeTarget", { targetId: targetInfo.targetId });
      session.send("Runtime.runIfWaitingForDebugger");
      if (!isOwn) {
        if (!targetInfo.openerId) events.emit("stray-window");
        return;
      }
      const frames = guardFrames(started.pipe, session);
      const page = { targetId: targetInfo.targetId, session, frames };
      relaunches = 0;
      const next = wanted.shift();
      if (next) next.resolve(page);
      else free.push(page);
    });
    browser.on("Target.detachedFromTarget", ({ sessionId, targetId }) => {
      started.pipe.forget(sessionId);
      if (targetId) events.emit("page-closed", targetId);
    });

    extension = createWindowExtension(started.pipe, profileFolder());
    events.emit("start", browser);
    browser.send("Target.setAutoAttach", {
      autoAttach: true,
      waitForDebuggerOnStart: true,
      flatten: true,
      filter: [{ type: "page" }, { exclude: true }],
    });

    started.ended.then((inOrder) => {
      if (current !== started) return;
      current = null;
      free.length = 0;
      // An earlier run's browser may still be closing: it takes the start over and leaves us without.
      if (inOrder && !closed && wanted.length > 0 && relaunches++ < MAX_RELAUNCHES) {
        setTimeout(() => closed || launch(), RELAUNCH_DELAY_MS);
        return;
      }
      const reason = inOrder
        ? "Another browser has Quillfield's profile open"
        : "The browser ended";
      for (const page of wanted.splice(0)) page.reject(new Error(reason));
      events.emit("end", inOrder, started.lastLines());
    });
  }

  function nextPage(): Promise<BrowserPage> {
    const page = Promise.withResolvers<BrowserPage>();
    wanted.push(page);
    return page.promise;
  }

  return {
    events,
    startPage,
    async start() {
      launch();
      const page = await nextPage();
      free.push(page);
      return page;
    },
    async openPage() {
      const page = free.shift();
      if (page) return page;
      const next = nextPage();
      if (current) extension?.openWindow(startPage.url()).catch(() => {});
      else launch();
      return next;
    },
    async drawAttention(windowId, wanted) {
      await extension?.drawAttention(windowId, wanted);
    },
    async hideDownloads() {
      if (!current) return;
      await loadExtension(current.pipe, profileFolder(), {
        name: "downloads",
        permissions: ["downloads", "downloads.ui"],
        worker: "chrome.downloads.setUiOptions({ enabled: false });",
      });
    },
    async close() {
      closed = true;
      const closing = current;
      if (!closing) return;
      closing.pipe.browser.send("Browser.close");
      const killing = setTimeout(closing.kill, CLOSE_LIMIT_MS);
      await closing.ended;
      clearTimeout(killing);
    },
  };
}

function requireBrowser(): string {
  const program = findBrowser();
  if (program) return program;
  const chosen = process.env.QUILLFIELD_CHROMIUM;
  throw new Error(
    chosen
      ? wrongChoice(chosen)
      : `Quillfield needs Chromium, Chrome or Edge: ${howToInstall[process.platform] ?? "install one, for example with: sudo apt install chromium"}`,
  );
}

/** Without it, the browser ends as if another had the profile open. */
function requireProfile(folder: string) {
  try {
    accessSync(folder, constants.W_OK);
  } catch {
    throw new Error(`Quillfield can't write to ${folder}, where its browser keeps its files`);
  }
}

function requireDisplay() {
  if (process.platform !== "linux" || process.env.DISPLAY || process.env.WAYLAND_DISPLAY) return;
  throw new Error(
    "Quillfield needs a graphical desktop: neither DISPLAY nor WAYLAND_DISPLAY is set",
  );
}
