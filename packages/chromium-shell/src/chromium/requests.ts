import { dirname, sep } from "node:path";
import { fileURLToPath } from "node:url";
import type { Protocol } from "devtools-protocol";
import type { DevtoolsSession } from "./devtools-pipe";
import { permissionsPolicy } from "./permissions-policy";

type Paused = Protocol.Fetch.RequestPausedEvent;

interface RequestRules {
  /** The one page that the browser itself opens. */
  startPage(): string;
  /** Whether the frame may go there; also tells the app's own listeners. */
  mayNavigate(frameId: string, url: string): Promise<boolean>;
  /** The answer of the app itself; null when the request isn't for one of its own schemes. */
  answer(request: Protocol.Network.Request): Promise<Response | null>;
  /** Rewrites the page's text before the browser reads it. */
  preparePage(html: string): string;
}

type OwnSources = ReturnType<typeof createOwnSources>;

/** Where the app's pages were loaded from: the folder of a page's file, or a server's origin. */
export function createOwnSources() {
  const folders = new Set<string>();
  const origins = new Set<string>();
  return {
    add(page: string) {
      const url = new URL(page);
      if (url.protocol === "file:") folders.add(dirname(fileURLToPath(url)) + sep);
      else origins.add(url.origin);
    },
    has(text: string): boolean {
      const url = URL.parse(text);
      if (!url) return false;
      if (url.protocol !== "file:") return origins.has(url.origin);
      try {
        const path = fileURLToPath(url);
        return [...folders].some((folder) => path.startsWith(folder));
      } catch {
        return false;
      }
    },
  };
}

/** Lets the app's own files and answers through to its pages, and refuses every other request. */
export function guardRequests(browser: DevtoolsSession, sources: OwnSources, rules: RequestRules) {
  async function decide({ requestId, request, resourceType, frameId, ...paused }: Paused) {
    const refuse = (errorReason: Protocol.Network.ErrorReason) =>
      browser.send("Fetch.failRequest", { requestId, errorReason });

    if (paused.responseStatusCode !== undefined || paused.responseErrorReason) {
      return answerPage({ requestId, request, resourceType, frameId, ...paused });
    }
    if (request.url === rules.startPage()) {
      return browser.send("Fetch.continueRequest", { requestId });
    }
    const isPage = resourceType === "Document";
    // An aborted navigation leaves the frame with the page it has.
    if (isPage && !(await rules.mayNavigate(frameId, request.url))) return refuse("Aborted");

    const answer = await rules.answer(request);
    if (answer) {
      const responseHeaders = [...answer.headers].map(([name, value]) => ({ name, value }));
      return browser.fulfill(
        { requestId, responseCode: answer.status, responseHeaders },
        answer.body,
      );
    }
    if (!sources.has(request.url)) return refuse("BlockedByClient");
    return browser.send("Fetch.continueRequest", { requestId, interceptResponse: isPage });
  }

  async function answerPage({ requestId, responseStatusCode, responseHeaders }: Paused) {
    if (responseStatusCode !== 200) return browser.send("Fetch.continueRequest", { requestId });
    const { body, base64Encoded } = await browser.send("Fetch.getResponseBody", { requestId });
    const html = Buffer.from(body, base64Encoded ? "base64" : "utf8").toString();
    return browser.send("Fetch.fulfillRequest", {
      requestId,
      responseCode: 200,
      responseHeaders: [
        ...(responseHeaders ?? []).filter(
          ({ name }) => !/^(content-(length|encoding)|permissions-policy)$/i.test(name),
        ),
        permissionsPolicy,
      ],
      body: Buffer.from(rules.preparePage(html)).toString("base64"),
    });
  }

  browser.on("Fetch.requestPaused", (event) => {
    decide(event).catch(() => {
      // A failing handler must not leave the page waiting.
      browser.send("Fetch.failRequest", { requestId: event.requestId, errorReason: "Failed" });
    });
  });
  browser.send("Fetch.enable", { patterns: [{ urlPattern: "*" }] });
}
