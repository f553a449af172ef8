import { ReadableStream } from "node:stream/web";
import { setImmediate as nextTurn } from "node:timers/promises";

/** What even a slow machine copies or hashes in a moment. */
export const SLICE_BYTES = 256 * 1024;

/** Walks through long bytes and lets other work have its turn between the slices. */
export async function* inSlices<Bytes extends Uint8Array>(bytes: Bytes) {
  for (let start = 0; start < bytes.length; start += SLICE_BYTES) {
    if (start > 0) await nextTurn();
    yield bytes.subarray(start, start + SLICE_BYTES);
  }
}

/** The body of an answer. Node's types and the browser's know the same stream by two names. */
export const bodyOf = (pieces: AsyncIterable<Uint8Array>) =>
  ReadableStream.from(pieces) as unknown as BodyInit;
