import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Database } from "better-sqlite3";
import { generateSQLiteDrizzleJson, generateSQLiteMigration } from "drizzle-kit/api";
import { afterEach, describe, expect, test } from "vitest";
import { migrations } from "./migrations.generated";
import { openDatabase } from "./open-database";
import { PERSONAL_CONTEXT } from "./personal-context";
import * as schema from "./schema";

const folder = join(import.meta.dirname, "../migrations");
const temporary: string[] = [];

const temporaryFile = () => {
  const created = mkdtempSync(join(tmpdir(), "quillfield-db-"));
  temporary.push(created);
  return join(created, "quillfield.db");
};

afterEach(() => {
  for (const path of temporary.splice(0)) rmSync(path, { recursive: true });
});

interface Column {
  name: string;
  type: string;
  notnull: number;
  dflt_value: string | null;
  pk: number;
}
interface Reference {
  table: string;
  from: string;
  to: string;
  on_delete: string;
}

/** The file's tables in the form of schema.expected.txt. */
function describeTables(raw: Database): string {
  const tables = raw
    .prepare("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'")
    .pluck()
    .all() as string[];
  const indexes = raw.prepare(
    "SELECT name, sql FROM sqlite_master WHERE type = 'index' AND tbl_name = ? AND sql NOT NULL",
  );
  return tables
    .sort()
    .map((table) => {
      const columns = raw.pragma(`table_info("${table}")`) as Column[];
      const references = raw.pragma(`foreign_key_list("${table}")`) as Reference[];
      const lines = columns.map((column) => {
        const notNull = column.notnull ? " NOT NULL" : "";
        const value = column.dflt_value?.replace(/^false$/, "0").replace(/^true$/, "1");
        const byDefault = value === undefined ? "" : ` DEFAULT ${value}`;
        return `${column.name} ${column.type.toUpperCase()}${notNull}${byDefault}`;
      });
      const key = columns.filter((column) => column.pk).sort((a, b) => a.pk - b.pk);
      lines.push(`PRIMARY KEY ${key.map((column) => column.name).join(", ")}`);
      lines.push(
        ...references
          .map(({ from, table: parent, to, on_delete }) => {
            const action = on_delete === "NO ACTION" ? on_delete : `ON DELETE ${on_delete}`;
            return `FOREIGN KEY ${from} -> ${parent}.${to} ${action}`;
          })
          .sort(),
      );
      lines.push(
        ...(indexes.all(table) as { name: string; sql: string }[])
          .sort((a, b) => (a.name < b.name ? -1 : 1))
          .map(({ name, sql }) => {
            const [, columnList = "", where] = /\((.*?)\)(?: WHERE (.*))?$/.exec(sql) ?? [];
            const kind = sql.startsWith("CREATE UNIQUE") ? "UNIQUE" : "INDEX";
            const listed = columnList.replaceAll("`", "").replaceAll(",", ", ");
            return `${kind} ${name} (${listed})${where ? ` WHERE ${where}` : ""}`;
          }),
      );
      return `${table}\n${lines.map((line) => `  ${line}\n`).join("")}`;
    })
    .join("\n");
}

describe("migrate", () => {
  test("creates every table, default, index and constraint under its agreed name", async () => {
    const { raw } = openDatabase(":memory:");
    await expect(
      describeTables(raw),
      "`npm test -- migrate -u` takes over what a migration has changed",
    ).toMatchFileSnapshot("schema.expected.txt");
  });

  test("carries the same migrations as the folder, with nothing of the schema left out", async () => {
    const files = readdirSync(folder).filter((name) => name.endsWith(".sql"));
    expect(migrations.map(({ name, sql }) => [`${name}.sql`, sql])).toEqual(
      files.sort().map((name) => [name, readFileSync(join(folder, name), "utf8")]),
    );
    const snapshots = readdirSync(join(folder, "meta")).filter((name) => /_snapshot/.test(name));
    const latest = readFileSync(join(folder, "meta", snapshots.sort().at(-1) ?? ""), "utf8");
    const current = await generateSQLiteDrizzleJson(schema);
    expect(
      await generateSQLiteMigration(JSON.parse(latest), current),
      "`npm run generate` in packages/db writes the missing migration",
    ).toEqual([]);
  });

  test("keeps a file's rows when it is opened again, and leaves a later version's file alone", () => {
    const file = temporaryFile();
    const first = openDatabase(file);
    first.raw.exec("INSERT INTO library_category (id, name) VALUES ('prose', 'Prose')");
    first.raw.pragma(`user_version = ${migrations.length + 1}`);
    first.raw.close();
    expect(existsSync(file)).toBe(true);
    const second = openDatabase(file);
    expect(second.db.select().from(schema.libraryCategory).all()).toMatchObject([{ id: "prose" }]);
    expect(second.raw.pragma("user_version", { simple: true })).toBe(migrations.length + 1);
    second.raw.close();
  });
});

describe("openDatabase", () => {
  const orphan = () => ({ userId: "on-the-service", badgeId: "first-run", id: "award" });

  test("accepts a row whose parent exists elsewhere, unless references are enforced", () => {
    const desktop = openDatabase(":memory:");
    desktop.db.insert(schema.badgeAward).values(orphan()).run();
    expect(desktop.db.select().from(schema.badgeAward).get()).toMatchObject({
      contextId: PERSONAL_CONTEXT,
    });
    const service = openDatabase(":memory:", { foreignKeys: true });
    expect(() => service.db.insert(schema.badgeAward).values(orphan()).run()).toThrow();
  });

  test("lets only one queued text hold a place, and any number hold none", () => {
    const { db } = openDatabase(":memory:");
    const text = (id: string, weeklyQueuePosition: number | null) =>
      db
        .insert(schema.textGroup)
        .values({ id, weeklyQueuePosition, name: id, level: "easy", category: "a", createdBy: "b" })
        .run();
    text("a", null);
    text("b", null);
    text("c", 1);
    expect(() => text("d", 1)).toThrow(/UNIQUE/);
  });
});
