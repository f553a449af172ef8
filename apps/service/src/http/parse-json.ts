import { ServiceError } from "./service-error";

/** A hundred ordinary runs, or one of many hours, have fewer. */
const MOST_VALUES = 2_000_000;
const DEEPEST = 64;
/** Some hundred keys of a log, or a few milliseconds of what is slowest to build. */
const SLICE_BYTES = 32 * 1024;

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
  return findMark(bytes, (_at, depth) => ++values > MOST_VALUES || depth > DEEPEST) === -1;
}

/**
 * The entries of a list, about `SLICE_BYTES` of them at a time: what is built in one go is small,
 * whatever its shape. An entry that is longer than that may be refused.
 */
export function* parseListInSlices(bytes: Buffer): Generator<unknown[]> {
  for (let start = 0, isLast = false; !isLast; ) {
    const isFirst = start === 0;
    const end = start + 2 * SLICE_BYTES;
    // A later slice begins at a comma, which becomes its bracket.
    const ahead = Buffer.from(bytes.subarray(start, end));
    if (!isFirst) ahead.write("[");
    const cut = findMark(
      ahead,
      (at, depth) => at >= SLICE_BYTES && depth === 1 && ahead[at] === COMMA,
    );
    isLast = cut === -1;
    if (isLast && end < bytes.length) throw new ServiceError(413, "too_large");
    if (!isLast) ahead.write("]", cut);
    const entries = parseJson(isLast ? ahead : ahead.subarray(0, cut + 1));
    // Each side of a comma needs an entry.
    if (!Array.isArray(entries) || (entries.length === 0 && !(isFirst && isLast))) {
      throw new ServiceError(400, "bad_json");
    }
    yield entries;
    start += cut;
  }
}

/** Where the first comma or opening bracket stands that `matches`; -1 if there is none. */
function findMark(bytes: Buffer, matches: (at: number, depth: number) => boolean): number {
  let depth = 0;
  let isText = false;
  for (let at = 0; at < bytes.length; at++) {
    const byte = bytes[at];
    if (byte === QUOTE) isText = !isText;
    else if (isText) {
      if (byte === BACKSLASH) at++;
    } else if (byte === COMMA) {
      if (matches(at, depth)) return at;
    } else if (byte === OPEN_LIST || byte === OPEN_RECORD) {
      if (matches(at, ++depth)) return at;
    } else if (byte === CLOSE_LIST || byte === CLOSE_RECORD) depth--;
  }
  return -1;
}
