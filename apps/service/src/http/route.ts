import { setImmediate } from "node:timers/promises";
import { parseIfFit } from "@quillfield/engine";
import type { WebSocket } from "ws";
import type { z } from "zod";
import { createTurns } from "../turns";
import { parseJson } from "./parse-json";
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

/** A request whose body is still on its way. */
interface IncomingCall {
  /** Refuses a caller who isn't signed in. */
  identify: () => Promise<Identity>;
  /** Refuses a body that is longer than allowed. */
  read: (maxBytes: number) => Promise<Call>;
  /** Resolves when the caller has the whole answer, or has gone. */
  taken: () => Promise<void>;
}

export interface Route {
  method: Method;
  /** Segments may be `:name`; a last `*` takes the rest. */
  path: string;
  answer: (incoming: IncomingCall) => Promise<Response>;
}

export interface SocketRoute {
  path: string;
  connect: (socket: WebSocket, identity: Identity, params: Record<string, string>) => void;
}

/** Room for a few figures and a page of text. Routes that take more say how much. */
const DEFAULT_MAX_BYTES = 32 * 1024;

/** The thread that answers is one for all. */
const turns = createTurns();

/** A route that anybody may call. */
export function openRoute(
  method: Method,
  path: string,
  answer: (call: Call) => Answer,
  maxBytes = DEFAULT_MAX_BYTES,
): Route {
  return { method, path, answer: async ({ read }) => answer(await read(maxBytes)) };
}

/**
 * A route that answers 401 to anybody who isn't signed in, before it reads what they send. Each
 * user's calls to it are read and answered one after another, and everybody else who waits for an
 * answer comes in between.
 */
export function route(
  method: Method,
  path: string,
  answer: (call: SignedInCall) => Answer,
  maxBytes = DEFAULT_MAX_BYTES,
): Route {
  const latest = new Map<string, Promise<unknown>>();
  return {
    method,
    path,
    async answer({ identify, read, taken }) {
      const identity = await identify();
      const { userId } = identity;
      const before = latest.get(userId);
      const turn = (async () => {
        await before;
        const call = { ...(await read(maxBytes)), identity };
        const { answered } = await turns.take(userId, async () => {
          // Lets in who has asked meanwhile.
          await setImmediate();
          // Wrapped, since what it waits for is no work for this thread.
          return { answered: answer(call) };
        });
        return answered;
      })();
      const ended = turn
        .catch(() => {})
        // An answer that nobody reads fills the memory, and so must be its user's only one.
        .then(taken)
        .finally(() => {
          if (latest.get(userId) === ended) latest.delete(userId);
        });
      latest.set(userId, ended);
      return turn;
    },
  };
}

export const readJson = <Schema extends z.ZodType>(body: Buffer, schema: Schema) =>
  readRecord(parseJson(body), schema);

export function readRecord<Schema extends z.ZodType>(
  value: unknown,
  schema: Schema,
): z.output<Schema> {
  const record = parseIfFit(schema, value);
  if (record === undefined) throw new ServiceError(400, "bad_request");
  return record;
}

export const done = () => new Response(null, { status: 204 });
