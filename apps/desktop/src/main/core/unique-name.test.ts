/*
 * Checks that the third file of one name gets " (3)" before its last extension, and that a leading
 * dot starts no extension.
 */
import { join } from "node:path";
import { expect, test } from "vitest";
import { uniqueName } from "./unique-name";

test.each([
  ["a.b.pdf", "a.b (3).pdf"],
  ["README", "README (3)"],
  [".notes", ".notes (3)"],
])("%s, of which there are two, becomes %s", (name, expected) => {
  const taken = [uniqueName("/folder", name, () => false)];
  const next = () => uniqueName("/folder", name, (path) => taken.includes(path));
  taken.push(next());
  expect(next()).toBe(join("/folder", expected));
});
