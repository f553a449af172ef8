/*
 * Tries clipboard text at its length limit and with control characters; a no-break space is not
 * one and passes.
 */
import { expect, test } from "vitest";
import { ClipboardWriteInput } from ".";

test.each([
  ["", true],
  ["x".repeat(512), true],
  ["x".repeat(513), false],
  ["a\u00a0b", true],
  ["a\tb", false],
  ["a\n", false],
  ["\u007f", false],
])("%j may go to the clipboard: %s", (text, passes) => {
  expect(ClipboardWriteInput.safeParse({ text }).success).toBe(passes);
});
