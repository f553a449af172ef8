/*
 * Checks the finger names and the opening sentence that the lesson brief shows.
 */
import { expect, test } from "vitest";
import { LESSONS } from "../course/curriculum";
import { briefStandfirst, fingerLabel, newKeyOf } from "./new-keys";

// The bracket has no finger on AZERTY, while RSHIFT gets its finger from the fixed table whatever
// the layout.
test.each([
  ["F", "qwerty", "Left Index"],
  ["A", "azerty", "Left Pinky"],
  ["[", "azerty", "Not on this layout"],
  ["RSHIFT", "dvorak", "Right Pinky"],
] as const)("%s on %s is typed by: %s", (token, layout, finger) => {
  expect(fingerLabel(newKeyOf(token, layout).finger)).toBe(finger);
});

test("every lesson says how many keys it brings", () => {
  // Minutes are held at 20, so the set collapses to one sentence per distinct key count in the
  // curriculum.
  const said = new Set(LESSONS.map(({ newKeys }) => briefStandfirst(newKeys.length, 20)));
  expect([...said].sort()).toEqual([
    "Four new keys, about 20 minutes.",
    "No new keys — this one is about how you use the ones you have.",
    "One new key, about 20 minutes.",
    "Three new keys, about 20 minutes.",
    "Two new keys, about 20 minutes.",
  ]);
});
