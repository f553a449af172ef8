import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve, sep } from "node:path";
import SQLite from "better-sqlite3";
import { onTestFinished, vi } from "vitest";

/** An empty folder that is gone after the test, with the databases that were opened in it. */
export function temporaryFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-"));
  // The app never closes its database, and Windows deletes no open file. `openFile` sets a pragma
  // on each connection, which is how they are found.
  const { mock } = vi.spyOn(SQLite.prototype as SQLite.Database, "pragma");
  onTestFinished(() => {
    for (const database of new Set(mock.contexts as SQLite.Database[])) {
      if (resolve(database.name).startsWith(folder + sep)) database.close();
    }
    rmSync(folder, { recursive: true });
  });
  return folder;
}
