import { createHash } from "node:crypto";
import {
  constants,
  copyFileSync,
  existsSync,
  mkdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { ResourceSummary } from "@quillfield/validators/resources";
import type { Database } from "better-sqlite3";
import { quietly } from "../core/quietly";
import { createStoredList } from "../core/stored-list";
import { uniqueName } from "../core/unique-name";
import { bareFileName } from "./bare-file-name";

export const HASH = /^[0-9a-f]{64}$/;
export const hashOf = (bytes: Uint8Array) => createHash("sha256").update(bytes).digest("hex");

const EXT = /^[a-z0-9]{1,8}$/;

const EXTENSION_BY_MIME: Readonly<Record<string, string>> = {
  "application/pdf": "pdf",
  "application/zip": "zip",
  "image/png": "png",
  "image/jpeg": "jpg",
};

interface CachedResource {
  hash: string;
  ext: string;
  savedPath: string | null;
}

export type ResourceStore = ReturnType<typeof createResourceStore>;

/**
 * The last list of downloads, and their files: one in `cacheFolder` for each hash, from which the
 * user gets copies. All of it belongs to the machine, whoever is signed in.
 */
export function createResourceStore({ raw, cacheFolder }: { raw: Database; cacheFolder: string }) {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS cached_resource (
      id TEXT PRIMARY KEY,
      hash TEXT NOT NULL,
      file_name TEXT NOT NULL,
      ext TEXT NOT NULL,
      saved_path TEXT,
      cached_at INTEGER NOT NULL
    )`);
  const catalog = createStoredList(raw, "resource_catalog", ResourceSummary);
  const selectCached = raw.prepare(
    "SELECT hash, ext, saved_path AS savedPath FROM cached_resource WHERE id = ?",
  );
  const isFileInUse = raw
    .prepare("SELECT 1 FROM cached_resource WHERE hash = ? AND ext = ?")
    .pluck();
  const upsertCached = raw.prepare(`
    INSERT INTO cached_resource (id, hash, file_name, ext, cached_at)
    VALUES (@id, @hash, @fileName, @ext, @cachedAt)
    ON CONFLICT DO UPDATE SET hash = @hash, file_name = @fileName, ext = @ext,
      cached_at = @cachedAt`);
  const setSavedPath = raw.prepare("UPDATE cached_resource SET saved_path = ? WHERE id = ?");

  const cached = (id: string) => selectCached.get(id) as CachedResource | undefined;

  /** Neither value comes from here: they name a file only in the form that they should have. */
  function cacheFile(hash: string, ext: string): string {
    if (!HASH.test(hash)) throw new Error(`unsafe resource hash: ${hash}`);
    if (!EXT.test(ext)) throw new Error(`unsafe resource extension: ${ext}`);
    return join(cacheFolder, `${hash}.${ext}`);
  }

  function deleteFile({ hash, ext }: CachedResource): void {
    try {
      rmSync(cacheFile(hash, ext), { force: true });
    } catch {
      // It only takes up room.
    }
  }

  function rememberSavedPath(id: string, path: string): void {
    setSavedPath.run(path, id);
  }

  return {
    catalog,

    /** The resource's file, if it is here, undamaged, and still the one with this hash. */
    cachedPath(id: string, hash: string): string | null {
      const row = cached(id);
      if (row?.hash !== hash || !HASH.test(hash) || !EXT.test(row.ext)) return null;
      const path = cacheFile(hash, row.ext);
      return quietly(() => hashOf(readFileSync(path))) === hash ? path : null;
    },

    put({ id, hash, fileName, mimeType }: ResourceSummary, bytes: Uint8Array): string {
      const ext = EXTENSION_BY_MIME[mimeType] ?? "bin";
      const path = cacheFile(hash, ext);
      mkdirSync(cacheFolder, { recursive: true });
      // Half a file must not pass for the whole one, so it gets its name last.
      const unfinished = join(cacheFolder, "unfinished");
      writeFileSync(unfinished, bytes);
      renameSync(unfinished, path);
      const old = cached(id);
      upsertCached.run({ id, hash, fileName, ext, cachedAt: Date.now() });
      if (old && !isFileInUse.get(old.hash, old.ext)) deleteFile(old);
      return path;
    },

    /** Puts a copy under a free name into the folder and remembers where; answers its path. */
    saveToDownloads({ id, fileName }: ResourceSummary, cachePath: string, folder: string): string {
      mkdirSync(folder, { recursive: true });
      const path = uniqueName(folder, bareFileName(fileName));
      copyFileSync(cachePath, path, constants.COPYFILE_EXCL);
      rememberSavedPath(id, path);
      return path;
    },
    /** The last copy, if it is still where it was put. */
    lastSavedPath(id: string): string | null {
      const path = cached(id)?.savedPath;
      return path && existsSync(path) ? path : null;
    },
    rememberSavedPath,
  };
}
