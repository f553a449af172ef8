/*
 * Drives browser windows over DevTools sessions behind part of Electron's BrowserWindow interface.
 * The constructor starts opening a page and keeps a promise for it; commands queue behind that
 * promise, so they may be called before the window exists. Getters answer at once from private
 * fields. #look refreshes the state and bounds after a state change or a "state" event of the web
 * contents, and emits events for what differs. However a window ends, #gone takes it out of the
 * shared map, and lastWindowClosed runs when the map is empty.
 */
import { EventEmitter } from "node:events";
import type Electron from "electron";
import type { BrowserPage } from "../chromium/browser";
import { app, lastWindowClosed } from "./app";
import { browser } from "./runtime";
import { screen } from "./screen";
import { WebContents } from "./web-contents";

interface WindowEvents {
  "ready-to-show": [];
  "page-title-updated": [event: { preventDefault(): void }, title: string, explicit: boolean];
  "enter-full-screen": [];
  "leave-full-screen": [];
  minimize: [];
  restore: [];
  show: [];
  focus: [];
  blur: [];
  closed: [];
}

type WindowState = "normal" | "minimized" | "maximized" | "fullscreen";

type Covered =
  | "close"
  | "destroy"
  | "flashFrame"
  | "focus"
  | "getBounds"
  | "getTitle"
  | "id"
  | "isDestroyed"
  | "isFocused"
  | "isFullScreen"
  | "isMinimized"
  | "isVisible"
  | "minimize"
  | "restore"
  | "setFullScreen"
  | "setTitle"
  | "show";

/**
 * Each new report of a normal window's bounds restarts this wait, so a window is enlarged only
 * after 200 ms without one.
 */
const RESIZE_SETTLE_MS = 200;
/**
 * Some desktops draw a window's title above its bounds, where a small display has no room for it:
 * such a window opens maximized, which leaves it in reach.
 */
const TITLE_HEIGHT = 40;
/**
 * Holds windows in the order they were made, from construction until #gone, including those whose
 * page is still opening.
 */
const windows = new Map<number, BrowserWindow>();
let lastId = 0;

export class BrowserWindow
  extends EventEmitter<WindowEvents>
  implements Pick<Electron.BrowserWindow, Covered>
{
  static getAllWindows = (): BrowserWindow[] => [...windows.values()];
  static getFocusedWindow = (): BrowserWindow | null =>
    BrowserWindow.getAllWindows().find((window) => window.isFocused()) ?? null;
  static fromWebContents = (contents: unknown): BrowserWindow | null =>
    BrowserWindow.getAllWindows().find((window) => window.webContents === contents) ?? null;
  static fromId = (id: number): BrowserWindow | null => windows.get(id) ?? null;

  readonly id = ++lastId;
  readonly webContents: WebContents;
  readonly #opened: Promise<{ page: BrowserPage; windowId: number }>;
  readonly #minimum: { width: number; height: number };
  #targetId: string | null = null;
  #bounds: Electron.Rectangle;
  #state: WindowState = "normal";
  /** What the window was before it became full screen or an icon. */
  #stateBefore: WindowState = "normal";
  #title: string;
  #focused = false;
  /**
   * Set by the show option and by show(), not read from the browser.
   */
  #visible: boolean;
  #destroyed = false;
  #resizing: NodeJS.Timeout | undefined;

  constructor(options: Electron.BrowserWindowConstructorOptions = {}) {
    super();
    windows.set(this.id, this);
    this.#title = options.title ?? app.getName();
    this.#minimum = { width: options.minWidth ?? 0, height: options.minHeight ?? 0 };
    this.#visible = options.show ?? true;
    this.#bounds = startBounds(options);

    const page = browser.openPage();
    this.webContents = new WebContents(page, options.webPreferences ?? {});
    // Resolves only once the first bounds are applied, so work queued through #with can't overtake
    // them.
    this.#opened = page.then(async (opened) => {
      const { targetId } = opened;
      // Kept before the next await, so that targetClosed can find this window even while its
      // bounds are being set.
      this.#targetId = targetId;
      const { windowId } = await opened.session.send("Browser.getWindowForTarget", { targetId });
      await opened.session.send("Browser.setWindowBounds", {
        windowId,
        bounds: toProtocolBounds(this.#bounds),
      });
      // With a work area 720 high, a window of 700 needs 740 and is maximized, while one of 680
      // needs exactly 720 and is not. This takes a second command because the protocol doesn't
      // allow a size together with the maximized state.
      if (this.#bounds.height + TITLE_HEIGHT > screen.getPrimaryDisplay().workArea.height) {
        const bounds = { windowState: "maximized" } as const;
        await opened.session.send("Browser.setWindowBounds", { windowId, bounds });
      }
      return { page: opened, windowId };
    });
    this.#opened.catch((error: unknown) => {
      if (!this.#destroyed) console.error("A window could not be opened:", error);
    });

    // The desktop may not give a new window the focus on its own.
    if (this.#visible) this.focus();

    this.webContents.once("painted", () => {
      this.emit("ready-to-show");
      this.#rememberLook();
      browser.hideDownloads().catch(() => {});
    });
    this.webContents.on("title", (title) => this.#pageTitleChanged(title));
    // The event doesn't say which way to go, so the last known state is reversed.
    this.webContents.on("fullscreen", () => this.setFullScreen(!this.isFullScreen()));
    this.webContents.on("state", (focused) => {
      this.#setFocused(focused);
      this.#look();
    });
  }

  static targetClosed(targetId: string): void {
    // A window whose page isn't open yet has a null id and can't match.
    for (const window of windows.values()) if (window.#targetId === targetId) window.#gone();
  }

  /** The browser has closed with all its windows. */
  static allClosed(): void {
    for (const window of BrowserWindow.getAllWindows()) window.#gone();
  }

  loadURL = (url: string): Promise<void> => this.webContents.loadURL(url);

  isDestroyed = (): boolean => this.#destroyed;
  isFocused = (): boolean => this.#focused;
  isFullScreen = (): boolean => this.#state === "fullscreen";
  isMinimized = (): boolean => this.#state === "minimized";
  isVisible = (): boolean => this.#visible && !this.isMinimized();
  getBounds = (): Electron.Rectangle => ({ ...this.#bounds });
  getTitle = (): string => this.#title;

  setTitle(title: string): void {
    // Stored first, so that when the page reports this title back, #pageTitleChanged sees no
    // change and emits nothing.
    this.#title = title;
    this.#with(({ page }) =>
      page.session.send("Runtime.evaluate", {
        expression: `document.title = ${JSON.stringify(title)}`,
      }),
    );
  }

  show(): void {
    this.#visible = true;
    this.emit("show");
    this.focus();
  }

  focus(): void {
    this.#with(({ page }) => page.session.send("Page.bringToFront"));
  }

  minimize = (): void => this.#change("minimized");

  restore(): void {
    // A window that was maximized before it was minimized comes back maximized. In any other state
    // this does nothing.
    if (this.isMinimized()) this.#change(this.#stateBefore);
  }

  setFullScreen(fullscreen: boolean): void {
    if (fullscreen === this.isFullScreen()) return;
    this.#change(fullscreen ? "fullscreen" : this.#stateBefore);
  }

  flashFrame(flashing: boolean): void {
    this.#with(({ windowId }) => browser.drawAttention(windowId, flashing));
  }

  /**
   * The page's beforeunload handlers run and may keep it open, so the window counts as closed only
   * when targetClosed reports it.
   */
  close(): void {
    this.#with(({ page }) => page.session.send("Page.close"));
  }

  /**
   * Doesn't wait for the browser: "closed" has been emitted by the time this returns, and a later
   * targetClosed no longer finds the window in the map.
   */
  destroy(): void {
    this.#with(({ page }) => page.session.send("Target.closeTarget", { targetId: page.targetId }));
    this.#gone();
  }

  /**
   * Starts work in the order of the calls, but one piece doesn't wait for another to finish.
   * Failures are dropped, so callers learn nothing of the outcome.
   */
  #with(work: (opened: { page: BrowserPage; windowId: number }) => Promise<unknown>): void {
    // A window that closes in the meantime has nothing left to do.
    this.#opened.then(work).catch(() => {});
  }

  #change(windowState: WindowState) {
    this.#with(async ({ page, windowId }) => {
      const set = (state: WindowState) =>
        page.session.send("Browser.setWindowBounds", { windowId, bounds: { windowState: state } });
      // Between two special states the browser wants to be normal first.
      if (this.#state !== "normal" && windowState !== "normal") await set("normal");
      await set(windowState);
      // Queued after the command is answered, so that it reads the new state; the events come from
      // there.
      this.#look();
    });
  }

  /** Asks the browser for the window's state and reports what has changed. */
  #look() {
    this.#with(async ({ page, windowId }) => {
      const { bounds } = await page.session.send("Browser.getWindowBounds", { windowId });
      // The window may have gone while the answer was on its way, and no state event may follow
      // "closed".
      if (this.#destroyed) return;
      const before = this.#state;
      this.#state = bounds.windowState ?? "normal";
      // Bounds are taken over only in the normal state, so getBounds keeps the last normal
      // rectangle while the window is maximized, minimized or full screen.
      if (this.#state === "normal") {
        const { left: x = 0, top: y = 0, width = 0, height = 0 } = bounds;
        this.#bounds = { x, y, width, height };
        this.#keepMinimum();
      }
      if (before === this.#state) return;
      // Full screen and minimized are not remembered: going from maximized to full screen to
      // minimized leaves "maximized" here, and restore() returns to that.
      if (before === "normal" || before === "maximized") this.#stateBefore = before;
      if (before === "fullscreen") this.emit("leave-full-screen");
      if (before === "minimized") {
        // The browser misses the focus that the desktop gives a window while it comes back.
        this.focus();
        this.emit("restore");
      }
      if (this.#state === "fullscreen") this.emit("enter-full-screen");
      if (this.#state === "minimized") this.emit("minimize");
    });
  }

  /** Grows a window again that the user has made too small, once they have let go of it. */
  #keepMinimum() {
    // Cleared before the size check, so a window that has become large enough again cancels the
    // pending correction. With a minimum of 400×300, bounds of 350×500 lead to 400×500: only the
    // short side grows.
    clearTimeout(this.#resizing);
    const width = Math.max(this.#bounds.width, this.#minimum.width);
    const height = Math.max(this.#bounds.height, this.#minimum.height);
    if (width === this.#bounds.width && height === this.#bounds.height) return;
    this.#resizing = setTimeout(() => {
      this.#with(({ page, windowId }) =>
        page.session.send("Browser.setWindowBounds", { windowId, bounds: { width, height } }),
      );
    }, RESIZE_SETTLE_MS);
  }

  #setFocused(focused: boolean) {
    if (this.#focused === focused) return;
    this.#focused = focused;
    this.emit(focused ? "focus" : "blur");
    app.emit(focused ? "browser-window-focus" : "browser-window-blur", {}, this);
  }

  #pageTitleChanged(title: string) {
    if (title === this.#title) return;
    let kept = false;
    const preventDefault = () => {
      kept = true;
    };
    this.emit("page-title-updated", { preventDefault }, title, true);
    // Listeners have run by now, as emit is synchronous. If the title was "Notes", the page
    // reports "Home" and a listener prevents it, "Notes" is written back into the page.
    if (kept) this.setTitle(this.#title);
    else this.#title = title;
  }

  /**
   * Takes the first background that isn't transparent, the body's before the root element's, or
   * the system colour Canvas if both are, and hands it to the start page with the title.
   */
  #rememberLook() {
    this.#with(async ({ page }) => {
      const { result } = await page.session.send("Runtime.evaluate", {
        expression: `[document.body, document.documentElement]
          .map((element) => getComputedStyle(element).backgroundColor)
          .find((colour) => !colour.startsWith("rgba(0, 0, 0, 0)")) ?? "Canvas"`,
      });
      browser.startPage.remember(this.#title, String(result.value));
    });
  }

  #gone() {
    // destroy() and the browser's own report can both lead here, but "closed" may be emitted only
    // once.
    if (this.#destroyed) return;
    this.#destroyed = true;
    this.#focused = false;
    clearTimeout(this.#resizing);
    windows.delete(this.id);
    this.webContents.destroy();
    this.emit("closed");
    // Checked after "closed", so a listener that opens another window keeps the app from being
    // told that the last one has closed.
    if (windows.size === 0) lastWindowClosed();
  }
}

/**
 * Centres the window unless the options give a position. In a work area of 1920×640 at 0,0, the
 * default 800×600 gets x 560; y would be 20 but is raised to 40 to leave room for the title. A
 * window wider than the area starts at its left edge.
 */
function startBounds(options: Electron.BrowserWindowConstructorOptions): Electron.Rectangle {
  const { width = 800, height = 600 } = options;
  const area = screen.getPrimaryDisplay().workArea;
  const centred = {
    x: area.x + Math.max(0, Math.round((area.width - width) / 2)),
    y: area.y + Math.max(TITLE_HEIGHT, Math.round((area.height - height) / 2)),
  };
  return { x: options.x ?? centred.x, y: options.y ?? centred.y, width, height };
}

const toProtocolBounds = ({ x: left, y: top, width, height }: Electron.Rectangle) => ({
  left,
  top,
  width,
  height,
});
