/*
 * Holds the written lessons of the four stages against the course plan and against each other. For
 * each stage, one group of tests compares every lesson with its plan entry and limits its lengths,
 * and another checks that the text uses only characters shown so far and typeable on the supported
 * layouts. A last test compares the drills of all stages in pairs, to catch copies and drills that
 * differ only in their letters.
 */
import { isTypeable, KEYBOARD_LAYOUTS } from "@quillfield/engine";
import { describe, expect, test } from "vitest";
import { COURSE_PLAN } from "../testing/course-plan";
import type { WrittenLesson } from "./course-types";
import { STAGE_1_LESSONS } from "./stage-1";
import { STAGE_2_LESSONS } from "./stage-2";
import { STAGE_3_LESSONS } from "./stage-3";
import { STAGE_4_LESSONS } from "./stage-4";

/** What a lesson shows besides the plain keys it introduces. */
const ALSO_SHOWN: Readonly<Record<number, string>> = {
  1: " ",
  21: "QWERTASDFGZXCVB",
  22: "YUIOPHJKLNM",
  25: '":?!',
  33: "@#$%^&*()",
  34: "{}<>",
  35: "+|~_",
};

/**
 * first is the course-wide ordinal of the stage's first lesson. A lesson's ordinal is first plus
 * its index, so adding or removing a lesson shifts the ones after it in that stage.
 */
const stages = [
  { stage: 1, first: 1, lessons: STAGE_1_LESSONS },
  { stage: 2, first: 21, lessons: STAGE_2_LESSONS },
  { stage: 3, first: 41, lessons: STAGE_3_LESSONS },
  { stage: 4, first: 57, lessons: STAGE_4_LESSONS },
];

/**
 * Gathers the characters shown in lessons 1 to ordinal, that lesson included. The slice relies on
 * the plan standing in order of its ordinals.
 */
function shownUpTo(ordinal: number): Set<string> {
  const shown = new Set<string>();
  for (const plan of COURSE_PLAN.slice(0, ordinal)) {
    // Named keys longer than one character produce no text and are skipped. Letters are added in
    // lower case, so capitals are allowed only once ALSO_SHOWN lists them, such as "Q" from lesson
    // 21.
    for (const key of plan.newKeys) if (key.length === 1) shown.add(key.toLowerCase());
    for (const character of ALSO_SHOWN[plan.ordinal] ?? "") shown.add(character);
  }
  return shown;
}

/**
 * Screens without a body are dropped, as they have no text to check.
 */
const bodiesOf = (lesson: WrittenLesson) =>
  lesson.screens.flatMap(({ body, label }) => (body ? [{ label, lines: body }] : []));

describe.each(stages)("stage $stage", ({ first, lessons }) => {
  const numbered = lessons.map((lesson, index) => ({ ordinal: first + index, lesson }));

  test.each(numbered)("lesson $ordinal keeps to the plan", ({ ordinal, lesson }) => {
    const plan = COURSE_PLAN[ordinal - 1];
    expect({
      passWpm: lesson.passWpm,
      kind: lesson.kind,
      newKeys: lesson.newKeys ?? [],
      screens: lesson.screens.map(({ kind, body }) => ({ kind, isBlank: body === undefined })),
    }).toEqual({
      passWpm: plan?.passWpm,
      kind: plan?.kind,
      newKeys: plan?.newKeys,
      screens: plan?.screens,
    });
    expect(lesson.title.length).toBeLessThanOrEqual(43);
    for (const { label, note, kind, body, deck } of lesson.screens) {
      expect(label.length, label).toBeLessThanOrEqual(45);
      expect(note.length, label).toBeLessThanOrEqual(700);
      // Without a body the note has to carry the screen, so it needs more than 80 characters.
      if (body === undefined) expect(note.length, label).toBeGreaterThan(80);
      const hasDeck = deck !== undefined;
      // This works both ways: ngram and sfb screens of stage 3 must have a deck, and no other
      // screen may have one.
      expect(hasDeck, label).toBe(first === 41 && (kind === "ngram" || kind === "sfb"));
      if (deck) {
        expect(deck.length).toBeGreaterThanOrEqual(4);
        expect(deck.length).toBeLessThanOrEqual(27);
      }
      for (const chunk of deck ?? []) {
        expect(chunk).toMatch(/^.{2,17}$/);
        // A chunk in the deck must also occur in the text that the learner types.
        expect(body?.join("\n"), `${label} drills ${chunk}`).toContain(chunk);
      }
    }
  });

  test.each(numbered)("lesson $ordinal asks only for keys that were shown", (entry) => {
    const shown = shownUpTo(entry.ordinal);
    for (const { label, lines } of bodiesOf(entry.lesson)) {
      const text = lines.join("\n");
      // The comparison is case-sensitive, and a failure lists the characters that came too early.
      // Newlines are exempt because they come from the join.
      expect(
        [...new Set(text)].filter((key) => key !== "\n" && !shown.has(key)),
        label,
      ).toEqual([]);
      // Only printable ASCII and newlines pass, which keeps out curly quotes and long dashes.
      expect(text, label).toMatch(/^[\x20-\x7e\n]{19,840}$/);
      expect(lines.length, label).toBeLessThanOrEqual(16);
      // A line may not be empty or begin or end with a space; a single character is enough.
      for (const line of lines) expect(line, label).toMatch(/^\S(?:.*\S)?$/);
      for (const layout of KEYBOARD_LAYOUTS) {
        expect([...text].filter((key) => /\S/.test(key) && !isTypeable(key, layout))).toEqual([]);
      }
    }
  });
});

/** A line with its letters numbered as they first appear: "fjfj" and "dkdk" are one shape. */
function shapeOf(line: string): string {
  const seen = new Map<string, number>();
  return Array.from(line.toLowerCase(), (character) => {
    if (character === " ") return " ";
    // The size is read before the entry is added, so the first character gets 0 and becomes "a".
    // "fjfj" and "dkdk" both give "abab".
    if (!seen.has(character)) seen.set(character, seen.size);
    return String.fromCharCode(97 + (seen.get(character) ?? 0));
  }).join("");
}

test("no drill is another one with its letters swapped, and no line stands twice", () => {
  const drills = stages.flatMap(({ first, lessons }) =>
    lessons.flatMap((lesson, index) =>
      bodiesOf(lesson).map(({ label, lines }) => ({
        name: `${first + index}: ${label}`,
        lines: new Set(lines.filter((line) => line.length > 24)),
        shapes: new Set(lines.map(shapeOf)),
      })),
    ),
  );
  const alike: string[] = [];
  for (const [position, drill] of drills.entries()) {
    // Comparing only with earlier drills visits each pair once and never sets a drill against
    // itself.
    for (const other of drills.slice(0, position)) {
      const shared = [...drill.shapes].filter((shape) => other.shapes.has(shape)).length;
      const repeated = [...drill.lines].filter((line) => other.lines.has(line));
      // The limit is half of the smaller set. Drills with 4 and 6 distinct shapes may share 2, but
      // 3 is too many. A repeated line of more than 24 characters counts as a fault on its own.
      const limit = Math.min(drill.shapes.size, other.shapes.size) / 2;
      if (shared > limit || repeated.length > 0) alike.push(`${drill.name} ~ ${other.name}`);
    }
  }
  expect(alike).toEqual([]);
});
