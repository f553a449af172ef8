import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { BuildOptions, Target } from "./build-targets.ts";
import { root } from "./root.ts";
import { buildSettings, buildVersion, ga4Settings } from "./settings.ts";

interface Inputs {
  settings: string;
  files: Record<string, string>;
}

const fingerprint = (file: string) => {
  const found = statSync(file, { throwIfNoEntry: false });
  return found ? `${found.size}-${found.mtimeMs}` : "";
};

function isCurrent(record: string, settings: string) {
  if (!existsSync(record)) return false;
  try {
    const inputs = JSON.parse(readFileSync(record, "utf8")) as Inputs;
    return (
      inputs.settings === settings &&
      Object.entries(inputs.files).every(([file, print]) => fingerprint(file) === print)
    );
  } catch {
    return false;
  }
}

/** What decides how a target is built, beside its sources. */
const settingFiles = [
  "package-lock.json",
  "scripts/build-target.ts",
  "scripts/build-targets.ts",
  "scripts/game-bundles.ts",
  "scripts/help-documents.ts",
  "scripts/license-notices.ts",
  "scripts/settings.ts",
];

export const targets: Target[] = ["main", "bridge", "renderer", "service"];

/** The targets whose sources, packages or settings changed since their last build. */
export function findChanged(options: BuildOptions, wanted = targets) {
  const hash = createHash("sha256").update(
    JSON.stringify([
      // Named or not, it is the same build.
      { electron: false, ...options },
      buildSettings(options.environment),
      buildVersion(),
      ga4Settings(),
    ]),
  );
  for (const file of settingFiles) {
    hash.update(readFileSync(join(root, file)));
  }
  const settings = hash.digest("hex");
  // Beside the build, which others may be given: they hold the paths of this machine.
  const records = `${options.outFolder}.inputs`;
  const isThere = (target: Target) => existsSync(join(options.outFolder, target));
  const stale = wanted.filter(
    (target) => !isThere(target) || !isCurrent(join(records, `${target}.json`), settings),
  );
  return { settings, records, stale };
}

/** Builds each of them. */
export async function buildChanged(options: BuildOptions, wanted = targets) {
  const { settings, records, stale } = findChanged(options, wanted);
  if (stale.length === 0) return;
  console.log(`Building ${stale.join(", ")}…`);
  // Loading the build tools takes longer than a whole start without them.
  const { buildTarget } = await import("./build-target.ts");
  mkdirSync(records, { recursive: true });
  // A caller's own mode, a test runner's say, would build a page for developers.
  const mode = process.env.NODE_ENV;
  process.env.NODE_ENV = "production";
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
  if (mode === undefined) delete process.env.NODE_ENV;
  else process.env.NODE_ENV = mode;
}
