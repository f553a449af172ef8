import { existsSync } from "node:fs";
import { join } from "node:path";

/** The path of the first free name: the file's own, then with " (2)", " (3)" and so on. */
export function uniqueName(
  folder: string,
  fileName: string,
  exists: (path: string) => boolean = existsSync,
): string {
  const dot = fileName.lastIndexOf(".");
  const end = dot > 0 ? dot : fileName.length;
  let path = join(folder, fileName);
  for (let copy = 2; exists(path); copy++) {
    path = join(folder, `${fileName.slice(0, end)} (${copy})${fileName.slice(end)}`);
  }
  return path;
}
