import { existsSync, globSync, writeFileSync } from "node:fs";
import { dirname, isAbsolute, join, normalize, resolve } from "node:path";
import { build, type Rolldown } from "vite";
import { checks } from "./build-checks.ts";
import { type BuildOptions, type Target, targetConfig } from "./build-targets.ts";
import { licenseNotices, packageFiles } from "./license-notices.ts";
import { root } from "./root.ts";

/** In the page without a module of its own: what style sheets bring, and what a library brings bundled. */
const unnamed = ["tailwindcss", "pdfmake"];

/** Builds one target and answers the source files it read, with their folders: a new file may belong. */
export async function buildTarget(target: Target, options: BuildOptions) {
  const modules = new Set<string>();
  const config = targetConfig(target, options);
  const { root: folder = root, build: settings = {} } = config;
  const bundled = new Set(target === "renderer" ? unnamed.flatMap(packageFiles) : []);
  const collect = {
    name: "collect-modules",
    buildEnd(this: Rolldown.PluginContext) {
      for (const id of this.getModuleIds()) {
        modules.add(id.replace(/[?#].*$/, ""));
        // What a module was built from by a build of its own.
        for (const source of this.getModuleInfo(id)?.meta.sources ?? []) modules.add(source);
      }
    },
    generateBundle(_options: unknown, bundle: Rolldown.OutputBundle) {
      for (const output of Object.values(bundle)) {
        const files = output.type === "chunk" ? output.moduleIds : output.originalFileNames;
        for (const file of files) bundled.add(resolve(folder, file));
      }
    },
  };
  const workerPlugins = config.worker?.plugins;
  await build({
    ...config,
    plugins: [...(config.plugins ?? []), collect],
    build: { ...settings, rolldownOptions: { ...settings.rolldownOptions, checks } },
    // A worker's script is built on its own.
    worker: {
      ...config.worker,
      plugins: () => [...(workerPlugins?.() ?? []), collect],
      rolldownOptions: { checks },
    },
  });
  writeFileSync(join(settings.outDir ?? "", "licenses.txt"), licenseNotices(bundled));
  // Outside the module graph: what pages and style sheets name, and where packages say their files are.
  const others = "{apps,packages}/*/{package.json,src/**/*.{css,html,svg,woff2}}";
  for (const file of globSync(others, { cwd: root })) {
    modules.add(join(root, file));
  }
  const files = [...modules]
    .filter((id) => isAbsolute(id) && !id.includes("node_modules") && existsSync(id))
    // An id has `/` on Windows too.
    .map((id) => normalize(id));
  return [...new Set([...files, ...files.map((file) => dirname(file))])];
}
