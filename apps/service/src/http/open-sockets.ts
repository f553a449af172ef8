import { type WebSocket, WebSocketServer } from "ws";
import type { Identity } from "./route";

/** Closing code of a socket whose session has ended. */
const SESSION_ENDED = 4401;
/** A client that hasn't answered since the last time is gone. */
const PROBE_MS = 10_000;
/** The app keeps four on each machine. What a room is told goes to each of them. */
const MOST_OF_A_USER = 32;
/** For a client that answers the probes but takes in nothing of what it is told. */
const MOST_UNREAD_BYTES = 4 * 1024 * 1024;
/** Closing code that asks to come back later. */
const TOO_MANY = 1013;

/** Every socket that the service has open, each for as long as its client and session live. */
export function createOpenSockets() {
  const server = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 });
  const identities = new Map<WebSocket, Identity>();
  const silent = new WeakSet<WebSocket>();
  const probing = setInterval(() => {
    for (const client of server.clients) {
      if (silent.has(client) || client.bufferedAmount > MOST_UNREAD_BYTES) client.terminate();
      silent.add(client);
      client.ping();
    }
  }, PROBE_MS);

  return {
    server,

    /** Answers whether the socket may stay: a user has only so many. */
    add(socket: WebSocket, identity: Identity): boolean {
      socket.on("error", () => socket.terminate());
      socket.on("pong", () => silent.delete(socket));
      const others = [...identities.values()].filter(({ userId }) => userId === identity.userId);
      if (others.length >= MOST_OF_A_USER) {
        socket.close(TOO_MANY);
        return false;
      }
      socket.on("close", () => identities.delete(socket));
      identities.set(socket, identity);
      return true;
    },

    endSession(ended: string) {
      for (const [socket, { sessionId }] of identities) {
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
