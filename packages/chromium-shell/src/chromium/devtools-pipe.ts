import { Readable, type Writable } from "node:stream";
import { StringDecoder } from "node:string_decoder";
import type { Protocol } from "devtools-protocol";
import type { ProtocolMapping } from "devtools-protocol/types/protocol-mapping.js";

type Commands = ProtocolMapping.Commands;
type Events = ProtocolMapping.Events;

/** The browser itself, or one page or worker in it. */
export interface DevtoolsSession {
  send<Method extends keyof Commands>(
    method: Method,
    ...params: Commands[Method]["paramsType"]
  ): Promise<Commands[Method]["returnType"]>;
  on<Method extends keyof Events>(
    method: Method,
    listener: (event: Events[Method][0]) => void,
  ): void;
  /** Answers a paused request. The body goes in pieces: a long one would hold up all other work. */
  fulfill(
    answer: Omit<Protocol.Fetch.FulfillRequestRequest, "body">,
    body: Response["body"],
  ): Promise<void>;
}

export interface DevtoolsPipe {
  browser: DevtoolsSession;
  session(id: string): DevtoolsSession;
  /** Drops a session's listeners and fails what it still waits for. */
  forget(id: string): void;
}

interface Message {
  id?: number;
  sessionId?: string;
  method?: string;
  params?: unknown;
  result?: unknown;
  error?: { message: string };
}

interface Call {
  method: string;
  sessionId: string | undefined;
  answer: PromiseWithResolvers<unknown>;
}

type Listener = (event: unknown) => void;

/** Speaks DevTools protocol with a browser over its debugging pipe: JSON texts, each ended by a NUL. */
export function createDevtoolsPipe(input: Writable, output: Readable): DevtoolsPipe {
  const calls = new Map<number, Call>();
  const listeners = new Map<string | undefined, Map<string, Listener[]>>();
  let lastId = 0;
  let unfinished: Buffer[] = [];

  const failCalls = (matches: (call: Call) => boolean) => {
    for (const [id, call] of calls) {
      if (!matches(call)) continue;
      calls.delete(id);
      call.answer.reject(new Error(`${call.method}: the target is gone`));
    }
  };

  function receive(message: Message) {
    if (message.id === undefined) {
      const present = listeners.get(message.sessionId)?.get(message.method ?? "");
      for (const listener of present ?? []) {
        // What a page sends must not end the app, whatever a listener makes of it.
        try {
          listener(message.params);
        } catch (error) {
          console.error(`[shell] ${message.method} failed`, error);
        }
      }
      return;
    }
    const call = calls.get(message.id);
    calls.delete(message.id);
    if (message.error) call?.answer.reject(new Error(`${call.method}: ${message.error.message}`));
    else call?.answer.resolve(message.result);
  }

  output.on("data", (chunk: Buffer) => {
    let start = 0;
    for (let end = chunk.indexOf(0); end >= 0; end = chunk.indexOf(0, start)) {
      unfinished.push(chunk.subarray(start, end));
      const text = Buffer.concat(unfinished).toString();
      unfinished = [];
      start = end + 1;
      receive(JSON.parse(text));
    }
    if (start < chunk.length) unfinished.push(chunk.subarray(start));
  });
  output.on("close", () => failCalls(() => true));
  // A write to a browser that has just ended; its exit is handled where the process is watched.
  input.on("error", () => failCalls(() => true));
  output.on("error", () => {});

  /** Texts, each written when the browser has taken in the one before. */
  const outgoing = new Readable({ objectMode: true, read() {} });
  outgoing.pipe(input);

  function send<Method extends keyof Commands>(
    { method, params, sessionId }: { method: Method; params: unknown; sessionId?: string },
    split = (message: string) => [message],
  ): Promise<Commands[Method]["returnType"]> {
    const answer = Promise.withResolvers<Commands[Method]["returnType"]>();
    // Most commands are sent and forgotten: one to a page that has just closed is no fault.
    answer.promise.catch(() => {});
    if (input.destroyed) {
      answer.reject(new Error(`${method}: the browser is gone`));
      return answer.promise;
    }
    const id = ++lastId;
    calls.set(id, { method, sessionId, answer: answer as PromiseWithResolvers<unknown> });
    const message = `${JSON.stringify({ id, sessionId, method, params })}\0`;
    for (const text of split(message)) outgoing.push(text);
    return answer.promise;
  }

  const session = (sessionId?: string): DevtoolsSession => ({
    send: (method, ...[params]) => send({ method, params, sessionId }),
    async fulfill(params, body) {
      const base64 = new StringDecoder("base64");
      const texts: string[] = [];
      for await (const chunk of body ?? []) texts.push(base64.write(Buffer.from(chunk)));
      texts.push(base64.end());
      const end = "}}\0";
      await send({ method: "Fetch.fulfillRequest", params, sessionId }, (message) => [
        `${message.slice(0, -end.length)},"body":"`,
        ...texts.filter((text) => text !== ""),
        `"${end}`,
      ]);
    },
    on(method, listener) {
      const own = listeners.get(sessionId) ?? new Map<string, Listener[]>();
      listeners.set(sessionId, own);
      own.set(method, [...(own.get(method) ?? []), listener as Listener]);
    },
  });

  return {
    browser: session(),
    session,
    forget(id) {
      listeners.delete(id);
      failCalls((call) => call.sessionId === id);
    },
  };
}
