/*
 * Calls the auth handler directly with Request objects built here, so no network connection is
 * made. The browser's cookie is handed in with each call, and the client keeps no session itself.
 * Cookies that come back from signing in, signing up or signing out must be passed on to the
 * browser by the caller.
 */
import { z } from "zod";
import type { Auth } from "../accounts/auth";
import type { HandOverRequest } from "./hand-over";

const SignedInUser = z.object({ user: z.object({ name: z.string(), email: z.string() }) });
const Transfer = z.object({ electron_authorization_code: z.string() });
const Refusal = z.object({ code: z.string().optional(), message: z.string().optional() });

export interface BrowserSession {
  /** The `cookie` header that acts for the session. */
  cookie: string;
  /** What the browser has to keep. */
  setCookies: string[];
}

/** Speaks to the sign-in endpoints for the page, which works without scripts. */
export function createAccountsClient(auth: Auth, address: string) {
  // The origin header carries the service's own address, since these requests are built here and
  // not by a browser.
  const request = (method: string, path: string, cookie: string, body?: unknown) =>
    auth.handler(
      new Request(`${address}/api/auth${path}`, {
        method,
        headers: { origin: address, "content-type": "application/json", cookie },
        body: body === undefined ? undefined : JSON.stringify(body),
      }),
    );

  async function openSession(
    path: string,
    body: unknown,
  ): Promise<BrowserSession | { code: string }> {
    const response = await request("POST", path, "", body);
    if (!response.ok) {
      // A body that isn't JSON becomes null, fails the schema and ends as UNKNOWN, so a refusal
      // doesn't throw here.
      const refusal = Refusal.safeParse(await response.json().catch(() => null));
      return { code: refusal.data?.code ?? "UNKNOWN" };
    }
    const setCookies = response.headers.getSetCookie();
    // Keeps only the part before the first semicolon: "a=1; Path=/" becomes "a=1". The pairs are
    // joined as a cookie header, so the new session can be used before the browser sends it back.
    return { setCookies, cookie: setCookies.map((line) => line.split(";", 1)[0]).join("; ") };
  }

  return {
    signIn: (email: string, password: string) => openSession("/sign-in/email", { email, password }),

    createAccount: (name: string, email: string, password: string) =>
      openSession("/sign-up/email", { name, email, password }),

    async currentUser(cookie: string) {
      // Only the user is returned from here, so cookies from a refresh would never reach the
      // browser.
      const response = await request("GET", "/get-session?disableRefresh=true", cookie);
      return SignedInUser.safeParse(await response.json().catch(() => null)).data?.user ?? null;
    },

    async signOut(cookie: string) {
      return (await request("POST", "/sign-out", cookie, {})).headers.getSetCookie();
    },

    /** A one-time code for the app that asked, or `null` when the session is over. */
    async createCode(cookie: string, asked: HandOverRequest) {
      const path = `/electron/transfer-user?${new URLSearchParams(asked)}`;
      const response = await request("POST", path, cookie, {});
      if (!response.ok) return null;
      // A successful answer without a code throws, unlike the refusal above.
      return Transfer.parse(await response.json()).electron_authorization_code;
    },
  };
}
