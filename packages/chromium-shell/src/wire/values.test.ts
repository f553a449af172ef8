/*
 * Sends values through encodeValue and straight back through decodeValue, and compares what comes
 * out with what went in. The cases are those where plain JSON would lose something, or where data
 * could be taken for the encoder's own marks.
 */
import { describe, expect, test } from "vitest";
import { decodeValue, encodeValue } from "./values";

const roundTrip = (value: unknown) => decodeValue(encodeValue(value));

describe("values on the wire", () => {
  test.each([
    ["nothing", undefined],
    ["undefined inside", { a: undefined, list: [1, undefined, null] }],
    ["numbers JSON lacks", [Number.NaN, Number.POSITIVE_INFINITY, 12n]],
    ["dates and collections", { at: new Date(5), map: new Map([[1, new Set(["a"])]]) }],
    ["an invalid date", new Date(Number.NaN)],
    ["bytes", { log: new Uint8Array([0, 255, 7]), buffer: new Uint8Array([1, 2]).buffer }],
    ["an object that looks like our own mark", { $shell: "undefined", value: { $shell: [1n] } }],
    ["figures by word, whatever the word", JSON.parse('{"__proto__":{"errors":3}}')],
    ["text that looks like our own mark", ['{"$shell":"undefined"}']],
  ])("keeps %s", (_name, value) => {
    // Strict, because toEqual would take a key that holds undefined for a missing one.
    expect(roundTrip(value)).toStrictEqual(value);
  });

  test("keeps only the viewed part of a buffer", () => {
    // The view covers "cd", which is 99 and 100; a Buffer comes back as a plain Uint8Array.
    expect(roundTrip(Buffer.from("abcdef").subarray(2, 4))).toStrictEqual(
      new Uint8Array([99, 100]),
    );
  });

  test("keeps an error's name and message", () => {
    expect(roundTrip(new RangeError("too far"))).toMatchObject({
      name: "RangeError",
      message: "too far",
    });
  });

  test("asks no value how it wants to be written", () => {
    class Odd {
      word = "a";
      toJSON() {
        // If this result were what is written, decoding would throw for an unknown type.
        return { $shell: "no such type" };
      }
    }
    expect(roundTrip([new Odd()])).toEqual([{ word: "a" }]);
  });

  test("refuses a function", () => {
    expect(() => encodeValue({ run: () => 1 })).toThrow("could not be cloned");
  });
});
