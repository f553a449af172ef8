/*
 * Runs the backfill against a stub service and an in-memory database with a temporary log folder.
 * `setUp` serves a list of runs, and each test adds the detail answers it wants, so that a run
 * without one counts as refused. The tests tell apart what skips a single run, what ends the
 * paging and what makes the whole backfill fail.
 */
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
import { MAX_SYNC_BYTES } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { startService } from "../../../../test/service";
import { temporaryFolder } from "../../../../test/temporary-folder";
import { createSessionStore } from "../session-store";
import { createBackfill } from "./session-backfill";

const USER = "user";

/**
 * The cursor holds an ampersand on purpose: the second page is found only if the backfill encodes
 * it as `a%26b`.
 */
async function setUp(runs: ReturnType<typeof typedRun>[]) {
  const service = await startService({
    "GET /api/sessions?limit=50": {
      json: {
        sessions: runs.map(({ summary }) => ({ ...summary, organization_id: "school" })),
        nextCursor: "a&b",
      },
    },
    "GET /api/sessions?cursor=a%26b&limit=50": { json: { sessions: [], nextCursor: null } },
  });
  const answerDetail = (run: ReturnType<typeof typedRun>, change: object = {}) => {
    service.answers[`GET /api/sessions/${run.summary.session_id}`] = {
      json: { summary: run.summary, analysis: run.analysis, source_text: null, ...change },
    };
  };
  const { raw } = openDatabase(":memory:");
  const store = createSessionStore({ raw, logsDir: join(temporaryFolder(), "logs") });
  const onArrived = vi.fn();
  const { run } = createBackfill({
    store,
    signedFetch: service.signedFetch,
    userId: USER,
    isSameUser: () => true,
    onArrived,
  });
  return { ...service, answerDetail, store, onArrived, run };
}

describe("createBackfill", () => {
  beforeEach(() => void vi.spyOn(console, "warn").mockReturnValue());

  test("takes what is whole, skips the rest and moves what is here already", async () => {
    const [whole, missing, empty, swapped, here] = Array.from({ length: 5 }, () => typedRun());
    if (!whole || !missing || !empty || !swapped || !here) throw new Error("unreachable");
    const swollen = typedRun();
    swollen.summary.text_ref = "x".repeat(100_000);
    // Its answer is longer than the backfill reads: the text alone has `2 * MAX_SYNC_BYTES`
    // characters, and the JSON around it comes on top.
    const endless = typedRun();
    const { answerDetail, store, onArrived, run } = await setUp([
      swollen,
      endless,
      whole,
      missing,
      empty,
      swapped,
      here,
    ]);
    answerDetail(swollen);
    answerDetail(endless, { source_text: "x".repeat(2 * MAX_SYNC_BYTES) });
    store.saveSession(USER, here);
    answerDetail(whole);
    answerDetail(empty, { analysis: null });
    // The detail names another run than the one asked for, so `pull` must not file it.
    answerDetail(swapped, { summary: missing.summary });
    // Only `whole` is pulled, and `here` just moves to "school". The second page is empty but
    // counts, and brings no second `onArrived`.
    expect(await run()).toEqual({ backfilled: 1, refiled: 1, pages: 2 });
    expect(onArrived).toHaveBeenCalledOnce();
    expect(store.getSession(USER, whole.summary.session_id)?.sourceText).toBe("");
    expect(store.ownsSessionInContext(USER, "school", here.summary.session_id)).toBe(true);
    expect(store.listSessions(USER, { limit: 9 })).toHaveLength(2);
  });

  test("fails when the service does, and keeps what it has", async () => {
    const [first, second] = [typedRun(), typedRun()];
    const { answers, answerDetail, store, run } = await setUp([first, second]);
    answerDetail(first);
    // A refused detail skips its run, but an answer that isn't JSON throws out of `run`. The first
    // run was stored before that and stays.
    answers[`GET /api/sessions/${second.summary.session_id}`] = { bytes: Buffer.from("<html>") };
    await expect(run()).rejects.toThrow(SyntaxError);
    expect(store.hasSession(USER, first.summary.session_id)).toBe(true);

    answers["GET /api/sessions?limit=50"] = { status: 503 };
    await expect(run()).rejects.toThrow("GET /api/sessions failed: 503");
  });

  test("ends at a page that is none", async () => {
    const { answers, run } = await setUp([]);
    // The page is counted before its shape is checked, hence one page and no error.
    answers["GET /api/sessions?limit=50"] = { json: { sessions: "many" } };
    expect(await run()).toEqual({ backfilled: 0, refiled: 0, pages: 1 });
  });
});
