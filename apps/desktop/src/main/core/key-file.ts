import { existsSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { setAside } from "./set-aside";
import { writeWholeFile } from "./write-whole-file";

export interface KeyFile {
  getItem(key: string): unknown;
  setItem(key: string, value: unknown): void;
}

/**
 * A flat JSON object in one file that only its owner may read. Nothing is ever removed: writers
 * clear a value with the empty string. A missing file reads as empty, and so does one that can't be
 * read, which is set aside. A failed write throws, and leaves the old values unless `dropsOld`: a
 * session that was ended, or a consent withdrawn, must not be back at the next start.
 */
export function createFileStorage(
  folder: string,
  fileName: string,
  { dropsOld = false } = {},
): KeyFile {
  const path = join(folder, fileName);
  let values: Map<string, unknown> | null = null;

  const load = () => {
    values ??= readValues(folder, fileName);
    return values;
  };

  return {
    getItem: (key) => load().get(key) ?? null,
    setItem(key, value) {
      load().set(key, value);
      const content = JSON.stringify(Object.fromEntries(load()));
      // Half a file would read as signed out.
      const write = () => writeWholeFile(path, content, { mode: 0o600 });
      try {
        write();
      } catch (error) {
        if (!dropsOld) throw error;
        // On a full disk, that makes room for the rest.
        rmSync(path, { force: true });
        write();
      }
    },
  };
}

function readValues(folder: string, fileName: string): Map<string, unknown> {
  const path = join(folder, fileName);
  if (!existsSync(path)) return new Map();
  try {
    const stored: unknown = JSON.parse(readFileSync(path, "utf8"));
    if (typeof stored !== "object" || stored === null || Array.isArray(stored)) {
      throw new Error("It holds no values by name");
    }
    return new Map(Object.entries(stored));
  } catch (error) {
    console.error(`[files] ${fileName} can't be read`, error);
    setAside(folder, [fileName]);
    return new Map();
  }
}
