import type { Page } from "playwright-core";
import { type Measure, percentile } from "../../../scripts/measure.ts";
import { measurePage, timeKeys } from "./measured-page.ts";

const KEYS = 300;
const WORDS = 1000;

/** Types into the session view and into a bare text field, in one window by turns. */
export const bench = (): Promise<Measure[]> =>
  measurePage("typing-page", async (page, address) => {
    const field: number[] = [];
    const sessions = [false, true].map((withKeyboard) => ({ withKeyboard, times: [] as number[] }));
    for (let round = 0; round < 3; round += 1) {
      field.push(...(await typeIntoField(page, address)));
      for (const { withKeyboard, times } of sessions) {
        times.push(...(await typeIntoSession(page, address, withKeyboard)));
      }
    }
    const fieldTime = percentile(field, 95);
    return sessions.flatMap(({ withKeyboard, times }) => {
      const time = percentile(times, 95);
      const text = `${WORDS.toLocaleString("en")} words${withKeyboard ? " and the live keyboard" : ""}`;
      return [
        {
          name: `key press to painted frame, ${text}, 95th percentile`,
          value: time,
          unit: "ms",
          goal: 16.7,
        },
        {
          name: "the same against a bare text field",
          value: time / fieldTime,
          unit: "times",
          goal: 1.2,
        },
      ];
    });
  });

async function typeIntoSession(
  page: Page,
  address: string,
  withKeyboard: boolean,
): Promise<number[]> {
  await page.goto(`${address}?words=${WORDS}&keyboard=${withKeyboard}`);
  await page.getByLabel("Typing input").waitFor({ state: "attached" });
  const text = await page.locator(".whitespace-break-spaces").textContent();
  return timeKeys(page, (text ?? "").slice(0, KEYS));
}

async function typeIntoField(page: Page, address: string): Promise<number[]> {
  await page.goto(`${address}missing`);
  const words = "word ".repeat(WORDS);
  await page.setContent(
    `<textarea style="width:1000px;height:260px;font:36px/1.45 monospace">${words}</textarea>`,
  );
  await page.locator("textarea").focus();
  return timeKeys(page, words.slice(0, KEYS));
}
