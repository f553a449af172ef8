import { createGunzip } from "node:zlib";
import { MAX_LOG_BYTES } from "@quillfield/engine";

/**
 * False for a log that a crash or a bad disk cut short or changed, and for one beyond all reason:
 * two megabytes can unpack to gigabytes.
 */
export async function isWholeGzip(bytes: Uint8Array): Promise<boolean> {
  const unpacking = createGunzip({ chunkSize: 256 * 1024 });
  unpacking.end(bytes);
  let length = 0;
  try {
    // Leaving the loop early stops the unpacking.
    for await (const chunk of unpacking) {
      length += chunk.length;
      if (length > MAX_LOG_BYTES) return false;
    }
    return true;
  } catch {
    return false;
  }
}
