import { deflateSync, inflateSync } from "node:zlib";

/** For records that repeat the same few names hundreds of times: a sixth of their JSON. */
export const packJson = (value: unknown): Buffer => deflateSync(JSON.stringify(value));

/** Also takes the plain JSON that earlier versions stored. */
export const unpackJson = (stored: Buffer | string): unknown =>
  JSON.parse(typeof stored === "string" ? stored : inflateSync(stored).toString());
