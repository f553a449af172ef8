/*
 * Covers the choice of text colour on a fill, the lookup of accent colours by name, and the finger
 * that types a character.
 */
import { signal } from "@quillfield/design-system/data-colors";
import { expect, test } from "vitest";
import { fingerForCharSafe } from "./finger-for-char-safe";
import { readableOn } from "./readable-on";
import { signalHex } from "./signal-hex";

const INK = "#1A1A1A";
const WHITE = "#FFFFFF";

// The last two fills are not "#" with six digits, so they get ink without any contrast being
// worked out, even "#000".
test.each([
  [signal.emerald, INK],
  [signal.cyan, INK],
  [signal.amber, INK],
  [signal.red, INK],
  [signal.blueDark, WHITE],
  [signal.slate, WHITE],
  [signal.purple.toLowerCase(), WHITE],
  ["red", INK],
  ["#000", INK],
])("text on %s is %s", (fill, text) => {
  expect(readableOn(fill)).toBe(text);
});

test("a slide's accent is one of eleven colours", () => {
  expect(signalHex("slate")).toBe("#52647A");
  // "constructor" is a property plain objects inherit, so a careless lookup would return a
  // function for it.
  for (const name of ["green", "slateDark", "constructor"]) expect(signalHex(name)).toBeUndefined();
});

// Upper case falls back to lower case; a control key's name and an empty string have no finger.
test.each([
  ["f", "qwerty", "left_index"],
  ["F", "qwerty", "left_index"],
  ["a", "azerty", "left_pinky"],
  ["[", "azerty", null],
  ["tab", "qwerty", null],
  ["", "qwerty", null],
] as const)("%j on %s belongs to %s", (character, layout, finger) => {
  expect(fingerForCharSafe(character, layout)).toBe(finger);
});
