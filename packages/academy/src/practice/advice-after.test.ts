/*
 * Checks when the remark on corrected slips appears: at 90% against a target of 95, with 10
 * errors, it shows if 0 remain in the text but not if all 10 do.
 */
import { expect, test } from "vitest";
import { adviceAfter } from "./advice-after";

test.each([
  ["says so where corrected slips cost the accuracy", 90, 10, 0, true],
  ["leaves it out where every slip is still in the text", 90, 10, 10, false],
  ["leaves it out where only the speed was short", 99, 1, 0, false],
])("%s", (_, accuracy, error_count, uncorrected_errors, isTold) => {
  const run = { wpm_net: 5, accuracy, error_count, uncorrected_errors };
  const advice = adviceAfter({ passWpm: 20, passAccuracy: 95 }, run);
  expect(advice.endsWith("Slips you corrected count too.")).toBe(isTold);
});
