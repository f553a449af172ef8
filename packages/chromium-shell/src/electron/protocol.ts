import type Electron from "electron";

type Handler = Parameters<Electron.Protocol["handle"]>[1];

const schemes = new Set<string>();
const handlers = new Map<string, Handler>();

// Chromium loads nothing from a scheme it doesn't know. Pages of the app's own schemes are shown
// under a reserved name that no network can answer: scheme://host/… as https://host.scheme.invalid/…
const SHOWN = /^https:\/\/([^/]+)\.([a-z][a-z0-9-]*)\.invalid(?=[/?#]|$)/;

const POLICY_HEADER = "content-security-policy";

export const protocol = {
  registerSchemesAsPrivileged(list) {
    for (const { scheme } of list) schemes.add(scheme);
  },
  handle: (scheme, handler) => void handlers.set(scheme, handler),
} satisfies Pick<Electron.Protocol, "registerSchemesAsPrivileged" | "handle">;

export const customSchemes = (): string[] => [...schemes];

/** The address that the app knows a page by: its own scheme in place of the reserved name. */
export function toAppUrl(shown: string): string {
  return shown.replace(SHOWN, (whole, host, scheme) =>
    schemes.has(scheme) ? `${scheme}://${host}` : whole,
  );
}

/** Replaces the app's schemes in a content-security policy by the names they are shown under. */
export function toShownPolicy(policy: string): string {
  return customSchemes().reduce(
    (text, scheme) => text.replaceAll(`${scheme}:`, `https://*.${scheme}.invalid`),
    policy,
  );
}

/** The answer of the scheme's handler; null for a URL of another scheme. */
export async function answerFromHandler(
  appUrl: string,
  request: RequestInit,
): Promise<Response | null> {
  const scheme = URL.parse(appUrl)?.protocol.slice(0, -1) ?? "";
  if (!schemes.has(scheme)) return null;
  const handler = handlers.get(scheme);
  if (!handler) return new Response(null, { status: 404 });
  const answer = (await handler(
    new Request(appUrl, request) as Parameters<Handler>[0],
  )) as Response;
  const policy = answer.headers.get(POLICY_HEADER);
  if (policy) answer.headers.set(POLICY_HEADER, toShownPolicy(policy));
  return answer;
}
