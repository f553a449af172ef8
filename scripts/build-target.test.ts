/*
 * Builds the renderer once, for real, into a temporary folder, then checks what that one build
 * left behind: the list of source files it answered, and the licence notices it wrote. The tests
 * only read these results, so they don't depend on each other's order.
 */
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, relative } from "node:path";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { buildTarget } from "./build-target.ts";
import { root } from "./root.ts";

const outFolder = mkdtempSync(join(tmpdir(), "quillfield-build-"));
let files: string[];

beforeAll(async () => {
  vi.stubEnv("NODE_ENV", "production");
  files = await buildTarget("renderer", { outFolder, environment: "local" });
});
afterAll(() => rmSync(outFolder, { recursive: true }));

test("a build names whatever it was made from, so that a change of it builds anew", () => {
  expect(files.map((file) => relative(root, file).replaceAll("\\", "/"))).toEqual(
    expect.arrayContaining([
      "apps/desktop/src/renderer/icon.svg",
      "packages/help/documents/sign-in.md",
      // A document that is added.
      "packages/help/documents",
      // What makes records of the documents, and what a worker runs.
      "packages/help/src/documents/read-help-document.ts",
      "packages/help/src/search/search-worker.ts",
    ]),
  );
});

test.each([
  ["a module", "react"],
  ["a font", "@fontsource-variable/hanken-grotesk"],
  ["a font among our own files", "emoji"],
  ["a style sheet", "tailwindcss"],
  ["a library within another", "fontkit"],
])("a build brings the licence of %s", (_what, name) => {
  const notices = readFileSync(join(outFolder, "renderer", "licenses.txt"), "utf8");
  expect(notices).toMatch(new RegExp(`^${name}( [\\d.]+)?\\n\\n.*(licen[sc]e|copyright)`, "im"));
});
