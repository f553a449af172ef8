import { setTimeout } from "node:timers/promises";
import type { Locator, Page } from "playwright-core";
import { until } from "./start-machine";
import { readText } from "./typist";

/** As fast as the service believes anybody to type. */
const STROKE_MS = 43;

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();

/** Types the whole passage of the first run, which ends the run before its time. */
export async function typeFirstPassage(page: Page) {
  await page.getByRole("heading", { name: "30 seconds. Go." }).waitFor();
  const passage = await page.locator("p", { hasText: "Before the town wakes" }).textContent();
  await typeAhead(page, passage ?? "");
  await page.getByRole("heading", { name: "Your baseline" }).waitFor();
}

/** Types the drill on show in a lesson, from its card to the results. */
export async function passDrill(page: Page, body: string) {
  await page.keyboard.press("Enter");
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  await typeAhead(page, body);
  await page.getByRole("dialog").getByText("Passed").waitFor();
}

/** Chooses an answer to each of the roadmap's questions. */
export async function answerQuestions(page: Page) {
  for (const _ of ["emails", "accuracy", "10 minutes", "okay"]) {
    await page.keyboard.press("ArrowRight");
    await page.keyboard.press("Tab");
  }
}

/** Types as fast as the service believes, also when the machine is late with a key. */
export async function typeFast(page: Page, keys: Iterable<string>) {
  let due = Date.now();
  for (const key of keys) {
    await page.keyboard.press(key);
    due += STROKE_MS;
    await setTimeout(Math.max(0, due - Date.now()));
  }
}

/**
 * Types at once what takes a quick typist its time by the page's clock: the first keys on the
 * keyboard, the others in one go within the page. Not for races, whose room looks at a clock of its
 * own.
 */
export async function typeAhead(page: Page, keys: Iterable<string>) {
  const all = Array.from(keys, (key) => (key === "\n" ? "Enter" : key));
  for (const key of all.splice(0, 3)) {
    // Letters that this keyboard hasn't come as from an input method.
    if (key.length > 1) await page.keyboard.press(key);
    else await page.keyboard.type(key);
  }
  await page.evaluate(
    ([rest, strokeMs]) => {
      const now = performance.now.bind(performance);
      let ahead = 0;
      performance.now = () => now() + ahead;
      for (const key of rest) {
        ahead += strokeMs;
        const press = new KeyboardEvent("keydown", { key, bubbles: true, cancelable: true });
        document.activeElement?.dispatchEvent(press);
      }
    },
    [all, STROKE_MS] as const,
  );
}

/** Types a passage of the assessment. A slip is hit instead of its key every time, and mended. */
export async function typePassage(page: Page, slips: Readonly<Record<string, string>> = {}) {
  const keysOf = (character: string) => {
    const slip = slips[character];
    return slip ? [slip, "Backspace", character] : [character];
  };
  await typeAhead(page, [...(await readText(page))].flatMap(keysOf));
}

const RACE_TEXT = "The noon ferry";

/** Fills in the form of a new race and answers the race's card. */
export async function createRace(page: Page, title: string) {
  await page.getByLabel("Title").fill(title);
  await press(page, "Open library");
  await page.getByLabel("Search passages").fill(RACE_TEXT);
  await press(page, `Use this text: ${RACE_TEXT}`);
  await press(page, "Create");
  return page.getByRole("article", { name: title });
}

/** When the page has let the first key through, by its own clock, and what there is to type. */
export async function waitForStart(page: Page) {
  // Looked for at every frame: a locator may rest for half a second.
  const started = await page.waitForFunction(
    () => document.querySelector("[role=alert]")?.textContent?.includes("GO") && Date.now(),
  );
  const startedAt = Number(await started.jsonValue());
  return { startedAt, text: (await page.locator(".whitespace-break-spaces").textContent()) ?? "" };
}

/** The frame of the open game, within the one that hands its messages on. */
export const gameFrame = (page: Page) => page.frameLocator("iframe").frameLocator("iframe");

/** Plays a game from its card to its score, and leaves it. `result` is what it says at the end. */
export async function playGame(
  page: Page,
  title: string,
  {
    onStart,
    result = "1 player",
    onScore,
  }: { onStart?: () => unknown; result?: string; onScore?: () => unknown } = {},
) {
  await press(page, title);
  const game = gameFrame(page);
  // A panel takes no press in its first moments, when the player may still be typing.
  const choose = (name: string) => game.getByRole("button", { name }).click({ delay: 700 });
  await game.locator("body").evaluate(() => {
    // The most that a game takes a frame for: a round passes in a third of its time.
    const FRAME_MS = 50;
    const request = requestAnimationFrame;
    let at = performance.now();
    window.requestAnimationFrame = (draw) =>
      request(() => {
        at += FRAME_MS;
        draw(at);
      });
  });
  await choose("Play");
  await onStart?.();
  const next = game.locator(".typed-line .next");
  let hasScored = false;
  await until(async () => {
    if (await game.getByRole("button", { name: "Play again" }).isVisible()) return true;
    // A word without a mistake scores. Then mistakes alone, until the game is lost.
    const keys = hasScored
      ? "#".repeat(12)
      : await next.textContent({ timeout: 1_000 }).catch(() => null);
    hasScored ||= keys === " ";
    if (keys !== null) await page.keyboard.type(keys);
    return false;
  });
  await game.getByText(result).waitFor();
  await onScore?.();
  await choose("Leave");
}

/** Waits on the badges' screen until the service knows the runs that this takes. */
export function waitAmongBadges(shown: Locator) {
  // Runs are pushed meanwhile; the awards are read again whenever the window is focused.
  return until(async () => {
    await shown.page().evaluate(() => window.dispatchEvent(new Event("focus")));
    return shown.isVisible();
  });
}

/** Waits on the badges' screen until the badge is there. */
export async function waitForBadge(page: Page, title: string) {
  const download = page.getByRole("button", { name: `Download ${title} badge images` });
  await waitAmongBadges(download);
  return download;
}
