import { patientResponse } from "./patient-response";

export interface SignedFetchOptions {
  method?: string;
  body?: string | Uint8Array;
  headers?: Record<string, string>;
}

/** Answers whatever the service answers; a network failure or 10 s of silence rejects. */
export type SignedFetch = (path: string, options?: SignedFetchOptions) => Promise<Response>;

interface ServiceIdentity {
  apiBaseUrl: string;
  protocolScheme: string;
  accessHeaders: Record<string, string>;
  /** The session cookie of this moment; empty when signed out. */
  getCookie(): string;
  /** The service takes no request with this cookie: its session may be over. */
  onRefused?(): void;
}

const SILENCE_LIMIT_MS = 10_000;

export function createSignedFetch(
  identity: ServiceIdentity,
  silenceLimitMs = SILENCE_LIMIT_MS,
): SignedFetch {
  return async (path, { method = "GET", body, headers: callerHeaders } = {}) => {
    const headers = new Headers(callerHeaders);
    for (const [name, value] of Object.entries(createSignedWsHeaders(identity)())) {
      headers.set(name, value);
    }
    headers.set("accept", "application/json");
    headers.delete("content-type");
    if (body !== undefined) {
      headers.set(
        "content-type",
        typeof body === "string" ? "application/json" : "application/gzip",
      );
    }
    const send = async () => {
      const response = await patientResponse(silenceLimitMs, (signal) =>
        fetch(new URL(path, identity.apiBaseUrl), {
          method,
          headers,
          body: body as BodyInit | undefined,
          signal,
          // Following one would take the access headers to whatever host it names.
          redirect: "manual",
        }),
      );
      if (response.status === 401) identity.onRefused?.();
      return response;
    };
    try {
      return await send();
    } catch (error) {
      if (method !== "GET" || !isClosedConnection(error)) throw error;
      return send();
    }
  };
}

/** The first request after the machine slept may go out on a connection that the service closed. */
function isClosedConnection(error: unknown): boolean {
  const cause = error instanceof Error && (error.cause as { code?: unknown } | undefined);
  return cause ? ["UND_ERR_SOCKET", "ECONNRESET", "EPIPE"].includes(String(cause.code)) : false;
}

/** The headers of a socket's upgrade request, to be read anew at every attempt. */
export function createSignedWsHeaders(identity: ServiceIdentity) {
  return () => ({
    ...identity.accessHeaders,
    cookie: identity.getCookie(),
    "electron-origin": `${identity.protocolScheme}:/`,
  });
}

/** The address of a socket on the service. */
export function socketUrl(path: string, apiBaseUrl: string): string {
  const url = new URL(path, apiBaseUrl);
  url.protocol = url.protocol === "https:" ? "wss:" : "ws:";
  return url.href;
}
