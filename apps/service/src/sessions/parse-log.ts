import { gunzipSync } from "node:zlib";
import {
  type KeystrokeLog,
  KeystrokeLogSchema,
  MAX_LOG_BYTES,
  parseIfFit,
} from "@quillfield/engine";
import { parseJson } from "../http/parse-json";

/** An uploaded log; null when it is missing or can't be read. */
export function parseLog(bytes: Uint8Array | null): KeystrokeLog | null {
  if (!bytes) return null;
  try {
    // A small file can unpack to gigabytes.
    const json = gunzipSync(bytes, { maxOutputLength: MAX_LOG_BYTES });
    return parseIfFit(KeystrokeLogSchema, parseJson(json)) ?? null;
  } catch {
    return null;
  }
}
