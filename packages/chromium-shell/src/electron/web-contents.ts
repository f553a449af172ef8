import { EventEmitter, once } from "node:events";
import { readFileSync } from "node:fs";
import type { Protocol } from "devtools-protocol";
import type Electron from "electron";
import type { BrowserPage } from "../chromium/browser";
import type { DevtoolsSession } from "../chromium/devtools-pipe";
import { withholdBrowserTools } from "../wire/browser-tools";
import {
  BRIDGE_WORLD,
  FROM_MAIN,
  LINK_EVENT,
  type MainMessage,
  OPEN_EVENT,
  type PageMessage,
  TO_MAIN,
} from "../wire/names";
import { installPageWorld } from "../wire/page-world";
import { decodeValue, encodeValue } from "../wire/values";
import { watchWindow } from "../wire/window-watch";
import { createWorldLink } from "../wire/world-link";
import { answerInvoke } from "./ipc-main";
import { customSchemes, toAppUrl } from "./protocol";
import { browser, ownSources } from "./runtime";
import { defaultSession } from "./session";

type OpenHandler = Parameters<Electron.WebContents["setWindowOpenHandler"]>[0];

interface ContentsEvents {
  "did-finish-load": [];
  "will-navigate": [event: NavigationEvent];
  "will-frame-navigate": [event: NavigationEvent];
  destroyed: [];
  // For the window alone: the page has painted, its window may have changed, so has its title, or
  // the user wants it in full screen or back.
  painted: [];
  state: [focused: boolean];
  title: [title: string];
  fullscreen: [];
}

interface NavigationEvent {
  url: string;
  isMainFrame: boolean;
  preventDefault(): void;
}

const open = new Set<WebContents>();
let lastId = 0;

export const webContents = {
  getAllWebContents: (): WebContents[] => [...open],
  getFocusedWebContents: (): WebContents | null =>
    [...open].find((contents) => contents.isFocused()) ?? null,
};

/** The page of one window. */
export class WebContents
  extends EventEmitter<ContentsEvents>
  implements
    Pick<
      Electron.WebContents,
      | "getURL"
      | "id"
      | "isDestroyed"
      | "isFocused"
      | "loadURL"
      | "send"
      | "setWebRTCIPHandlingPolicy"
    >
{
  readonly id = ++lastId;
  readonly session = defaultSession as unknown as Electron.Session;
  readonly #page: Promise<BrowserPage>;
  readonly #frames = new Map<string, string>();
  #mainFrame = "";
  #bridge: { devtools: DevtoolsSession; contextId: number } | null = null;
  /** The app itself is sending the page somewhere: no listener is asked about that. */
  #navigating = false;
  /** Where the page is sent back to when it leaves without a request that could be refused. */
  #home = "";
  /** The document that finished loading last. */
  #loaded = "";
  #openHandler: OpenHandler = () => ({ action: "deny" });
  #focused = false;
  #destroyed = false;

  constructor(page: Promise<BrowserPage>, preferences: Electron.WebPreferences) {
    super();
    open.add(this);
    this.#page = page.then(async (opened) => {
      await this.#prepare(opened, preferences);
      return opened;
    });
    this.#page.catch(() => {});
  }

  async loadURL(url: string): Promise<void> {
    ownSources.add(url);
    const { session } = await this.#page;
    this.#navigating = true;
    const { errorText, loaderId } = await session.send("Page.navigate", { url }).finally(() => {
      this.#navigating = false;
    });
    if (errorText) throw new Error(`${errorText} loading '${url}'`);
    // Without a loader only the hash has changed.
    while (loaderId && this.#loaded !== loaderId) await once(this, "did-finish-load");
    // Or a mouse's back button would show what the window opened with, and leave the user there.
    session.send("Page.resetNavigationHistory");
  }

  getURL = (): string => toAppUrl(this.#frames.get(this.#mainFrame) ?? "");
  isDestroyed = (): boolean => this.#destroyed;
  isFocused = (): boolean => this.#focused;

  send(channel: string, ...args: unknown[]): void {
    this.#post({ kind: "push", channel, args });
  }

  /** The browser is started with the strictest policy, which holds for all its pages. */
  setWebRTCIPHandlingPolicy(): void {}

  setWindowOpenHandler(handler: OpenHandler): void {
    this.#openHandler = handler;
  }

  /** Puts text on the system's clipboard, as if the user had copied it here. */
  async copyText(text: string): Promise<void> {
    const expression = `document.addEventListener("copy", (event) => {
      event.clipboardData.setData("text/plain", ${JSON.stringify(text)});
      event.preventDefault();
      event.stopImmediatePropagation();
    }, { once: true, capture: true });
    document.execCommand("copy");`;
    const { session } = await this.#page;
    await session.send("Runtime.evaluate", { expression, userGesture: true });
  }

  async hasFrame(frameId: string): Promise<boolean> {
    if (this.#frames.has(frameId)) return true;
    // A new frame's first request can arrive before the news of the frame, and a frame within one
    // of another process is no news at all: ask them.
    const { session, frames } = await this.#page;
    const ids = ({ frame, childFrames = [] }: Protocol.Page.FrameTree): string[] => [
      frame.id,
      ...childFrames.flatMap(ids),
    ];
    const searches = [session, ...frames.values()].map(async (devtools) => {
      const { frameTree } = await devtools.send("Page.getFrameTree");
      return ids(frameTree).includes(frameId) || Promise.reject(new Error("not here"));
    });
    // Not one after the other: a frame that hangs gives no answer.
    return Promise.any(searches).catch(() => false);
  }

  /** Asks the app's listeners whether one of this page's frames may go to `url`. */
  mayNavigate(frameId: string, url: string): boolean {
    const isMainFrame = frameId === this.#mainFrame;
    if (isMainFrame && this.#navigating) return true;
    let allowed = true;
    const event = {
      url: toAppUrl(url),
      isMainFrame,
      preventDefault: () => {
        allowed = false;
      },
    };
    this.emit("will-frame-navigate", event);
    if (isMainFrame) this.emit("will-navigate", event);
    return allowed;
  }

  /** The window has gone. */
  destroy(): void {
    this.#destroyed = true;
    open.delete(this);
    this.#focused = false;
    this.#bridge = null;
    this.emit("destroyed");
  }

  async #prepare(
    { targetId, session }: BrowserPage,
    preferences: Electron.WebPreferences,
  ): Promise<void> {
    this.#mainFrame = targetId;
    this.#frames.set(targetId, "");

    session.on("Page.frameAttached", ({ frameId }) => void this.#frames.set(frameId, ""));
    session.on("Page.frameDetached", ({ frameId, reason }) => {
      // A frame that only moves to another process keeps its id.
      if (reason === "remove") this.#frames.delete(frameId);
    });
    const started = new Promise<void>((resolve) => {
      session.on("Page.frameNavigated", ({ frame }) => {
        this.#moved(frame.id, frame.url + (frame.urlFragment ?? ""));
        if (frame.id === targetId) resolve();
      });
    });
    session.on("Page.navigatedWithinDocument", ({ frameId, url }) => {
      this.#moved(frameId, url);
    });
    session.on("Page.lifecycleEvent", ({ frameId, loaderId, name }) => {
      // The page that the window opened with is none of the app's.
      const shown = this.#frames.get(targetId);
      if (frameId !== targetId || !shown || shown === browser.startPage.url()) return;
      if (name === "load") {
        this.#loaded = loaderId;
        this.emit("did-finish-load");
      }
      if (name === "firstContentfulPaint") this.emit("painted");
    });
    session.on("Page.windowOpen", ({ url }) => this.#open(url));
    session.on("Runtime.executionContextsCleared", () => {
      this.#bridge = null;
    });
    session.on("Runtime.executionContextCreated", ({ context }) => {
      if (context.name !== BRIDGE_WORLD || context.auxData?.frameId !== targetId) return;
      this.#bridge = { devtools: session, contextId: context.id };
    });
    session.on("Runtime.bindingCalled", ({ executionContextId, payload }) => {
      if (executionContextId === this.#bridge?.contextId) this.#receive(payload);
    });

    session.send("Page.enable");
    session.send("Page.setLifecycleEventsEnabled", { enabled: true });
    session.send("Runtime.enable");
    session.send("Runtime.addBinding", { name: TO_MAIN, executionContextName: BRIDGE_WORLD });
    // The page's own world first: it listens for the bridge's.
    session.send("Page.addScriptToEvaluateOnNewDocument", { source: pageWorldScript() });
    session.send("Page.addScriptToEvaluateOnNewDocument", {
      source: bridgeWorldScript(preferences.preload),
      worldName: BRIDGE_WORLD,
    });
    // A navigation doesn't wait its turn: started now, it could come before the scripts, or lose
    // against the one to the start page.
    const { frameTree } = await session.send("Page.getFrameTree");
    if (frameTree.frame.url !== browser.startPage.url()) await started;
  }

  #moved(frameId: string, url: string) {
    this.#frames.set(frameId, url);
    if (frameId !== this.#mainFrame) return;
    if (!/^(about|blob|data):/.test(url)) this.#home = url;
    else if (this.#home && !this.mayNavigate(frameId, url))
      this.loadURL(this.#home).catch(() => {});
  }

  #receive(payload: string) {
    const message = decodeValue(payload) as PageMessage;
    switch (message.kind) {
      case "state":
        this.#focused = message.focused;
        this.emit("state", message.focused);
        return;
      case "title":
        this.emit("title", message.title);
        return;
      case "fullscreen":
        this.emit("fullscreen");
        return;
      case "open":
        return this.#open(message.url);
      case "invoke": {
        const { id, channel } = message;
        const event = { sender: this, senderFrame: { url: this.getURL() } };
        answerInvoke(event as unknown as Electron.IpcMainInvokeEvent, channel, message.args)
          .then((value) => this.#post({ kind: "answer", id, value }))
          .catch((error: unknown) => {
            const text = `Error invoking remote method '${channel}': ${error}`;
            this.#post({ kind: "failure", id, message: text });
          });
      }
    }
  }

  #open(url: string) {
    // Only refusals are known here; a handler that wants a window has to open one itself.
    this.#openHandler({ url } as Electron.HandlerDetails);
  }

  #post(message: MainMessage) {
    const bridge = this.#bridge;
    if (!bridge) return;
    bridge.devtools.send("Runtime.callFunctionOn", {
      executionContextId: bridge.contextId,
      functionDeclaration: `(text) => ${FROM_MAIN}(text)`,
      arguments: [{ value: encodeValue(message) }],
      silent: true,
    });
  }
}

function pageWorldScript(): string {
  const settings = [LINK_EVENT, OPEN_EVENT, customSchemes()].map((value) => JSON.stringify(value));
  return `if (self === top) (${installPageWorld})(${createWorldLink}, ${settings.join(", ")});`;
}

function bridgeWorldScript(preload?: string): string {
  const facts = {
    type: "renderer",
    platform: process.platform,
    arch: process.arch,
    contextIsolated: true,
    sandboxed: true,
    env: {},
    versions: process.versions,
  };
  const version = JSON.stringify(process.getSystemVersion());
  const script = preload ? readFileSync(preload, "utf8") : "";
  // Only the window's own page gets the bridge, no frame in it.
  return `(${withholdBrowserTools})();
  if (self === top) {
    (${watchWindow})(${TO_MAIN}, ${JSON.stringify(OPEN_EVENT)});
    globalThis.process = { ...${JSON.stringify(facts)}, getSystemVersion: () => ${version} };
    (function (exports, module) {
      ${script}
    })({}, {});
  }`;
}
