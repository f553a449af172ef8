import { realpathSync } from "node:fs";
import { sep } from "node:path";
import { fileURLToPath } from "node:url";

/** Windows takes `c:\users` for `C:\Users`. The build tools and the browser write it as the disk does. */
function inCaseOfDisk(folder: string): string {
  try {
    const onDisk = realpathSync.native(folder) + sep;
    return onDisk.toLowerCase() === folder.toLowerCase() ? onDisk : folder;
  } catch {
    // Some virtual drives can't be asked.
    return folder;
  }
}

/** The checkout's folder, ending with a separator. */
export const root = inCaseOfDisk(fileURLToPath(new URL("..", import.meta.url)));
