import { mkdirSync } from "node:fs";
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import type { Duplex } from "node:stream";
import { openDatabase } from "@quillfield/db";
import { type WebSocket, WebSocketServer } from "ws";
import { createAccountHub } from "./accounts/account-hub";
import { type Auth, createAuth } from "./accounts/auth";
import type { Feature } from "./feature";
import { createFeatures } from "./features";
import { readBody, readUrl, sendResponse, toHeaders, toRequest } from "./http/node-http";
import { isOwnCaller } from "./http/own-callers";
import { type Identity, matchPath, openRoute } from "./http/route";
import { ServiceError } from "./http/service-error";
import { createPresenceHub } from "./presence/presence-hub";
import { readSecret } from "./secret";
import { createSignIn } from "./sign-in/sign-in";

export interface ServiceOptions {
  /** 0 takes a free one. */
  port: number;
  /** Created when absent. */
  dataFolder: string;
  /** The scheme of the app's own links. */
  protocolScheme?: string;
  clientId?: string;
  now?: () => number;
  /** How long the coach takes over a word of an analysis. */
  coachWordMs?: number;
}

export interface Service {
  /** Without a slash at the end. */
  url: string;
  close: () => Promise<void>;
}

/** Closing code of a socket whose session has ended. */
const SESSION_ENDED = 4401;
/** A client that hasn't answered since the last time is gone. */
const PROBE_MS = 10_000;

async function identify(auth: Auth, headers: Headers): Promise<Identity> {
  // A refreshed session needs its new cookie delivered, which only the sign-in client's own calls do.
  const found = await auth.api.getSession({ headers, query: { disableRefresh: true } });
  if (!found) throw new ServiceError(401, "signed_out");
  return {
    userId: found.user.id,
    sessionId: found.session.id,
    organizationId: found.session.activeOrganizationId ?? null,
  };
}

function createHandlers(auth: Auth, features: Feature[], address: string, protocolScheme: string) {
  const routes = features.flatMap((feature) => feature.routes);
  const sockets = features.flatMap((feature) => feature.sockets ?? []);
  const webSockets = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 });
  const sessions = new Map<WebSocket, string>();
  const silent = new WeakSet<WebSocket>();
  const probing = setInterval(() => {
    for (const client of webSockets.clients) {
      if (silent.has(client)) client.terminate();
      silent.add(client);
      client.ping();
    }
  }, PROBE_MS);

  async function answer(message: IncomingMessage): Promise<Response> {
    if (!isOwnCaller(message.headers, protocolScheme)) {
      throw new ServiceError(403, "forbidden_origin");
    }
    const url = readUrl(message, address);
    if (!url) throw new ServiceError(400, "bad_address");
    for (const route of routes) {
      if (route.method !== message.method) continue;
      const params = matchPath(route.path, url.pathname);
      if (!params) continue;
      const body = await readBody(message, route.maxBytes);
      if (!body) throw new ServiceError(413, "too_large");
      const request = toRequest(message, url, body);
      return route.answer({ request, url, params, body }, () => identify(auth, request.headers));
    }
    throw new ServiceError(404, "not_found");
  }

  return {
    async request(message: IncomingMessage, target: ServerResponse) {
      try {
        await sendResponse(await answer(message), target);
      } catch (error) {
        if (message.errored) return; // The caller has gone in the middle of its request.
        if (!(error instanceof ServiceError)) {
          console.error(
            `[service] ${message.method} ${message.url?.split("?", 1)[0]} failed`,
            error,
          );
        }
        const refusal = error instanceof ServiceError ? error : new ServiceError(500, "failed");
        await sendResponse(refusal.toResponse(), target);
      }
    },

    async upgrade(message: IncomingMessage, socket: Duplex, head: Buffer) {
      socket.on("error", () => socket.destroy());
      const refuse = (status: string) =>
        socket.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`);
      if (!isOwnCaller(message.headers, protocolScheme)) return refuse("403 Forbidden");
      const url = readUrl(message, address);
      const route = url && sockets.find(({ path }) => matchPath(path, url.pathname));
      const params = route && matchPath(route.path, url.pathname);
      if (!route || !params) return refuse("404 Not Found");
      const identity = await identify(auth, toHeaders(message)).catch(() => null);
      if (!identity) return refuse("401 Unauthorized");
      webSockets.handleUpgrade(message, socket, head, (webSocket) => {
        webSocket.on("error", () => webSocket.terminate());
        webSocket.on("pong", () => silent.delete(webSocket));
        webSocket.on("close", () => sessions.delete(webSocket));
        sessions.set(webSocket, identity.sessionId);
        route.connect(webSocket, identity, message.headers, params);
      });
    },

    endSession(ended: string) {
      for (const [socket, sessionId] of sessions) {
        if (sessionId === ended) socket.close(SESSION_ENDED);
      }
    },

    closeSockets() {
      clearInterval(probing);
      // Refuses those who are still on their way in.
      webSockets.close();
      for (const client of webSockets.clients) client.terminate();
    },
  };
}

/** Starts the service on the loopback address and resolves once it answers. */
export async function createService(options: ServiceOptions): Promise<Service> {
  const { dataFolder, protocolScheme = "quillfield-local", clientId = "desktop" } = options;
  mkdirSync(dataFolder, { recursive: true, mode: 0o700 });
  const { db, raw } = openDatabase(join(dataFolder, "service.db"), { foreignKeys: true });

  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject);
    server.listen(options.port, "127.0.0.1", resolve);
  }).catch((error) => {
    raw.close();
    throw error;
  });
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const hub = createAccountHub();
  const secret = readSecret(dataFolder);
  const features = createFeatures({
    database: db,
    hub,
    dataFolder,
    presence: createPresenceHub(),
    secret,
    protocolScheme,
    now: options.now ?? Date.now,
    coachWordMs: options.coachWordMs ?? 40,
  });
  const auth = createAuth({
    database: db,
    secret,
    address,
    protocolScheme,
    clientId,
    onAccountCreated: (userId) => {
      for (const feature of features) feature.welcome?.(userId);
    },
    onSessionChanged: (userId) => hub.send(userId, { type: "account", data: {} }),
    onSessionEnded: (sessionId) => handlers.endSession(sessionId),
  });
  for (const feature of features) feature.seed?.();

  const signIn = createSignIn({ auth, address, protocolScheme, clientId });
  const signInApi = {
    routes: (["GET", "POST"] as const).map((method) =>
      openRoute(method, "/api/auth/*", ({ request }) => auth.handler(request)),
    ),
  };
  const handlers = createHandlers(auth, [signInApi, signIn, ...features], address, protocolScheme);
  server.on("request", handlers.request);
  server.on("upgrade", handlers.upgrade);

  return {
    url: address,
    close: () =>
      new Promise((resolve) => {
        handlers.closeSockets();
        for (const feature of features) feature.stop?.();
        server.close(() => {
          raw.close();
          resolve();
        });
        server.closeAllConnections();
      }),
  };
}
