import { realpathSync } from "node:fs";
import { sep } from "node:path";
import { fileURLToPath } from "node:url";

const asTyped = fileURLToPath(new URL("..", import.meta.url));
// Windows takes `c:\users` for `C:\Users`. The build tools and the browser write it as the disk does.
const onDisk = realpathSync.native(asTyped) + sep;

/** The checkout's folder, ending with a separator. */
export const root = onDisk.toLowerCase() === asTyped.toLowerCase() ? onDisk : asTyped;
