import {
  type ThrowdownClientMessage,
  ThrowdownServerMessage,
} from "@quillfield/validators/throwdowns";
import { z } from "zod";
import { parseJson } from "../core/parse-json";
import {
  createReconnectingSocket,
  type ReconnectingSocket,
  type SocketOptions,
} from "../core/reconnecting-socket";

const BASE_RETRY_MS = 1_000;
const MAX_RETRY_MS = 30_000;
/** Racers notice a dead connection within two of these. */
const PROBE_MS = 5_000;

/** After this long the room waits no more for somebody who went without a word. */
const FAREWELL_MS = 5 * 60_000;

type Finish = Extract<ThrowdownClientMessage, { type: "finish" }>;
type StateFrame = Extract<ThrowdownServerMessage, { type: "state" }>;

interface Connection {
  throwdownId: string;
  socket: ReconnectingSocket;
  /** The last attempt reported, until the room is known to have counted it. */
  finish: Finish | null;
  /** The racer wants no further try, which the room may not have heard. */
  isDone: boolean;
  /** Set once the racer has left a room that couldn't be told: when to stop trying. */
  farewell: NodeJS.Timeout | null;
}

/** Keeps the socket on the room of one race at a time. */
export function createThrowdownSync(deps: {
  wsUrl(throwdownId: string): string;
  getHeaders: SocketOptions["getHeaders"];
  onFrame(frame: ThrowdownServerMessage): void;
  firstRetryMs?: number;
}) {
  const { wsUrl, getHeaders, onFrame, firstRetryMs = BASE_RETRY_MS } = deps;
  let current: Connection | null = null;

  function receive(connection: Connection, text: string): void {
    const frame = readFrame(text);
    if (!frame) return;
    if (frame.type === "state") catchUp(connection, frame);
    if (!connection.farewell) {
      onFrame(frame);
    } else if (frame.type === "state") {
      connection.socket.send(JSON.stringify({ type: "leave" }));
      close();
    }
  }

  function connect(throwdownId: string): void {
    const url = wsUrl(throwdownId);
    // A page that is loaded again comes back to its race, and knows nothing of what still waits.
    const former = current?.throwdownId === throwdownId ? current : null;
    close();
    const connection: Connection = {
      throwdownId,
      finish: former?.finish ?? null,
      isDone: former?.isDone ?? false,
      farewell: null,
      socket: createReconnectingSocket({
        url,
        getHeaders,
        retry: { firstMs: firstRetryMs, maxMs: MAX_RETRY_MS },
        probeMs: PROBE_MS,
        onMessage: (text) => receive(connection, text),
      }),
    };
    current = connection;
    connection.socket.start();
  }

  function close(): void {
    if (current?.farewell) clearTimeout(current.farewell);
    current?.socket.close();
    current = null;
  }

  return {
    /** Leaves any other race, and this one's former socket. */
    connect,
    /** A room that hasn't heard of the racer's leaving is told first, once it can be reached. */
    disconnect(throwdownId: string): void {
      if (current?.throwdownId === throwdownId && !current.farewell) close();
    },
    /** Whether the frame went out. Of those that didn't, `finish`, `done` and `leave` go out later. */
    send(throwdownId: string, message: ThrowdownClientMessage): boolean {
      if (current?.throwdownId !== throwdownId) return false;
      const isSent = current.socket.send(JSON.stringify(message));
      if (message.type === "finish") {
        current.finish = isSent ? message : betterOf(current.finish, message);
      }
      if (message.type === "done") current.isDone = true;
      if (message.type === "leave" && !isSent) current.farewell ??= setTimeout(close, FAREWELL_MS);
      // Back on the track after all.
      if (message.type === "progress") current.isDone = false;
      return isSent;
    },
    close,
  };
}

/**
 * A new socket's first frame tells what the room has counted. An attempt that was lost on the way
 * goes out again; the room drops one that it knows by its number.
 */
function catchUp(connection: Connection, { you, status }: StateFrame): void {
  const { finish, isDone, socket } = connection;
  const isRacing = status === "racing" && !you.done;
  const isMissing = finish && isRacing && (you.attemptsUsed ?? 0) < finish.attempt;
  if (isMissing) socket.send(JSON.stringify(finish));
  else connection.finish = null;
  connection.isDone = isDone && isRacing;
  if (connection.isDone) socket.send(JSON.stringify({ type: "done" }));
}

/**
 * Attempts are numbered by what the room has counted, so two that end while it is away have the
 * same number, and only one of them can count.
 */
function betterOf(held: Finish | null, next: Finish): Finish {
  // One that was cut off has no speed that counts.
  const scoreOf = ({ wpm, accuracy, charIndex }: Finish) =>
    charIndex === undefined ? wpm * accuracy : -1;
  return held?.attempt === next.attempt && scoreOf(held) > scoreOf(next) ? held : next;
}

const Typed = z.object({ type: z.string() });

function readFrame(text: string): ThrowdownServerMessage | null {
  const value = parseJson(text);
  if (value === undefined) return null;
  const frame = ThrowdownServerMessage.safeParse(value).data;
  if (frame) return frame;
  const type = Typed.safeParse(value).data?.type ?? "<no type>";
  console.warn(`[throwdown] discarded unparseable server frame ${type}`);
  return null;
}
