import { mkdirSync } from "node:fs";
import type { Server } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { createAdaptorServer } from "@hono/node-server";
import { openDatabase } from "@quillfield/db";
import { createAccountHub } from "./accounts/account-hub";
import { type Auth, createAuth } from "./accounts/auth";
import { type PasswordHashes, slowHashes } from "./accounts/password-guard";
import type { Feature } from "./feature";
import { createFeatures } from "./features";
import { createApp } from "./http/create-app";
import { createOpenSockets } from "./http/open-sockets";
import { assertBuildable } from "./http/parse-json";
import { type Identity, openRoute } from "./http/route";
import { ServiceError } from "./http/service-error";
import { createPresenceHub } from "./presence/presence-hub";
import { proveSecret } from "./proof";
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
  passwordHashes?: PasswordHashes;
  /** How long the coach takes over a word of an analysis. */
  coachWordMs?: number;
}

export interface Service {
  /** Without a slash at the end. */
  url: string;
  close: () => Promise<void>;
}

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

/** Starts the service on the loopback address and resolves once it answers. */
export async function createService(options: ServiceOptions): Promise<Service> {
  const { dataFolder, protocolScheme = "quillfield-local", clientId = "desktop" } = options;
  mkdirSync(dataFolder, { recursive: true, mode: 0o700 });
  const { db, raw } = openDatabase(join(dataFolder, "service.db"), { foreignKeys: true });

  const openSockets = createOpenSockets();
  const server = createAdaptorServer({
    // The address is part of the answers, and known only once the server listens.
    fetch: (request, env) => app.fetch(request, env),
    websocket: { server: openSockets.server },
    // The tests share their process with the service.
    overrideGlobalObjects: false,
  }) as Server;
  // A busy client may send its next request just as an idle connection is closed, and lose it.
  server.keepAliveTimeout = 60_000;
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject);
    server.listen(options.port, "127.0.0.1", resolve);
  }).catch((error) => {
    openSockets.closeAll();
    raw.close();
    throw error;
  });
  const { port } = server.address() as AddressInfo;
  const address = `http://127.0.0.1:${port}`;

  const now = options.now ?? Date.now;
  const hub = createAccountHub();
  const secret = readSecret(dataFolder);
  const features = createFeatures({
    database: db,
    hub,
    dataFolder,
    presence: createPresenceHub(),
    secret,
    protocolScheme,
    now,
    coachWordMs: options.coachWordMs ?? 40,
  });
  const auth = createAuth({
    database: db,
    secret,
    address,
    protocolScheme,
    clientId,
    now,
    passwordHashes: options.passwordHashes ?? slowHashes,
    onAccountCreated: (userId) => {
      for (const feature of features) feature.welcome?.(userId);
    },
    onSessionChanged: (userId) => hub.send(userId, { type: "account", data: {} }),
    onSessionEnded: (sessionId) => openSockets.endSession(sessionId),
  });
  for (const feature of features) feature.seed?.();

  const signIn = createSignIn({ auth, secret, address, protocolScheme, clientId });
  const signInApi = {
    routes: (["GET", "POST"] as const).map((method) =>
      openRoute(method, "/api/auth/*", ({ request, body }) => {
        assertBuildable(body);
        return auth.handler(request);
      }),
    ),
  };
  const proof = {
    routes: [
      openRoute("GET", "/api/proof/:challenge", ({ params }) => {
        return new Response(proveSecret(secret, port, params.challenge ?? ""));
      }),
    ],
  };
  const mounted: Feature[] = [proof, signInApi, signIn, ...features];
  const app = createApp({
    routes: mounted.flatMap(({ routes }) => routes),
    sockets: mounted.flatMap(({ sockets = [] }) => sockets),
    identify: (headers) => identify(auth, headers),
    openSockets,
    protocolScheme,
  });

  return {
    url: address,
    close: () =>
      new Promise((resolve) => {
        openSockets.closeAll();
        for (const feature of features) feature.stop?.();
        server.close(() => {
          raw.close();
          resolve();
        });
        server.closeAllConnections();
      }),
  };
}
