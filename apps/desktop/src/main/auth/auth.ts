import { electronClient } from "@better-auth/electron/client";
import type { DesktopEnvConfig } from "@quillfield/validators/environment";
import { createAuthClient } from "better-auth/client";
import type { BrowserWindow, CustomScheme } from "electron";
import { z } from "zod";
import type { KeyFile } from "../core/key-file";
import { registerAlong } from "./register-along";
import { createSessionUser, SessionUser } from "./session-user";
import { createSetActiveOrganization } from "./set-active-organization";
import { mountSignInIpc } from "./sign-in-ipc";
import { createSignOutEverywhere } from "./sign-out-everywhere";

const SessionAnswer = z.object({ user: SessionUser });

const REQUEST_LIMIT_MS = 10_000;

/** The bridge script gives the page's side of the sign-in client the same one. */
const CHANNEL_PREFIX = "auth";

export interface AuthOptions {
  config: DesktopEnvConfig;
  accessHeaders: Record<string, string>;
  /** Called on first use: the user-data folder isn't settled before. */
  openStorage: () => KeyFile;
  getMainWindow: () => BrowserWindow | null;
  /** The schemes of the app's other features. */
  otherSchemes?: CustomScheme[];
}

/**
 * The sign-in client and what the app builds on it. The client encrypts what it stores with the
 * operating system's help; without it, a session lasts for the run and nothing is written.
 */
export function createAuth({
  config,
  accessHeaders,
  openStorage,
  getMainWindow,
  otherSchemes = [],
}: AuthOptions) {
  let opened: KeyFile | null = null;
  const lazyStorage = () => {
    opened ??= openStorage();
    return opened;
  };
  const storage: KeyFile = {
    getItem: (key) => lazyStorage().getItem(key),
    setItem: (key, value) =>
      lazyStorage().setItem(key, typeof value === "string" ? value : JSON.stringify(value)),
  };
  let onSignedIn = (_userId: string) => {};
  let onSignedOut = () => {};

  const client = createAuthClient({
    baseURL: config.apiBaseUrl,
    fetchOptions: { headers: accessHeaders },
    plugins: [
      electronClient({
        signInURL: new URL("/desktop/authorize", config.webBaseUrl),
        protocol: config.protocolScheme,
        clientID: config.clientId,
        callbackPath: "/auth/callback",
        channelPrefix: CHANNEL_PREFIX,
        cookiePrefix: "quillfield",
        userImageProxy: { enabled: false },
        storage,
      }),
      {
        id: "signed-in",
        // Behind the client's own plugin, which has put the new cookie away by then.
        fetchPlugins: [
          {
            id: "signed-in",
            name: "Signed in",
            hooks: {
              onSuccess: ({ request, data }) => {
                if (!new URL(request.url).pathname.endsWith("/electron/token")) return;
                const { user } = SessionAnswer.parse(data);
                if (sessionUser.begin(user)) onSignedOut();
                onSignedIn(user.id);
              },
            },
          },
        ],
      },
    ],
  });

  const fetchOptions = { timeout: REQUEST_LIMIT_MS };

  function signOut() {
    // The client drops its session before it asks. With the user still known, that looks like a lapse.
    sessionUser.end();
    return client.signOut({ fetchOptions });
  }

  const tellPage = (user: SessionUser | null) =>
    getMainWindow()?.webContents.send(`${CHANNEL_PREFIX}:user-updated`, user);

  function afterSignOut() {
    onSignedOut();
    tellPage(null);
  }

  const sessionUser = createSessionUser({
    storage,
    hasSession: () => client.getCookie() !== "",
    async askService() {
      try {
        const { data, error } = await client.getSession({ fetchOptions });
        if (error) return undefined;
        return data === null ? null : SessionAnswer.safeParse(data).data?.user;
      } catch {
        return undefined;
      }
    },
    onUpdated: tellPage,
    async onSessionOver() {
      // Only this device is left to sign out.
      await signOut().catch(() => {});
      afterSignOut();
    },
    onSessionLapsed: () => tellPage(null),
  });

  return {
    /** The session cookie of this moment; empty when signed out. */
    getCookie: (): string => client.getCookie(),

    /** Who was signed in when the service last answered; null after a sign-out. */
    getLastUserId: (): string | null => sessionUser.known()?.id ?? null,

    /** To be run before the shell is ready, with the user-data folder in its final place. */
    setupAuthMain() {
      // The client's own handlers answer any frame, and take silence of the service for a sign-out.
      // Its content policy would let games, which may connect to nothing, connect to the service.
      registerAlong(otherSchemes, () =>
        client.setupMain({ getWindow: getMainWindow, csp: false, scheme: true, bridges: false }),
      );
      mountSignInIpc({
        channelPrefix: CHANNEL_PREFIX,
        getUser: sessionUser.get,
        requestAuth: () => client.requestAuth(),
        authenticate: (token) => client.authenticate({ token, fetchOptions }),
      });
    },

    /** Signs this device out when the service has ended its session. */
    confirmSession: sessionUser.confirm,

    extendSession: sessionUser.extend,

    /** Runs whenever a session has begun, by a link from the browser or a pasted code. */
    setOnSignedIn(hook: (userId: string) => void) {
      onSignedIn = hook;
    },

    setOnSignedOut(hook: () => void) {
      onSignedOut = hook;
    },

    signOutEverywhere: createSignOutEverywhere({
      revokeSessions: () => client.revokeSessions({ fetchOptions }),
      signOut,
      afterSignOut,
    }),

    setActiveOrganization: createSetActiveOrganization(client.$fetch, REQUEST_LIMIT_MS),
  };
}

export type Auth = ReturnType<typeof createAuth>;
