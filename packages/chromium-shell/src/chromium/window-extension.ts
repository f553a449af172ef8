/*
 * Runs short scripts in an extension's worker over the DevTools pipe. The first call loads the
 * extension, finds its worker among the browser's targets and waits until its functions exist;
 * later calls reuse that session.
 */
import { setTimeout as wait } from "node:timers/promises";
import type { DevtoolsPipe, DevtoolsSession } from "./devtools-pipe";
import { loadExtension } from "./load-extension";

const WORKER = `
  globalThis.open = (url) => chrome.windows.create({ type: "popup", url });
  globalThis.drawAttention = (id, wanted) => chrome.windows.update(id, { drawAttention: wanted });
`;
const START_LIMIT_MS = 5_000;

export type WindowExtension = ReturnType<typeof createWindowExtension>;

/**
 * What only an extension can do in a running browser: open one more window without an address bar,
 * and make one ask for attention in the taskbar. A tiny one is put into it when first needed.
 */
export function createWindowExtension(pipe: DevtoolsPipe, profileFolder: string) {
  // A promise rather than a session, so that calls made during the start share one worker.
  let worker: Promise<DevtoolsSession> | null = null;

  async function startWorker(): Promise<DevtoolsSession> {
    const id = await loadExtension(pipe, profileFolder, { name: "windows", worker: WORKER });

    const end = Date.now() + START_LIMIT_MS;
    let session: DevtoolsSession | null = null;
    while (Date.now() < end) {
      // Stays null until the worker shows up as a target; once attached, it isn't attached again.
      session ??= await attach(`chrome-extension://${id}/`);
      // An attached worker may not have run its script yet: typeof then gives "undefined" instead
      // of throwing.
      const { result } = (await session?.send("Runtime.evaluate", {
        expression: "typeof drawAttention",
      })) ?? { result: null };
      if (session && result?.value === "function") return session;
      await wait(50);
    }
    throw new Error("The browser didn't start the extension");
  }

  async function attach(address: string): Promise<DevtoolsSession | null> {
    const { targetInfos } = await pipe.browser.send("Target.getTargets");
    const target = targetInfos.find(({ url }) => url.startsWith(address));
    if (!target) return null;
    const { targetId } = target;
    const { sessionId } = await pipe.browser.send("Target.attachToTarget", {
      targetId,
      flatten: true,
    });
    return pipe.session(sessionId);
  }

  async function call(expression: string): Promise<void> {
    worker ??= startWorker();
    // Comes back once the expression has run, without waiting for the promise that it yields.
    await (await worker).send("Runtime.evaluate", { expression });
  }

  return {
    // As JSON, the URL stays one string in the script, whatever quotes it holds.
    openWindow: (url: string) => call(`open(${JSON.stringify(url)})`),
    drawAttention: (windowId: number, wanted: boolean) =>
      call(`drawAttention(${windowId}, ${wanted})`),
  };
}
