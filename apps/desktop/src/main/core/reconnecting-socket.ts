import { WebSocket } from "ws";

const HANDSHAKE_LIMIT_MS = 10_000;
const PROBE_AFTER_MS = 60_000;

export interface SocketOptions {
  url: string;
  /** Read anew at each attempt; no socket is opened while the cookie is empty. */
  getHeaders(): { cookie: string } & Record<string, string>;
  /** The waits between attempts, doubled up to `maxMs`. Left out, a socket that ends stays closed. */
  retry?: { firstMs: number; maxMs: number };
  /** Asks the service for a sign of life this often, and gives up a socket that gave none since. */
  probeMs?: number;
  onOpen?(): void;
  onMessage(text: string): void;
  /** The service or the network has ended the socket, or it never opened; `close` isn't reported. */
  onClose?(): void;
}

export type ReconnectingSocket = ReturnType<typeof createReconnectingSocket>;

/** One socket on the service for whoever is signed in, opened again whenever it ends. */
export function createReconnectingSocket(options: SocketOptions) {
  const { url, getHeaders, retry, probeMs, onOpen, onMessage, onClose } = options;
  let socket: WebSocket | null = null;
  let timer: NodeJS.Timeout | null = null;
  let retryMs = retry?.firstMs ?? 0;

  function connect(): void {
    timer = null;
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
    // A side that never sends wouldn't notice a connection that died in its sleep without probes.
    opened.on("upgrade", ({ socket }) => socket.setKeepAlive(true, PROBE_AFTER_MS));
    opened.on(
      "open",
      whileCurrent(() => {
        retryMs = retry?.firstMs ?? 0;
        if (probeMs) watchForSilence(opened, probeMs);
        onOpen?.();
      }),
    );
    opened.on(
      "message",
      whileCurrent((frame) => onMessage(frame.toString())),
    );
    // A close follows. Closing a socket that is still connecting fails it too, so this one stays.
    opened.on("error", () => {});
    opened.on(
      "close",
      whileCurrent(() => {
        socket = null;
        scheduleReconnect();
        onClose?.();
      }),
    );
  }

  function scheduleReconnect(): void {
    if (!retry) return;
    timer = setTimeout(connect, retryMs);
    retryMs = Math.min(retryMs * 2, retry.maxMs);
  }

  function close(): void {
    if (timer) clearTimeout(timer);
    timer = null;
    const closing = socket;
    socket = null;
    closing?.close();
  }

  /** Leaves the present socket and connects at once, as whoever is signed in now. */
  function rebind(): void {
    close();
    retryMs = retry?.firstMs ?? 0;
    connect();
  }

  return {
    /** Does nothing while a socket is there or an attempt is due. */
    start(): void {
      if (!socket && !timer) rebind();
    },
    rebind,
    /** Whether the text went out; nothing is kept for a later socket. */
    send(text: string): boolean {
      if (socket?.readyState !== WebSocket.OPEN) return false;
      socket.send(text);
      return true;
    },
    /** Until the next `start` or `rebind`. What was sent before still arrives. */
    close,
  };
}

function watchForSilence(socket: WebSocket, everyMs: number): void {
  let answered = true;
  socket.on("pong", () => {
    answered = true;
  });
  const timer = setInterval(() => {
    if (!answered) return socket.terminate();
    answered = false;
    socket.ping();
  }, everyMs);
  socket.on("close", () => clearInterval(timer));
}
