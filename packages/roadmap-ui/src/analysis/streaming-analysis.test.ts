/*
 * Pins down how strings are read from JSON that is still being written. A table covers one field
 * cut off or escaped in various places, then a whole analysis is fed in, one character longer each
 * time.
 */
import { expect, test } from "vitest";
import { readJsonStringField, streamingAnalysis } from "./streaming-analysis";

// Only the first place with the name counts, so a headline of 3 gives null though a string follows
// later. A code with bad digits is dropped, and two surrogate halves join into one emoji.
test.each([
  ["", null],
  ['{"note":"headline"', null],
  ['{"headline" :', null],
  ['{"headline":3,"x":{"headline":"late"}}', null],
  ['{"headline" : "', { value: "", complete: false }],
  ['{"headline":"Slow “b”', { value: "Slow “b”", complete: false }],
  ['{"headline":"a\\"b\\\\\\/c\\n\\q"', { value: 'a"b\\/c\nq', complete: true }],
  ['{"headline":"a\\', { value: "a", complete: false }],
  ['{"headline":"a\\u004', { value: "a", complete: false }],
  ['{"headline":"\\u0041\\uZZ41\\uD83D\\ude00"', { value: "A😀", complete: true }],
])("%j has the headline %j", (text, field) => {
  expect(readJsonStringField(text, "headline")).toEqual(field);
});

// The summed length may not shrink as text arrives, so half an escape must never be shown and then
// taken back. The loop runs from the empty text to the whole one.
test("every prefix of an analysis shows what has been written of it", () => {
  const analysis = { headline: "“b” slips", summary: "Twice\nof “ten”.", coachingTip: "Slow." };
  const text = JSON.stringify(analysis);
  const length = ({ headline, summary, coachingTip }: ReturnType<typeof streamingAnalysis>) =>
    `${headline ?? ""}${summary ?? ""}${coachingTip ?? ""}`.length;
  let before = 0;
  for (let end = 0; end <= text.length; end++) {
    const now = length(streamingAnalysis(text.slice(0, end)));
    expect(now).toBeGreaterThanOrEqual(before);
    before = now;
  }
  expect(streamingAnalysis(text)).toEqual(analysis);
});
