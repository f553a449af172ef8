/*
 * Checks which key presses count as typing: signs and a held Backspace do, while shortcuts, held
 * letters and lone modifiers read as null.
 */
import { expect, test } from "vitest";
import { readKey } from "./keys";

/**
 * Each case overrides only the fields it is about.
 */
const plain = { repeat: false, ctrlKey: false, altKey: false, metaKey: false };

test.each([
  ["a sign", { key: "#" }, "#"],
  ["a sign typed with AltGr", { key: "@", ctrlKey: true, altKey: true }, "@"],
  ["a held letter", { key: "a", repeat: true }, null],
  ["a held Backspace", { key: "Backspace", repeat: true }, "Backspace"],
  ["a shortcut", { key: "c", ctrlKey: true }, null],
  ["a shortcut on macOS", { key: "c", metaKey: true }, null],
  ["Shift", { key: "Shift" }, null],
])("%s", (_name, press, read) => {
  expect(readKey({ ...plain, ...press })).toBe(read);
});
