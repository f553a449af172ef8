import { setImmediate as nextTurn } from "node:timers/promises";
import { SLICE_BYTES } from "./in-slices";

/** The whole body, or null when it is declared or turns out to be longer than `limit` bytes. */
export async function readBytes(response: Response, limit: number): Promise<Uint8Array | null> {
  if (Number(response.headers.get("content-length")) > limit) {
    await response.body?.cancel();
    return null;
  }
  const chunks: Uint8Array[] = [];
  let length = 0;
  // Leaving the loop early cancels the rest of the body.
  for await (const chunk of response.body ?? []) {
    length += chunk.byteLength;
    if (length > limit) return null;
    chunks.push(chunk);
  }
  const bytes = new Uint8Array(length);
  let end = 0;
  for (const chunk of chunks) {
    // In one go, a game's archive would hold up everything else.
    if (end % SLICE_BYTES > (end + chunk.byteLength) % SLICE_BYTES) await nextTurn();
    bytes.set(chunk, end);
    end += chunk.byteLength;
  }
  return bytes;
}
