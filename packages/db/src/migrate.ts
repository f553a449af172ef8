import type { Database } from "better-sqlite3";
import { migrations } from "./migrations.generated";

/**
 * Applies the migrations that the file hasn't received yet, each in a transaction of its own with
 * the count of applied ones (`user_version`): a migration is there whole and counted, or not at all.
 * A file from a later version of the app has a higher count and is left as it is.
 */
export function migrate(raw: Database): void {
  const applied = raw.pragma("user_version", { simple: true }) as number;
  for (const [index, migration] of migrations.entries()) {
    if (index < applied) continue;
    raw.transaction(() => {
      raw.exec(migration.sql);
      raw.pragma(`user_version = ${index + 1}`);
    })();
  }
}
