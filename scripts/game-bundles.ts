import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { strToU8, zipSync } from "fflate";
import { build, type Plugin, type Rolldown } from "vite";
import { checks } from "./build-checks.ts";

const SUFFIX = "/manifest.json?bundle";
/** With the game's folder: other plugins would take what ends like a JSON file for one. */
const PREFIX = "\0game-bundle:";

/** The app knows a bundle by its hash: the same sources must give the same bytes. */
const FILE_TIME = new Date(2020, 0, 1);

const page = (title: string, style: string) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <title>${title}</title>
    <style>${style}</style>
  </head>
  <body>
    <script src="game.js"></script>
  </body>
</html>
`;

/** Builds `main.ts` into one plain script: a game's frame has no origin that could load modules. */
async function buildGame(folder: string) {
  const sources: string[] = [];
  const [result] = (await build({
    configFile: false,
    logLevel: "warn",
    define: { "process.env.NODE_ENV": '"production"' },
    build: {
      write: false,
      target: "chrome130",
      rolldownOptions: { checks },
      lib: {
        entry: join(folder, "main.ts"),
        formats: ["iife"],
        name: "game",
        fileName: () => "game.js",
        cssFileName: "game",
      },
    },
    plugins: [
      {
        name: "collect-sources",
        buildEnd() {
          sources.push(...this.getModuleIds());
        },
      },
    ],
  })) as Rolldown.RolldownOutput[];
  const content = { script: "", style: "" };
  for (const file of result?.output ?? []) {
    if (file.type === "chunk") content.script = file.code;
    else if (file.fileName.endsWith(".css")) content.style = String(file.source);
  }
  return { ...content, sources };
}

/** Makes the data URL of a game's zip archive from an import of its `manifest.json?bundle`. */
export function gameBundles(): Plugin {
  return {
    name: "game-bundles",
    enforce: "pre",
    resolveId(source, importer) {
      if (!source.endsWith(SUFFIX) || !importer) return null;
      return PREFIX + join(dirname(importer), source.slice(0, -SUFFIX.length));
    },
    async load(id) {
      if (!id.startsWith(PREFIX)) return null;
      const folder = id.slice(PREFIX.length);
      const manifestFile = join(folder, "manifest.json");
      const manifest = readFileSync(manifestFile, "utf8");
      const { script, style, sources } = await buildGame(folder);
      const archive = zipSync(
        {
          "manifest.json": strToU8(manifest),
          "index.html": strToU8(page(JSON.parse(manifest).title, style)),
          "game.js": strToU8(script),
        },
        { level: 9, mtime: FILE_TIME },
      );
      const dataUrl = `data:application/zip;base64,${Buffer.from(archive).toString("base64")}`;
      return {
        code: `export default ${JSON.stringify(dataUrl)}`,
        // Builds of their own: whoever asks what this build was made from has to be told.
        meta: { sources: [manifestFile, ...sources] },
      };
    },
  };
}
