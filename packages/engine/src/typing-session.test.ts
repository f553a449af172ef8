/*
 * Drives a typing session through its public methods and checks statuses, refusals and the
 * resulting log. The cases cover the start, the automatic end, named keys, compositions, clock
 * errors, pauses and Backspace. Times are passed in by hand, so no case depends on a real clock.
 */
import { describe, expect, test } from "vitest";
import { config, typeRun } from "./testing/log-fixture";
import { TypingSession } from "./typing-session";

const refused = (reason: string) => ({ applied: false, reason });

describe("TypingSession", () => {
  test("starts with the first scored key, not with keys that type nothing", () => {
    const session = new TypingSession(config());
    expect(session.handleKey({ key: "Shift", timestampMs: 1 })).toEqual(refused("ignored-key"));
    expect(session.handleKey({ key: "Tab", timestampMs: 2 })).toEqual(
      refused("tab-outside-code-mode"),
    );
    // A Backspace before the start is refused without being logged, unlike one during the run.
    expect(session.handleKey({ key: "Backspace", timestampMs: 3 })).toEqual(
      refused("session-not-started"),
    );
    expect([session.status, session.log]).toEqual(["READY", []]);

    // The first scored key sets the origin, so 5000 and 5250 are logged as 0 and 250.
    session.handleKey({ key: "a", timestampMs: 5000 });
    session.handleKey({ key: "x", timestampMs: 5250 });
    expect(session.status).toBe("ACTIVE");
    expect(session.log.map((record) => record.timestampMs)).toEqual([0, 250]);
  });

  test("completes on the last character, with a log that later events don't change", () => {
    const session = typeRun({}, [
      ["a", 100],
      ["b", 300],
    ]);
    const { log, record } = session.getResult();
    // No call to complete() is needed: "b" fills the text, and its time, 300 - 100, also ends the
    // run.
    expect(log.at(-1)).toEqual({ kind: "control", action: "complete", timestampMs: 200 });
    expect(record).toMatchObject({ keyboard_layout: "qwerty", correct_keystrokes: 2 });
    expect(session.abandon()).toEqual(refused("session-complete"));
    // The result holds its own copy, so emptying the session's log leaves its three records: two
    // keys and the end.
    session.log.length = 0;
    expect(session.getResult().log).toHaveLength(3);
  });

  test.each([
    ["standard", "a\nb", "Enter", { expected: "\n", pressed: "Enter", category: "correct" }],
    ["standard", "a b", "Enter", { expected: "", pressed: "\n", category: "extra" }],
    ["typewriter", "a b", "Enter", { expected: " ", pressed: "Enter", category: "incorrect" }],
  ] as const)(
    "logs what a named key typed (%s, %j, %s)",
    (inputPolicy, sourceText, key, record) => {
      // The first "a" is right in each case and brings the caret to the character that Enter is
      // judged against.
      const session = typeRun({ inputPolicy, sourceText }, [
        ["a", 0],
        [key, 10],
      ]);
      // Only the surplus case holds "\n" instead of the key's name, because surplus text is
      // rebuilt from the log.
      expect(session.log[1]).toMatchObject(record);
    },
  );

  test("a Tab types its width in code and drops what the text has no room for", () => {
    // The default width is 4, but only two places are left, so two spaces are scored and the run
    // ends. Both records carry the time of the single key press.
    const session = typeRun({ mode: "code", sourceText: "a  " }, [
      ["a", 0],
      ["Tab", 10],
    ]);
    expect(session.status).toBe("COMPLETE");
    expect(session.log.slice(1)).toMatchObject([
      { index: 1, pressed: "Tab", timestampMs: 10 },
      { index: 2, pressed: "Tab", timestampMs: 10 },
      { action: "complete" },
    ]);

    const narrow = typeRun({ mode: "code", sourceText: "     a", tabWidth: 2 }, [["Tab", 0]]);
    expect(narrow.getInputState().caret).toBe(2);
  });

  test("a composition is scored character by character and can start a run", () => {
    const session = new TypingSession(config({ sourceText: "éa b" }));
    // The empty text is refused before scoring, so the next call still starts the run.
    expect(session.commitComposition({ text: "", timestampMs: 0 })).toEqual(
      refused("empty-composition"),
    );
    session.commitComposition({ text: "éa", timestampMs: 0 });
    expect(session.log).toMatchObject([
      { pressed: "é", composition: true, category: "correct" },
      { pressed: "a", composition: true, category: "correct" },
    ]);
  });

  test("an earlier time invalidates the run, even on a key that types nothing", () => {
    const session = typeRun({}, [["a", 1000]]);
    // An equal time is accepted; only a smaller one breaks the order.
    expect(session.handleKey({ key: "x", timestampMs: 1000 })).toEqual({ applied: true });
    expect(session.handleKey({ key: "Shift", timestampMs: 999 })).toEqual(
      refused("session-invalidated"),
    );
    expect(session.invalidReason).toBe("clock-anomaly: non-monotonic timestamp");
    expect(session.abandon()).toEqual(refused("session-invalidated"));
    // complete() just asks whether the run is active, hence a different reason from that of
    // abandon().
    expect(session.complete({ timestampMs: 2000 })).toEqual(refused("not-active"));
    expect(() => session.getResult()).toThrow("getResult() requires COMPLETE status");
  });

  test("a pause stops keys and the active clock, and must end before the run does", () => {
    const session = typeRun({}, [
      ["a", 0],
      ["pause", 2000],
    ]);
    expect(session.handleKey({ key: "b", timestampMs: 3000 })).toEqual(refused("session-paused"));
    expect(session.complete({ timestampMs: 3000 })).toEqual(refused("not-active"));
    // Ignored, as the run is paused.
    session.tick(30_000);
    session.resume({ timestampMs: 50_000 });
    session.tick(51_000);
    session.tick(50_500);
    // The pause took 48,000 ms, so the tick at 51,000 is 3000 active, and the later one at 50,500
    // can't lower that. One key in 3 seconds is 0.2 words * 20 = 4 gross, while the live window,
    // restarted at the resume, is empty.
    expect(session.getLiveMetrics()).toMatchObject({ elapsedMs: 3000, liveWpm: 0, grossWpm: 4 });
    expect(session.complete({ timestampMs: 52_000 })).toEqual({ applied: true });
    // 52,000 less the 48,000 paused is 4000 ms.
    expect(session.getResult().record.duration_seconds).toBe(4);
  });

  test("Backspace is logged once the run has started, even where it does nothing", () => {
    const typewriter = typeRun({ inputPolicy: "typewriter" }, [["x", 0]]);
    expect(typewriter.handleBackspace({ timestampMs: 1 })).toEqual(
      refused("typewriter-backspace-disabled"),
    );
    const advance = typeRun({ inputPolicy: "advance" }, [
      ["x", 0],
      ["Backspace", 1],
    ]);
    expect(advance.handleBackspace({ timestampMs: 2 })).toEqual(refused("nothing-to-delete"));
    // Each refused Backspace is in the log as well: "x" plus one, and "x" plus two.
    expect([typewriter.log.length, advance.log.length]).toEqual([2, 3]);
  });
});
