import type { PresenceMessagePayload } from "@quillfield/validators/presence";
import { createReconnectingSocket, type SocketOptions } from "../core/reconnecting-socket";
import { parsePresenceServerMessage } from "./parse-presence-message";
import { sessionIdentity } from "./session-identity";

const BASE_RETRY_MS = 1_000;
const MAX_RETRY_MS = 30_000;
const PING_MS = 25_000;

const PING = JSON.stringify({ type: "ping" });

/** Keeps the socket open that tells who is online and brings the user's live notices. */
export function createPresenceSync(
  deps: Pick<SocketOptions, "url" | "getHeaders"> & {
    onFrame(frame: PresenceMessagePayload): void;
    firstRetryMs?: number;
    pingMs?: number;
  },
) {
  const { url, getHeaders, onFrame, firstRetryMs = BASE_RETRY_MS, pingMs = PING_MS } = deps;
  let openedAs: string | undefined;
  let pinging: NodeJS.Timeout | undefined;

  const socket = createReconnectingSocket({
    url,
    getHeaders() {
      const headers = getHeaders();
      openedAs = sessionIdentity(headers.cookie);
      return headers;
    },
    retry: { firstMs: firstRetryMs, maxMs: MAX_RETRY_MS },
    probeMs: pingMs,
    onOpen() {
      pinging = setInterval(ping, pingMs);
    },
    onMessage(text) {
      const frame = parsePresenceServerMessage(text);
      if (frame) onFrame(frame);
    },
    onClose: stopPinging,
  });

  function stopPinging() {
    clearInterval(pinging);
  }

  function ping() {
    // A session can also change without a sign-in here, for example when the service renews it.
    if (sessionIdentity(getHeaders().cookie) === openedAs) socket.send(PING);
    else rebind();
  }

  /** Leaves the former user's socket and connects as whoever is signed in now. */
  function rebind() {
    stopPinging();
    socket.rebind();
  }

  return {
    start: socket.start,
    rebind,
    close() {
      stopPinging();
      socket.close();
    },
  };
}
