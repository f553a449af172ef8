/*
 * Measures typing in the library's search, from key to painted frame. It waits for the first
 * text's button, so that the list is there before a key is pressed.
 */
import { type Measure, percentile } from "../../../scripts/measure.ts";
import { measurePage, timeKeys } from "./measured-page.ts";

const QUERY = "letter home 12";

/** Searches a library of 5,000 texts, and takes the search back, key by key. */
export const bench = (): Promise<Measure[]> =>
  measurePage("library-page", async (page, address) => {
    await page.goto(address);
    await page
      .getByRole("button", { name: /^Practice: / })
      .first()
      .waitFor();
    await page.getByLabel("Search passages").focus();
    // 14 characters and 14 Backspaces leave the field empty again, so the three passes, 84 keys,
    // start alike.
    const keys = [...QUERY, ...Array<string>(QUERY.length).fill("Backspace")];
    const times = await timeKeys(page, [...keys, ...keys, ...keys]);
    return [
      {
        name: "key in the search of 5,000 library texts to painted frame, 95th percentile",
        value: percentile(times, 95),
        unit: "ms",
        goal: 16.7,
      },
    ];
  });
