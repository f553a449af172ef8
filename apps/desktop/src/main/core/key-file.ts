import { readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { writeWholeFile } from "./write-whole-file";

export interface KeyFile {
  getItem(key: string): unknown;
  setItem(key: string, value: unknown): void;
}

/**
 * A flat JSON object in one file that only its owner may read. Nothing is ever removed: writers
 * clear a value with the empty string. A missing or damaged file reads as empty; a failed write
 * throws, and leaves no file: what was cleared must not be back at the next start.
 */
export function createFileStorage(folder: string, fileName = "auth-storage.json"): KeyFile {
  const path = join(folder, fileName);
  let values: Map<string, unknown> | null = null;

  const load = () => {
    values ??= readValues(path);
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
      } catch {
        rmSync(path, { force: true });
        // On a full disk, that has made room.
        write();
      }
    },
  };
}

function readValues(path: string): Map<string, unknown> {
  try {
    const stored: unknown = JSON.parse(readFileSync(path, "utf8"));
    if (typeof stored !== "object" || stored === null || Array.isArray(stored)) return new Map();
    return new Map(Object.entries(stored));
  } catch {
    return new Map();
  }
}
