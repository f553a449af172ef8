import type { Notification } from "@quillfield/validators/notifications";
import type { PresenceMessagePayload } from "@quillfield/validators/presence";
import type { WebSocket } from "ws";
import type { Identity } from "../http/route";

/** The open sockets of everybody who has the app running, and the way to reach them at once. */
export function createPresenceHub() {
  const connections = new Map<WebSocket, string>();
  const online = () => [...new Set(connections.values())];

  function tell(message: PresenceMessagePayload, isMeant: (userId: string) => boolean): void {
    const frame = JSON.stringify(message);
    for (const [socket, userId] of connections) if (isMeant(userId)) socket.send(frame);
  }

  return {
    online,

    join(socket: WebSocket, { userId }: Identity): void {
      const isOther = (other: string) => other !== userId;
      if (!online().includes(userId)) tell({ type: "patch", userId, online: true }, isOther);
      connections.set(socket, userId);
      const roster: PresenceMessagePayload = { type: "roster", online: online() };
      socket.send(JSON.stringify(roster));
      socket.on("close", () => {
        connections.delete(socket);
        if (!online().includes(userId)) tell({ type: "patch", userId, online: false }, isOther);
      });
    },

    /** Shows a notice to those of these users who are there now; it is kept nowhere. */
    notify: (userIds: readonly string[], notification: Notification): void =>
      tell({ type: "notification", notification }, (userId) => userIds.includes(userId)),
  };
}

export type PresenceHub = ReturnType<typeof createPresenceHub>;
