import { MyBadgesResponse } from "@quillfield/validators/badges";
import { LeagueDetail, LeaguesFeedResponse } from "@quillfield/validators/leagues";
import type { ThrowdownServerMessage } from "@quillfield/validators/throwdowns";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import type { Service } from "../server";
import { enterClub, signIn, startTestService } from "../testing";

let now = Date.now();
let service: Service;
const cookies = new Map<string, string>();

beforeAll(async () => {
  service = await startTestService({ now: () => now });
  for (const name of ["ada", "ben", "cy"]) cookies.set(name, await signIn(service, name));
});
afterAll(() => service.close());

const call = (name: string, method: string, path: string, body?: object) =>
  fetch(service.url + path, {
    method,
    headers: { cookie: cookies.get(name) ?? "" },
    body: body && JSON.stringify(body),
  });

/** Ada and Ben race in the league; Ben types to the end and Ada doesn't. */
async function race(leagueId: string) {
  const created = await call("ada", "POST", "/api/throwdowns", {
    title: "Heat",
    textSource: "ai",
    prompt: "a story about rain",
    isPublic: true,
    leagueId,
  });
  const { id } = await created.json();
  const frames: ThrowdownServerMessage[] = [];
  const sockets = ["ada", "ben"].map((name) => {
    const url = `${service.url.replace("http", "ws")}/api/throwdowns/${id}/ws`;
    return new WebSocket(url, { headers: { cookie: cookies.get(name) } }).on("message", (text) => {
      frames.push(JSON.parse(String(text)));
    });
  });
  const see = (type: string, count = 2) =>
    vi.waitFor(() => expect(frames.filter((frame) => frame.type === type)).toHaveLength(count));
  const [ada, ben] = sockets;
  await see("state");
  const { throwdowns } = await (await call("ada", "GET", "/api/me/dashboard")).json();
  expect(throwdowns).toMatchObject([{ id, label: "scheduled" }]);
  ada?.send(JSON.stringify({ type: "start" }));
  await see("race_start");
  now += 600_000;
  ada?.send(JSON.stringify({ type: "progress", charIndex: 9, wpm: 1 }));
  await see("progress");
  ben?.send(JSON.stringify({ type: "finish", attempt: 1, wpm: 50, accuracy: 98 }));
  await see("player_attempt");
  ada?.send(JSON.stringify({ type: "end_race" }));
  await see("results");
  for (const socket of sockets) socket.close();
}

test("a league ranks whoever races in it, and its races outlive it", async () => {
  const created = await call("ada", "POST", "/api/leagues", {
    name: "Tuesday",
    description: "8 pm",
  });
  const { id } = await created.json();
  const path = `/api/leagues/${id}`;
  const feed = async (name: string) =>
    LeaguesFeedResponse.parse(await (await call(name, "GET", "/api/leagues?q=tues")).json())
      .leagues;
  expect(await feed("ada")).toMatchObject([{ rollupLabel: null, isCreator: true, throwdowns: [] }]);
  expect(await feed("ben")).toEqual([]);
  const inClub = await signIn(service, "ada");
  await enterClub(service, inClub);
  cookies.set("ada in the club", inClub);
  expect(await feed("ada in the club")).toEqual([]);

  await race(id);
  expect(await feed("ben")).toMatchObject([
    {
      rollupLabel: "finished",
      isCreator: false,
      participants: [{ displayName: "ada" }, { displayName: "ben" }],
      throwdowns: [{ label: "finished", leaderboardPreview: [{ displayName: "ben" }] }],
      overallLeaderboardPreview: [{ rank: 1, displayName: "ben" }],
    },
  ]);
  const detail = LeagueDetail.parse(await (await call("ben", "GET", path)).json());
  expect(detail.standings).toMatchObject([{ rank: 1, userName: "ben", points: 10, races: 1 }]);
  expect(detail.history).toMatchObject([{ userName: "ben", finishRank: 1, accuracy: 98 }]);

  const badges = async (name: string) =>
    MyBadgesResponse.parse(await (await call(name, "GET", "/api/me/badges")).json());
  const { stats, badges: awards } = await badges("ben");
  expect(stats).toMatchObject({ throwdownWins: 1, leaguesJoined: 1, leaguePoints: 10 });
  expect(awards).toContainEqual(expect.objectContaining({ badgeId: "first_place" }));
  expect((await badges("ada")).stats).toMatchObject({
    throwdownsRaced: 1,
    throwdownWins: 0,
    throwdownsHosted: 1,
    leaguesFounded: 1,
  });

  expect((await call("cy", "GET", path)).status).toBe(404);
  expect((await call("ben", "PATCH", path, { name: "Mine" })).status).toBe(403);
  expect((await call("ben", "DELETE", path)).status).toBe(403);
  await call("ada", "PATCH", path, { description: null });
  expect(await feed("ada")).toMatchObject([{ name: "Tuesday", description: null }]);

  const standalone = async () =>
    (await (await call("ada", "GET", "/api/throwdowns?scope=standalone")).json()).throwdowns;
  expect(await standalone()).toEqual([]);
  await call("ada", "DELETE", path);
  expect(await feed("ada")).toEqual([]);
  expect(await standalone()).toMatchObject([{ title: "Heat" }]);
});
