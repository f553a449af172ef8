import { setImmediate as othersTurn } from "node:timers/promises";
import { promisify } from "node:util";
import { gunzip, gunzipSync } from "node:zlib";
import {
  type KeystrokeLog,
  KeystrokeLogSchema,
  MAX_LOG_BYTES,
  MAX_LOG_RECORDS,
  parseIfFit,
} from "@quillfield/engine";
import { z } from "zod";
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

/** Whether an upload is a log, be it of a whole day. */
export async function isLog(bytes: Uint8Array): Promise<boolean> {
  try {
    const json = await promisify(gunzip)(bytes, { maxOutputLength: MAX_LOG_BYTES });
    let count = 0;
    for (const records of parseListInSlices(json)) {
      count += records.length;
      if (count > MAX_LOG_RECORDS || !z.validate(KeystrokeLogSchema, records)) return false;
      await othersTurn();
    }
    return true;
  } catch {
    return false;
  }
}
