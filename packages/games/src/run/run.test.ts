/*
 * Checks what becomes of a played run: the figures taken from its keys, the text and log made of
 * it, and where it is filed. Small builders put the telemetry together, and the same ones feed all
 * three stages. The first two stages are judged by what they return; filing gets mocked calls as
 * its `deps`, so that the tests also see what was saved and what was left alone.
 */
import type { RunTelemetry, TelemetryEvent } from "@quillfield/validators/games";
import { SessionSummary } from "@quillfield/validators/sessions";
import { describe, expect, test, vi } from "vitest";
import { HOST_CAPABILITIES } from "../host/create-host-bridge";
import { type RunDeps, reVerifyAndPersist } from "./file-run";
import { runAnalyzers } from "./skill-scores";
import { telemetryToEngineLog } from "./telemetry-to-engine-log";

/**
 * The changes are spread last, so a test can also take a default away, as with `grain: undefined`.
 */
const show = (
  id: string,
  expected: string,
  changes: Partial<Extract<TelemetryEvent, { kind: "stimulus" }>> = {},
): TelemetryEvent => ({ kind: "stimulus", id, expected, shownAtMs: 0, grain: "word", ...changes });

/**
 * One keystroke for each character, at `from + index * step`: "cat" from 1,000 in steps of 500
 * falls on 1,000, 1,500 and 2,000. Each claims to be correct and names no expected character, so a
 * fault found in the log must come from the text.
 */
const type = (stimulusId: string | undefined, text: string, from = 100, step = 100) =>
  [...text].map(
    (actual, index): TelemetryEvent => ({
      kind: "keystroke",
      stimulusId,
      expected: null,
      actual,
      atMs: from + index * step,
      correct: true,
    }),
  );

const run = (...events: TelemetryEvent[]): RunTelemetry => ({
  profile: "keystroke.v1",
  context: {
    language: "en",
    keyboardLayout: "dvorak",
    inputModality: "keyboard",
    startedAtEpochMs: 1,
  },
  events,
});

test("the analyzers say what the keys have to say, by the game's own verdicts", () => {
  const figures = (...events: TelemetryEvent[]) =>
    runAnalyzers(run(...events)).map(({ id, value, sampleSize }) => [id, value, sampleSize]);
  expect(figures()).toEqual([]);
  expect(figures(...type(undefined, "a"))).toEqual([["accuracy", 100, 1]]);
  // Both keys fall on the same moment: a run that took no time has a speed of 0, not an infinite
  // one.
  expect(figures(...type(undefined, "ab", 5, 0))[0]).toEqual(["speed", 0, 2]);
  const [first, ...others] = type("cat", "cat", 1_000, 500);
  const wrong = { ...first, correct: false } as TelemetryEvent;
  // Three keys from 1,000 to 2,000 ms match 180 a minute. The first is wrong by the game's
  // verdict, which leaves two of three. The even gaps of 500 ms give 0, and the first key at 1,000
  // comes 600 ms after the word was shown at 400.
  expect(figures(show("cat", "cat", { shownAtMs: 400 }), wrong, ...others)).toEqual([
    ["speed", 180, 3],
    ["accuracy", (2 / 3) * 100, 3],
    ["consistency", 0, 3],
    ["reaction", 600, 1],
  ]);
});

describe("telemetryToEngineLog", () => {
  // Shortens a log for comparing: a keystroke becomes its expected character and category, any
  // other record its time.
  const categories = (...events: TelemetryEvent[]) =>
    telemetryToEngineLog(run(...events))?.log.map((record) =>
      record.kind === "keystroke" ? `${record.expected}:${record.category}` : record.timestampMs,
    );

  test("judges each key by the text, and runs on from one stimulus into the next", () => {
    // All four keys name stimulus "1", yet the fourth is compared with the "d" of "dog", since the
    // texts are joined to "catdog". The closing 400 is the time of the last key: 100 + 3 × 100.
    const events = [show("1", "cat"), show("2", "dog"), ...type("1", "cxtd")];
    expect(categories(...events)).toEqual([
      "c:correct",
      "a:incorrect",
      "t:correct",
      "d:correct",
      400,
    ]);
    expect(telemetryToEngineLog(run(...events))?.config).toEqual({
      sourceText: "catdog",
      inputPolicy: "standard",
      mode: "game",
      language: "en",
      keyboardLayout: "dvorak",
    });
  });

  test("has nothing to compare a key with beyond the text's end, and closes with the run", () => {
    const end = (atMs: number): TelemetryEvent => ({ kind: "control", action: "complete", atMs });
    // The control event ahead of the keys leaves no record. The one after them closes the log at
    // 900, although the last key came at 200.
    expect(categories(end(1), show("1", "a"), ...type("1", "ab"), end(900))).toEqual([
      "a:correct",
      ":extra",
      900,
    ]);
  });

  test.each([
    ["no key", [show("1", "a")]],
    ["a key on nothing", [show("1", "a"), ...type(undefined, "a")]],
    ["a key on an unknown stimulus", [show("1", "a"), ...type("2", "a")]],
    ["a key on a single key", [show("1", "a", { grain: "key" }), ...type("1", "a")]],
    ["a stimulus without a grain", [show("1", "a", { grain: undefined }), ...type("1", "a")]],
  ])("makes no text of a run with %s", (_name, events) => {
    // Null tells `reVerifyAndPersist` that there is no typed session to save; the run of the game
    // is filed all the same.
    expect(telemetryToEngineLog(run(...events))).toBeNull();
  });
});

describe("reVerifyAndPersist", () => {
  // One of eight characters is wrong, so 7 / 8 gives 87.5 percent. The last key falls on 3,000 + 7
  // × 100 = 3,700 ms, hence the 3.7 seconds expected below.
  const typed = run(show("1", "so be it"), ...type("1", "so be xt", 3_000));

  async function file(telemetry: unknown, deps: Partial<RunDeps> = {}, score?: number) {
    const calls = {
      saveTypingSession: vi.fn<RunDeps["saveTypingSession"]>(async () => true),
      saveRun: vi.fn<RunDeps["saveRun"]>(async () => ({ ok: true, runId: "1", skillScores: [] })),
      submitScore: vi.fn<RunDeps["submitScore"]>(async () => {}),
    };
    // The given `deps` come after the mocks and replace them. A mock replaced in this way is still
    // returned, but never called.
    const answer = await reVerifyAndPersist(
      { telemetry: telemetry as RunTelemetry, score },
      { gameId: "ghost-hunt", hostCapabilities: HOST_CAPABILITIES, ...calls, ...deps },
    );
    return { answer, ...calls };
  }

  test("files a typed run with figures of its own, the run and its score", async () => {
    // A score of 0 is a score: only an undefined one is kept from the board.
    const { answer, saveTypingSession, saveRun, submitScore } = await file(typed, {}, 0);
    expect(answer).toEqual({ ok: true });
    // `parse` throws on a summary that doesn't fit the schema, so this checks its whole shape
    // besides the figures named.
    expect(SessionSummary.parse(saveTypingSession.mock.calls[0]?.[0].summary)).toMatchObject({
      mode: "game",
      mode_variant: "ghost-hunt",
      game_id: "ghost-hunt",
      keyboard_layout: "dvorak",
      accuracy: 87.5,
      error_count: 1,
      // From the clock's start, not from the first key.
      duration_seconds: 3.7,
    });
    expect(saveRun).toHaveBeenCalledWith(
      expect.objectContaining({ gameId: "ghost-hunt", telemetry: typed, score: 0 }),
    );
    expect(submitScore).toHaveBeenCalledWith({ gameId: "ghost-hunt", score: 0 });
  });

  test.each([
    ["times that run backwards", run(show("1", "ab"), ...type("1", "ab", 500, -100))],
    ["a text of nothing", run(show("1", ""), ...type("1", "a"))],
    ["characters that no run is typed on", run(show("1", "😀"), ...type("1", "a"))],
  ])("files a run with %s without a typed one", async (_name, telemetry) => {
    const { answer, saveTypingSession, saveRun, submitScore } = await file(telemetry);
    expect(answer).toEqual({ ok: true });
    expect(saveTypingSession).not.toHaveBeenCalled();
    expect(saveRun).toHaveBeenCalledOnce();
    // No score was passed to `file`, so there is none to submit although the run was saved.
    expect(submitScore).not.toHaveBeenCalled();
  });

  test("puts no score of a run on the board that wasn't filed", async () => {
    // Each case here passes a score of 5, so that only the failed filing can be what keeps it off
    // the board.
    const invalid = await file({ ...typed, profile: "mouse" }, {}, 5);
    expect(invalid.answer).toEqual({ ok: false, error: "invalid_telemetry" });
    expect(invalid.saveTypingSession).not.toHaveBeenCalled();
    // A save that answers no and one that rejects must end in the same "not_saved" instead of an
    // exception.
    for (const saveRun of [
      async () => ({ ok: false }) as const,
      async () => Promise.reject(new Error("the disk is full")),
    ]) {
      const { answer, submitScore } = await file(typed, { saveRun }, 5);
      expect(answer).toEqual({ ok: false, error: "not_saved" });
      expect(submitScore).not.toHaveBeenCalled();
    }
  });
});
