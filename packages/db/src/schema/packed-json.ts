/*
 * Defines a column type that packs JSON on write and unpacks it on read.
 */
import { customType } from "drizzle-orm/sqlite-core";
import { packJson, unpackJson } from "../pack-json";

/**
 * SQLite's text affinity leaves BLOBs unconverted, so buffers and strings can share the column.
 */
export const packedJson = customType<{ data: unknown; driverData: Buffer | string }>({
  dataType: () => "text",
  toDriver: packJson,
  fromDriver: unpackJson,
});
