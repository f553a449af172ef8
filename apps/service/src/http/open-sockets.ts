import { type WebSocket, WebSocketServer } from "ws";

/** Closing code of a socket whose session has ended. */
const SESSION_ENDED = 4401;
/** A client that hasn't answered since the last time is gone. */
const PROBE_MS = 10_000;

/** Every socket that the service has open, each for as long as its client and session live. */
export function createOpenSockets() {
  const server = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 });
  const sessions = new Map<WebSocket, string>();
  const silent = new WeakSet<WebSocket>();
  const probing = setInterval(() => {
    for (const client of server.clients) {
      if (silent.has(client)) client.terminate();
      silent.add(client);
      client.ping();
    }
  }, PROBE_MS);

  return {
    server,

    add(socket: WebSocket, sessionId: string) {
      socket.on("error", () => socket.terminate());
      socket.on("pong", () => silent.delete(socket));
      socket.on("close", () => sessions.delete(socket));
      sessions.set(socket, sessionId);
    },

    endSession(ended: string) {
      for (const [socket, sessionId] of sessions) {
        if (sessionId === ended) socket.close(SESSION_ENDED);
      }
    },

    closeAll() {
      clearInterval(probing);
      // Refuses those who are still on their way in.
      server.close();
      for (const client of server.clients) client.terminate();
    },
  };
}

export type OpenSockets = ReturnType<typeof createOpenSockets>;
