import type { Database } from "better-sqlite3";

export type AppMeta = ReturnType<typeof createAppMeta>;

/** Single values that belong to no other table, each under a name of its own. */
export function createAppMeta(raw: Database) {
  raw.exec("CREATE TABLE IF NOT EXISTS app_meta (key TEXT PRIMARY KEY, value TEXT)");
  const select = raw.prepare("SELECT value FROM app_meta WHERE key = ?").pluck();
  const replace = raw.prepare("INSERT OR REPLACE INTO app_meta (key, value) VALUES (?, ?)");
  const remove = raw.prepare("DELETE FROM app_meta WHERE key = ?");

  return {
    get: (key: string) => (select.get(key) as string | null | undefined) ?? null,
    set: (key: string, value: string) => void replace.run(key, value),
    remove: (key: string) => void remove.run(key),
  };
}
