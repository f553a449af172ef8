import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { AxeResults } from "axe-core";
import type { Page } from "playwright-core";
import { expect } from "vitest";

const axe = readFileSync(createRequire(import.meta.url).resolve("axe-core/axe.min.js"), "utf8");

/** Expects nothing on the page, as it is now, to keep anybody from using it. */
export async function expectAccessible(page: Page, view: string) {
  // A colour halfway through its transition has no contrast to speak of. What follows a list's
  // scrolling stands still.
  await page.waitForFunction(() =>
    document
      .getAnimations()
      .filter(({ timeline }) => timeline === document.timeline)
      .every((animation) => animation.effect?.getComputedTiming().endTime === Infinity),
  );
  if (!(await page.evaluate("'axe' in window"))) await page.evaluate(axe);
  const { violations } = await page.evaluate<AxeResults>(
    // An illustration may hold words that are not for reading.
    "axe.run({ exclude: ['[data-illustration]'] }, { resultTypes: ['violations'] })",
  );
  const serious = violations
    .filter(({ impact }) => impact === "serious" || impact === "critical")
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary }) => ({ id, html, failureSummary })),
    );
  expect(serious, view).toEqual([]);
}

/** The same in both colour modes, for a page that follows the system's. */
export async function expectAccessibleInBothModes(page: Page, view: string) {
  for (const colorScheme of ["light", "dark"] as const) {
    await page.emulateMedia({ colorScheme, reducedMotion: "reduce" });
    await expectAccessible(page, `${view}, ${colorScheme}`);
  }
}
