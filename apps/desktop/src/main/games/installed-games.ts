import { createHash } from "node:crypto";
import { readdirSync, rmSync } from "node:fs";
import { mkdir, readFile, rename, rm, writeFile } from "node:fs/promises";
import { join } from "node:path";
import type { InstalledGame } from "@quillfield/validators/game-calls";
import type { Database } from "better-sqlite3";
import { addColumn } from "../core/add-column";
import { inSlices } from "../core/in-slices";
import { quietly } from "../core/quietly";
import { createTurns } from "../core/turns";
import { UNFINISHED_SUFFIX } from "../core/write-whole-file";
import { type BundleEntries, readBundleEntries } from "./game-bundle";

const SAFE_SEGMENT = /^[A-Za-z0-9._-]+$/;

interface InstalledRow {
  id: string;
  version: string;
  hash: string;
  blob: string;
}

export type InstalledGames = ReturnType<typeof createInstalledGames>;

/**
 * The games on this machine, whoever is signed in: for each a row and its archive as it came. An
 * archive is unpacked in memory alone, and checked against its hash every time.
 */
export function createInstalledGames({ raw, folder }: { raw: Database; folder: string }) {
  createTable(raw);
  const selectAll = raw.prepare("SELECT id, version FROM installed_game WHERE blob IS NOT NULL");
  const selectOne = raw.prepare("SELECT * FROM installed_game WHERE id = ? AND blob IS NOT NULL");
  const upsert = raw.prepare(`
    INSERT INTO installed_game (id, version, hash, installed_at, blob)
    VALUES (@id, @version, @hash, @installedAt, @blob)
    ON CONFLICT DO UPDATE SET version = @version, hash = @hash, installed_at = @installedAt,
      blob = @blob`);
  const remove = raw.prepare("DELETE FROM installed_game WHERE id = ?");
  removeStrays(raw, folder);

  /** Installing and opening a game read and write the same files: one at a time for each. */
  const turns = new Map<string, ReturnType<typeof createTurns>>();
  const inTurn = <Answer>(id: string, work: () => Promise<Answer>) => {
    const turn = turns.get(id) ?? createTurns();
    turns.set(id, turn);
    return turn(work);
  };
  let opened: (InstalledGame & { entries: BundleEntries }) | null = null;
  /** Counts what was let go: a game that was still being unpacked then isn't kept. */
  let evictions = 0;

  const rowOf = (id: string) => selectOne.get(id) as InstalledRow | undefined;
  /** No failure to delete counts: what is left goes at the next start. */
  const deleteFile = (name: string) => rm(join(folder, name), { force: true }).catch(() => {});

  async function open({ id, version, hash, blob }: InstalledRow): Promise<BundleEntries | null> {
    const before = evictions;
    try {
      const archive = await readFile(join(folder, blob));
      if (!(await hasHash(archive, hash))) throw new Error("its file has changed");
      const entries = await readBundleEntries(archive);
      if (before === evictions) opened = { id, version, entries };
      return entries;
    } catch (error) {
      console.warn(`[game-install] ${id} has to be downloaded again`, error);
      remove.run(id);
      await deleteFile(blob);
      return null;
    }
  }

  return {
    installedRow: (id: string): Pick<InstalledRow, "version" | "hash"> | null => rowOf(id) ?? null,
    listInstalled: () => selectAll.all() as InstalledGame[],

    /** The game's files; null when it isn't here, or when its archive was damaged and is gone now. */
    async openBundle(id: string): Promise<BundleEntries | null> {
      const fromMemory = () => {
        const isOpened = opened?.id === id && opened.version === rowOf(id)?.version;
        return isOpened && opened ? opened.entries : null;
      };
      if (!rowOf(id)) return null;
      return (
        fromMemory() ??
        inTurn(id, async () => {
          const row = rowOf(id);
          return fromMemory() ?? (row ? open(row) : null);
        })
      );
    },

    /** Frees the memory of the game that was opened last. */
    evictBundle() {
      evictions += 1;
      opened = null;
    },

    /** Takes in an archive, or fails and leaves what was installed before. */
    install: ({ id, version, bytes, expectedHash }: GameToInstall) =>
      inTurn(id, async (): Promise<InstalledGame> => {
        const blob = blobNameFor(id, version);
        if (!(await hasHash(bytes, expectedHash))) throw new Error("hash_mismatch");
        await readBundleEntries(bytes);

        const before = rowOf(id);
        await mkdir(folder, { recursive: true, mode: 0o700 });
        const path = join(folder, blob);
        await writeFile(path + UNFINISHED_SUFFIX, bytes, { mode: 0o600 });
        await rename(path + UNFINISHED_SUFFIX, path);
        upsert.run({ id, version, hash: expectedHash, installedAt: Date.now(), blob });
        if (before && !isSameFile(before.blob, blob)) await deleteFile(before.blob);
        if (opened?.id === id) opened = null;
        return { id, version };
      }),
  };
}

interface GameToInstall extends InstalledGame {
  bytes: Uint8Array;
  /** SHA-256, as the catalog has it. */
  expectedHash: string;
}

/** Earlier versions unpacked games into folders and had no column for an archive. */
function createTable(raw: Database): void {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS installed_game (
      id TEXT PRIMARY KEY,
      version TEXT NOT NULL,
      hash TEXT NOT NULL,
      installed_at INTEGER NOT NULL
    )`);
  addColumn(raw, "installed_game", "blob TEXT");
}

/** Leaves the rows that have their archive, and no file but those archives. */
function removeStrays(raw: Database, folder: string): void {
  const { changes: rowsDropped } = raw
    .prepare("DELETE FROM installed_game WHERE blob IS NOT id || '~' || version || '.qfg'")
    .run();
  const live = raw.prepare("SELECT blob FROM installed_game").pluck().all() as string[];
  let foldersRemoved = 0;
  for (const file of quietly(() => readdirSync(folder, { withFileTypes: true })) ?? []) {
    if (!file.isDirectory() && live.some((name) => isSameFile(name, file.name))) continue;
    quietly(() => {
      rmSync(join(folder, file.name), { recursive: true });
      if (file.isDirectory()) foldersRemoved += 1;
    });
  }
  if (rowsDropped + foldersRemoved > 0) {
    console.warn(
      `[game-install] dropped ${rowsDropped} installs and ${foldersRemoved} folders of an older layout: those games download again`,
    );
  }
}

/** Names a file in the games' folder and nowhere else. */
function blobNameFor(id: string, version: string): string {
  for (const [kind, value] of Object.entries({ id, version })) {
    if (value === "." || value === ".." || !SAFE_SEGMENT.test(value)) {
      throw new Error(`unsafe ${kind}: ${value}`);
    }
  }
  return `${id}~${version}.qfg`;
}

/** Some disks take "1.0-RC" and "1.0-rc" for one name. */
const isSameFile = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

async function hasHash(bytes: Uint8Array, expectedHex: string): Promise<boolean> {
  const hash = createHash("sha256");
  for await (const slice of inSlices(bytes)) hash.update(slice);
  return hash.digest("hex") === expectedHex.toLowerCase();
}
