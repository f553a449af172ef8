import { z } from "zod";

/** What the app puts into the address when it opens the browser. */
export const HandOverRequest = z.object({
  client_id: z.string().min(1),
  state: z.string().regex(/^[A-Za-z0-9_-]{1,128}$/),
  code_challenge: z.string().regex(/^[A-Za-z0-9_-]{43}$/),
});

export type HandOverRequest = z.infer<typeof HandOverRequest>;

/** The code in the form that the app's sign-in client takes, by link or pasted. */
export function toPastedCode(identifier: string, state: string) {
  return Buffer.from(JSON.stringify({ identifier, state })).toString("base64url");
}

export function toCallbackLink(protocolScheme: string, code: string) {
  return `${protocolScheme}://auth/callback#token=${code}`;
}
