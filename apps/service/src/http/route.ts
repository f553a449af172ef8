import type { IncomingHttpHeaders } from "node:http";
import type { WebSocket } from "ws";
import type { z } from "zod";
import { ServiceError } from "./service-error";

/** Who is asking: the user of the session cookie, in the profile that session has active. */
export interface Identity {
  userId: string;
  sessionId: string;
  /** `null` in the personal profile. */
  organizationId: string | null;
}

export interface Call {
  request: Request;
  url: URL;
  params: Record<string, string>;
  body: Buffer;
}

interface SignedInCall extends Call {
  identity: Identity;
}

type Answer = Response | Promise<Response>;
type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";

export interface Route {
  method: Method;
  /** Segments may be `:name`; a last `*` takes the rest. */
  path: string;
  maxBytes: number;
  answer: (call: Call, identify: () => Promise<Identity>) => Answer;
}

export interface SocketRoute {
  path: string;
  connect: (
    socket: WebSocket,
    identity: Identity,
    headers: IncomingHttpHeaders,
    params: Record<string, string>,
  ) => void;
}

const DEFAULT_MAX_BYTES = 1024 * 1024;

/** A route that anybody may call. */
export function openRoute(
  method: Method,
  path: string,
  answer: (call: Call) => Answer,
  maxBytes = DEFAULT_MAX_BYTES,
): Route {
  return { method, path, maxBytes, answer };
}

/** A route that answers 401 to anybody who isn't signed in. */
export function route(
  method: Method,
  path: string,
  answer: (call: SignedInCall) => Answer,
  maxBytes = DEFAULT_MAX_BYTES,
): Route {
  return {
    method,
    path,
    maxBytes,
    answer: async (call, identify) => answer({ ...call, identity: await identify() }),
  };
}

/** The path's parameters, decoded, or `null` when the path isn't the pattern's. */
export function matchPath(pattern: string, path: string): Record<string, string> | null {
  const wanted = pattern.split("/");
  const given = path.split("/");
  const open = wanted.at(-1) === "*";
  if (open ? given.length < wanted.length : given.length !== wanted.length) return null;
  const params: Record<string, string> = {};
  for (const [position, segment] of wanted.entries()) {
    if (open && position === wanted.length - 1) return params;
    const value = given[position] ?? "";
    if (!segment.startsWith(":")) {
      if (segment !== value) return null;
      continue;
    }
    try {
      params[segment.slice(1)] = decodeURIComponent(value);
    } catch {
      return null;
    }
  }
  return params;
}

export function readJson<Schema extends z.ZodType>(body: Buffer, schema: Schema): z.output<Schema> {
  let value: unknown;
  try {
    value = JSON.parse(body.toString("utf8"));
  } catch {
    throw new ServiceError(400, "bad_json");
  }
  const parsed = schema.safeParse(value);
  if (parsed.success) return parsed.data;
  throw new ServiceError(400, "bad_request", {
    issues: parsed.error.issues.map(({ path, message }) => ({ path, message })),
  });
}

export const done = () => new Response(null, { status: 204 });
