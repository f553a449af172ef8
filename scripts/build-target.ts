import { existsSync, globSync } from "node:fs";
import { join } from "node:path";
import { build, type Rolldown } from "vite";
import { type BuildOptions, type Target, targetConfig } from "./build-targets.ts";
import { root } from "./root.ts";

/** Builds one target and answers the source files it read. */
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
  await build({ ...config, plugins: [...(config.plugins ?? []), collect] });
  // Style sheets import one another outside the module graph.
  for (const file of globSync("{apps,packages}/*/src/**/*.{css,html}", { cwd: root })) {
    modules.add(join(root, file));
  }
  return [...modules].filter(
    (id) => id.startsWith(root) && !id.includes("node_modules") && existsSync(id),
  );
}
