/*
 * Damages real database files in several ways and checks what openOrRenew does with them. Real
 * damage moves the database and its logs aside and starts a new one; a file that merely can't be
 * opened, or breaks a constraint, is left alone.
 */
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { basename, join } from "node:path";
import { openFile } from "@quillfield/db";
import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { listSetAside } from "../core/set-aside";
import { openOrRenew } from "./open-or-renew";

const PAGE = 4096;

/** A folder whose database has many pages, and a log that belongs to it. */
function setUp() {
  const folder = temporaryFolder();
  const file = join(folder, "quillfield.db");
  const raw = openFile(file);
  // The 2000 rows fill enough pages for the damage nine pages from the end to fall inside the
  // file.
  raw.exec(`
    CREATE TABLE app_meta (key TEXT PRIMARY KEY, value TEXT);
    WITH RECURSIVE n (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 2000)
      INSERT INTO app_meta SELECT i, 'a text that takes room in the file' FROM n`);
  // Closing the last connection moves pending changes into the file, so the tests damage complete
  // data.
  raw.close();
  mkdirSync(join(folder, "logs"));
  writeFileSync(join(folder, "logs", "run.json.gz"), "keystrokes");
  return { folder, file };
}

test.each([
  ["its first page", (bytes: Buffer) => bytes.fill("x", 0, PAGE)],
  [
    "a page in the middle",
    (bytes: Buffer) => bytes.fill("x", bytes.length - 9 * PAGE, bytes.length - 8 * PAGE),
  ],
  ["anything in it", (bytes: Buffer) => bytes.subarray(0, 0)],
  ["its end", (bytes: Buffer) => bytes.subarray(0, bytes.length / 2)],
])("a database without %s is set aside whole, and a new one begins", (_what, damage) => {
  vi.spyOn(console, "error").mockReturnValue();
  const { folder, file } = setUp();
  const damaged = Buffer.from(damage(readFileSync(file)));
  writeFileSync(file, damaged);
  const raw = openOrRenew(folder);
  // The count also proves that the new database has its tables.
  expect(raw.prepare("SELECT count(*) FROM typing_session").pluck().get()).toBe(0);
  const old = listSetAside(folder);
  expect(old.map((path) => basename(path)).toSorted()).toEqual(["logs", "quillfield.db"]);
  // The old file must be kept byte for byte, with no attempt at repair.
  expect(readFileSync(old.find((path) => path.endsWith(".db")) ?? "")).toEqual(damaged);
  raw.close();
});

test("damaged changes that aren't in the file yet are set aside with it", () => {
  const { folder, file } = setUp();
  const killed = openFile(file);
  killed.exec("DELETE FROM app_meta");
  // Copied while the connection is open, because closing it would merge the log and delete it.
  // Written back afterwards, it looks like the remains of a killed process.
  const changes = readFileSync(`${file}-wal`);
  killed.close();
  writeFileSync(`${file}-wal`, changes);
  openOrRenew(folder).close();
  // An intact log is no damage, so nothing has been moved yet.
  expect(listSetAside(folder)).toEqual([]);
  // Overwrites the start of the log, where its header is.
  writeFileSync(`${file}-wal`, changes.fill("x", 0, 99));
  openOrRenew(folder).close();
  expect(listSetAside(folder).map((path) => basename(path))).toContain("quillfield.db-wal");
});

test("a file that only can't be opened, or holds an odd value, stays where it is", () => {
  const { folder, file } = setUp();
  const odd = openFile(file);
  odd.exec(`
    PRAGMA ignore_check_constraints = ON;
    CREATE TABLE odd (a CHECK (a > 1));
    INSERT INTO odd VALUES (1)`);
  odd.close();
  const raw = openOrRenew(folder);
  // The check does complain here, so openOrRenew has to tell a broken constraint from a broken
  // file.
  expect(raw.pragma("quick_check(1)", { simple: true })).toBe("CHECK constraint failed in odd");
  expect(raw.prepare("SELECT count(*) FROM app_meta").pluck().get()).toBe(2000);
  raw.close();

  const other = temporaryFolder();
  // A folder at the database's path makes opening fail without any damaged content.
  mkdirSync(join(other, "quillfield.db"));
  expect(() => openOrRenew(other)).toThrow("unable to open");
  expect([...listSetAside(folder), ...listSetAside(other)]).toEqual([]);
});
