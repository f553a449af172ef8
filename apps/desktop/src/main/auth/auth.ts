import { electronClient } from "@better-auth/electron/client";
import type { DesktopEnvConfig } from "@quillfield/validators/environment";
import { createAuthClient } from "better-auth/client";
import { type BrowserWindow, ipcMain } from "electron";
import { createSetActiveOrganization } from "./set-active-organization";
import { createSignOutEverywhere } from "./sign-out-everywhere";

const REQUEST_LIMIT_MS = 10_000;

/** The bridge script gives the page's side of the sign-in client the same one. */
const CHANNEL_PREFIX = "auth";

type KeyFile = {
  getItem(key: string): unknown;
  setItem(key: string, value: unknown): void;
};

export type AuthOptions = {
  config: DesktopEnvConfig;
  accessHeaders: Record<string, string>;
  /** Called on first use: the user-data folder isn't settled before. */
  openStorage: () => KeyFile;
  getMainWindow: () => BrowserWindow | null;
};

/**
 * The sign-in client and what the app builds on it. The client encrypts what it stores with the
 * operating system's help; without it, a session lasts for the run and nothing is written.
 */
export function createAuth({ config, accessHeaders, openStorage, getMainWindow }: AuthOptions) {
  let storage: KeyFile | null = null;
  const lazyStorage = () => {
    storage ??= openStorage();
    return storage;
  };
  let onSignedIn = () => {};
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
        storage: {
          getItem: (key) => lazyStorage().getItem(key),
          setItem: (key, value) =>
            lazyStorage().setItem(key, typeof value === "string" ? value : JSON.stringify(value)),
        },
      }),
      {
        id: "signed-in",
        // Behind the client's own plugin, which has put the new cookie away by then.
        fetchPlugins: [
          {
            id: "signed-in",
            name: "Signed in",
            hooks: {
              onSuccess: ({ request }) => {
                if (new URL(request.url).pathname.endsWith("/electron/token")) onSignedIn();
              },
            },
          },
        ],
      },
    ],
  });

  const fetchOptions = { timeout: REQUEST_LIMIT_MS };

  return {
    /** The session cookie of this moment; empty when signed out. */
    getCookie: (): string => client.getCookie(),

    /** To be run before the shell is ready, with the user-data folder in its final place. */
    setupAuthMain() {
      client.setupMain({ getWindow: getMainWindow, csp: true, scheme: true, bridges: true });
      // The client's own handler answers a refused code as if it had been taken.
      const channel = `${CHANNEL_PREFIX}:authenticate`;
      ipcMain.removeHandler(channel);
      ipcMain.handle(channel, async (_event, { token }: { token: string }) => {
        const { error } = await client.authenticate({ token });
        if (error) throw new Error("The code was refused");
      });
    },

    /** Runs whenever a session has begun, by a link from the browser or a pasted code. */
    setOnSignedIn(hook: () => void) {
      onSignedIn = hook;
    },

    setOnSignedOut(hook: () => void) {
      onSignedOut = hook;
    },

    signOutEverywhere: createSignOutEverywhere({
      revokeSessions: () => client.revokeSessions({ fetchOptions }),
      signOut: () => client.signOut({ fetchOptions }),
      afterSignOut: () => onSignedOut(),
    }),

    setActiveOrganization: createSetActiveOrganization(client.$fetch, REQUEST_LIMIT_MS),
  };
}

export type Auth = ReturnType<typeof createAuth>;
