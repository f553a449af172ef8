import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, relative } from "node:path";
import { expect, test, vi } from "vitest";
import { buildTarget } from "./build-target.ts";
import { root } from "./root.ts";

test("a build names whatever it was made from, so that a change of it builds anew", async () => {
  vi.stubEnv("NODE_ENV", "production");
  const outFolder = mkdtempSync(join(tmpdir(), "quillfield-build-"));
  const files = await buildTarget("renderer", { outFolder, environment: "local" });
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
  rmSync(outFolder, { recursive: true });
});
