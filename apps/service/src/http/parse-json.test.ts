/*
 * Checks that reading a JSON list in slices gives the same entries as reading it whole, and that
 * malformed lists are refused even when the fault lies beyond the first slice.
 */
import { expect, test } from "vitest";
import { parseListInSlices } from "./parse-json";

const read = (json: string) => [...parseListInSlices(Buffer.from(json))];

/** With all that could be taken for the end of an entry. */
const entries = Array.from({ length: 5_000 }, (_, index) => ({
  index,
  pressed: ['"},{"', "\\", "],[", "é😀"][index % 4],
  more: [index, [1, 2]],
}));
const list = JSON.stringify(entries);

test("a list that is read in slices is the same list, however it is written", () => {
  for (const json of [list, ` ${JSON.stringify(entries, null, 2)}\n`]) {
    const slices = read(json);
    expect(slices.length).toBeGreaterThan(2);
    expect(slices.flat()).toEqual(entries);
  }
  // An empty slice is accepted only when it is both first and last.
  expect(read("[]")).toEqual([[]]);
});

/**
 * Longer than the 32 KiB after which a slice may be cut, so the comma behind it becomes a cut and
 * leaves one side empty.
 */
const gap = " ".repeat(40_000);

test.each([
  ["nothing", ""],
  ["a record", JSON.stringify({ ...entries })],
  ["a list that is cut short", list.slice(0, -1)],
  ["two lists", `${list},${list}`],
  ["a comma at the start", `[${gap},1]`],
  ["a comma at the end", `[1${gap},]`],
  ["what follows far behind the end", `[1]${gap}${gap}x`],
])("%s is no list, also in slices", (_what, json) => {
  expect(() => read(json)).toThrow(/bad_json|too_large/);
});
