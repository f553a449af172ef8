import { existsSync, readdirSync, readFileSync } from "node:fs";
import { basename, dirname, join } from "node:path";
import { root } from "./root.ts";

/** The licences of others' work among the files that a bundle was made from. */
export function licenseNotices(files: Iterable<string>): string {
  const notices = new Map<string, string>();
  for (const folder of new Set([...files].map((file) => dirname(file)))) {
    // The build tools add modules that are no files.
    const source = existsSync(folder) && findSource(folder);
    if (source) notices.set(source.title, source.license);
  }
  return [...notices]
    .sort(([one], [other]) => one.localeCompare(other))
    .map(([title, license]) => `${title}\n\n${license}\n`)
    .join(`\n${"-".repeat(80)}\n\n`);
}

/** The package.json of a package and of each that it needs. */
export function packageFiles(name: string): string[] {
  const files = new Set<string>();
  const add = (each: string) => {
    const file = join(root, "node_modules", each, "package.json");
    if (files.has(file) || !existsSync(file)) return;
    files.add(file);
    Object.keys(JSON.parse(readFileSync(file, "utf8")).dependencies ?? {}).forEach(add);
  };
  add(name);
  return [...files];
}

/** The nearest folder above that is a package, or has a licence of its own; null for our own work. */
function findSource(folder: string): { title: string; license: string } | null {
  if (!folder.startsWith(root)) return null;
  const file = readdirSync(folder).find((name) => /^(licen[sc]e|copying)/i.test(name));
  const text = file && readFileSync(join(folder, file), "utf8").trim();
  const packageFile = join(folder, "package.json");
  const { name, version, license } = existsSync(packageFile)
    ? JSON.parse(readFileSync(packageFile, "utf8"))
    : {};
  // Some packages have more such files inside, which only say how to load what is beside them.
  if (name && version) {
    if (!folder.includes("node_modules")) return null;
    return { title: `${name} ${version}`, license: text ?? `License: ${license}` };
  }
  return text ? { title: basename(folder), license: text } : findSource(dirname(folder));
}
