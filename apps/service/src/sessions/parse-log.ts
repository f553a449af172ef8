import { buffer } from "node:stream/consumers";
import { pipeline } from "node:stream/promises";
import { setImmediate as othersTurn } from "node:timers/promises";
import { promisify } from "node:util";
import { createGzip, gunzip, gunzipSync } from "node:zlib";
import {
  type KeystrokeLog,
  KeystrokeLogSchema,
  MAX_LOG_BYTES,
  MAX_LOG_RECORDS,
  parseIfFit,
} from "@quillfield/engine";
import { parseJson, parseListInSlices } from "../http/parse-json";

const RECORD_BYTES = MAX_LOG_BYTES / MAX_LOG_RECORDS;
/** Nobody needs as many for a character, repairs included. */
const MOST_KEYS = 20;

/** The log of a run on `text`; null when it can't be read or, unread, is far too long for the text. */
export function parseLog(bytes: Uint8Array, text: string): KeystrokeLog | null {
  // A small file can unpack to gigabytes.
  const maxOutputLength = text.length * MOST_KEYS * RECORD_BYTES;
  try {
    const records = parseJson(gunzipSync(bytes, { maxOutputLength }));
    return parseIfFit(KeystrokeLogSchema, records) ?? null;
  } catch {
    return null;
  }
}

/**
 * What to keep of an upload, be it of a whole day; null when it is no log. Unknown fields are
 * dropped: `parseLog` would have to build them, in one go and at every reading.
 */
export async function cleanLog(bytes: Uint8Array): Promise<Uint8Array | null> {
  try {
    const json = await promisify(gunzip)(bytes, { maxOutputLength: MAX_LOG_BYTES });
    return await pipeline(writeClean(json), createGzip(), buffer);
  } catch {
    return null;
  }
}

/** The log's JSON piece by piece, with others' turn in between. Throws at what doesn't fit. */
async function* writeClean(json: Buffer): AsyncGenerator<string> {
  let count = 0;
  for (const entries of parseListInSlices(json)) {
    const records = parseIfFit(KeystrokeLogSchema, entries);
    if (!records || count + records.length > MAX_LOG_RECORDS) throw new Error("It is no log");
    yield (count === 0 ? "[" : ",") + JSON.stringify(records).slice(1, -1);
    count += records.length;
    await othersTurn();
  }
  yield "]";
}
