/*
 * Checks the code points listed in the font's stylesheet against the emoji in use.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { usedEmoji } from "../testing/used-emoji";

test("the shipped font has every emoji that the app shows", () => {
  const css = readFileSync(join(import.meta.dirname, "emoji.css"), "utf8");
  const shipped = new Set(
    [...css.matchAll(/U\+([0-9a-f]+)/g)].map(([, point = ""]) => Number.parseInt(point, 16)),
  );
  // An emoji may consist of several code points; lacking one of them is enough to count as
  // missing.
  const missing = usedEmoji().filter((emoji) =>
    [...emoji].some((character) => !shipped.has(character.codePointAt(0) ?? 0)),
  );
  expect(missing, 'Run "npm run generate" in packages/design-system').toEqual([]);
});
