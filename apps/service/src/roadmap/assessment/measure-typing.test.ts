/*
 * Types whole texts into keystroke logs and checks what `measureTyping` and `findFindings` make of
 * them. `typeText` plays the keys through a real session whose policy moves on after a slip, so
 * its misses stand; `typedRun` supplies the log in which they were taken back.
 */
import { type KeystrokeLog, TypingSession } from "@quillfield/engine";
import { typedRun } from "@quillfield/validators/testing";
import { expect, test } from "vitest";
import { findFindings } from "./findings";
import { measureTyping } from "./measure-typing";

/** Types a text with a pause before each word, and wrong where `slips` says so. */
function typeText(
  text: string,
  { pauseMs = 0, slips = [] as readonly number[] } = {},
): KeystrokeLog {
  const session = new TypingSession({
    sourceText: text,
    inputPolicy: "advance",
    mode: "assessment",
    language: "en",
  });
  let timestampMs = 0;
  for (const [index, key] of [...text].entries()) {
    // The pause falls on the letter behind a space: with a `pauseMs` of 600 that letter takes 750
    // ms and the others 150.
    timestampMs += 150 + (text[index - 1] === " " ? pauseMs : 0);
    session.handleKey({ key: slips.includes(index) ? "#" : key, timestampMs });
  }
  return session.log;
}

test("a pause before the words is no slow key", () => {
  const text = "we want what we went without when we were west ".repeat(4).trim();
  const typing = measureTyping([typeText(text, { pauseMs: 600 })], "qwerty");
  expect(findFindings(typing, 90)).toMatchObject({
    slow: undefined,
    slowPair: undefined,
    pausesBeforeWords: true,
  });
});

test("a rare key missed twice weighs less than a common one that goes wrong all the time", () => {
  const text = "the jetty is too steep to stop at, but the jester sits there ".repeat(4).trim();
  const every = (letter: string, step: number) =>
    [...text.matchAll(new RegExp(letter, "g"))]
      .filter((_, place) => place % step === 0)
      .map(({ index }) => index);
  // Makes 18 of the 52 t's go wrong and 2 of the 8 j's, so t leads both in number and in rate.
  const slips = [...every("t", 3), ...every("j", 4)];
  const { keys } = measureTyping([typeText(text, { slips })], "qwerty");
  expect(keys.slice(0, 2).map(({ unit }) => unit)).toEqual(["t", "j"]);
});

test("a miss behind one that was taken back counts, and behind one that stands it doesn't", () => {
  const text = "a better letter";
  const readT = (log: KeystrokeLog) =>
    measureTyping([log], "qwerty").keys.find(({ unit }) => unit === "t");
  const corrected = typedRun({}, { text, missEvery: 0, misses: { t: "r" } });
  expect(readT(corrected.log as KeystrokeLog)).toMatchObject({ tries: 4, misses: 4 });
  // The t's stand at 4, 5, 11 and 12. The one at 5 follows a miss that stands, so it is neither a
  // try nor a miss, which leaves 3 and 1.
  expect(readT(typeText(text, { slips: [4, 5] }))).toMatchObject({ tries: 3, misses: 1 });
});
