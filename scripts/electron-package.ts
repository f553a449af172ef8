import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import packageFile from "../package.json" with { type: "json" };
import { root } from "./root.ts";

/** Native or self-locating packages, which a bundle would break. */
export const unbundled = ["better-sqlite3"];

const installedVersion = (name: string): string =>
  JSON.parse(readFileSync(join(root, "node_modules", name, "package.json"), "utf8")).version;

/** Makes the folder of a build for Electron an app, which needs nothing else of this checkout. */
export function writeElectronPackage(outFolder: string): void {
  const { name, version, description } = packageFile;
  const dependencies = Object.fromEntries(unbundled.map((each) => [each, installedVersion(each)]));
  const main = "main/main.js";
  const content = { name, version, private: true, description, type: "module", main, dependencies };
  writeFileSync(join(outFolder, "package.json"), `${JSON.stringify(content, null, 2)}\n`);
}
