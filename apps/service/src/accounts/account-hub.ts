/*
 * Keeps the open sockets in memory with the identity each joined with, and sends an event to those
 * of one user.
 */
import type { HubEvent } from "@quillfield/validators/hub";
import type { WebSocket } from "ws";
import type { Identity } from "../http/route";

/** The open sockets over which a user's clients hear of changes made elsewhere. */
export function createAccountHub() {
  // Keyed by socket, since one user may have several open. A closed one removes itself.
  const connections = new Map<WebSocket, Identity>();

  return {
    join(socket: WebSocket, identity: Identity) {
      connections.set(socket, identity);
      socket.on("close", () => connections.delete(socket));
    },
    send(userId: string, event: HubEvent) {
      const frame = JSON.stringify(event);
      // Reaches the user's sockets in every profile, as only `userId` is compared.
      for (const [socket, identity] of connections) {
        if (identity.userId === userId) socket.send(frame);
      }
    },
  };
}

export type AccountHub = ReturnType<typeof createAccountHub>;
