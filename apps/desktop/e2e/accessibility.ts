import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { AxeResults } from "axe-core";
import type { Page } from "playwright-core";
import { expect } from "vitest";

const axe = readFileSync(createRequire(import.meta.url).resolve("axe-core/axe.min.js"), "utf8");

/** Expects nothing on the page, as it is now, to keep anybody from using it. */
export async function expectAccessible(page: Page, view: string) {
  await expectNoViolation(page, view);
  await expectOriented(page, view);
}

/** For a page on which nothing but the colours has changed since it was found accessible. */
export const expectContrast = (page: Page, view: string) =>
  expectNoViolation(page, view, ["color-contrast"]);

/** Goes by all rules, or by those named. */
async function expectNoViolation(page: Page, view: string, rules?: string[]) {
  // Transitions begin with the frame after the colours have changed.
  await page.evaluate(
    () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))),
  );
  // A colour halfway through its transition has no contrast to speak of. What follows a list's
  // scrolling stands still.
  await page.waitForFunction(() =>
    document
      .getAnimations()
      .filter(({ timeline }) => timeline === document.timeline)
      .every((animation) => animation.effect?.getComputedTiming().endTime === Infinity),
  );
  if (!(await page.evaluate("'axe' in window"))) await page.evaluate(axe);
  const options = JSON.stringify({ resultTypes: ["violations"], ...(rules && { runOnly: rules }) });
  const { violations } = await page.evaluate<AxeResults>(
    // An illustration may hold words that are not for reading.
    `axe.run({ exclude: ['[data-illustration]'] }, ${options})`,
  );
  const serious = violations
    .filter(({ impact }) => impact === "serious" || impact === "critical")
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary }) => ({ id, html, failureSummary })),
    );
  expect(serious, view).toEqual([]);
}

/** Expects the keyboard to go on from what is shown, and a name for it to be read out. */
async function expectOriented(page: Page, view: string) {
  const focused = page.waitForFunction(() => document.activeElement !== document.body);
  expect(await focused.then(Boolean, () => false), `${view}: the focus isn't on the body`).toBe(
    true,
  );
  const isNameless = await page.evaluate(() =>
    document.activeElement?.matches("div:not([role], [aria-label], [aria-labelledby])"),
  );
  expect(isNameless, `${view}: the focus isn't on a box without a name`).toBe(false);
  const name = await page.evaluate(() => {
    const top = [...document.querySelectorAll("[role=dialog]")].at(-1) ?? document.body;
    const label = top.getAttribute("aria-label");
    return label ?? top.querySelector("h1, h2")?.textContent;
  });
  expect(name, `${view}: a heading or a name`).toBeTruthy();
}

/** Finds what can't be told in the system's own colours: text on its ground, on from off. */
function findLost(): string[] {
  const probe = document.createElement("p");
  probe.style.color = "Canvas";
  document.body.append(probe);
  const ground = getComputedStyle(probe).color;
  probe.remove();
  const isShown = (element: Element) => element.checkVisibility({ opacityProperty: true });
  const nameOf = (element: Element) => element.getAttribute("aria-label") ?? element.textContent;

  const texts = [...document.querySelectorAll("body *")].filter((element) => {
    const { color, forcedColorAdjust } = getComputedStyle(element);
    return (
      color === ground &&
      forcedColorAdjust === "auto" &&
      isShown(element) &&
      [...element.childNodes].some((node) => node.nodeType === 3 && node.textContent?.trim())
    );
  });

  const lookOf = (element: Element) =>
    [element, ...element.children]
      .map((part) => {
        const style = getComputedStyle(part);
        return [style.backgroundColor, style.outline, style.border, style.translate].join();
      })
      .join();
  const GROUPS = "ul, fieldset, [role=group], [role=radiogroup], [role=tablist]";
  const states = ["pressed", "checked", "selected", "current"].flatMap((state) => {
    const on = `[aria-${state}]:not([aria-${state}=false])`;
    return [...document.querySelectorAll(on)].filter((element) => {
      const others = [...(element.closest(GROUPS)?.querySelectorAll(element.tagName) ?? [])];
      const off = others.find((other) => !other.matches(on) && other.role === element.role);
      return off && isShown(element) && lookOf(off) === lookOf(element);
    });
  });

  // A letter to come, a good one and a wrong one.
  const letters = ["muted-foreground", "foreground", "destructive"].flatMap(
    (state) =>
      document.querySelector(
        `.typed-text [class*=' text-${state}'], .typed-text [class^='text-${state}']`,
      ) ?? [],
  );
  const letterLook = (letter: Element) => {
    const { color, textDecorationLine } = getComputedStyle(letter);
    return `${color} ${textDecorationLine}`;
  };
  const alike = letters.filter((letter, index) =>
    letters.slice(0, index).some((other) => letterLook(other) === letterLook(letter)),
  );
  return [...texts, ...states, ...alike].map((element) => `${element.tagName} ${nameOf(element)}`);
}

/** The same in both colour modes, for a page that follows the system's, and in forced colours. */
export async function expectAccessibleInBothModes(page: Page, view: string) {
  const expectTold = async (mode: string) =>
    expect(await page.evaluate(findLost), `${view}, ${mode}, forced colours`).toEqual([]);
  await page.emulateMedia({ colorScheme: "light", reducedMotion: "reduce" });
  await expectAccessible(page, view);
  const isTall = () => document.documentElement.scrollHeight > innerHeight;
  expect(await page.evaluate(isTall), `${view}: the page scrolls beside its screen`).toBe(false);
  // Every change draws the whole window anew: no more of them than it takes.
  await page.emulateMedia({ forcedColors: "active" });
  await expectTold("light");
  await page.emulateMedia({ colorScheme: "dark" });
  await expectTold("dark");
  await page.emulateMedia({ forcedColors: "none" });
  await expectContrast(page, `${view}, dark`);
}
