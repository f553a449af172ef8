import type { Database } from "better-sqlite3";

/** Gives a table a column that an earlier version's file lacks. Answers whether it did. */
export function addColumn(raw: Database, table: string, definition: string): boolean {
  const [name] = definition.split(" ");
  const present = raw.prepare(`SELECT name FROM pragma_table_info('${table}')`).pluck().all();
  if (present.includes(name)) return false;
  raw.exec(`ALTER TABLE ${table} ADD COLUMN ${definition}`);
  return true;
}
