/*
 * Follows a finished run through its filing: the summary made of it, the sink that saves it and
 * reports the outcome, the notices the user gets, and the handing back of the window. Saving is
 * replaced by small async functions that answer true, answer false or reject, since these three
 * outcomes are what the code has to tell apart. `finished` makes the runs, and single fields are
 * overridden where a test depends on them.
 */
import { toast } from "@quillfield/design-system";
import { buildSessionAnalysis, type SessionRecord } from "@quillfield/engine";
import { FILED_WITHOUT_LOG, SessionSummary } from "@quillfield/validators/sessions";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { createResultsSink } from "./results-sink";
import { saveRun } from "./save-run";
import { sessionSummary } from "./session-summary";
import { createTypingFullscreen } from "./typing-fullscreen";
import type { CompletedSession } from "./typing-ports";

const record: SessionRecord = {
  mode: "timed",
  input_policy: "advance",
  language: "en",
  keyboard_layout: "qwerty",
  wpm_gross: 60,
  wpm_net: 58,
  accuracy: 97,
  consistency: null,
  duration_seconds: 60,
  total_keystrokes: 300,
  correct_keystrokes: 291,
  error_count: 9,
  uncorrected_errors: 2,
};
/**
 * The text has 300 characters, more than a preview holds, so that the cut can be seen.
 */
const finished = (changes: Partial<CompletedSession> = {}): CompletedSession => ({
  record,
  log: [],
  sourceText: "x".repeat(300),
  analysis: buildSessionAnalysis([]),
  modeVariant: "timed:60",
  ...changes,
});
/**
 * Needs both the mode and the id: either one alone doesn't make a competition run.
 */
const competitionRun = finished({ record: { ...record, mode: "challenge" }, challengeId: "c1" });

describe("sessionSummary", () => {
  test("files a run under the local day it ended on", () => {
    // Months count from 0, so 2 is March. The run lasts 60 seconds and ends 30 seconds after
    // midnight, so it began on the previous day; the day of its end is the one filed.
    const endedAt = new Date(2026, 2, 7, 0, 0, 30).getTime();
    const summary = sessionSummary(finished(), "0190a8c0-0000-7000-8000-000000000000", endedAt);
    expect(summary).toMatchObject({ local_day: "2026-03-07", started_at: endedAt - 60_000 });
    expect(summary.text_preview).toHaveLength(200);
    expect(SessionSummary.safeParse(summary).success).toBe(true);
  });

  test("names a competition only for a competition run", () => {
    const summaryOf = (session: CompletedSession) => sessionSummary(session, "id", 0);
    expect(summaryOf(competitionRun).challenge_id).toBe("c1");
    // The mode is still "timed" here, so the id is dropped and the key is absent, not merely
    // undefined.
    expect(summaryOf(finished({ challengeId: "c1" }))).not.toHaveProperty("challenge_id");
  });
});

describe("createResultsSink", () => {
  beforeEach(() => {
    // The refused and the failed save are logged by the sink; the mocks keep that out of the test
    // output.
    vi.spyOn(console, "warn").mockReturnValue();
    vi.spyOn(console, "error").mockReturnValue();
  });

  test.each([
    ["stored", async () => true, true],
    ["refused", async () => false, false],
    ["failed", async () => Promise.reject(new Error("gone")), false],
  ])("tells the host, then the competition, that a run was %s", async (_name, save, saved) => {
    // One list for all callbacks, so that it records their order as well as their arguments.
    const told: unknown[] = [];
    const sink = createResultsSink({
      save,
      onCompleted: () => told.push("completed"),
      onSaved: (run) => told.push(["host", run.saved]),
      onCompetitionRun: (run) =>
        void run.saved.then((stored) => told.push([run.competitionId, stored])),
    });
    // Fourteen characters, hyphens included, come before the version digit of a UUID, which is 7
    // here.
    expect(sink.complete(competitionRun)?.sessionId).toMatch(/^[0-9a-f-]{14}7/);
    // `complete` has returned, but the callbacks on the save run in later microtasks, so only the
    // completion has been told.
    expect(told).toEqual(["completed"]);
    // The host comes first because the sink attaches its callback to `saved` before it hands that
    // promise to the competition.
    await vi.waitFor(() => expect(told).toEqual(["completed", ["host", saved], ["c1", saved]]));
  });
});

describe("saveRun", () => {
  beforeEach(() => {
    vi.spyOn(console, "error").mockReturnValue();
    // Vitest runs a function returned from `beforeEach` after the test, which removes the stubbed
    // `window` again.
    return () => vi.unstubAllGlobals();
  });

  const full = "Error: ENOSPC: no space left on device, write";
  test.each([
    ["nobody is signed in", false, false, "This run couldn't be saved."],
    ["database or disk is full", null, false, "This run couldn't be saved: the disk is full."],
    [
      `${FILED_WITHOUT_LOG}: Error: EACCES`,
      null,
      true,
      "This run is saved without its keystrokes.",
    ],
    [
      `${FILED_WITHOUT_LOG}: ${full}`,
      null,
      true,
      "This run is saved without its keystrokes: the disk is full.",
    ],
  ])("of a run where %s", async (reason, answer, isSaved, notice) => {
    const told = vi.spyOn(toast, "error").mockReturnValue(0);
    // `??` replaces null alone: an answer of false is returned as it is, while null turns into a
    // rejection with the reason.
    const save = async () => answer ?? Promise.reject(new Error(reason));
    vi.stubGlobal("window", { api: { session: { save } } });
    // An error that left nothing stored is shown and then thrown again, so it is caught here and
    // counted as not saved.
    expect(await saveRun({} as never).catch(() => false)).toBe(isSaved);
    expect(told.mock.calls.map(([text]) => text)).toEqual([notice]);
  });
});

describe("createTypingFullscreen", () => {
  // Behaves like a real window in that setting the state changes what the next read returns.
  const createWindow = (fullscreen: boolean) => {
    const window = {
      fullscreen,
      isFullscreen: vi.fn(async () => window.fullscreen),
      setFullscreen: vi.fn(async (next: boolean) => {
        window.fullscreen = next;
      }),
    };
    return window;
  };

  test.each([true, false])("hands back a window that was fullscreen: %s", async (before) => {
    const window = createWindow(before);
    const { enter, exit } = createTypingFullscreen(window);
    await exit();
    // Without an `enter` there is no remembered state, so `exit` has nothing to restore.
    expect(window.setFullscreen).not.toHaveBeenCalled();
    // Entering twice must not forget the first state. If the second call read the window again, it
    // would find true, and a window that began as false would stay in fullscreen after `exit`.
    void enter();
    void enter();
    await exit();
    expect(window.fullscreen).toBe(before);
  });

  test("leaves the window alone when its state can't be read", async () => {
    const window = createWindow(false);
    window.isFullscreen.mockRejectedValueOnce(new Error("closed"));
    const { enter, exit } = createTypingFullscreen(window);
    // Resolves although the read failed, because the queue swallows errors. The state stays
    // undefined, which `exit` doesn't take for false.
    await enter();
    await exit();
    expect(window.setFullscreen).not.toHaveBeenCalled();
  });
});
