/*
 * Keeps in memory what the app registers with Electron or sends through it, so a test can trigger
 * and read it without a real window. Handlers land in maps; callMain plays the page and calls one,
 * while each window records its pushes, its loaded address and its state flags. The state belongs
 * to the module, so handlers and open windows stay from one test to the next until something
 * replaces or closes them.
 */
import { EventEmitter } from "node:events";
import { tmpdir } from "node:os";
import { join } from "node:path";

// Stands in for `electron` in unit tests: the parts that modules touch when they load, and calls
// and pushes that a test can make and read.

type Handler = (event: unknown, payload?: unknown) => unknown;
const handlers = new Map<string, Handler>();

export const ipcMain = {
  // A second handler for a channel replaces the first, where Electron itself would throw.
  handle: (channel: string, handler: Handler) => void handlers.set(channel, handler),
};

export const isHandled = (channel: string) => handlers.has(channel);

/** Calls a handler as the app's page would, or as the page at `url`. */
export async function callMain(
  channel: string,
  payload?: unknown,
  { url, window }: { url?: string; window?: BrowserWindow } = {},
): Promise<unknown> {
  const handler = handlers.get(channel);
  if (!handler) throw new Error(`No handler for ${channel}`);
  const { ownPages } = await import("../src/main/core/own-pages");
  // Without a window the sender is a bare object, for which fromWebContents finds no window and
  // returns null.
  const sender = window?.webContents ?? {};
  return handler({ senderFrame: { url: url ?? ownPages.url() }, sender }, payload);
}

export const protocol = {
  /** How the app answers requests of its own schemes. */
  handlers: new Map<string, (request: Request) => Promise<Response>>(),
  handle: (scheme: string, handler: (request: Request) => Promise<Response>) =>
    void protocol.handlers.set(scheme, handler),
};

type Permission = (
  contents: unknown,
  permission: string,
  answer: (granted: boolean) => void,
) => void;

/** The one browser session that all windows share. */
export const session = Object.assign(new EventEmitter(), {
  askPermission: (() => {}) as Permission,
  // Kept so that a test can ask for a permission through askPermission. Until a handler is set,
  // the request gets no answer.
  setPermissionRequestHandler(handler: Permission) {
    session.askPermission = handler;
  },
  setPermissionCheckHandler() {},
});

export class BrowserWindow extends EventEmitter {
  static open: BrowserWindow[] = [];
  static getAllWindows = () => BrowserWindow.open;
  /**
   * Compares by identity. A closed window is no longer in the list, so its contents give null.
   */
  static fromWebContents = (contents: unknown) =>
    BrowserWindow.open.find((window) => window.webContents === contents) ?? null;

  fullscreen = false;
  focused = false;
  flashing = false;
  destroyed = false;
  loaded = "";
  /** Every push that reached the page. */
  readonly received: [channel: string, payload: unknown][] = [];
  readonly webContents = Object.assign(new EventEmitter(), {
    session,
    // A test follows a link by calling this and reads the app's decision from the result, which is
    // null until a handler is set.
    openWindow: (_details: { url: string }): unknown => null,
    setWindowOpenHandler: (handler: (details: { url: string }) => unknown) => {
      this.webContents.openWindow = handler;
    },
    setWebRTCIPHandlingPolicy() {},
    isDestroyed: () => this.destroyed,
    send: (channel: string, payload?: unknown) => void this.received.push([channel, payload]),
  });

  constructor(readonly options: Record<string, unknown> = {}) {
    super();
    BrowserWindow.open.push(this);
  }
  isDestroyed = () => this.destroyed;
  isFocused = () => this.focused;
  isMinimized = () => false;
  isFullScreen = () => this.fullscreen;
  async loadURL(url: string) {
    this.loaded = url;
  }
  flashFrame(flashing: boolean) {
    this.flashing = flashing;
  }
  show() {}
  focus() {
    this.focused = true;
    this.emit("focus");
  }
  setFullScreen(fullscreen: boolean) {
    this.fullscreen = fullscreen;
    // Emitted within the call, so listeners have run by the time it returns.
    this.emit(fullscreen ? "enter-full-screen" : "leave-full-screen");
  }
  close() {
    // No cancellable close event comes first, so a listener hears only closed.
    this.destroy();
  }
  destroy() {
    this.destroyed = true;
    // The flag and the list change before the event, so a listener for closed already finds the
    // window gone.
    BrowserWindow.open = BrowserWindow.open.filter((window) => window !== this);
    this.emit("closed");
  }
}

export const app = Object.assign(new EventEmitter(), {
  isPackaged: true,
  // Each name gets its own path, so userData becomes quillfield-test-userData in the system's
  // temporary folder. Nothing is created here.
  getPath: (name: string) => join(tmpdir(), `quillfield-test-${name}`),
  getLocale: () => "en",
  setAppUserModelId() {},
});

export class Notification extends EventEmitter {
  /**
   * Code that asks first will find notifications unsupported.
   */
  static isSupported = () => false;
}

// Electron adds this method to process; plain Node lacks it.
Object.assign(process, { getSystemVersion: () => "1" });

export const clipboard = {
  text: "",
  writeText(text: string) {
    clipboard.text = text;
  },
};

export const shell = {
  opened: [] as string[],
  // Records the address instead of opening a browser.
  openExternal: async (url: string) => void shell.opened.push(url),
  showItemInFolder() {},
};

export const screen = {
  getPrimaryDisplay: () => ({
    size: { width: 1280, height: 800 },
    workAreaSize: { width: 1280, height: 760 },
  }),
};
