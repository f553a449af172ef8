import { createServer } from "node:http";
import { type WebSocket, WebSocketServer } from "ws";
import { listen } from "./service";

/** A server on a free loopback port that takes every socket, and tells who opened it. */
export async function startSocketServer() {
  const server = createServer();
  const sockets: { cookie?: string; socket: WebSocket }[] = [];
  new WebSocketServer({ server }).on("connection", (socket, request) => {
    sockets.push({ cookie: request.headers.cookie, socket });
  });
  return { url: (await listen(server)).replace("http", "ws"), sockets };
}
