import { mkdirSync, renameSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";

/** What a file is called until it is whole. A crash can leave one behind. */
export const UNFINISHED_SUFFIX = ".tmp";

/** Writes a file, and its folder where there is none, so that a crash never leaves half of it. */
export function writeWholeFile(
  path: string,
  content: string | Uint8Array,
  options?: { mode: number },
): void {
  mkdirSync(dirname(path), { recursive: true });
  const unfinished = path + UNFINISHED_SUFFIX;
  writeFileSync(unfinished, content, options);
  renameSync(unfinished, path);
}
