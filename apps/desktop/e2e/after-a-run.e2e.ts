/*
 * Types one run with slips in it and follows what the app makes of it: the PDF report, the replay
 * and a badge. The first test types the run in stretches and keeps a picture of the letters after
 * each but the last. The second moves the replay to the same moments, found through the timestamps
 * in the stored log, and compares the pictures. All three tests use one machine, and the later two
 * need the run that the first has typed.
 */
import { execFileSync } from "node:child_process";
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { formatPercent, formatWpm } from "@quillfield/engine";
import type { Locator } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
import { waitForBadge } from "./steps";
import {
  chooseCustomText,
  pressByKeyboard,
  pressedKeys,
  readLastRun,
  startRun,
  startTypist,
} from "./typist";

const TEXT = "Every good run leaves a trace: each key, each slip, and each slip mended.";

/** The run in stretches; after each, the text stands as a replay has to show it again. */
const STRETCHES: string[][] = [
  [..."Every goox"],
  ["Backspace", ..."d run laeve", "Backspace", "Backspace", "Backspace", "Backspace"],
  [..."eaves a trace: eahc key, each "],
  [..."slip, and each slip mended."],
];

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
});
afterAll(async () => typist?.machine.stop());

/**
 * The first class found on a letter's parent decides its sign; a letter with none of them becomes
 * a dot.
 */
const SIGNS = { "text-foreground": "+", "text-destructive": "x", "text-signal-amber": "~" };

/** The state of every letter, one sign each: spaces have no look of their own while typing. */
const readLetters = (text: Locator) =>
  text.evaluate((box, signs) => {
    const walker = document.createTreeWalker(box, NodeFilter.SHOW_TEXT);
    let letters = "";
    while (walker.nextNode()) {
      const { parentElement, textContent } = walker.currentNode;
      const sign = Object.entries(signs).find(([look]) => parentElement?.classList.contains(look));
      // Spaces and zero-width spaces are dropped, so that the live text and the replay compare by
      // their letters alone. A node "goo" in text-foreground gives "+++".
      letters += (textContent ?? "").replace(/[\s\u200b]/g, "").replace(/./g, sign?.[1] ?? ".");
    }
    return letters;
  }, SIGNS);

/**
 * Filled by the first test and read by the second; keys is the number of presses up to that
 * moment.
 */
let live: { keys: number; letters: string }[] = [];

test("the report of a run carries its figures", async () => {
  const { machine, page, button } = typist;
  live = [];
  await startRun(page, () => chooseCustomText(page, TEXT));
  let keys = 0;
  for (const stretch of STRETCHES) {
    // The delay holds each key down for 10 ms, which spaces the timestamps that the replay is
    // later moved to.
    for (const key of stretch) await page.keyboard.press(key, { delay: 10 });
    // Counts presses and not letters, so a Backspace counts too: 10 after the first stretch, 10 +
    // 16 = 26 after the second, 56 after the third.
    keys += stretch.length;
    const text = page.locator(".whitespace-break-spaces");
    if (stretch !== STRETCHES.at(-1)) live.push({ keys, letters: await readLetters(text) });
  }
  await button("Download PDF").click();
  const name = await until(() => readdirSync(machine.saved)[0]);
  expect(name).toMatch(/^quillfield-result-\d{4}-\d\d-\d\d\.pdf$/);
  await page.keyboard.press("Escape");
  const file = join(machine.saved, name);
  const report = execFileSync("pdftotext", ["-layout", file, "-"], { encoding: "utf8" });
  const { row } = await readLastRun(machine.userData);
  const wrong = Number(row.error_count);
  for (const figure of [
    `${formatWpm(Number(row.wpm_net))} wpm`,
    `${formatPercent(Number(row.accuracy))}% acc`,
    `RAW ${formatWpm(Number(row.wpm_gross))}`,
    `TIME ${row.duration_seconds}s`,
    `CHARS ${row.correct_keystrokes}/${wrong}/0/${row.uncorrected_errors}`,
  ]) {
    // The layout option pads columns with spaces, so runs of white space are folded before the
    // search.
    expect(report.replace(/\s+/g, " ")).toContain(figure);
  }
});

test("a replay shows the text as it stood at any moment", async () => {
  const { machine, page, button } = typist;
  const { log } = await readLastRun(machine.userData);
  // The key counts serve as positions in the log, which holds only if the log has exactly the keys
  // pressed.
  expect(pressedKeys(log)).toEqual(STRETCHES.flat());
  const times = log.flatMap((record) => (record.kind === "keystroke" ? [record.timestampMs] : []));
  await button("Replays").click();
  await page.getByRole("cell", { name: TEXT }).click();
  const text = page.locator(".whitespace-pre-wrap");
  await text.waitFor();
  // Backwards as well: a replay is as exact there.
  for (const { keys, letters } of [...live, ...live.toReversed()]) {
    // The 26th key has index 25. Rounding up keeps the moment from falling just before the key:
    // 1234.2 becomes 1235, where 1234 would still lack it.
    await page.getByLabel("Scrubber").fill(String(Math.ceil(times[keys - 1] ?? 0)));
    expect(await readLetters(text)).toBe(letters);
  }
});

test("it has earned a badge, whose images are saved from the keyboard", async () => {
  const { machine, page, button } = typist;
  await pressByKeyboard(button("Badges"));
  const download = await waitForBadge(page, "First Steps");
  await pressByKeyboard(button("Journey 1/10"));
  await page.getByText("Progress: 0/1").first().waitFor();
  await expectAccessibleInBothModes(page, "badges");

  await pressByKeyboard(download);
  const { downloads } = machine;
  for (const [width, height] of [
    [1200, 630],
    [1080, 1080],
  ]) {
    const file = join(downloads, `quillfield-badge-first-steps-${width}x${height}.png`);
    await until(() => existsSync(file));
    const png = readFileSync(file);
    // A PNG opens with 8 bytes of signature, then 4 of length and 4 of chunk type, so the width
    // stands at byte 16 and the height at byte 20, both big-endian.
    expect([png.readUInt32BE(16), png.readUInt32BE(20)]).toEqual([width, height]);
  }
  await until(() => machine.openedAddresses().includes(downloads));
});
