import { ServiceError } from "./service-error";

/** A hundred ordinary runs, or one of many hours, have fewer. */
const MOST_VALUES = 2_000_000;
const DEEPEST = 64;

const [QUOTE, BACKSLASH, COMMA] = Buffer.from('"\\,');
const [OPEN_LIST, CLOSE_LIST, OPEN_RECORD, CLOSE_RECORD] = Buffer.from("[]{}");

/** Reads JSON that a caller sent. */
export function parseJson(bytes: Buffer): unknown {
  assertBuildable(bytes);
  try {
    return JSON.parse(bytes.toString("utf8"));
  } catch {
    throw new ServiceError(400, "bad_json");
  }
}

/**
 * Refuses JSON that would take minutes and gigabytes to build, with a value in every other byte or
 * lists within lists.
 */
export function assertBuildable(bytes: Buffer): void {
  if (!isBuildable(bytes)) throw new ServiceError(413, "too_large");
}

function isBuildable(bytes: Buffer): boolean {
  let values = 0;
  let depth = 0;
  let isText = false;
  for (let at = 0; at < bytes.length; at++) {
    const byte = bytes[at];
    if (byte === QUOTE) isText = !isText;
    else if (isText) {
      if (byte === BACKSLASH) at++;
    } else if (byte === COMMA) values++;
    else if (byte === OPEN_LIST || byte === OPEN_RECORD) {
      values++;
      depth++;
      if (depth > DEEPEST) return false;
    } else if (byte === CLOSE_LIST || byte === CLOSE_RECORD) depth--;
    if (values > MOST_VALUES) return false;
  }
  return true;
}
