import { existsSync, globSync } from "node:fs";
import { dirname, join } from "node:path";
import { build, type Rolldown } from "vite";
import { type BuildOptions, type Target, targetConfig } from "./build-targets.ts";
import { root } from "./root.ts";

/** Builds one target and answers the source files it read, with their folders: a new file may belong. */
export async function buildTarget(target: Target, options: BuildOptions) {
  const modules = new Set<string>();
  const config = targetConfig(target, options);
  const collect = {
    name: "collect-modules",
    buildEnd(this: Rolldown.PluginContext) {
      for (const id of this.getModuleIds()) {
        modules.add(id.replace(/[?#].*$/, ""));
        // What a module was built from by a build of its own.
        for (const source of this.getModuleInfo(id)?.meta.sources ?? []) modules.add(source);
      }
    },
  };
  const workerPlugins = config.worker?.plugins;
  await build({
    ...config,
    plugins: [...(config.plugins ?? []), collect],
    // A worker's script is built on its own.
    worker: { ...config.worker, plugins: () => [...(workerPlugins?.() ?? []), collect] },
  });
  // Outside the module graph: what pages and style sheets name, and where packages say their files are.
  const others = "{apps,packages}/*/{package.json,src/**/*.{css,html,svg,woff2}}";
  for (const file of globSync(others, { cwd: root })) {
    modules.add(join(root, file));
  }
  const files = [...modules].filter(
    (id) => id.startsWith(root) && !id.includes("node_modules") && existsSync(id),
  );
  return [...new Set([...files, ...files.map((file) => dirname(file))])];
}
