import { accessSync, constants, existsSync, readFileSync, statSync } from "node:fs";
import { join } from "node:path";
import { openFile } from "@quillfield/db";
import type { Database } from "better-sqlite3";
import { quietly } from "../core/quietly";
import { setAside } from "../core/set-aside";

const FILE = "quillfield.db";
/** The latest changes, up to hundreds of runs: SQLite moves them into the file from time to time. */
const CHANGES = `${FILE}-wal`;
const INDEX = `${FILE}-shm`;
const COMPANIONS = ["logs", "runs", CHANGES, INDEX];

/** What the changes begin with; the last bit may be set. */
const CHANGES_MARK = 0x377f0682;

/**
 * Opens the database of the folder. One that is damaged is set aside with what belongs to it, whose
 * files would pass for strays otherwise, and a new one begins. Any other failure throws.
 */
export function openOrRenew(folder: string): Database {
  const path = join(folder, FILE);
  assertWritable(folder);
  const sound = isEmptied(folder) ? null : openSound(path);
  if (sound) return sound;
  // The database last: while it is in its place, a move that was cut short is taken up again.
  setAside(folder, [...COMPANIONS, FILE]);
  return openFile(path);
}

/** SQLite opens files that it can't write to all the same, and then refuses every run. */
function assertWritable(folder: string): void {
  for (const name of [FILE, CHANGES, INDEX]) {
    const path = join(folder, name);
    if (existsSync(path)) accessSync(path, constants.W_OK);
  }
}

/** Whether SQLite would take the file or its latest changes for none, and write over them. */
function isEmptied(folder: string): boolean {
  const size = statSync(join(folder, FILE), { throwIfNoEntry: false })?.size ?? 0;
  if (size === 0) return COMPANIONS.some((name) => existsSync(join(folder, name)));
  const changes = quietly(() => readFileSync(join(folder, CHANGES)));
  return (
    changes !== null && changes.length >= 4 && changes.readInt32BE() >> 1 !== CHANGES_MARK >> 1
  );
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
