/*
 * Runs the games' part of the main process as a whole: calls go in as the app's page makes them, a
 * small local service answers over HTTP, and files and the database lie in a temporary folder.
 * Each test sets what the service answers to a route, makes its calls, and compares the answers,
 * the requests that arrived and what is on the disk. The clock is faked and moved by hand, while
 * the network runs in real time, so a change to what a route answers must come before the call
 * that needs it.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import type { ServerResponse } from "node:http";
import { join } from "node:path";
import { gunzipSync } from "node:zlib";
import { openDatabase } from "@quillfield/db";
import type { GameCatalogEntry } from "@quillfield/validators/games";
import { IPC } from "@quillfield/validators/ipc";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { callMain } from "../../../test/electron";
import { gameArchive } from "../../../test/game-archive";
import { type Answer, startService } from "../../../test/service";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createLocalDatabase } from "../database/local-database";
import { startGames } from "./start-games";

/**
 * The service hands out these bytes, and the catalog entry below carries their hash and size, so a
 * plain download passes its checks.
 */
const archive = gameArchive({ "index.html": "one" });
const art = { hash: "a".repeat(64), mime: "image/png", width: 1500, height: 560 } as const;

const entry = (changes: Partial<GameCatalogEntry> = {}): GameCatalogEntry => ({
  id: "one",
  title: "One",
  version: "1.1.0",
  size_bytes: archive.bytes.length,
  content_hash: archive.hash,
  description: null,
  thumbnail: null,
  ...changes,
});

const owner = { userId: "ada", organizationId: null, contextId: "personal" };

/**
 * Starts the service with a catalog of the given games and mounts the calls against it. Tests go
 * on to change "answers" for other routes, read "routes" or "requests" for what was asked, and
 * call "sync" for what the app does at its regular sync.
 */
async function setUp(...games: GameCatalogEntry[]) {
  const service = await startService({
    "GET /api/games": { json: { games } },
    "GET /api/games/one/bundle": { bytes: archive.bytes },
  });
  const userData = temporaryFolder();
  // Held in an object, so that a test can take the profile away, or give it back, after the calls
  // have been mounted.
  const identity: { current: typeof owner | null } = { current: owner };
  const { createApiClient } = await import("../core/api-client");
  const hooks = startGames({
    userData,
    lazyStore: createLocalDatabase(() => userData).lazyStore,
    signedFetch: service.signedFetch,
    apiGetBytes: createApiClient(service.signedFetch).apiGetBytes,
    identity: {
      lastKnownContext: () => identity.current,
      getActiveContext: async () => identity.current,
      watch: () => ({ isSameUser: () => true, isSameProfile: () => true }),
      withFixedProfile: (work: () => unknown) => work(),
    },
  } as never);
  const stopService = () => {
    // Closing a server only ends its listening; connections that are still open have to be cut as
    // well for the service to be gone.
    service.server.closeAllConnections();
    service.server.close();
  };
  return { ...service, userData, identity, stopService, sync: () => hooks.onSyncTick?.() };
}

/**
 * Ten seconds is as long as a catalog is reused without asking, so the next list asks the service
 * again.
 */
const later = () => vi.setSystemTime(Date.now() + 10_000);
const list = () => callMain(IPC.gameList);
/**
 * The version "0" is in no catalog here: what gets installed is the version that the catalog
 * names.
 */
const download = (id: string) => callMain(IPC.gameDownload, { id, version: "0" });

beforeEach(() => {
  // Only the date is faked. With faked timers too, the requests to the local service could hang.
  vi.useFakeTimers({ toFake: ["Date"] });
  for (const method of ["warn", "error"] as const) vi.spyOn(console, method).mockReturnValue();
  // Vitest runs a function that is returned here after the test, which gives the next one the real
  // clock to start from.
  return () => void vi.useRealTimers();
});

describe("the catalog", () => {
  test("is asked for once in ten seconds, and remembered for when nobody answers", async () => {
    const games = [entry({ id: "two", thumbnail: art }), entry()];
    const { answers, routes, stopService } = await setUp(...games);
    const file = `GET /api/games/two/thumbnail/${art.hash}`;
    answers[file] = { bytes: Buffer.from("art") };
    const dataUrl = "data:image/png;base64,YXJ0";
    const shown = [
      { ...games[0], thumbnailDataUrl: dataUrl },
      { ...games[1], thumbnailDataUrl: null },
    ];
    // Two calls at the same moment share one request for the catalog and one for the art.
    expect(await Promise.all([list(), list()])).toEqual(
      Array(2).fill({ games: shown, stale: false }),
    );
    expect(routes()).toEqual(["GET /api/games", file]);
    later();
    await list();
    // The catalog is asked for again, but the art isn't: it is kept under its hash, which hasn't
    // changed.
    expect(routes()).toEqual(["GET /api/games", file, "GET /api/games"]);

    later();
    // An entry with nothing but an id isn't a valid catalog. The last good one is shown instead,
    // marked stale, just as when the service can't be reached.
    answers["GET /api/games"] = { json: { games: [{ id: "half" }] } };
    expect(await list()).toEqual({ games: shown, stale: true });
    stopService();
    expect(await list()).toEqual({ games: shown, stale: true });
  });

  test("is null when there never was one", async () => {
    const { stopService } = await setUp();
    stopService();
    expect(await list()).toBeNull();
    // A download needs the catalog for its version and hash, so without one it fails before any
    // bundle is asked for.
    expect(await download("one")).toEqual({ ok: false, error: "network" });
  });

  test("drops the art of games that have none any more", async () => {
    const { answers, userData } = await setUp(entry({ thumbnail: art }));
    answers[`GET /api/games/one/thumbnail/${art.hash}`] = { bytes: Buffer.from("art") };
    await list();
    // The file is named by the art's hash and not by the game.
    expect(readdirSync(join(userData, "game-art"))).toEqual([`${art.hash}.txt`]);
    answers["GET /api/games"] = { json: { games: [entry()] } };
    // Within the ten seconds the remembered catalog would answer, and the art would still belong
    // to a game.
    later();
    await list();
    expect(readdirSync(join(userData, "game-art"))).toEqual([]);
  });
});

describe("a download", () => {
  test("installs what the catalog says, once", async () => {
    const { routes, stopService } = await setUp(entry());
    expect(await download("one")).toEqual({ ok: true });
    expect(await callMain(IPC.gameInstalled)).toEqual([{ id: "one", version: "1.1.0" }]);
    const asked = routes().length;
    // With the service gone and the catalog's time over, this can succeed only from what is
    // installed already.
    stopService();
    later();
    expect(await download("one")).toEqual({ ok: true });
    expect(routes()).toHaveLength(asked);
  });

  // The rows lead to three errors: nothing to be had under that id, bytes that don't have the
  // catalog's hash, and a connection that breaks off before an answer.
  test.each<[string, string, Answer | undefined, string]>([
    ["a game that isn't there", "two", undefined, "not_found"],
    ["an id that no path can have", "..", undefined, "not_found"],
    ["a refusal", "one", { status: 404 }, "not_found"],
    ["another archive", "one", { bytes: gameArchive({ a: "" }).bytes }, "hash_mismatch"],
    ["a lost connection", "one", (request) => void request.socket.destroy(), "network"],
  ])("of %s is refused", async (_name, id, answer, error) => {
    // The game ".." is listed on purpose: its refusal then comes from the id itself and not from
    // its absence in the catalog.
    const { answers } = await setUp(entry(), entry({ id: ".." }));
    if (answer) answers["GET /api/games/one/bundle"] = answer;
    expect(await download(id)).toEqual({ ok: false, error });
  });

  test("of an archive that would leave its place is refused", async () => {
    const hostile = gameArchive({ "../../evil.js": "" });
    // The catalog names this very archive's hash, so the download gets past that check and is
    // refused for the path within.
    const { answers, userData } = await setUp(entry({ content_hash: hostile.hash }));
    answers["GET /api/games/one/bundle"] = { bytes: hostile.bytes };
    expect(await download("one")).toEqual({ ok: false, error: "bad_bundle" });
    // Not even the folder for games is made: the names are judged before anything is written.
    expect(existsSync(join(userData, "games"))).toBe(false);
  });
});

describe("a run", () => {
  const telemetry = {
    profile: "keystroke.v1",
    context: {
      language: "en",
      keyboardLayout: "qwerty",
      inputModality: "keyboard",
      startedAtEpochMs: 1,
    },
    events: [{ kind: "control", action: "start", atMs: 0 }],
  };
  const speed = { id: "speed", label: "Speed", value: 1, unit: "kpm", sampleSize: 2 };

  test("is kept whole or not at all", async () => {
    const { identity, userData } = await setUp();
    // The telemetry has a key that its schema doesn't know. The file is compared with the
    // telemetry without it, so the key must be gone by the time the run is stored.
    const run = { gameId: "one", telemetry: { ...telemetry, odd: 1 }, skillScores: [speed] };
    const save = (changes = {}) => callMain(IPC.gameSaveRun, { ...run, ...changes });
    identity.current = null;
    expect(await save()).toEqual({ ok: false });
    identity.current = owner;
    // One above a limit of the input's schema: the call answers its empty value and never reaches
    // the store.
    expect(await save({ score: 1_000_000_001 })).toEqual({ ok: false });
    expect(existsSync(join(userData, "runs"))).toBe(false);

    const answer = (await save({ score: 7 })) as { runId: string };
    expect(answer).toEqual({ ok: true, runId: expect.any(String), skillScores: [speed] });
    const file = readFileSync(join(userData, "runs", `${answer.runId}.json.gz`));
    expect(JSON.parse(gunzipSync(file).toString())).toEqual(telemetry);

    // A second connection to the same file shows what has really been written, apart from the
    // app's own.
    const { raw } = openDatabase(join(userData, "quillfield.db"));
    expect(raw.prepare("SELECT user_id, score FROM game_run").all()).toEqual([
      { user_id: "ada", score: 7 },
    ]);
    // With its table renamed, the insert fails after the telemetry has been written. One file must
    // be left, that of the first run; a second would be a run without a row.
    raw.exec("ALTER TABLE game_run RENAME TO elsewhere");
    raw.close();
    await expect(save()).rejects.toThrow();
    expect(readdirSync(join(userData, "runs"))).toHaveLength(1);
  });
});

describe("scores and saves", () => {
  const me = {
    rank: 1,
    userName: "Ada",
    score: 7,
    wpm: null,
    accuracy: null,
    achievedAt: 1,
    isViewer: true,
  };
  const board = { entries: [me], me, total: 1 };

  test("are the service's, for whichever game is asked", async () => {
    const { answers, requests } = await setUp();
    // The slash in the id "a/b" is escaped, so it stays one segment of the path and can't name
    // another route.
    answers["GET /api/games/a%2Fb/leaderboard?limit=25"] = { json: board };
    answers["POST /api/games/one/score"] = {
      json: { ok: true, accepted: true, best: me, total: 1 },
    };
    // An answer without a body is enough for a removal, which looks at no more than whether it was
    // accepted.
    answers["DELETE /api/games/one/score"] = { status: 204 };
    answers["PUT /api/games/one/save"] = { json: { data: "level 2", updatedAt: 5 } };
    expect(await callMain(IPC.gameLeaderboard, { gameId: "a/b", limit: 25 })).toEqual(board);
    expect(await callMain(IPC.gameSubmitScore, { gameId: "one", score: 7, wpm: 60 })).toEqual({
      ok: true,
      accepted: true,
      best: me,
      total: 1,
    });
    expect(await callMain(IPC.gameClearScore, { gameId: "one" })).toEqual({ ok: true });
    expect(await callMain(IPC.gameSaveData, { gameId: "one", data: "level 2" })).toEqual({
      ok: true,
      data: "level 2",
      updatedAt: 5,
    });
    // Requests without a body, such as the board's and the removal, are left out. The game's id
    // isn't in the bodies, since the path has it already.
    const bodies = requests.map(({ body }) => body).filter(Boolean);
    expect(bodies).toEqual(['{"score":7,"wpm":60}', '{"data":"level 2"}']);
  });

  const noSave = { ok: false, data: null, updatedAt: null };
  test.each([
    [IPC.gameLeaderboard, {}, { entries: [], me: null, total: 0 }],
    [IPC.gameSubmitScore, { score: 7 }, { ok: false }],
    [IPC.gameMyScore, {}, { me: null, total: 0 }],
    [IPC.gameClearScore, {}, { ok: false }],
    [IPC.gameLoadData, {}, noSave],
    [IPC.gameSaveData, { data: "" }, noSave],
  ])("%s answers an empty value when there is none", async (channel, payload, empty) => {
    // No route is set up for these calls, and the service's answer to that counts as a refusal. If
    // it counted as a failure, the save would be kept and answered with "ok: true".
    const { routes } = await setUp();
    expect(await callMain(channel, { gameId: "one", ...payload })).toEqual(empty);
    expect(routes()).toHaveLength(1);
    // Neither id can be a segment of a path: the calls give the same empty value, and the count of
    // requests stays at one.
    for (const gameId of ["", "."]) {
      expect(await callMain(channel, { gameId, ...payload })).toEqual(empty);
    }
    expect(routes()).toHaveLength(1);
  });

  test("wait here while the service is away, the best score and the latest save", async () => {
    const { answers, requests, sync } = await setUp();
    const [score, save] = ["POST /api/games/one/score", "PUT /api/games/one/save"];
    // A 503 isn't among the refusals, so what is sent stays in the outbox.
    answers[score] = answers[save] = { status: 503 };
    // 9 takes the place of 5, and 7 is too low to take the place of 9. The answer is "ok: false"
    // each time, although the best score is kept.
    for (const points of [5, 9, 7]) {
      const submitted = callMain(IPC.gameSubmitScore, { gameId: "one", score: points });
      expect(await submitted).toEqual({ ok: false });
    }
    const latest = { ok: true, data: "level 2", updatedAt: expect.any(Number) };
    await callMain(IPC.gameSaveData, { gameId: "one", data: "level 1" });
    // Unlike a score, a save that waits counts as done, and loading gives it back while the
    // service is still away.
    expect(await callMain(IPC.gameSaveData, { gameId: "one", data: "level 2" })).toEqual(latest);
    expect(await callMain(IPC.gameLoadData, { gameId: "one" })).toEqual(latest);

    answers[score] = { json: { ok: true, accepted: true, best: me, total: 1 } };
    answers[save] = { json: { data: "level 2", updatedAt: 5 } };
    requests.length = 0;
    await sync();
    // The second sync must find nothing: whatever the first one left in the outbox would show up
    // twice.
    await sync();
    // A late save is preceded by a request for the stored one, which has no body and is left out
    // here.
    const sent = requests.filter(({ body }) => body).map(({ route, body }) => [route, body]);
    expect(sent).toEqual([
      [score, '{"score":9}'],
      [save, '{"data":"level 2"}'],
    ]);
  });

  test.each(["at once", "by a sync"])(
    "a save goes on waiting when the one before it, sent %s, is acknowledged",
    async (way) => {
      const { answers, requests, sync } = await setUp();
      const save = "PUT /api/games/one/save";
      const saveData = (data: string) => callMain(IPC.gameSaveData, { gameId: "one", data });
      if (way === "by a sync") {
        // For a sync to have something to send, the first save must fail and wait.
        answers[save] = { status: 503 };
        await saveData("level 1");
      }
      const held = Promise.withResolvers<ServerResponse>();
      // Keeps the response instead of ending it, so the test decides when the first save is
      // acknowledged.
      answers[save] = (_request, response) => held.resolve(response);
      const underWay = way === "by a sync" ? sync() : saveData("level 1");
      const response = await held.promise;

      // While "level 1" is still under way, "level 2" is queued under the same id and fails. The
      // outbox now holds the newer payload.
      answers[save] = { status: 503 };
      await saveData("level 2");
      const older = { data: "level 1", updatedAt: 5 };
      // The late answer is for "level 1". Removing by id alone would take "level 2" along, and it
      // would never be sent.
      response.end(JSON.stringify(older));
      await underWay;

      // The service has the save of time 5, which is also the last one known here. As 5 isn't
      // later than 5, the waiting save isn't outdated and goes out.
      answers["GET /api/games/one/save"] = { json: older };
      answers[save] = { json: { data: "level 2", updatedAt: 6 } };
      requests.length = 0;
      await sync();
      const sent = requests.filter(({ route }) => route === save).map(({ body }) => body);
      expect(sent).toEqual(['{"data":"level 2"}']);
    },
  );

  test("a save is known while the service is away, and goes on from there", async () => {
    const { answers, requests, sync } = await setUp();
    const [load, save] = ["GET /api/games/one/save", "PUT /api/games/one/save"];
    const loadData = () => callMain(IPC.gameLoadData, { gameId: "one" });
    answers[load] = { json: { data: "level 1", updatedAt: 5 } };
    const known = await loadData();
    answers[load] = answers[save] = { status: 503 };
    // Nothing waits in the outbox, so this comes from the copy that was noted at the first load.
    expect(await loadData()).toEqual(known);

    // Another machine saves before the service can be reached from here.
    await callMain(IPC.gameSaveData, { gameId: "one", data: "level 2" });
    // The save at 6 is later than the known one at 5, so "level 2" gives way. The clock's time of
    // "level 2" is far above 6 and would have let it win, but it counts only when no save is
    // known.
    answers[load] = { json: { data: "level 9", updatedAt: 6 } };
    requests.length = 0;
    await sync();
    // The sync asked what is stored and sent nothing.
    expect(requests.map(({ route }) => route)).toEqual([load]);
    expect(await loadData()).toEqual({ ok: true, data: "level 9", updatedAt: 6 });
  });

  test("a save that waited gives way to a newer one from another machine", async () => {
    const { answers, routes, sync } = await setUp();
    answers["PUT /api/games/one/save"] = { status: 503 };
    await callMain(IPC.gameSaveData, { gameId: "one", data: "old" });
    // This machine has never heard of a save, so the time the waiting one was made decides. The
    // faked clock stands still, and one millisecond more is enough to be newer.
    const newer = { data: "new", updatedAt: Date.now() + 1 };
    answers["GET /api/games/one/save"] = { json: newer };
    await sync();
    // The first sync has dropped the outdated save, so the second asks for nothing.
    await sync();
    expect(routes()).toEqual(["PUT /api/games/one/save", "GET /api/games/one/save"]);
    expect(await callMain(IPC.gameLoadData, { gameId: "one" })).toEqual({ ok: true, ...newer });
  });
});
