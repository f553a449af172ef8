import { join } from "node:path";
import { openFile } from "@quillfield/db";
import type { Database } from "better-sqlite3";
import { setAside } from "../core/set-aside";

const FILE = "quillfield.db";

/** The database last: while it is still in its place, a move that was cut short is taken up again. */
const BELONGING = ["logs", "runs", `${FILE}-wal`, `${FILE}-shm`, FILE];

/**
 * Opens the database of the folder. One that is damaged is set aside with what belongs to it, whose
 * files would pass for strays otherwise, and a new one begins. Any other failure throws.
 */
export function openOrRenew(folder: string): Database {
  const path = join(folder, FILE);
  const sound = openSound(path);
  if (sound) return sound;
  setAside(folder, BELONGING);
  return openFile(path);
}

/** Null when SQLite calls the file damaged. */
function openSound(path: string): Database | null {
  let raw: Database | null = null;
  try {
    raw = openFile(path);
    // Reads all of it, a year's runs in a few milliseconds: most damage isn't where a start looks.
    const finding = String(raw.pragma("quick_check(1)", { simple: true }));
    // It also names values that a table shouldn't have, with which everybody can live.
    if (!finding.startsWith("***")) return raw;
    console.error("[database] the file is damaged", finding);
  } catch (error) {
    const { code = "" } = error as { code?: string };
    if (code !== "SQLITE_NOTADB" && !code.startsWith("SQLITE_CORRUPT")) throw error;
    console.error("[database] the file is damaged", error);
  }
  raw?.close();
  return null;
}
