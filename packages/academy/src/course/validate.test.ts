/*
 * Builds small courses from strings and checks how they are numbered, which screen decides a
 * lesson, and which fault the check reports. The lesson helper turns words such as "warmup
 * (timed)" into screens, course passes the lessons through numberLessons, and the tests read the
 * numbered result, the spec and steps derived from it, or the answer of validate. Nothing is
 * shared but constants, and the faulty courses are altered copies.
 */
import { describe, expect, test } from "vitest";
import { buildSteps } from "../progress/lesson-steps";
import type { Curriculum, ScreenKind, WrittenLesson } from "./course-types";
import { specOf } from "./lesson-specs";
import { numberLessons } from "./number-lessons";
import { validate } from "./validate";

/** A lesson with these screens; those in brackets have nothing to type. */
const lesson = (screens: string, newKeys: readonly string[] = []): WrittenLesson => ({
  title: screens,
  kind: "index",
  newKeys,
  skills: ["home_row"],
  passWpm: 6,
  screens: screens.split(" ").map((screen) => ({
    kind: screen.replace(/[()]/g, "") as ScreenKind,
    label: screen,
    note: "",
    body: screen.startsWith("(") ? [" ", ""] : ["fjf jfj", "fff jjj"],
  })),
});

/**
 * The first two lessons go to stage 1 and the rest to stage 2, so a test needs a third lesson to
 * see numbering cross a stage.
 */
const course = (...lessons: WrittenLesson[]): Curriculum => ({
  version: 1,
  title: "A short course",
  layout: "qwerty",
  language: "en",
  stages: [],
  lessons: numberLessons([
    { ordinal: 1, passAccuracy: 95, lessons: lessons.slice(0, 2) },
    { ordinal: 2, passAccuracy: 96, lessons: lessons.slice(2) },
  ]),
});

test("lessons are numbered through the stages, and letters once shown stay known", () => {
  const { lessons } = course(
    lesson("isolate timed", ["J", "F"]),
    lesson("warmup", ["A", ";"]),
    lesson("warmup", ["RSHIFT"]),
  );
  // Known letters are lower case, sorted and cumulative: J and F give "fj", and A makes it "afj".
  // The semicolon and RSHIFT add nothing because they are not letters.
  expect(
    lessons.map(({ ordinal, stage, passAccuracy, knownLetters }) => [
      ordinal,
      stage,
      passAccuracy,
      knownLetters,
    ]),
  ).toEqual([
    [1, 1, 95, "fj"],
    [2, 1, 95, "afj"],
    [3, 2, 96, "afj"],
  ]);
  // Body lines are joined by a newline, and a screen written without a deck gets an empty one.
  expect(lessons[0]?.screens[1]).toMatchObject({ ordinal: 2, body: "fjf jfj\nfff jjj", deck: [] });
});

// In the second row the timed screen is blank, so screen 3 decides although another warmup follows
// it. Blank screens are also left out of the practice list.
test.each([
  ["warmup timed blend timed (checklist)", 2, [1, 2, 3, 4]],
  ["warmup (timed) words warmup", 3, [1, 3, 4]],
  ["warmup (checklist) (prose)", 1, [1]],
])("of %s, screen %i decides", (screens, gatingScreen, practiceScreens) => {
  const [first] = course(lesson(screens)).lessons;
  if (!first) throw new Error("no lesson");
  expect(specOf(first)).toMatchObject({ gatingScreen, practiceScreens });
  // There is one step per screen between the brief and the summary, so five screens make seven
  // steps.
  expect(buildSteps(first)).toEqual([
    { kind: "brief" },
    ...first.screens.map(({ ordinal }) => ({
      kind: practiceScreens.includes(ordinal) ? "practice" : "audit",
      screenOrdinal: ordinal,
    })),
    { kind: "summary" },
  ]);
});

describe("the check", () => {
  const sound = course(lesson("warmup timed"), lesson("warmup"), lesson("warmup"));
  // Copies the course with lesson 2 changed and leaves the shared sound course untouched for the
  // other rows.
  const withSecond = (changes: object) => ({
    ...sound,
    lessons: sound.lessons.map((entry, index) => (index === 1 ? { ...entry, ...changes } : entry)),
  });

  test("answers a sound course as it is", () => {
    // toBe asks for the very same object, not an equal copy.
    expect(validate(sound)).toBe(sound);
  });

  // Whitespace alone counts as nothing to type. The row with the unknown kind uses only blank
  // screens too, which shows that kinds are checked before the search for a practisable screen.
  const blank = { ordinal: 1, kind: "prose", label: "", note: "", body: " \n", deck: [] };
  test.each([
    [{ ...sound, lessons: [] }, "Academy curriculum has no lessons"],
    [{ ...sound, lessons: undefined }, "Academy curriculum has no lessons"],
    [withSecond({ ordinal: 3, stage: 9 }), "Academy lesson 2 is out of order (ordinal 3)"],
    [withSecond({ stage: 5 }), "Academy lesson 2 has stage 5"],
    [
      withSecond({ screens: [blank, { ...blank, kind: "song" }] }),
      'Academy lesson 2 has unknown screen kind "song"',
    ],
    [withSecond({ screens: [blank] }), "Lesson 2 has no practisable screen"],
  ])("fails with the first fault (%#)", (faulty, message) => {
    // An Error, unlike a plain string, makes toThrow compare the whole message instead of looking
    // for a part of it.
    expect(() => validate(faulty as Curriculum)).toThrow(new Error(message));
  });
});
