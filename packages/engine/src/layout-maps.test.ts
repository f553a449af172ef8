/*
 * Pins where characters sit on the four keyboard layouts, which finger types them, and which
 * tables `buildMap` refuses. The cases set a character with its own key apart from one that
 * borrows another's.
 */
import { describe, expect, test } from "vitest";
import { buildMap, findOwnKey, isTypeable, LAYOUT_MAPS } from "./layout-maps";
import { KEYBOARD_LAYOUTS, type KeyboardLayout, type LayoutRowSpec } from "./layout-rows";

describe("LAYOUT_MAPS", () => {
  test("hold every key and extra", () => {
    expect(KEYBOARD_LAYOUTS.map((layout) => LAYOUT_MAPS[layout].size)).toEqual([
      269, 275, 269, 269,
    ]);
  });

  // Borrowed characters count as shifted even if the base key is plain: "é" on qwerty takes the
  // key of "e". On azerty it has a key of its own, and "É" borrows that one.
  test.each<[KeyboardLayout, string, string, string, boolean]>([
    ["azerty", "é", "number_row", "left_ring", false],
    ["qwerty", "é", "top_row", "left_middle", true],
    ["azerty", "É", "number_row", "left_ring", true],
    ["qwerty", "É", "top_row", "left_middle", true],
    ["azerty", "@", "number_row", "right_pinky", true],
    ["dvorak", "@", "number_row", "left_ring", true],
    ["azerty", "ö", "top_row", "right_ring", true],
    ["azerty", "W", "bottom_row", "left_pinky", true],
    ["dvorak", "s", "home_row", "right_pinky", false],
    ["colemak", ";", "top_row", "right_pinky", false],
    ["qwerty", "¿", "bottom_row", "right_pinky", true],
  ])("on %s, %s is on the %s under the %s", (layout, character, row, finger, shifted) => {
    expect(LAYOUT_MAPS[layout].get(character)).toEqual({ row, finger, shifted });
  });

  // The letters here have no canonical decomposition to an ASCII letter, so `deriveAccentExtras`
  // passes them by, and no table of extras names them.
  test.each([..." \nıĦŊſ×÷"])("%j types on no layout", (character) => {
    expect(KEYBOARD_LAYOUTS.some((layout) => isTypeable(character, layout))).toBe(false);
  });
});

// Borrowing doesn't count here, so "ê" has no finger on azerty though it can be typed there. The
// shifted side of a key does count, as "?" shows.
test.each<[KeyboardLayout, string, string | undefined]>([
  ["qwerty", "b", "left_index"],
  ["qwerty", "?", "right_pinky"],
  ["qwerty", "é", undefined],
  ["azerty", "é", "left_ring"],
  ["azerty", "ê", undefined],
  ["azerty", "@", undefined],
])("on %s, the finger of %s's own key is %s", (layout, character, finger) => {
  expect(findOwnKey(character, layout)?.finger).toBe(finger);
});

describe("buildMap", () => {
  // Two fingers, hence two columns: a well-formed row has two characters on each side.
  const row = (unshifted: string, shifted: string): LayoutRowSpec => ({
    row: "home_row",
    unshifted,
    shifted,
    fingers: ["left_pinky", "left_ring"],
  });

  // In turn: two plain characters against one shifted, an "a" that the plain side already holds,
  // and an extra whose base "e" is in no row.
  test.each([
    [[row("as", "A")], {}, "layout row home_row has mismatched column counts"],
    [[row("as", "Aa")], {}, 'layout row home_row redefines "a"'],
    [[row("as", "AS")], { é: "e" }, 'layout extras: "é" points at unmapped base key "e"'],
  ])("refuses a malformed table", (rows, extras, message) => {
    expect(() => buildMap(rows, extras)).toThrow(message);
  });
});
