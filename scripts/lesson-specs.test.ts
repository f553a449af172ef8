/*
 * Bundles the academy's specs in memory, with their packages, and looks through the modules that
 * were loaded for any that a program without screens shouldn't carry.
 */
import { fileURLToPath } from "node:url";
import { build } from "vite";
import { expect, test } from "vitest";

const specs = fileURLToPath(new URL("../packages/academy/src/specs.ts", import.meta.url));

test("the specs bring neither the book nor the screens into a program", async () => {
  const loaded: string[] = [];
  await build({
    configFile: false,
    logLevel: "error",
    ssr: { noExternal: true },
    build: { ssr: specs, write: false },
    plugins: [
      {
        name: "collect-modules",
        buildEnd() {
          loaded.push(...this.getModuleIds());
        },
      },
    ],
  });
  // Shows that the course was really loaded: an empty list would pass the next check too.
  expect(loaded.filter((id) => id.includes("/course/stage-")).length).toBeGreaterThan(72);
  expect(loaded.filter((id) => /\/react\/|\/theory\/.*\/|\.tsx$/.test(id))).toEqual([]);
});
