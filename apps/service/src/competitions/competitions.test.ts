/*
 * Runs competitions through the HTTP interface of a test service whose clock the tests set.
 * Helpers sign in two people, fetch a passage, produce a run of it and hand it in for a score. The
 * tests share one database and build on each other: attempts used in one are counted in the next,
 * so they have to run in this order. One test leaves the service aside and checks two years of the
 * schedule directly.
 */
import { gzipSync } from "node:zlib";
import { KeystrokeLogSchema } from "@quillfield/engine";
import { MyBadgesResponse } from "@quillfield/validators/badges";
import {
  CompetitionCurrentResponse,
  CompetitionLeaderboardResponse,
  CompetitionScoreResult,
  type CompetitionSummary,
  CompetitionTextResponse,
} from "@quillfield/validators/competitions";
import { typedRun } from "@quillfield/validators/testing";
import { afterAll, beforeAll, expect, test } from "vitest";
import type { Service } from "../server";
import { signIn, startTestService } from "../testing";
import { scheduleAt } from "./schedule";

const DAY = 24 * 60 * 60 * 1000;
const WEDNESDAY = Date.UTC(2026, 0, 14, 12);
/**
 * The service reads this variable through a function, so an assignment moves its time at once.
 */
let now = WEDNESDAY;
let service: Service;
let weekly: CompetitionSummary;
const cookies = new Map<string, string>();

const call = (
  name: string,
  method: string,
  path: string,
  body?: string | Uint8Array<ArrayBuffer>,
) => fetch(service.url + path, { method, headers: { cookie: cookies.get(name) ?? "" }, body });

const current = async (name = "ada") =>
  CompetitionCurrentResponse.parse(
    await (await call(name, "GET", "/api/competitions/current")).json(),
  );

const textOf = async (language: string) => {
  const path = `/api/competitions/${weekly.id}/text?language=${language}`;
  return CompetitionTextResponse.parse(await (await call("ada", "GET", path)).json());
};

const boardOf = async (name: string, language = "en", scope = `${weekly.id}/leaderboard`) => {
  const path = `/api/competitions/${scope}?language=${language}`;
  return CompetitionLeaderboardResponse.parse(await (await call(name, "GET", path)).json());
};

beforeAll(async () => {
  service = await startTestService({ now: () => now });
  for (const name of ["ada", "ben"]) cookies.set(name, await signIn(service, name));
  // The weekly competition is listed first. It is kept for the whole file, even after the clock
  // has moved past its end.
  [weekly] = (await current()).competitions as [CompetitionSummary];
});
afterAll(() => service.close());

type Run = ReturnType<typeof typedRun>;

/**
 * Fetches the passage first and then ends the run at the present clock, so a run made before the
 * clock is moved keeps its earlier time. With missEvery at 0 no misses are asked for.
 */
const typeIt = async (missEvery = 0, language = "en"): Promise<Run> =>
  typedRun(
    { mode: "challenge", challenge_id: weekly.id, ended_at: now },
    { text: (await textOf(language)).body, missEvery },
  );

/**
 * The order is that of a real hand-in: the summary with its text, then the zipped key log, and
 * last the request to score, which names nothing but the session. The answers to the first two
 * aren't looked at, so a failure there shows up in the scoring.
 */
async function submit(name: string, { summary, analysis, sourceText, log }: Run) {
  const id = summary.session_id;
  const item = { summary, analysis, source_text: sourceText };
  await call(name, "POST", "/api/sessions/sync", JSON.stringify({ sessions: [item] }));
  await call(name, "POST", `/api/sessions/${id}/log`, gzipSync(JSON.stringify(log)));
  const body = JSON.stringify({ sessionId: id });
  return call(name, "POST", `/api/competitions/${weekly.id}/score`, body);
}

const scored = async (response: Response) => CompetitionScoreResult.parse(await response.json());
const refusal = async (response: Response) => (await response.json()).error.code;

test("a new machine finds a competition to enter in every language, and an empty board", async () => {
  const { competitions, nextStartsAt } = await current();
  expect(competitions).toMatchObject([
    { type: "weekly", title: "Week of 12 January", attemptsUsed: 0, attemptsRemaining: 5 },
    { type: "special" },
  ]);
  expect(weekly.languages.map(({ language }) => language)).toEqual([
    "en",
    "de",
    "es",
    "fr",
    "it",
    "pt",
  ]);
  // The clock stands at Wednesday 14 January, so the next start is the Monday after, the 19th.
  expect(nextStartsAt).toBe(Date.UTC(2026, 0, 19));
  expect(await textOf("de")).toMatchObject({ specialCharacters: expect.arrayContaining(["ü"]) });
  expect(await boardOf("ada")).toEqual({ language: "en", entries: [], me: null });
  const dashboard = await (await call("ada", "GET", "/api/me/dashboard")).json();
  expect(dashboard).toMatchObject({ competitions, throwdowns: [] });
  // Next week's competition may be filed already, but its passage must not be readable before it
  // starts.
  const next = await call("ada", "GET", "/api/competitions/weekly-2026-01-19/text?language=en");
  expect(next.status).toBe(404);
});

test("there is always something on, with a new text each week", () => {
  const start = Date.UTC(2025, 0, 1);
  const weeks = Array.from({ length: 104 }, (_, week) => start + week * 7 * DAY);
  for (const at of weeks) {
    // Open means from the start up to, but not including, the end. Just one of each type must fit
    // at every weekly instant, with the weekly one first.
    const open = scheduleAt(at).filter(({ startsAt, endsAt }) => startsAt <= at && at < endsAt);
    expect(open.map(({ type }) => type)).toEqual(["weekly", "special"]);
    expect(open[1]?.texts.length).toBeGreaterThan(0);
  }
  const bodies = weeks.slice(0, 5).map((at) => scheduleAt(at)[0]?.texts[0]?.body);
  expect(new Set(bodies).size).toBe(5);
});

test("a run is scored from its own keys, once, in the language of its text", async () => {
  const first = await typeIt(10);
  // What the app claims doesn't count.
  first.summary.wpm_net = 300;
  first.summary.accuracy = 100;
  const result = await scored(await submit("ada", first));
  expect(result).toMatchObject({ status: "recorded", rank: 1, attemptsUsed: 1 });
  expect(result.wpm).toBeLessThan(100);
  expect(result.accuracy).toBeLessThan(95);
  // Handing in the same run again gives the first answer, with attemptsUsed still at 1.
  expect(await scored(await submit("ada", first))).toEqual(result);
  // Ben names a session that is Ada's; it has to be looked up among his own runs.
  expect(await refusal(await submit("ben", first))).toBe("run_missing");

  const better = await scored(await submit("ada", await typeIt()));
  expect(better).toMatchObject({ status: "improved", attemptsUsed: 2, attemptsRemaining: 3 });
  expect(await scored(await submit("ada", await typeIt(10)))).toMatchObject({
    status: "not_improved",
    rank: 1,
  });
  // Two attempts in two languages: each goes on its own board, yet both draw on the same five, as
  // the 2 at the end shows.
  await submit("ben", await typeIt(5));
  await submit("ben", await typeIt(5, "de"));

  const board = await boardOf("ben");
  expect(board).toMatchObject({
    entries: [{ rank: 1, userName: "ada", score: better.score }, { userName: "ben" }],
    me: { rank: 2, userName: "ben" },
  });
  // This competition is the only one with English attempts so far, so the overall board equals its
  // own.
  expect(await boardOf("ben", "en", "overall")).toEqual(board);
  expect((await boardOf("ada", "de")).entries).toMatchObject([{ userName: "ben" }]);
  expect((await current("ben")).competitions[0]).toMatchObject({ attemptsUsed: 2 });
});

test("what wasn't typed to the end of the text by a person isn't scored", async () => {
  // Three ways to spoil a good log: the last 20 records cut off, the times divided by ten for ten
  // times the speed, and "x" for each key pressed.
  const log = KeystrokeLogSchema.parse((await typeIt()).log);
  const unfinished = log.slice(0, -20);
  const tooFast = log.map((record) => ({ ...record, timestampMs: record.timestampMs / 10 }));
  const wrongKeys = log.map((record) => ({ ...record, pressed: "x" }));
  for (const forged of [unfinished, tooFast, wrongKeys]) {
    // The session is new each time, so a refusal comes from the log and not from an earlier
    // hand-in.
    const run = { ...(await typeIt()), log: forged };
    expect(await refusal(await submit("ben", run))).toBe("not_a_whole_run");
  }
  const elsewhere = typedRun({ mode: "challenge", challenge_id: weekly.id });
  expect(await refusal(await submit("ben", elsewhere))).toBe("other_text");
  const practice = await typeIt();
  practice.summary.challenge_id = undefined;
  expect(await refusal(await submit("ben", practice))).toBe("other_competition");
  // Still the two from the test before: a refused run uses up no attempt.
  expect((await current("ben")).competitions[0]).toMatchObject({ attemptsUsed: 2 });
});

test("five attempts count; one typed in time may arrive a day late", async () => {
  // Ben has used two, so these are his third to fifth, and the one after them is refused.
  for (let attempt = 3; attempt <= 5; attempt++) await submit("ben", await typeIt());
  expect(await refusal(await submit("ben", await typeIt()))).toBe("attempts_exhausted");

  // Typed on Wednesday but handed in half a day after the end. What decides is when a run was
  // typed, so this one is taken, while tooLate, made after the clock moved, isn't.
  const inTime = await typeIt();
  now = weekly.endsAt + DAY / 2;
  const tooLate = await typeIt();
  expect(await refusal(await submit("ada", tooLate))).toBe("competition_closed");
  // Ada's fourth: her three scored runs count, whether they improved her place or not, and the
  // repeated hand-in doesn't.
  expect(await scored(await submit("ada", inTime))).toMatchObject({ attemptsUsed: 4 });
  expect((await current()).competitions[0]?.title).toBe("Week of 19 January");

  const { stats, badges } = MyBadgesResponse.parse(
    await (await call("ada", "GET", "/api/me/badges")).json(),
  );
  expect(stats).toMatchObject({ weeklyCompetitionsEntered: 1, weeklyTop10: 1, competitionWins: 1 });
  // Of the days on which it was entered and won, not of this one.
  const champion = { badgeId: "champion", context: null, earnedAt: weekly.endsAt };
  // A win is settled when the competition ends, so the badge bears that moment, while the one for
  // entering bears the Wednesday of the first attempt.
  expect(badges).toContainEqual(champion);
  expect(badges).toContainEqual({ ...champion, badgeId: "first_heat", earnedAt: WEDNESDAY });
});
