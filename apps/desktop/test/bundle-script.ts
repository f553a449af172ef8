import { createRequire } from "node:module";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { build } from "vite";
import { temporaryFolder } from "./temporary-folder";

/** Builds a script of this folder into one file, which starts ten times faster than its modules. */
export async function bundleScript(name: string): Promise<string> {
  const outDir = temporaryFolder();
  // As an address: an import takes the drive in a path of Windows for a scheme.
  const sqlite = pathToFileURL(createRequire(import.meta.url).resolve("better-sqlite3")).href;
  await build({
    configFile: false,
    logLevel: "warn",
    ssr: { noExternal: true, external: ["better-sqlite3"] },
    build: {
      ssr: join(import.meta.dirname, name),
      outDir,
      rolldownOptions: {
        output: { entryFileNames: "script.mjs", paths: { "better-sqlite3": sqlite } },
      },
    },
  });
  return join(outDir, "script.mjs");
}
