/*
 * Checks which finished runs become attempts at the open drill. A lesson drill and a run that
 * matches it are the starting point; the table then alters the run, the target or both and expects
 * null each time.
 */
import { buildSessionAnalysis } from "@quillfield/engine";
import type { SavedRun } from "@quillfield/typing-ui";
import { AcademyRecordAttemptInput } from "@quillfield/validators/academy";
import { expect, test } from "vitest";
import { attemptOf } from "./attempt-of";
import type { AcademyPracticeTarget } from "./use-academy-practice";

/**
 * The body ends in a space that the run's text lacks, and the run must match all the same. The
 * drill length expected below is 12, counted on the run's text, not the 13 characters of the body.
 */
const drill: AcademyPracticeTarget = {
  kind: "lesson",
  lessonOrdinal: 1,
  screenOrdinal: 2,
  body: "jj ff\njjj ff ",
  label: "Out to Enter and back",
  layout: "qwerty",
};

const runOf = (changes: { mode?: string; variant?: string; text?: string } = {}): SavedRun => ({
  sessionId: "0199a0b0-0000-7000-8000-000000000001",
  saved: true,
  session: {
    record: {
      mode: changes.mode ?? "drill",
      wpm_gross: 31,
      wpm_net: 30,
      accuracy: 97,
      consistency: null,
      duration_seconds: 12.5,
      total_keystrokes: 12,
      correct_keystrokes: 11,
      error_count: 1,
      uncorrected_errors: 0,
    } as never,
    log: [],
    sourceText: changes.text ?? "jj ff\njjj ff",
    analysis: buildSessionAnalysis([]),
    modeVariant: changes.variant ?? "academy:lesson:1:2",
  },
});

test("a run of the open drill is an attempt at it", () => {
  const attempt = attemptOf(runOf(), drill, 5);
  // Equality after parsing shows that the attempt is valid input and that the schema neither drops
  // nor changes a field.
  expect(AcademyRecordAttemptInput.parse(attempt)).toEqual(attempt);
  expect(attempt).toMatchObject({
    lessonOrdinal: 1,
    screenOrdinal: 2,
    drillLength: 12,
    typingSessionId: runOf().sessionId,
    metrics: { wpmNet: 30, durationMs: 12_500, incorrectKeystrokes: 1 },
  });
  // An ID belongs to one call, not to the run: the same run turned into an attempt twice gives two
  // IDs.
  expect(attemptOf(runOf(), drill, 5)?.attemptId).not.toBe(attempt?.attemptId);
  expect(attemptOf({ ...runOf(), saved: false }, drill, 5)).not.toHaveProperty("typingSessionId");
});

// In the passage row the run's variant fits the target, so it is the kind of target that rules it
// out.
test.each<[string, SavedRun, AcademyPracticeTarget | null]>([
  ["after the practice was closed", runOf(), null],
  ["of the drill before", runOf({ variant: "academy:lesson:1:1" }), drill],
  ["chosen in the setup after an error", runOf({ mode: "timed" }), drill],
  ["of another text", runOf({ text: "jj" }), drill],
  ["of a lesson that doesn't exist", runOf(), { ...drill, lessonOrdinal: 99 }],
  [
    "of a passage",
    runOf({ variant: "academy:passage:pp-a" }),
    { ...drill, kind: "passage", passageId: "pp-a", eyebrow: "" },
  ],
])("a run %s counts for nothing", (_, run, target) => {
  expect(attemptOf(run, target, 5)).toBeNull();
});
