import { deflateSync, inflateSync } from "node:zlib";
import { customType } from "drizzle-orm/sqlite-core";

/** For records that repeat the same few names hundreds of times: a sixth of their JSON. */
export const packJson = (value: unknown): Buffer => deflateSync(JSON.stringify(value));

/** Also takes the plain JSON that earlier versions stored. */
export const unpackJson = (stored: Buffer | string): unknown =>
  JSON.parse(typeof stored === "string" ? stored : inflateSync(stored).toString());

export const packedJson = customType<{ data: unknown; driverData: Buffer | string }>({
  dataType: () => "text",
  toDriver: packJson,
  fromDriver: unpackJson,
});
