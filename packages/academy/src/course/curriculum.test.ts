/*
 * Checks the written course as a whole, from its totals and lookups to whether it can really be
 * completed. The last test plays a learner through all the lessons in order, with the real typing
 * session, grading and unlocking rules working on one another's results. Each finished lesson adds
 * a progress row, and the next turn expects exactly one more lesson to be open.
 */
import { KEYBOARD_LAYOUTS, TypingSession } from "@quillfield/engine";
import { normalizeCustomText, unsupportedForLayout } from "@quillfield/typing-ui";
import type { AcademyLessonProgress } from "@quillfield/validators/academy";
import { expect, test } from "vitest";
import { gradeAttempt } from "../grading/grade-attempt";
import { stageProgress, unlockedThrough } from "../progress/course-progress";
import { stepsForLesson } from "../progress/lesson-steps";
import { canAdvance } from "../progress/step-rules";
import { COURSE_PLAN } from "../testing/course-plan";
import { lessonRow } from "../testing/progress-rows";
import { LESSONS, STAGES } from "./curriculum";
import { isPractiseable } from "./gating-screen";
import { LESSON_SPECS, lessonByOrdinal, screenByOrdinal, specByOrdinal } from "./lesson-specs";

test("the course is whole", () => {
  expect(STAGES.map(({ ordinal, colour }) => [ordinal, colour])).toEqual([
    [1, "#1DBD8E"],
    [2, "#3C93FA"],
    [3, "#EEB72B"],
    [4, "#9151B8"],
  ]);
  // The two totals leave 17 screens that are not practice.
  expect(LESSONS.flatMap(({ screens }) => screens)).toHaveLength(311);
  expect(LESSON_SPECS.flatMap(({ practiceScreens }) => practiceScreens)).toHaveLength(294);
  expect(LESSON_SPECS.map(({ ordinal, gatingScreen }) => [ordinal, gatingScreen])).toEqual(
    COURSE_PLAN.map(({ ordinal, gatingScreen }) => [ordinal, gatingScreen]),
  );
  // Without any progress the totals are still complete: 20, 20, 16 and 16 make 72 lessons.
  expect(stageProgress([]).map(({ total }) => total)).toEqual([20, 20, 16, 16]);
  // Array positions start at 0 and ordinals at 1, so this is the fourth lesson, and the next line
  // looks at the eighteenth.
  expect(LESSONS[3]?.knownLetters).toBe("adfjkls");
  expect(LESSONS[17]?.knownLetters).toBe("abcdefghijklmnopqrstuvwxyz");
  expect(new Set(LESSONS.flatMap(({ skills }) => skills)).size).toBe(16);
});

test("lookups answer nothing outside the course", () => {
  // One below the first lesson, one past the 72nd, and one between two lessons.
  for (const ordinal of [0, 73, 1.5]) {
    expect(specByOrdinal(ordinal)).toBeUndefined();
    expect(lessonByOrdinal(ordinal)).toBeUndefined();
    expect(stepsForLesson(ordinal)).toEqual([]);
  }
});

test("every drill forgives three slips", () => {
  for (const { ordinal, passAccuracy, screens } of LESSONS) {
    for (const { label, body } of screens.filter(isPractiseable)) {
      // Three slips must fit into the share of errors that the lesson allows. At 95% accuracy a
      // drill needs 60 characters, since 60 times 5 is 300.
      expect(body.length * (100 - passAccuracy), `${ordinal}: ${label}`).toBeGreaterThanOrEqual(
        300,
      );
    }
  }
});

/** Every key right, at an even pace a hair above the wanted one. */
function typePerfectly(body: string, wpm: number) {
  const sourceText = normalizeCustomText(body);
  const session = new TypingSession({
    sourceText,
    inputPolicy: "standard",
    mode: "drill",
    language: "en",
  });
  // A word counts as five characters. At 60 words a minute this gives about 199.8 ms a key instead
  // of 200, so that rounding cannot push the speed under the goal.
  const keyMs = 60_000 / (wpm * 1.001 * 5);
  for (const [index, character] of [...sourceText].entries()) {
    // A line feed is typed as Enter, and the first key comes one interval after zero.
    session.handleKey({
      key: character === "\n" ? "Enter" : character,
      timestampMs: (index + 1) * keyMs,
    });
  }
  // A text that is not fully typed would give a result that means nothing for the grading.
  expect(session.status).toBe("COMPLETE");
  return session.getResult().record;
}

test("somebody who types every drill at its speed gets through the whole course", () => {
  const rows = new Map<number, AcademyLessonProgress>();
  let screensSeen = 0;
  for (const { ordinal } of COURSE_PLAN) {
    // With no rows the first lesson is open. After that, each row added at the end of a turn opens
    // exactly the next lesson.
    expect(unlockedThrough([...rows.values()])).toBe(ordinal);
    const lesson = lessonByOrdinal(ordinal);
    const spec = specByOrdinal(ordinal);
    if (!lesson || !spec) throw new Error(`no lesson ${ordinal}`);
    const passedScreens: number[] = [];
    for (const step of stepsForLesson(ordinal)) {
      // A function, because the list of passed screens grows during the step. It has to be read
      // after the grading, not when the step begins.
      const mayGoOn = () =>
        canAdvance(step, {
          passedScreens,
          lessonPassed: passedScreens.includes(spec.gatingScreen),
        });
      if (step.kind === "practice") {
        const { body = "", label } = screenByOrdinal(lesson, step.screenOrdinal) ?? {};
        for (const layout of KEYBOARD_LAYOUTS) {
          // Each drill must be typeable on every layout the engine knows, not just on the one the
          // course is written for.
          expect(unsupportedForLayout(body, layout), label).toEqual([]);
        }
        const run = typePerfectly(body, spec.passWpm);
        const { verdict } = gradeAttempt({
          spec,
          metrics: { wpmNet: run.wpm_net, accuracy: run.accuracy },
        });
        expect(verdict, `${ordinal}: ${label}`).toBe("passed");
        passedScreens.push(step.screenOrdinal);
      }
      // Counts reading screens as well as drills, so the total at the end shows that the steps
      // cover all 311 screens.
      if ("screenOrdinal" in step) screensSeen += 1;
      expect(mayGoOn()).toBe(true);
    }
    rows.set(ordinal, lessonRow(ordinal, { passedScreens }));
  }
  expect(screensSeen).toBe(311);
  expect(stageProgress([...rows.values()]).map(({ passed }) => passed)).toEqual([20, 20, 16, 16]);
});
