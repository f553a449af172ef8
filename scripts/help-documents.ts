import { basename, join } from "node:path";
import { type Plugin, runnerImport } from "vite";
import { root } from "./root.ts";

type Reader = typeof import("../packages/help/src/documents/read-help-document");

const READER = join(root, "packages/help/src/documents/read-help-document.ts");

/** Makes each of the help's Markdown files the record that the app reads. A broken one ends the build. */
export function helpDocuments({ drafts = true } = {}): Plugin {
  let reader: Promise<{ module: Reader; dependencies: string[] }> | null = null;
  return {
    name: "help-documents",
    transform: {
      filter: { id: /\/packages\/help\/documents\/[^/]+\.md$/ },
      async handler(source, id) {
        // Written for the app's own resolver, which Node alone doesn't have.
        reader ??= runnerImport<Reader>(READER, { configFile: false, logLevel: "error" });
        const { module, dependencies } = await reader;
        const name = basename(id, ".md");
        try {
          const record = module.readHelpDocument(name, source);
          const kept = drafts || !record.draft ? record : null;
          return {
            code: `export default ${JSON.stringify(kept)};`,
            moduleType: "js",
            map: null,
            meta: { sources: [READER, ...dependencies] },
          };
        } catch (error) {
          const reason = error instanceof Error ? error.message : String(error);
          throw new Error(`The help document "${name}" can't be used. ${reason}`);
        }
      },
    },
  };
}
