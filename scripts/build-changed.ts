import { createHash } from "node:crypto";
import { existsSync, globSync, mkdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { build } from "vite";
import { type BuildOptions, type Target, targetConfig } from "./build-targets.ts";
import { root } from "./root.ts";

interface Inputs {
  settings: string;
  files: Record<string, string>;
}

const fingerprint = (file: string) => {
  const { size, mtimeMs } = statSync(file);
  return `${size}-${mtimeMs}`;
};

function isCurrent(record: string, settings: string) {
  if (!existsSync(record)) return false;
  try {
    const inputs = JSON.parse(readFileSync(record, "utf8")) as Inputs;
    return (
      inputs.settings === settings &&
      Object.entries(inputs.files).every(
        ([file, print]) => existsSync(file) && fingerprint(file) === print,
      )
    );
  } catch {
    return false;
  }
}

/** Builds one target and answers the source files it read. */
async function buildTarget(target: Target, options: BuildOptions) {
  const modules = new Set<string>();
  const config = targetConfig(target, options);
  const collect = {
    name: "collect-modules",
    buildEnd(this: { getModuleIds(): Iterable<string> }) {
      for (const id of this.getModuleIds()) modules.add(id.replace(/[?#].*$/, ""));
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

const targets: Target[] = ["main", "bridge", "renderer", "service"];

/** Builds each target whose sources, packages or settings changed since its last build. */
export async function buildChanged(options: BuildOptions, wanted = targets) {
  const hash = createHash("sha256").update(JSON.stringify(options));
  for (const file of ["package-lock.json", "scripts/build-targets.ts", "scripts/settings.ts"]) {
    hash.update(readFileSync(join(root, file)));
  }
  const settings = hash.digest("hex");
  const records = join(options.outFolder, ".inputs");
  const stale = wanted.filter((target) => !isCurrent(join(records, `${target}.json`), settings));
  if (stale.length > 0) console.log(`Building ${stale.join(", ")}…`);
  mkdirSync(records, { recursive: true });
  await Promise.all(
    stale.map(async (target) => {
      const files = await buildTarget(target, options);
      const inputs: Inputs = {
        settings,
        files: Object.fromEntries(files.map((file) => [file, fingerprint(file)])),
      };
      writeFileSync(join(records, `${target}.json`), JSON.stringify(inputs));
    }),
  );
}
