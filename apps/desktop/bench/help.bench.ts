/*
 * Measures how fast the help's search answers. The page collects the times itself in
 * `window.times`; this side only types, clears the search with Escape after each round, and reads
 * the list once at the end.
 */
import { type Measure, percentile } from "../../../scripts/measure.ts";
import { measurePage } from "./measured-page.ts";

const QUERY = "typing settings";
const ROUNDS = 5;

/** Types a question into the help's search, key by key. */
export const bench = (): Promise<Measure[]> =>
  measurePage("help-page", async (page, address) => {
    await page.goto(address);
    const search = page.getByLabel("Search help");
    for (let round = 0; round < ROUNDS; round += 1) {
      await search.pressSequentially(QUERY, { delay: 30 });
      await page.waitForTimeout(50);
      await search.press("Escape");
    }
    const times = await page.evaluate(() => (window as unknown as { times: number[] }).times);
    // 15 characters in 5 rounds need at least 75 times; fewer would make the percentile look
    // better than it is.
    if (times.length < QUERY.length * ROUNDS) throw new Error("A key had no answer");
    return [
      {
        name: "key in the help's search to its answer on the page, 95th percentile",
        value: percentile(times, 95),
        unit: "ms",
        goal: 16,
      },
    ];
  });
