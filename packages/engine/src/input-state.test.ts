/*
 * Plays short strings of keys into an input state and compares the effect of each key, the
 * statuses, the caret and the surplus text under the typing policies.
 */
import { describe, expect, test } from "vitest";
import {
  applyBackspace,
  applyRecord,
  classifyChar,
  countUncorrected,
  createInputState,
  type InputState,
  snapshot,
} from "./input-state";
import type { InputPolicyName } from "./session-config";

const stateOf = (sourceText: string, inputPolicy: InputPolicyName) =>
  createInputState({ sourceText, inputPolicy });

/** Types each character, "<" being Backspace, and answers what each did. */
const type = (state: InputState, keys: string) =>
  [...keys].map((key) => {
    if (key === "<") return applyBackspace(state);
    // Scoring leaves the state alone, so the record has to be applied too. Past the end of the
    // text there is none, and the key is dropped.
    const pending = classifyChar(state, key);
    if (pending) applyRecord(state, pending);
    return pending?.category;
  });

describe("typing into an input state", () => {
  // "standard" holds the caret on a wrong key, so "sa" corrects the first character in place;
  // "advance" moves on and needs "s<a". "typewriter" ignores Backspace and scores a wrong key at a
  // space as incorrect, not as surplus.
  test.each<[InputPolicyName, string, string, (string | undefined)[], string[], number]>([
    ["standard", "ab", "sa", ["incorrect", "correct"], ["corrected", "untyped"], 1],
    ["standard", "ab", "sx<", ["incorrect", "incorrect", "clear-mark"], ["untyped", "untyped"], 0],
    ["advance", "ab", "s<a", ["incorrect", "step-back", "correct"], ["corrected", "untyped"], 1],
    ["advance", "ab", "ab!", ["correct", "correct", undefined], ["correct", "correct"], 2],
    ["advance", "ab", "<", ["none"], ["untyped", "untyped"], 0],
    [
      "typewriter",
      "a b",
      "ax<",
      ["correct", "incorrect", "none"],
      ["correct", "incorrect", "untyped"],
      2,
    ],
  ])("%s, %j, keys %j", (policy, text, keys, effects, statuses, caret) => {
    const state = stateOf(text, policy);
    expect(type(state, keys)).toEqual(effects);
    expect(snapshot(state)).toEqual({ statuses, caret, overflow: [] });
  });

  test.each<InputPolicyName>(["standard", "advance"])(
    "surplus before a space stays until it is taken back (%s)",
    (policy) => {
      const state = stateOf("a b", policy);
      expect(type(state, "axy ")).toEqual(["correct", "extra", "extra", "correct"]);
      expect(countUncorrected(state)).toBe(2);
      // The first Backspace only steps from 2 back to the space at 1; the second finds the surplus
      // "xy" there and takes off the "y".
      expect(type(state, "<<")).toEqual(["step-back", "overflow-pop"]);
      expect(snapshot(state).overflow).toEqual([{ boundaryIndex: 1, text: "x" }]);
    },
  );

  test("surplus is listed in text order, and counts with the wrong characters", () => {
    const state = stateOf("a b c", "advance");
    type(state, "_ _yz");
    // Added after the entry for 3, so the map's own order is 3, 1 and only sorting gives 1, 3.
    state.overflow = new Map([...state.overflow, [1, "x"]]);
    expect(snapshot(state).overflow.map((entry) => entry.boundaryIndex)).toEqual([1, 3]);
    expect(countUncorrected(state)).toBe(5);
  });

  test("refuses a text that can't be indexed by character", () => {
    expect(() => stateOf("", "advance")).toThrow("sourceText must not be empty");
    // The emoji takes two UTF-16 units, and statuses and caret count by unit.
    expect(() => stateOf("a😀", "advance")).toThrow("surrogate pairs");
  });
});
