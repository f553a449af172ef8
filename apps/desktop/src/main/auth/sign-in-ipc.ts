import { ipcMain } from "electron";
import { z } from "zod";
import { assertOwnedFrame } from "../core/handle";
import type { SessionUser } from "./session-user";

const AuthenticateInput = z.object({ token: z.string().trim().min(1) });

/** Answers the calls that the sign-in client's bridge script gives the page. */
export function mountSignInIpc(deps: {
  channelPrefix: string;
  getUser(): Promise<SessionUser | null>;
  requestAuth(): Promise<void>;
  authenticate(token: string): Promise<{ error: unknown }>;
}): void {
  const answer = (name: string, work: (payload: unknown) => Promise<unknown>) =>
    ipcMain.handle(`${deps.channelPrefix}:${name}`, async (event, payload: unknown) => {
      assertOwnedFrame(event);
      return work(payload);
    });

  answer("getUser", deps.getUser);
  answer("requestAuth", deps.requestAuth);
  answer("authenticate", async (payload) => {
    const { token } = AuthenticateInput.parse(payload);
    const { error } = await deps.authenticate(token).catch((error: unknown) => ({ error }));
    if (!error) return;
    // The page says the same whether the service refused the code or couldn't be reached.
    console.error("[auth] a pasted code brought no session", error);
    throw new Error("The code was refused");
  });
}
