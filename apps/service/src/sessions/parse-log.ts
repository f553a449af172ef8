import { setImmediate as othersTurn } from "node:timers/promises";
import { gunzipSync } from "node:zlib";
import {
  type KeystrokeLog,
  KeystrokeLogSchema,
  MAX_LOG_BYTES,
  MAX_LOG_RECORDS,
  parseIfFit,
} from "@quillfield/engine";
import { z } from "zod";
import { parseJson } from "../http/parse-json";

const RECORD_BYTES = MAX_LOG_BYTES / MAX_LOG_RECORDS;
/** Nobody needs as many for a character, repairs included. */
const MOST_KEYS = 20;
/** Checked in one go. Others have their turn before the next. */
const SLICE = 10_000;

// A small file can unpack to gigabytes.
const unpack = (bytes: Uint8Array, mostRecords: number): unknown =>
  parseJson(gunzipSync(bytes, { maxOutputLength: mostRecords * RECORD_BYTES }));

/** The log of a run on `text`; null when it can't be read or, unread, is far too long for the text. */
export function parseLog(bytes: Uint8Array, text: string): KeystrokeLog | null {
  try {
    return parseIfFit(KeystrokeLogSchema, unpack(bytes, text.length * MOST_KEYS)) ?? null;
  } catch {
    return null;
  }
}

/** Whether an upload is a log, be it of a whole day. */
export async function isLog(bytes: Uint8Array): Promise<boolean> {
  try {
    const records = unpack(bytes, MAX_LOG_RECORDS);
    if (!Array.isArray(records) || records.length > MAX_LOG_RECORDS) return false;
    for (let start = 0; start < records.length; start += SLICE) {
      if (!z.validate(KeystrokeLogSchema, records.slice(start, start + SLICE))) return false;
      await othersTurn();
    }
    return true;
  } catch {
    return false;
  }
}
