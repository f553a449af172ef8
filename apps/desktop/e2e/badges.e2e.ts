/*
 * Types a short custom text as the first run on a fresh machine, then opens the badge it has
 * earned and downloads its images by keyboard. The files are awaited in the machine's downloads
 * folder and measured, and in the end that folder has to be among the addresses the app has
 * opened.
 */
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test } from "vitest";
import { expectAccessibleInBothModes } from "./accessibility";
import { until } from "./start-machine";
import { waitForBadge } from "./steps";
import { chooseCustomText, pressByKeyboard, startRun, startTypist } from "./typist";

let typist: Awaited<ReturnType<typeof startTypist>>;
beforeAll(async () => {
  typist = await startTypist();
});
afterAll(() => typist?.machine.stop());

/**
 * Looks the button up on each call, since typist is only set once beforeAll has run.
 */
const press = (name: string) => pressByKeyboard(typist.button(name));

test("a first run earns a badge, whose images are saved from the keyboard", async () => {
  const { machine, page, button } = typist;
  await startRun(page, () => chooseCustomText(page, "so be it"));
  await page.keyboard.type("so be it", { delay: 30 });
  await button("Next test").waitFor();
  await page.keyboard.press("Escape");

  await press("Badges");
  const download = await waitForBadge(page, "First Steps");
  await press("Journey 1/10");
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
    // Width and height are the first two fields of a PNG's header chunk, at bytes 16 and 20.
    expect([png.readUInt32BE(16), png.readUInt32BE(20)]).toEqual([width, height]);
  }
  await until(() => machine.openedAddresses().includes(downloads));
});
