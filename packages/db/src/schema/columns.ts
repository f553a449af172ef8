import { sql } from "drizzle-orm";
import { text } from "drizzle-orm/sqlite-core";
import { PERSONAL_CONTEXT } from "../personal-context";

/**
 * The profile a row belongs to: an organization's id, or "personal". Never null, because SQLite
 * treats nulls in keys as distinct and would admit a second personal row.
 */
export const contextId = text("context_id").notNull().default(PERSONAL_CONTEXT);

// Some tables count time in milliseconds and some in seconds, as their records do on the wire.
export const nowMilliseconds = sql`(cast(unixepoch('subsecond') * 1000 as integer))`;
export const nowSeconds = sql`(unixepoch())`;
