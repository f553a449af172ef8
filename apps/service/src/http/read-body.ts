import type { IncomingMessage } from "node:http";
import { ServiceError } from "./service-error";

/** A client that goes without a word would keep its user's other machines waiting. */
const LONGEST_SILENCE_MS = 15_000;

/** The whole body; refuses one that is longer than allowed, and hangs up when no more of it comes. */
export async function readBody(message: IncomingMessage, maxBytes: number): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  // What is too much is read and dropped: a client that is cut off while sending never sees the 413.
  const hangUp = () => message.destroy(new ServiceError(408, "timed_out"));
  const silence = setTimeout(hangUp, LONGEST_SILENCE_MS);
  try {
    for await (const chunk of message as AsyncIterable<Buffer>) {
      silence.refresh();
      size += chunk.length;
      if (size <= maxBytes) chunks.push(chunk);
      else chunks.length = 0;
    }
  } finally {
    clearTimeout(silence);
  }
  if (size > maxBytes) throw new ServiceError(413, "too_large");
  return Buffer.concat(chunks);
}
