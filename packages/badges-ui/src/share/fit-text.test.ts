import { expect, test } from "vitest";
import { fitText, wrap } from "./fit-text";

/** Every letter is half as wide as it is tall. */
const context = {
  font: "",
  measureText: (text: string) =>
    ({ width: (text.length * Number.parseInt(context.font, 10)) / 2 }) as TextMetrics,
};

test.each([
  ["Storm", 92],
  ["Throwdown Rookie", 74],
  ["x".repeat(200), 24],
])("the title %s is set in %i pixels", (title, size) => {
  expect(fitText(context, title, (at) => `${at}px`, 92, 604)).toBe(size);
  expect(context.font).toBe(`${size}px`);
});

test.each([
  ["one two  three", ["one two", "three"]],
  ["one incomprehensible two", ["one", "incomprehensible…"]],
  ["", []],
])("%j is broken between words", (text, lines) => {
  context.font = "2px";
  expect(wrap(context, text, 8, 2)).toEqual(lines);
});
