/*
 * Builds the two programs of the Electron app into a temporary folder, writes the package file
 * beside them, and compares the imports left in the built scripts with the dependencies which that
 * file declares.
 */
import { existsSync, globSync, mkdtempSync, readFileSync, rmSync } from "node:fs";
import { isBuiltin } from "node:module";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { buildTarget } from "./build-target.ts";
import { writeElectronPackage } from "./electron-package.ts";

test("a build for Electron names its program, and all that it imports but doesn't hold", async () => {
  const outFolder = mkdtempSync(join(tmpdir(), "quillfield-electron-"));
  onTestFinished(() => rmSync(outFolder, { recursive: true }));
  const options = { outFolder, environment: "production", electron: true } as const;
  await Promise.all([buildTarget("main", options), buildTarget("bridge", options)]);
  writeElectronPackage(outFolder);
  const read = (file: string) => readFileSync(join(outFolder, file), "utf8");

  const { main, dependencies } = JSON.parse(read("package.json"));
  expect(existsSync(join(outFolder, main))).toBe(true);
  // Finds static imports at the start of a line and calls of `import` or `require`, with double
  // quotes alone. Relative paths and Node's own modules need no package.
  const imported = globSync("{main,bridge}/**/*.js", { cwd: outFolder })
    .flatMap((file) => [
      ...read(file).matchAll(/(?:^import [^"\n]*|\b(?:import|require)\()"([^"\n]+)"/gm),
    ])
    .map(([, name = ""]) => name)
    .filter((name) => !name.startsWith(".") && !isBuiltin(name));
  // Fails both ways: for an import without a dependency, and for a dependency that nothing
  // imports.
  expect(new Set(imported)).toEqual(new Set(["electron", ...Object.keys(dependencies)]));
});
