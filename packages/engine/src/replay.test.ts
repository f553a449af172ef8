/*
 * Plays random runs through a live `TypingSession` and checks that its log alone is enough to
 * rebuild them. After each event the new log records are folded into a second input state, which
 * must equal the live one. At the end the log goes through JSON and its schema, and the session
 * record built from it must equal the one the session gave.
 */
import * as fc from "fast-check";
import { describe, expect, test } from "vitest";
import { applyRecord, createInputState } from "./input-state";
import { KeystrokeLogSchema } from "./keystroke-log";
import { INPUT_POLICIES } from "./session-config";
import { computeMetrics } from "./session-metrics";
import { buildSessionRecord } from "./session-record";
import { config } from "./testing/log-fixture";
import { TypingSession } from "./typing-session";

const character = fc.constantFrom(..."ab \né");

/**
 * Gaps of 0 put several events at one moment. `right` overrides only key presses, Backspace
 * included; pauses, resumes and compositions go ahead whatever it says.
 */
const event = fc.record({
  gapMs: fc.oneof(fc.constant(0), fc.double({ min: 0, max: 3000, noNaN: true })),
  action: fc.oneof(
    { weight: 12, arbitrary: fc.constantFrom("a", "b", " ", "Enter", "Tab", "😀", "Shift") },
    { weight: 4, arbitrary: fc.constant("Backspace") },
    { weight: 1, arbitrary: fc.constantFrom("pause", "resume") },
    { weight: 2, arbitrary: fc.array(character, { maxLength: 3 }) },
  ),
  /** Types what the text asks for, so that runs get somewhere. */
  right: fc.boolean(),
});

const run = fc.record({
  sourceText: fc.string({ unit: character, minLength: 1, maxLength: 60, size: "max" }),
  inputPolicy: fc.constantFrom(...INPUT_POLICIES),
  mode: fc.constantFrom("custom" as const, "code" as const),
  events: fc.array(event, { maxLength: 150, size: "max" }),
});

describe("the keystroke log", () => {
  test("folds into the live state after every key, and into the figures of the run", () => {
    fc.assert(
      fc.property(run, ({ events, ...overrides }) => {
        const runConfig = config(overrides);
        const session = new TypingSession(runConfig);
        const replayed = createInputState(runConfig);
        let folded = 0;
        // Only ever grows, as gaps are never negative: a log whose timestamps go back is refused.
        let timestampMs = 1e6;

        for (const { gapMs, action, right } of events) {
          timestampMs += gapMs;
          const { caret } = session.state;
          if (Array.isArray(action)) {
            session.commitComposition({ text: action.join(""), timestampMs });
          } else if (action === "pause" || action === "resume") {
            session[action]({ timestampMs });
          } else {
            // Past the end of the text `charAt` gives an empty string, so "a" stands in. A line
            // break has to be sent under its key name, "Enter".
            const expected = runConfig.sourceText.charAt(caret) || "a";
            const key = right ? (expected === "\n" ? "Enter" : expected) : action;
            session.handleKey({ key, timestampMs });
          }
          // `folded` carries over between events, so each record is applied once, however many an
          // event adds. Control records are passed over: they are no part of the input state.
          for (; folded < session.log.length; folded++) {
            const record = session.log[folded];
            if (record?.kind === "keystroke") applyRecord(replayed, record);
          }
          expect(replayed).toEqual(session.state);
        }

        // A run may end while paused, and a log with an open pause is refused by the metrics.
        session.resume({ timestampMs });
        session.complete({ timestampMs });
        if (session.status !== "COMPLETE") return;
        const { record, log } = session.getResult();
        const stored = KeystrokeLogSchema.parse(JSON.parse(JSON.stringify(log)));
        expect(buildSessionRecord(stored, runConfig)).toEqual(record);
        const { durationMs } = computeMetrics(stored, runConfig);
        // Timestamps are sums of fractions, so the comparison leaves a thousandth of a millisecond
        // for rounding.
        expect(session.getLiveMetrics().elapsedMs).toBeLessThanOrEqual(durationMs + 1e-3);
      }),
      { numRuns: 500 },
    );
  });
});
