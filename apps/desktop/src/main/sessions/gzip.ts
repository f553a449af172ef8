import { createGunzip } from "node:zlib";

/** Room for a million keys, many times the longest run. Two megabytes can unpack to gigabytes. */
const MAX_UNPACKED_BYTES = 128 * 1024 * 1024;

/** False for a log that a crash or a bad disk cut short or changed, and for one beyond all reason. */
export async function isWholeGzip(bytes: Uint8Array): Promise<boolean> {
  const unpacking = createGunzip({ chunkSize: 256 * 1024 });
  unpacking.end(bytes);
  let length = 0;
  try {
    // Leaving the loop early stops the unpacking.
    for await (const chunk of unpacking) {
      length += chunk.length;
      if (length > MAX_UNPACKED_BYTES) return false;
    }
    return true;
  } catch {
    return false;
  }
}
