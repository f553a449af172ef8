/*
 * Measures how long a key takes in a typing session, in two ways. `measureWork` gives milliseconds
 * without the wait for a screen's refresh; `compare` runs with that wait and gives ratios, to a
 * bare text field or to plain practice. Both open the same page with other parameters and leave
 * the timing to `timeKeys`.
 */
import type { Page } from "playwright-core";
import { type Measure, percentile } from "../../../scripts/measure.ts";
import { measurePage, timeKeys } from "./measured-page.ts";

const KEYS = 100;
const WORDS = 1000;

/**
 * Each is appended to `?words=1000`, hence the leading "&".
 */
const SESSIONS = {
  practice: "",
  keyboard: "&keyboard=true",
  race: "&racers=64",
  usageData: "&usage-data=true",
} as const;

/**
 * The first browser is closed before the second one starts, so the two never compete for the
 * machine.
 */
export const bench = async (): Promise<Measure[]> => [
  ...(await measurePage("typing-page", measureWork)),
  ...(await measurePage("typing-page", compare, { screen: true })),
];

const TEXT = `${WORDS.toLocaleString("en")} words`;
const WITH_KEYBOARD = `${TEXT} and the live keyboard`;

const row = (name: string, value: number, unit: string, goal: number) => ({
  name,
  value,
  unit,
  goal,
});

/** What a key takes apart from the wait for the screen. */
async function measureWork(page: Page, address: string): Promise<Measure[]> {
  const measures: Measure[] = [];
  for (const [name, session] of [
    [TEXT, SESSIONS.practice],
    [WITH_KEYBOARD, SESSIONS.keyboard],
  ] as const) {
    const time = percentile(await typeIntoSession(page, address, session), 95);
    measures.push(row(`key press to painted frame, ${name}, 95th percentile`, time, "ms", 16.7));
  }
  return measures;
}

/** Types into the session view and into a bare text field, in one window by turns. */
async function compare(page: Page, address: string): Promise<Measure[]> {
  const field: number[] = [];
  const times = { practice: [], keyboard: [], race: [], usageData: [] } as Record<
    keyof typeof SESSIONS,
    number[]
  >;
  // Taking turns spreads a slow spell of the machine over the field and all sessions, instead of
  // spoiling one side of a ratio. Three rounds of 100 keys make 300 times for each.
  for (let round = 0; round < 3; round += 1) {
    field.push(...(await typeIntoField(page, address)));
    for (const session of ["practice", "keyboard", "race", "usageData"] as const) {
      times[session].push(...(await typeIntoSession(page, address, SESSIONS[session])));
    }
  }
  // If the field's 95th percentile is 20 ms and practice takes 22, the row says 1.1, which is just
  // its goal.
  const fieldTime = percentile(field, 95);
  const practiceTime = percentile(times.practice, 95);
  const keyboardTime = percentile(times.keyboard, 95);
  const onScreen = "key press to its frame on a screen";
  return [
    row(
      `${onScreen}, ${TEXT}, against a text field beside which something moves`,
      practiceTime / fieldTime,
      "times",
      1.1,
    ),
    row(
      `${onScreen}, ${WITH_KEYBOARD}, against a text field beside which something moves`,
      keyboardTime / fieldTime,
      "times",
      1.1,
    ),
    row(
      `${onScreen} in a race of 64, against practice`,
      percentile(times.race, 95) / practiceTime,
      "times",
      1.2,
    ),
    row(
      `${onScreen} with usage data on, against without`,
      percentile(times.usageData, 50) / percentile(times.practice, 50),
      "times",
      1.1,
    ),
  ];
}

async function typeIntoSession(page: Page, address: string, session: string): Promise<number[]> {
  // Each call loads the page anew, which also drops the key listener of the call before;
  // `timeKeys` would otherwise add a second one.
  await page.goto(`${address}?words=${WORDS}${session}`);
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  // The text is read from the page, so that the keys pressed are the ones the session asks for.
  const text = await page.locator(".whitespace-break-spaces").textContent();
  return timeKeys(page, (text ?? "").slice(0, KEYS));
}

/**
 * A mark moves beside the field, as the caret glides in a run: a page at rest has its frame drawn
 * at once, and one that moves at the next refresh of the screen.
 */
async function typeIntoField(page: Page, address: string): Promise<number[]> {
  await page.goto(`${address}missing`);
  const words = "word ".repeat(WORDS);
  await page.setContent(
    `<style>@keyframes glide { to { transform: translateX(20px) } }</style>
    <textarea style="width:1000px;height:260px;font:36px/1.45 monospace">${words}</textarea>
    <div style="width:2px;height:52px;background:red;animation:glide 120ms infinite"></div>`,
  );
  // Without focus the keys would not reach the field. It gets 100 of them, "word " twenty times,
  // as many as a session.
  await page.locator("textarea").focus();
  return timeKeys(page, words.slice(0, KEYS));
}
