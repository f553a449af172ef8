/*
 * Checks that the motion tokens in TypeScript and the custom properties in styles.css hold the
 * same values.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { DURATION, EASE } from "./motion";

test("the motion tokens are those of the stylesheet", () => {
  const styles = readFileSync(join(import.meta.dirname, "styles.css"), "utf8");
  for (const [name, seconds] of Object.entries(DURATION)) {
    // Seconds become whole milliseconds: base, 0.22, is looked for as "--duration-base: 220ms;".
    // The match is literal, spacing included.
    expect(styles).toContain(`--duration-${name}: ${Math.round(seconds * 1000)}ms;`);
  }
  for (const [name, curve] of Object.entries(EASE)) {
    expect(styles).toContain(`--ease-${name}: cubic-bezier(${curve.join(", ")});`);
  }
});
