import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { root } from "./root.ts";

/** What any package may use. Each of these uses only those before it. */
const SHARED = [
  "engine",
  "validators",
  "feature-flags",
  "analytics",
  "design-system",
  "app-state",
  "ads-ui",
  "typing-ui",
];

const SCOPE = "@quillfield/";
const folder = join(root, "packages");
const packages = readdirSync(folder).filter((name) =>
  existsSync(join(folder, name, "package.json")),
);

// The linter refuses an import that isn't declared: what the packages declare is what they use.
test.each(packages)("%s depends on no feature but its own", (name) => {
  const { dependencies = {} } = JSON.parse(
    readFileSync(join(folder, name, "package.json"), "utf8"),
  ) as { dependencies?: Record<string, string> };
  const used = Object.keys(dependencies)
    .filter((dependency) => dependency.startsWith(SCOPE))
    .map((dependency) => dependency.slice(SCOPE.length));
  const place = SHARED.indexOf(name);
  const allowed = place < 0 ? [...SHARED, name.replace(/-ui$/, "")] : SHARED.slice(0, place);
  expect(used.filter((dependency) => !allowed.includes(dependency))).toEqual([]);
});
