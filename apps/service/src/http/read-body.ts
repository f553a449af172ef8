import type { IncomingMessage } from "node:http";
import { ServiceError } from "./service-error";

/** The whole body; refuses one that is longer than allowed. */
export async function readBody(message: IncomingMessage, maxBytes: number): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  // What is too much is read and dropped: a client that is cut off while sending never sees the 413.
  for await (const chunk of message as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size <= maxBytes) chunks.push(chunk);
    else chunks.length = 0;
  }
  if (size > maxBytes) throw new ServiceError(413, "too_large");
  return Buffer.concat(chunks);
}
