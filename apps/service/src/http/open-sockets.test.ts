/*
 * Runs a real client and server over loopback to check that the periodic probe ends a socket whose
 * unread data piles up. Only the interval timers are faked, so the probes are fired by hand while
 * network traffic goes on as usual.
 */
import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { createOpenSockets } from "./open-sockets";

test("a client that takes in nothing of what it is told is let go", async () => {
  vi.useFakeTimers({ toFake: ["setInterval", "clearInterval"] });
  const sockets = createOpenSockets();
  const identity = { userId: "ada", sessionId: "ada", organizationId: null };
  const connected = Promise.withResolvers<WebSocket>();
  const server = createServer().on("upgrade", (request, socket, head) =>
    sockets.server.handleUpgrade(request, socket, head, connected.resolve),
  );
  try {
    await once(server.listen(0, "127.0.0.1"), "listening");
    const client = new WebSocket(`ws://127.0.0.1:${(server.address() as AddressInfo).port}`);
    client.on("error", () => {});
    await once(client, "open");
    const socket = await connected.promise;
    sockets.add(socket, identity);
    vi.advanceTimersByTime(10_000);
    // The first probe marked the socket as silent. Without this pong the second would end it for
    // silence, and the byte limit would go untested.
    await once(socket, "pong");

    client.pause();
    // The paused client reads nothing, so far more than the 4 MiB limit stays buffered.
    socket.send(Buffer.alloc(32 * 1024 * 1024));
    vi.advanceTimersByTime(10_000);
    expect(socket.readyState).toBe(WebSocket.CLOSING);
  } finally {
    sockets.closeAll();
    server.close();
    vi.useRealTimers();
  }
});
