/*
 * Gives tests an HTTP server whose answers are looked up in a plain object, and records what
 * arrived. Each request is read to its end, recorded, and only then answered, so a test that has
 * its answer can already find the request in `requests`. `listen` is separate so that other
 * servers can share the port choice and the cleanup.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { text } from "node:stream/consumers";
import { onTestFinished } from "vitest";
import { createSignedFetch } from "../src/main/core/signed-fetch";

export type Answer = { status?: number; json?: unknown; bytes?: Uint8Array } | Handler;
export type Handler = (request: IncomingMessage, response: ServerResponse) => void;

/** A service on a free loopback port that answers by "METHOD /path"; gone after the test. */
export async function startService(answers: Record<string, Answer> = {}) {
  const requests: { route: string; body: string; headers: IncomingMessage["headers"] }[] = [];
  const server = createServer(async (request, response) => {
    // `request.url` includes the query, so a key in `answers` must have it too. The lookup happens
    // per request: a test may change `answers` midway.
    const route = `${request.method} ${request.url}`;
    // This uses up the stream; a handler that needs the body finds it in `requests`.
    const body = await text(request);
    requests.push({ route, body, headers: request.headers });
    const answer = answers[route];
    if (typeof answer === "function") return answer(request, response);
    if (!answer) return response.writeHead(404).end();
    const content = answer.bytes ?? JSON.stringify(answer.json ?? {});
    const type = answer.bytes ? "application/octet-stream" : "application/json";
    response.writeHead(answer.status ?? 200, { "content-type": type }).end(content);
  });
  const apiBaseUrl = await listen(server);

  const identity = {
    apiBaseUrl,
    protocolScheme: "quillfield-test",
    accessHeaders: {},
    getCookie: () => "session=1",
  };
  const routes = () => requests.map(({ route }) => route);
  return { answers, requests, routes, server, identity, signedFetch: createSignedFetch(identity) };
}

export async function listen(server: Server): Promise<string> {
  // Port 0 lets the system pick a free one, which `address()` knows only once listening has begun.
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  onTestFinished(() => {
    // `close` alone would wait for connections that are kept alive.
    server.closeAllConnections();
    server.close();
  });
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}
