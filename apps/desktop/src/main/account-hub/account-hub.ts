import { WebSocket } from "ws";
import { type AccountNews, routeHubMessage } from "./route-hub-message";

const FIRST_RETRY_MS = 5_000;
const MAX_RETRY_MS = 300_000;
const HANDSHAKE_LIMIT_MS = 10_000;
const PROBE_AFTER_MS = 60_000;

export type AccountHub = ReturnType<typeof createAccountHub>;

/** Keeps one socket open on which the service tells what changed elsewhere. */
export function createAccountHub(deps: {
  url: string;
  /** Read anew at each attempt; no socket is opened while the cookie is empty. */
  getHeaders(): { cookie: string } & Record<string, string>;
  onNews(news: AccountNews): void;
  firstRetryMs?: number;
}) {
  const { url, getHeaders, onNews, firstRetryMs = FIRST_RETRY_MS } = deps;
  let socket: WebSocket | null = null;
  let timer: NodeJS.Timeout | undefined;
  let retryMs = firstRetryMs;
  let mayHaveMissedNews = false;

  function connect(): void {
    const headers = getHeaders();
    if (!headers.cookie) {
      scheduleReconnect();
      return;
    }
    const opened = new WebSocket(url, { headers, handshakeTimeout: HANDSHAKE_LIMIT_MS });
    socket = opened;
    // A socket that was replaced may still speak: for a user who has signed out.
    const whileCurrent =
      <Values extends unknown[]>(work: (...values: Values) => void) =>
      (...values: Values) => {
        if (socket === opened) work(...values);
      };
    // This side never sends: without probes it wouldn't notice a connection that died in its sleep.
    opened.on("upgrade", ({ socket }) => socket.setKeepAlive(true, PROBE_AFTER_MS));
    opened.on(
      "open",
      whileCurrent(() => {
        retryMs = firstRetryMs;
        if (mayHaveMissedNews) onNews({ kind: "account" });
        mayHaveMissedNews = false;
      }),
    );
    opened.on(
      "message",
      whileCurrent((frame) => {
        const news = routeHubMessage(frame.toString());
        if (news) onNews(news);
      }),
    );
    opened.on("error", () => {}); // A close follows.
    opened.on(
      "close",
      whileCurrent(() => {
        socket = null;
        mayHaveMissedNews = true;
        scheduleReconnect();
      }),
    );
  }

  function scheduleReconnect(): void {
    timer = setTimeout(connect, retryMs);
    retryMs = Math.min(retryMs * 2, MAX_RETRY_MS);
  }

  function close(): void {
    clearTimeout(timer);
    const closing = socket;
    socket = null;
    closing?.terminate();
  }

  return {
    start: connect,
    /** Leaves the former user's socket and connects as whoever is signed in now. */
    rebind(): void {
      close();
      retryMs = firstRetryMs;
      mayHaveMissedNews = false;
      connect();
    },
    close,
  };
}
