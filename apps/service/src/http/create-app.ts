import { finished } from "node:stream/promises";
import { type HttpBindings, upgradeWebSocket } from "@hono/node-server";
import { type Context, Hono } from "hono";
import type { WebSocket } from "ws";
import type { OpenSockets } from "./open-sockets";
import { isOwnCaller } from "./own-callers";
import { readBody } from "./read-body";
import type { Call, Identity, Route, SocketRoute } from "./route";
import { ServiceError } from "./service-error";

interface AppOptions {
  routes: Route[];
  sockets: SocketRoute[];
  /** Refuses a caller who isn't signed in. */
  identify: (headers: Headers) => Promise<Identity>;
  openSockets: OpenSockets;
  protocolScheme: string;
}

/** The largest answers reach a program on this machine in a moment. */
const LONGEST_TAKING_MS = 15_000;

type AppContext = Context<{ Bindings: HttpBindings }>;

async function readCall({ env, req }: AppContext, maxBytes: number): Promise<Call> {
  const body = await readBody(env.incoming, maxBytes);
  const request = new Request(req.url, {
    method: req.method,
    headers: [...req.raw.headers],
    body: req.method !== "GET" && body.length > 0 ? new Uint8Array(body) : undefined,
  });
  return { request, url: new URL(req.url), params: req.param(), body };
}

/** Resolves when the caller has the whole answer, and hangs up on one that doesn't take it. */
async function untilTaken(answer: HttpBindings["outgoing"]): Promise<void> {
  const signal = AbortSignal.timeout(LONGEST_TAKING_MS);
  await finished(answer, { signal }).catch(() => answer.destroy());
}

/** What answers the service's requests and opens its sockets. */
export function createApp({ routes, sockets, identify, openSockets, protocolScheme }: AppOptions) {
  const app = new Hono<{ Bindings: HttpBindings }>();

  app.use(async ({ env }, next) => {
    if (!isOwnCaller(env.incoming.headers, protocolScheme)) {
      throw new ServiceError(403, "forbidden_origin");
    }
    await next();
  });

  for (const { method, path, answer } of routes) {
    app.on(method, path, (context) =>
      answer({
        identify: () => identify(context.req.raw.headers),
        read: (maxBytes) => readCall(context, maxBytes),
        taken: () => untilTaken(context.env.outgoing),
      }),
    );
  }

  for (const { path, connect } of sockets) {
    const open = upgradeWebSocket(async ({ req }) => {
      // Known only now: once the socket is open, the request has left its route.
      const params = req.param();
      const identity = await identify(req.raw.headers);
      return {
        onOpen(_event, { raw }) {
          const socket = raw as WebSocket;
          if (openSockets.add(socket, identity)) connect(socket, identity, params);
        },
      };
    });
    app.get(path, open);
  }

  app.notFound(() => new ServiceError(404, "not_found").toResponse());
  app.onError((error, { env, req }) => {
    if (error instanceof ServiceError) return error.toResponse();
    // Unless the caller has gone in the middle of its request.
    if (!env.incoming.errored) console.error(`[service] ${req.method} ${req.path} failed`, error);
    return new ServiceError(500, "failed").toResponse();
  });
  return app;
}
