/*
 * Tests the game routes over HTTP against one running service. Two signed-in players are shared by
 * the tests, and so is the database behind them, so scores and saves written by one step are still
 * there for the next. Answers are parsed with the validators' schemas, which checks their form
 * along with their values.
 */
import { createHash } from "node:crypto";
import { BADGE_CATALOG } from "@quillfield/badges/catalog";
import {
  GameCatalogResponse,
  GameLeaderboardResponse,
  GameManifest,
  GameMyScoreResponse,
  GameSaveDataResponse,
  GameScoreSubmitResponse,
} from "@quillfield/validators/games";
import { strFromU8, unzipSync } from "fflate";
import { afterAll, beforeAll, describe, expect, test } from "vitest";
import type { Service } from "../server";
import { enterClub, signIn, startTestService } from "../testing";
import { PUBLISHED_GAMES } from "./published-games";

type Ask = (path?: string, method?: string, body?: unknown) => Promise<Response>;

let service: Service;
let ada: Ask;
let ben: Ask;

/**
 * Gives a fetch bound to one player's cookie and to the games path. Without a body, JSON.stringify
 * returns undefined and fetch sends none, which a GET needs.
 */
async function playerOf(name: string, isInClub = false): Promise<Ask> {
  const cookie = await signIn(service, name);
  if (isInClub) await enterClub(service, cookie);
  return (path = "", method = "GET", body) =>
    fetch(`${service.url}/api/games${path}`, {
      method,
      headers: { cookie },
      body: JSON.stringify(body),
    });
}

beforeAll(async () => {
  service = await startTestService();
  // The second sign-in starts only after the first is finished, as both are awaited inside the
  // array.
  [ada, ben] = [await playerOf("ada"), await playerOf("ben")];
});
afterAll(() => service.close());

const hashOf = async (response: Response) =>
  createHash("sha256")
    .update(Buffer.from(await response.arrayBuffer()))
    .digest("hex");

test("every game comes with the bundle and the cover that the catalog names", async () => {
  const { games } = GameCatalogResponse.parse(await (await ada()).json());
  expect(games.map(({ id }) => id)).toEqual(["ghost-hunt", "slingshot", "postmark"]);
  for (const { id, version, content_hash, size_bytes, thumbnail } of games) {
    const cover = await ada(`/${id}/thumbnail/${thumbnail?.hash}`);
    expect(cover.headers.get("content-type")).toBe(thumbnail?.mime);
    expect(await hashOf(cover)).toBe(thumbnail?.hash);

    const bundle = await ada(`/${id}/bundle`);
    // A response body can be read only once, and hashOf needs it below, so the bytes are taken
    // from a clone.
    const bytes = new Uint8Array(await bundle.clone().arrayBuffer());
    expect([await hashOf(bundle), bytes.length]).toEqual([content_hash, size_bytes]);
    const files = unzipSync(bytes);
    const manifest = GameManifest.parse(
      JSON.parse(strFromU8(files["manifest.json"] as Uint8Array)),
    );
    expect(manifest).toMatchObject({ id, version });
    expect(Object.keys(files)).toContain(manifest.entry);
  }
  // An outdated or invented hash must not get the current cover.
  expect((await ada("/ghost-hunt/thumbnail/0")).status).toBe(404);
  expect((await ada("/unknown/bundle")).status).toBe(404);
});

test("there are as many games as a badge asks for", () => {
  // With fewer games than the goal, nobody could ever earn the badge.
  expect(BADGE_CATALOG.gamer.goal).toBeLessThanOrEqual(PUBLISHED_GAMES.length);
});

describe("scores", () => {
  const submit = async (ask: Ask, score: number) =>
    GameScoreSubmitResponse.parse(
      await (await ask("/slingshot/score", "POST", { score, wpm: 50 })).json(),
    );

  // The steps build on each other: every total and rank follows from the scores sent before it.
  test("keep each player's best and rank them", async () => {
    expect(await submit(ada, 300)).toMatchObject({ accepted: true, best: { rank: 1 }, total: 1 });
    expect(await submit(ben, 500)).toMatchObject({ accepted: true, best: { rank: 1 }, total: 2 });
    // The lower 200 leaves the stored 300 in place, and the answer shows that best, now second
    // behind 500.
    expect(await submit(ada, 200)).toMatchObject({
      accepted: false,
      best: { rank: 2, score: 300, wpm: 50, userName: "ada", isViewer: true },
    });

    // The limit cuts only the entries. The viewer's own place and the total still come from the
    // whole board.
    const top = await (await ada("/slingshot/leaderboard?limit=1")).json();
    expect(GameLeaderboardResponse.parse(top)).toMatchObject({
      entries: [{ userName: "ben", isViewer: false }],
      me: { rank: 2 },
      total: 2,
    });

    expect((await ben("/slingshot/score", "DELETE")).status).toBe(204);
    const standing = async (ask: Ask) =>
      GameMyScoreResponse.parse(await (await ask("/slingshot/score")).json());
    expect(await standing(ben)).toEqual({ me: null, total: 1 });
    // With the leader's score gone, the next player moves up, since ranks are counted anew at each
    // reading.
    expect(await standing(ada)).toMatchObject({ me: { rank: 1 }, total: 1 });
    // The same name in a club has a board of its own, on which nobody has scored yet.
    expect(await standing(await playerOf("ada", true))).toEqual({ me: null, total: 0 });
  });

  // The first is refused for its body, the second for its game, though its body is a good one.
  test.each([
    ["/slingshot/score", { score: 1_000_000_001 }, 400],
    ["/unknown/score", { score: 1 }, 404],
  ])("refuse %s with %j", async (path, body, status) => {
    expect((await ada(path, "POST", body)).status).toBe(status);
  });
});

test("a save belongs to its player, profile and game", async () => {
  const read = async (ask: Ask, id = "ghost-hunt") =>
    GameSaveDataResponse.parse(await (await ask(`/${id}/save`)).json());
  expect(await read(ada)).toEqual({ data: null, updatedAt: null });

  // Written one after the other, so that the second must replace the first.
  for (const data of ["first", "second"]) await ada("/ghost-hunt/save", "PUT", { data });
  expect(await read(ada)).toEqual({ data: "second", updatedAt: expect.any(Number) });
  // Another player, another game and another profile each must find nothing.
  const inClub = await playerOf("ada", true);
  for (const other of [read(ben), read(ada, "slingshot"), read(inClub)]) {
    expect(await other).toEqual({ data: null, updatedAt: null });
  }

  const tooLarge = await ada("/ghost-hunt/save", "PUT", { data: "a".repeat(65_537) });
  expect(tooLarge.status).toBe(400);
});
