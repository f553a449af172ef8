import { createReconnectingSocket, type SocketOptions } from "../core/reconnecting-socket";
import { type AccountNews, routeHubMessage } from "./route-hub-message";

const FIRST_RETRY_MS = 5_000;
const MAX_RETRY_MS = 300_000;

/** Keeps one socket open on which the service tells what changed elsewhere. */
export function createAccountHub(
  deps: Pick<SocketOptions, "url" | "getHeaders" | "onClose"> & {
    onNews(news: AccountNews): void;
    firstRetryMs?: number;
  },
) {
  const { url, getHeaders, onNews, onClose, firstRetryMs = FIRST_RETRY_MS } = deps;
  let mayHaveMissedNews = false;

  const socket = createReconnectingSocket({
    url,
    getHeaders,
    retry: { firstMs: firstRetryMs, maxMs: MAX_RETRY_MS },
    onOpen() {
      if (mayHaveMissedNews) onNews({ kind: "account" });
      mayHaveMissedNews = false;
    },
    onMessage(frame) {
      const news = routeHubMessage(frame);
      if (news) onNews(news);
    },
    onClose() {
      mayHaveMissedNews = true;
      onClose?.();
    },
  });

  return {
    start: socket.start,
    /** Leaves the former user's socket and connects as whoever is signed in now. */
    rebind(): void {
      mayHaveMissedNews = false;
      socket.rebind();
    },
    close: socket.close,
  };
}
