/*
 * Provokes real errors from the file system and SQLite where it can, so that the codes matched are
 * those that the libraries really give. Only the full disk is made up by hand.
 */
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { openFile } from "@quillfield/db";
import SQLite from "better-sqlite3";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { explainFailure } from "./explain-failure";

/** What it says of the error that the work really ends with. */
function explain(work: () => unknown): string {
  try {
    work();
  } catch (error) {
    return explainFailure(error, "/data");
  }
  // Outside the `try`, so that work which succeeds fails the test instead of being explained.
  throw new Error("It didn't fail");
}

test("names the folder when it can't be used, and any other error as it is", () => {
  const file = join(temporaryFolder(), "quillfield.db");
  const other = new SQLite(file);
  other.exec("BEGIN EXCLUSIVE");
  // Without the zero timeout, better-sqlite3 would wait for the lock before it gives up.
  const late = new SQLite(file, { timeout: 0 });
  const noRoom = Object.assign(new Error("no space left on device"), { code: "ENOSPC" });
  // `file` is a database by now, not a folder, so nothing can be created beneath it.
  const makeFolder = () => mkdirSync(join(file, "data"), { recursive: true });
  expect(explain(makeFolder)).toMatch(/can't write to \/data,/);
  expect(explain(() => openFile(join(file, "data.db")))).toMatch(/can't write to \/data,/);
  expect(explainFailure(noRoom, "/data")).toMatch(/disk is full.* in \/data\.$/);
  expect(explainFailure(new Error("it broke."), "/data")).toBe(
    "Quillfield has to close: it broke.",
  );
  expect(explain(() => late.exec("BEGIN EXCLUSIVE"))).toMatch(/another program.* \/data,/);
  for (const database of [other, late]) database.close();
});
