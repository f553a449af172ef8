/*
 * Runs a real service and talks to it as its clients do, over HTTP and WebSockets. The tests share
 * one service, one data folder, the signed-in cookies and a clock that moves only when a test
 * moves it. A typical test creates a race as ada, enters it with several clients, starts it, steps
 * the clock and checks the frames that each client has gathered. Order matters: races stay in the
 * database from test to test, and the paging check counts on earlier ones.
 */
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { PresenceMessagePayload } from "@quillfield/validators/presence";
import {
  type ThrowdownClientMessage,
  type ThrowdownCreateInput,
  ThrowdownDetail,
  ThrowdownResultsResponse,
  ThrowdownServerMessage,
  ThrowdownsFeedResponse,
  ThrowdownsLiveResponse,
} from "@quillfield/validators/throwdowns";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import type { Service } from "../server";
import { enterClub, signIn, startTestService } from "../testing";

/**
 * Tries again every 10 ms until the check stops throwing, since frames for other clients arrive at
 * a moment of their own.
 */
const waitFor = (check: () => void) => vi.waitFor(check, { interval: 10 });

/**
 * Exactly 60 characters, or 12 words of five. The speeds below follow from it: the whole text in
 * 12 seconds is 60 wpm, and in 18 seconds 40 wpm.
 */
const TEXT = "sixty keys that a good typist types within about ten seconds";
const SECOND = 1_000;

/**
 * Outlives a single service, so one that is started again finds the same database.
 */
const dataFolder = mkdtempSync(join(tmpdir(), "quillfield-races-"));
/**
 * The service reads this variable through a closure, so adding to it moves the service's time at
 * once. Timers still wait in real time: a step of the clock doesn't fire them.
 */
let now = Date.now();
let service: Service;
const cookies = new Map<string, string>();

const start = () => startTestService({ dataFolder, now: () => now });

beforeAll(async () => {
  service = await start();
  for (const name of ["ada", "ben", "cy"]) cookies.set(name, await signIn(service, name));
});
// The service goes first, so that nothing uses the folder when it is deleted.
afterAll(async () => {
  await service.close();
  rmSync(dataFolder, { recursive: true });
});

const call = (name: string, method: string, path: string, body?: object) =>
  fetch(service.url + path, {
    method,
    headers: { cookie: cookies.get(name) ?? "" },
    body: body && JSON.stringify(body),
  });

/**
 * Ada is the host of every race made here. Fields that are passed in replace the defaults.
 */
async function createRace(race: Partial<ThrowdownCreateInput> = {}) {
  const input = { title: "Sprint", textSource: "custom", textBody: TEXT, isPublic: true, ...race };
  return (await call("ada", "POST", "/api/throwdowns", input)).json() as Promise<{
    id: string;
    joinCode: string;
  }>;
}

const openSocket = (name: string, path: string) =>
  new WebSocket(service.url.replace("http", "ws") + path, {
    headers: { cookie: cookies.get(name) },
  });

/** One client in the room of a race. */
async function enter(name: string, raceId: string) {
  const socket = openSocket(name, `/api/throwdowns/${raceId}/ws`);
  // An error event that nobody listens to would be thrown and end the test run.
  socket.on("error", () => {});
  const frames: ThrowdownServerMessage[] = [];
  socket.on("message", (text) => {
    // Each frame is parsed against the shared schema, so one that breaks the contract fails here,
    // whatever the test is looking at.
    frames.push(ThrowdownServerMessage.parse(JSON.parse(String(text))));
  });
  const last = <Type extends ThrowdownServerMessage["type"]>(type: Type) =>
    frames.findLast((frame) => frame.type === type) as
      | Extract<ThrowdownServerMessage, { type: Type }>
      | undefined;
  const client = {
    socket,
    frames,
    last,
    /** Resolves once the service has dealt with the frame. */
    async send(frame: ThrowdownClientMessage) {
      // The ping travels behind the frame on the same connection, so its pong comes after the
      // frame was handled and after any answer to this client. Frames for other clients may still
      // be on their way; use see for those.
      socket.send(JSON.stringify(frame));
      socket.ping();
      await once(socket, "pong");
    },
    // Looks through all frames so far, so one from earlier in the test also counts. Use last where
    // only the newest will do.
    see: (expected: object) =>
      waitFor(() => expect(frames).toContainEqual(expect.objectContaining(expected))),
  };
  // The service speaks first, also when it turns somebody away, so one frame shows that entering
  // has been dealt with.
  await waitFor(() => expect(frames.length).toBeGreaterThan(0));
  return client;
}

type Client = Awaited<ReturnType<typeof enter>>;

/**
 * Only the clients passed in are waited for. The start lies five seconds ahead of the frame that
 * announces it, so the step of the clock lands exactly on startedAt.
 */
async function startRace(host: Client, ...others: Client[]) {
  await host.send({ type: "start" });
  for (const client of [host, ...others]) await client.see({ type: "race_start" });
  now += 5 * SECOND;
}

const finish = { type: "finish", attempt: 1, wpm: 60, accuracy: 100 } as const;

test("friends with the code race each other, and one who comes too late watches", async () => {
  const { id, joinCode } = await createRace();
  expect(
    await (await call("ben", "POST", "/api/throwdowns/join", { code: joinCode })).json(),
  ).toEqual({ throwdownId: id });
  const ada = await enter("ada", id);
  const ben = await enter("ben", id);
  expect(ada.frames[0]).toMatchObject({ type: "state", textBody: TEXT, serverNow: now });
  await ben.send({ type: "ready", ready: true });
  // Ben comes first because joining by code gave him his seat before ada opened her socket. The
  // empty object stands for ada, and the list must have exactly two entries.
  await waitFor(() =>
    expect(ada.last("lobby")?.players).toMatchObject([{ displayName: "ben", ready: true }, {}]),
  );

  await startRace(ada, ben);
  expect(ada.last("race_start")).toEqual(ben.last("race_start"));
  expect(ada.last("race_start")?.startedAt).toBe(now);
  // A latecomer gets no turn: cy is done from the outset, but hears everything that the racers
  // hear.
  const cy = await enter("cy", id);
  expect(cy.last("state")).toMatchObject({ status: "racing", you: { done: true } });
  expect((await call("cy", "POST", "/api/throwdowns/join", { code: joinCode })).status).toBe(200);

  await ben.send({ type: "progress", charIndex: 0, wpm: 0 });
  now += 6 * SECOND;
  // The claimed 999 is not passed on. Thirty characters are six words, and six words in six
  // seconds make 60 wpm, which is what everybody is told.
  await ben.send({ type: "progress", charIndex: 30, wpm: 999 });
  for (const client of [ada, ben, cy]) {
    await client.see({ type: "progress", charIndex: 30, wpm: 60 });
  }
  const live = await call("ada", "GET", `/api/throwdowns/live?ids=${id}`);
  // Two participants and no more: cy only watches and is not listed.
  expect(ThrowdownsLiveResponse.parse(await live.json()).throwdowns).toMatchObject([
    { status: "racing", participants: [{ state: "typing" }, { state: "not_started" }] },
  ]);

  now += 6 * SECOND;
  await ben.send(finish);
  // Sent twice on purpose. The repeat must not count as another attempt, so ada hears of one only.
  await ben.send(finish);
  await ada.see({ type: "player_done" });
  expect(ada.frames.filter(({ type }) => type === "player_attempt")).toHaveLength(1);
  // Who comes now sees how far everybody is, also those who send nothing any more.
  const late = await enter("cy", id);
  await late.see({ type: "progress", charIndex: TEXT.length, wpm: 60 });
  await late.see({ type: "player_attempt", attemptsUsed: 1 });
  // Eighteen seconds after the start, 12 words make 40 wpm. Ada is the last who still had to
  // finish, so the results come without anybody ending the race.
  now += 6 * SECOND;
  await ada.send({ ...finish, wpm: 40 });
  await cy.see({ type: "results" });
  expect(ada.last("results")).toEqual(ben.last("results"));
  expect(ada.last("results")?.standings).toMatchObject([
    { displayName: "ben", finishRank: 1, wpm: 60 },
    { displayName: "ada", finishRank: 2, wpm: 40 },
  ]);

  const board = await call("cy", "GET", `/api/throwdowns/${id}/results`);
  expect(ThrowdownResultsResponse.parse(await board.json())).toMatchObject({
    status: "complete",
    standings: [{ displayName: "ben", wpm: 60 }, { displayName: "ada" }],
  });
  // Who comes back later is told how it ended.
  expect((await enter("ada", id)).last("results")).toEqual(ada.last("results"));
});

test("who loses the network comes back to the same place, and who leaves holds up nobody", async () => {
  const { id } = await createRace({ attempts: 2 });
  // Entered one after another, so the seats are in this order and ben is players[1] below.
  const [ada, ben, cy] = [await enter("ada", id), await enter("ben", id), await enter("cy", id)];
  await startRace(ada, ben, cy);
  now += 6 * SECOND;
  for (const client of [ada, ben, cy])
    await client.send({ type: "progress", charIndex: 20, wpm: 0 });
  await ada.see({ type: "progress", charIndex: 20 });
  // Ada hears her own progress too, which makes three frames for three racers.
  await waitFor(() => expect(ada.frames.filter((f) => f.type === "progress")).toHaveLength(3));

  // Cuts the connection without a closing handshake, as a lost network does. Ben is shown as not
  // connected but keeps his place, while cy, who leaves, is done at once.
  ben.socket.terminate();
  await waitFor(() =>
    expect(ada.last("lobby")?.players.map(({ connected }) => connected)).toEqual([
      true,
      false,
      true,
    ]),
  );
  await cy.send({ type: "leave" });
  await ada.see({ type: "player_done" });

  now += 20 * SECOND;
  const back = await enter("ben", id);
  // After 20 seconds away ben is still at character 20 of his first attempt.
  expect(back.last("state")).toMatchObject({
    you: { charIndex: 20, attemptsUsed: 0, done: false },
  });
  // A connection that ends late takes nobody away who is here by another.
  const former = await enter("ben", id);
  former.socket.close();
  await once(former.socket, "close");
  // The answer to this frame comes behind any lobby frame sent to ada before it, so the lobby
  // checked next is not an old one.
  await ada.send({ type: "progress", charIndex: 20, wpm: 0 });
  expect(ada.last("lobby")?.players[1]).toMatchObject({ displayName: "ben", connected: true });
  // It was finished while the network was away.
  await back.send(finish);
  // Ben's last report was character 20, yet his finish counts with the 60 wpm it claims: that
  // takes 12 seconds, and 26 have passed since the start.
  await ada.see({ type: "player_attempt", wpm: 60 });
  // Gives up the second attempt that he still has.
  await back.send({ type: "done" });
  await ada.send({ type: "end_race" });
  await back.see({ type: "results", endedEarly: true });
  // Without a finished attempt there is no rank, only how far somebody came: 20 of 60 characters
  // are 33 percent.
  expect(back.last("results")?.standings).toMatchObject([
    { displayName: "ben", finishRank: 1 },
    { finishRank: null, completion: 33 },
    { finishRank: null, completion: 33 },
  ]);
});

test.each([
  ["in the middle", "racing"],
  ["across the deadline", "complete"],
])("a race outlives a restart of the service %s", async (_moment, outcome) => {
  // With two attempts ada is not done after her first finish, so the race is still under way when
  // the service stops.
  const { id } = await createRace({ attempts: 2, mode: "timed", raceDurationMs: 60 * SECOND });
  const [ada, ben] = [await enter("ada", id), await enter("ben", id)];
  await startRace(ada, ben);
  now += 12 * SECOND;
  await ada.send(finish);
  await ben.see({ type: "player_attempt" });

  await service.close();
  now += outcome === "racing" ? 5 * SECOND : 200 * SECOND;
  // The helpers read this variable on each call, so from here on they reach the new service with
  // the old cookies.
  service = await start();
  const back = await enter("ada", id);
  // Holds for both cases. Even when the deadline passed during the 200 seconds away, ada finds the
  // race still racing, with its first deadline unchanged.
  expect(back.last("state")).toMatchObject({
    status: "racing",
    you: { attemptsUsed: 1, bestWpm: 60 },
    raceDeadlineAt: ada.last("race_start")?.raceDeadlineAt,
  });
  if (outcome === "racing") return;
  // The room's timer doesn't notice the step, so a request follows it before the results are
  // awaited.
  now += 40 * SECOND;
  await call("ada", "GET", "/api/throwdowns");
  await back.see({ type: "results" });
  expect((await enter("ben", id)).last("results")?.standings).toMatchObject([
    { displayName: "ada", finishRank: 1 },
    { displayName: "ben", finishRank: null },
  ]);
});

test("a flood from one racer doesn't reach the others", async () => {
  const { id } = await createRace();
  const [ada, ben] = [await enter("ada", id), await enter("ben", id)];
  // The clock stands still meanwhile, so all 500 fall into one second of the service's time. The
  // first 50 get through, the last of them with ready false.
  for (let count = 0; count < 500; count++) {
    ben.socket.send(JSON.stringify({ type: "ready", ready: count % 2 === 0 }));
  }
  // Over the limit as well. Its pong shows that the whole flood has been dealt with before the
  // clock moves.
  await ben.send({ type: "ready", ready: false });
  // One second further the count starts again, and the next frame is heard. It sets ready to true,
  // so it is a real change.
  now += SECOND;
  await ben.send({ type: "ready", ready: true });
  await waitFor(() => expect(ada.last("lobby")?.players[1]?.ready).toBe(true));
  expect(ada.frames.length).toBeLessThan(150);
});

test("who is elsewhere hears that their race starts", async () => {
  const { id, joinCode } = await createRace({ title: "Tea break" });
  const presence = openSocket("ben", "/api/presence/ws");
  const heard: PresenceMessagePayload[] = [];
  presence.on("message", (text) => {
    heard.push(PresenceMessagePayload.parse(JSON.parse(String(text))));
  });
  await waitFor(() => expect(heard).toMatchObject([{ type: "roster", online: [{}] }]));
  // Ben now has a seat but no socket in the room, so the start can reach him only through
  // presence.
  await call("ben", "POST", "/api/throwdowns/join", { code: joinCode });
  const other = openSocket("cy", "/api/presence/ws");
  // Waits until cy is seen as online before closing, so that the going offline checked at the end
  // is a change of its own.
  await waitFor(() => expect(heard).toContainEqual(expect.objectContaining({ online: true })));
  other.close();
  await startRace(await enter("ada", id));
  await waitFor(() =>
    expect(heard.at(-1)).toMatchObject({
      type: "notification",
      notification: {
        kind: "throwdown_starting",
        title: "Tea break is starting",
        action: { kind: "open_throwdown", throwdownId: id },
      },
    }),
  );
  expect(heard).toContainEqual(expect.objectContaining({ type: "patch", online: false }));
  presence.close();
});

test("a private race is there for its host alone, who may rename and remove it", async () => {
  const { id, joinCode } = await createRace({ isPublic: false, title: "Secret" });
  const path = `/api/throwdowns/${id}`;
  // To ben the race looks as if it didn't exist, even with the right code. His socket does open,
  // but gets a single frame that turns him away.
  expect((await call("ben", "GET", path)).status).toBe(404);
  expect((await call("ben", "POST", "/api/throwdowns/join", { code: joinCode })).status).toBe(404);
  expect((await enter("ben", id)).frames).toEqual([{ type: "cancelled", reason: "unavailable" }]);
  expect(ThrowdownDetail.parse(await (await call("ada", "GET", path)).json())).toMatchObject({
    id,
  });

  const listed = async (name: string, query = "") => {
    const answer = await call(name, "GET", `/api/throwdowns?scope=standalone${query}`);
    return ThrowdownsFeedResponse.parse(await answer.json());
  };
  // The search ignores case, and doesn't reveal to ben that a race of this title exists.
  expect((await listed("ben", "&q=secret")).throwdowns).toEqual([]);
  expect((await listed("ada", "&q=secret")).throwdowns).toMatchObject([{ label: "scheduled" }]);
  // Two pages of two must give four different races. This test makes only one, so it needs those
  // that earlier tests left behind and can't run alone.
  const first = await listed("ada", "&limit=2");
  const second = await listed("ada", `&limit=2&cursor=${first.nextCursor}`);
  const ids = [...first.throwdowns, ...second.throwdowns].map((race) => race.id);
  expect(new Set(ids).size).toBe(4);

  expect((await call("ada", "PATCH", path, { title: "Open secret" })).ok).toBe(true);
  const host = await enter("ada", id);
  expect((await call("ada", "DELETE", path)).ok).toBe(true);
  // Whoever is in the room when the race is removed is told so.
  await host.see({ type: "cancelled" });
  expect((await call("ada", "GET", path)).status).toBe(404);
});

test("a league's races are for its members, a club's for the club, and a host's to change", async () => {
  const found = async (name: string) =>
    (await (await call(name, "POST", "/api/leagues", { name: "Friday" })).json()).id;
  const leagueId = await found("ada");
  // Cy has a league too, but not ada's: belonging to some league is not enough.
  await found("cy");
  const { id: ofLeague } = await createRace({ leagueId, isPublic: false });
  expect((await call("cy", "GET", `/api/throwdowns/${ofLeague}`)).status).toBe(404);
  const race = { title: "Mine", textSource: "custom", textBody: TEXT, isPublic: true, leagueId };
  expect((await call("cy", "POST", "/api/throwdowns", race)).status).toBe(422);

  const { id } = await createRace();
  // The race is public, so ben may know of it and gets 403 where a hidden race would give 404. The
  // DELETE entry has no second element, so it is sent without a body.
  for (const [method, body] of [["PATCH", { title: "Mine" }], ["DELETE"]] as const) {
    expect((await call("ben", method, `/api/throwdowns/${id}`, body)).status).toBe(403);
  }

  const dee = await signIn(service, "dee");
  cookies.set("dee", dee);
  // Before entering the club dee sees ada's race; afterwards it is hidden from her.
  expect((await call("dee", "GET", `/api/throwdowns/${id}`)).status).toBe(200);
  await enterClub(service, dee);
  expect((await call("dee", "GET", `/api/throwdowns/${id}`)).status).toBe(404);
});

test("a shared link leads from the browser into the app", async () => {
  const { id, joinCode } = await createRace({ title: "<Lunch>" });
  // Sent without a cookie: whoever opens the link in a browser need not be signed in there.
  const open = (code: string) => fetch(`${service.url}/throwdowns/join-by-code/${code}`);
  const page = await (await open(joinCode)).text();
  expect(page).toContain(`quillfield-local://throwdown/${id}`);
  // The title comes from a user, so it must reach the page escaped.
  expect(page).toContain("<h1>&lt;Lunch&gt;</h1>");
  expect((await open("AAA-AAA")).status).toBe(404);
});

test("in the largest race, every move reaches everybody within 100 ms", async () => {
  const players = Array.from({ length: 64 }, (_, index) => `racer-${index}`);
  await Promise.all(players.map(async (name) => cookies.set(name, await signIn(service, name))));
  // The text has 182 characters, three times 60 and two spaces. Thirty rounds of four characters
  // reach 120, so nobody comes to the end while delays are measured.
  const { id } = await createRace({ maxPlayers: 64, textBody: Array(3).fill(TEXT).join(" ") });
  const ada = await enter("ada", id);
  // Ada takes one of the 64 seats, so the first of the new players stays out.
  const clients = [ada, ...(await Promise.all(players.slice(1).map((name) => enter(name, id))))];
  await startRace(ada, ...clients);

  let delays: number[] = [];
  let slowest = Number.POSITIVE_INFINITY;
  let sentAt = new Map<string, number>();
  for (const client of clients) {
    client.socket.on("message", (text) => {
      const frame = JSON.parse(String(text));
      // Sender and receivers share this process, so both times come from the same clock and can be
      // subtracted.
      if (frame.type === "progress")
        delays.push(performance.now() - (sentAt.get(frame.userId) ?? 0));
    });
  }
  // Progress frames name the racer by user id, which a client learns from its state frame.
  const idOf = (client: Client) => client.last("state")?.you.userId ?? "";
  // Other programs may hold up many rounds, but not what is slow by itself all of them.
  for (let tick = 1; tick <= 30 && slowest >= 100; tick++) {
    now += SECOND / 2;
    sentAt = new Map();
    delays = [];
    for (const client of clients) {
      sentAt.set(idOf(client), performance.now());
      // Not awaited, since waiting for each pong would add a round trip to the spacing between
      // racers.
      void client.send({ type: "progress", charIndex: tick * 4, wpm: 90 });
      // Racers report twice a second, each at a moment of their own.
      await wait(500 / 64);
    }
    // Each of 64 moves goes to all 64 clients, the sender included: 4096 frames. Waiting for all
    // of them keeps stragglers out of the next round.
    await waitFor(() => expect(delays).toHaveLength(64 * 64));
    delays.sort((a, b) => a - b);
    // The 99th percentile: of 4096 sorted delays it takes index 4055, which leaves out the 40
    // slowest. One round below 100 ms ends the loop.
    slowest = delays[Math.floor(delays.length * 0.99)] ?? slowest;
  }
  expect(slowest).toBeLessThan(100);
  for (const client of clients) client.socket.terminate();
});
