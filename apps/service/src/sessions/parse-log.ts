import { gunzipSync } from "node:zlib";
import { type KeystrokeLog, KeystrokeLogSchema } from "@quillfield/engine";

/** An hour of typing stays below it; a small file can unpack to gigabytes. */
const LOG_MAX_BYTES = 64 * 1024 * 1024;

/** An uploaded log; null when it is missing or can't be read. */
export function parseLog(bytes: Uint8Array | null): KeystrokeLog | null {
  if (!bytes) return null;
  try {
    const text = gunzipSync(bytes, { maxOutputLength: LOG_MAX_BYTES }).toString();
    return KeystrokeLogSchema.parse(JSON.parse(text));
  } catch {
    return null;
  }
}
