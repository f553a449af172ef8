import { drizzle } from "drizzle-orm/better-sqlite3";
import { openFile } from "./open-file";
import * as schema from "./schema";

export type LocalDatabase = ReturnType<typeof openDatabase>;

/** Opens a file for typed queries. `db` and `raw` are one connection: a transaction of either covers both. */
export function openDatabase(...[file, options]: Parameters<typeof openFile>) {
  const raw = openFile(file, options);
  return { db: drizzle(raw, { schema }), raw };
}
