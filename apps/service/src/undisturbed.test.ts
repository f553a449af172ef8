/*
 * Puts heavy, malformed or plentiful requests on one service and checks that other users are still
 * served. Mallory sends most of the load, while work has ada ask for a list over and over and
 * measures her longest wait. The service runs on the test's own thread, so waits are counted in
 * processor time of that thread, and big bodies are built before the measuring starts. The tests
 * share the service, both users and a clock that some of them push forward, so their order
 * matters.
 */
import { once } from "node:events";
import { get, type IncomingMessage } from "node:http";
import { setTimeout as wait } from "node:timers/promises";
import { gunzipSync, gzipSync } from "node:zlib";
import { MAX_LOG_RECORDS } from "@quillfield/engine";
import { typedRun } from "@quillfield/validators/testing";
import { v7 as uuidv7 } from "uuid";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { slowHashes } from "./accounts/password-guard";
import type { Service } from "./server";
import { signIn, startTestService } from "./testing";

/** Far shorter than a service that stands. */
const LONGEST_WAIT_MS = 4_000;
/** Twice what it takes to build the longest true log in one go. */
const LONGEST_WAIT_FOR_LOG_MS = 500;

/**
 * How long this thread, which is the service's as well, has worked. Other programs don't count, nor
 * does the system, which on a busy machine takes long to find memory.
 */
const workedMs = () => process.threadCpuUsage().user / 1_000;

/**
 * The service reads this through a function, so adding to it lets hours pass at once. Timers such
 * as wait still take real time.
 */
let now = Date.now();
let service: Service;
let ada: string;
let mallory: string;

beforeAll(async () => {
  // Takes the place of the quick hashes that startTestService would use, since here the cost of a
  // password is part of what is tested.
  service = await startTestService({ now: () => now, passwordHashes: slowHashes });
  ada = await signIn(service, "ada");
  mallory = await signIn(service, "mallory");
});
afterAll(() => service.close());

/**
 * Bytes are sent as they are, which lets tests send zipped logs and broken JSON; anything else is
 * turned into JSON. Mallory is the sender unless another cookie is given, and an empty one stands
 * for nobody signed in.
 */
const send = (path: string, body: unknown, cookie = mallory) =>
  fetch(service.url + path, {
    method: "POST",
    headers: { cookie, origin: service.url, "content-type": "application/json" },
    body: body instanceof Uint8Array ? new Uint8Array(body) : JSON.stringify(body),
  });
const statusOf = async (...request: Parameters<typeof send>) => (await send(...request)).status;

/** Has ada use the service until she is told to stop, and answers for how much work she waited at most. */
function work() {
  let isOver = false;
  const longestWait = (async () => {
    let longest = 0;
    while (!isOver) {
      // Taken before the pause, so work that blocks the thread during the pause counts as waiting.
      const asked = workedMs();
      // Counted too: the service may come to a stand just then.
      await wait(5);
      const answer = await fetch(`${service.url}/api/throwdowns`, { headers: { cookie: ada } });
      expect(answer.status).toBe(200);
      longest = Math.max(longest, workedMs() - asked);
    }
    return longest;
  })();
  // Calling this ends the loop after the request under way and gives the longest wait: rounds of
  // 12, 40 and 7 ms give 40.
  return () => {
    isOver = true;
    return longestWait;
  };
}

/**
 * Files a run as mallory and answers the path to which its log can then be sent.
 */
async function fileRun(): Promise<string> {
  const { summary, analysis, sourceText } = typedRun({ ended_at: now });
  const item = { summary, analysis, source_text: sourceText };
  expect(await statusOf("/api/sessions/sync", { sessions: [item] })).toBe(200);
  return `/api/sessions/${summary.session_id}/log`;
}

test("forged logs and runs are refused before they cost anything", async () => {
  const path = await fileRun();
  const { log } = typedRun();
  // The first record is set apart so that one field of it can be forged while the rest of the log
  // stays true.
  const [first, ...others] = log as object[];
  // Fills the buffer with "0," over and over and closes the list: zeros(4) is "0,0,0]". With
  // 30,000,000 bytes that makes 15,000,001 numbers. The byte count has to be even, or the fill
  // would end on a digit.
  const zeros = (bytes: number) => Buffer.concat([Buffer.alloc(bytes, "0,"), Buffer.from("0]")]);
  const list = (bytes: number) => Buffer.concat([Buffer.from("["), zeros(bytes)]);
  const logs = [
    list(30_000_000),
    list(3_000_000),
    Buffer.alloc(30_000_000, "["),
    ...[{ timestampMs: 3e10 }, { timestampMs: -3e10 }, { index: 4e9, expected: "" }].map((forged) =>
      Buffer.from(JSON.stringify([{ ...first, ...forged }, ...others])),
    ),
    Buffer.from(JSON.stringify([...others, { ...first, timestampMs: 3e10 }])),
    Buffer.from(JSON.stringify([{ ...first, pressed: "x".repeat(30_000_000) }, ...others])),
  ].map((json) => gzipSync(json));
  // Valid JSON of the right outer shape, but with numbers for sessions. The larger body is refused
  // for its size with 413, the smaller for its content with 400.
  const runs = [30_000_000, 3_000_000].map((bytes) =>
    Buffer.concat([Buffer.from('{"sessions":['), zeros(bytes), Buffer.from("}")]),
  );

  // Starts before the uploads, so that ada's waits fall into the time they are handled.
  const stop = work();
  expect(await Promise.all(logs.map((bytes) => statusOf(path, bytes)))).toEqual(
    logs.map(() => 422),
  );
  const refused = await Promise.all(runs.map((body) => statusOf("/api/sessions/sync", body)));
  expect(refused).toEqual([413, 400]);
  expect(await stop()).toBeLessThan(LONGEST_WAIT_MS);

  const whole = gzipSync(JSON.stringify(log));
  // The empty log is answered with 204 as well but doesn't replace the first one, as the
  // comparison below shows.
  for (const bytes of [whole, gzipSync("[]")]) expect(await statusOf(path, bytes)).toBe(204);
  const kept = await fetch(service.url + path, { headers: { cookie: mallory } });
  expect(Buffer.from(await kept.arrayBuffer())).toEqual(whole);
});

test("no shape of a log holds the others up for long, and the longest true one is taken", async () => {
  // One true record as JSON, from which logs of any length are put together.
  const key = JSON.stringify((typedRun().log as object[])[0]);
  // join without an argument puts commas between the parts, which is just what JSON lists and
  // objects need.
  const joined = (count: number, write: (index: number) => string) =>
    Array.from({ length: count }, (_, index) => write(index)).join();
  // Building a record costs far more for each name that nobody has used before.
  const fields = (count: number, from = 0) =>
    joined(count, (index) => `"k${(from + index).toString(36)}":0`);
  // One object with 1,900,000 different names. They count up in base 36, so numbers 35 and 36 give
  // "kz" and "k10".
  const wide = `{${fields(1_900_000)}}`;
  // Pairs of a body and the status it must get. The offsets 7 * index and 85 * index keep names
  // from repeating across records: 240,000 records with 7 names each make 1,680,000. The fourth
  // body consists of true records with 85 extra names each and is taken. The last two lie one
  // above the highest number of records and right on it. Zipping happens here, ahead of the
  // measuring, because it would occupy the same thread.
  const uploads = (
    [
      [wide, 422],
      [`[${wide}]`, 422],
      [`[${joined(240_000, (index) => `{${fields(7, 7 * index)}}`)}]`, 422],
      [`[${joined(8_000, (index) => `{${fields(85, 85 * index)},${key.slice(1)}`)}]`, 204],
      [`[${joined(MAX_LOG_RECORDS + 1, () => key)}]`, 422],
      [`[${joined(MAX_LOG_RECORDS, () => key)}]`, 204],
    ] as const
  ).map(([json, status]) => ({ bytes: gzipSync(json, { level: 1 }), status }));

  // One at a time, each with its own run and its own measurement, so a long wait can be put down
  // to one shape.
  for (const { bytes, status } of uploads) {
    const path = await fileRun();
    const stop = work();
    expect(await statusOf(path, bytes)).toBe(status);
    expect(await stop()).toBeLessThan(LONGEST_WAIT_FOR_LOG_MS);
  }
});

test("a log is kept without what is no part of one, which each later reading would build", async () => {
  const path = await fileRun();
  // The phrase has 31 characters, so the text comes to 1,240.
  const { log } = typedRun({}, { text: "long enough for several slices ".repeat(40) });
  // Gives every record a foreign field and an earlier "kind" that holds an object. JSON.parse
  // keeps the last of two equal names, so the records still read as true ones.
  const padded = JSON.stringify(log).replaceAll('{"kind"', '{"more":1,"kind":{"most":2},"kind"');
  expect(await statusOf(path, gzipSync(padded))).toBe(204);
  const kept = await fetch(service.url + path, { headers: { cookie: mallory } });
  // Compares the unzipped text, in which neither the foreign field nor the doubled name may be
  // left.
  expect(gunzipSync(await kept.arrayBuffer()).toString()).toBe(JSON.stringify(log));
});

test("one user who does all of this at once keeps nobody else from working", async () => {
  const ask = async (path: string) =>
    (await fetch(service.url + path, { headers: { cookie: mallory } })).json();
  const sync = (...sessions: unknown[]) => statusOf("/api/sessions/sync", { sessions });
  const toItem = ({ summary, analysis, sourceText }: ReturnType<typeof typedRun>) => ({
    summary,
    analysis,
    source_text: sourceText,
  });
  // Starts all the calls at once and doesn't wait for one before the next.
  const repeat = (times: number, act: () => Promise<number>) =>
    Promise.all(Array.from({ length: times }, act));

  async function swellTexts() {
    const { summary, ...run } = toItem(typedRun({ ended_at: now }));
    const syncText = (megabytes: number) =>
      sync({ ...run, summary: { ...summary, text_ref: "x".repeat(megabytes * 1024 * 1024) } });
    // The first text makes the body too large to be read at all; the second fits and is refused
    // for what it holds.
    expect(await syncText(62)).toBe(413);
    expect(await syncText(6)).toBe(400);
  }

  async function fileLongRuns() {
    const { analysis, ...run } = typedRun({ ended_at: now });
    const sample = { tSeconds: 1, rawWpm: 60, netWpm: 60, hasError: false };
    // 500 samples in each of 100 runs make 50,000 in a single request.
    const series = Array.from({ length: 500 }, () => sample);
    const items = Array.from({ length: 100 }, () => {
      const item = toItem({ ...run, analysis: { ...analysis, series } });
      // Each copy needs an id of its own, or the hundred would be one run sent many times.
      return { ...item, summary: { ...item.summary, session_id: uuidv7() } };
    });
    expect(await sync(...items)).toBe(200);
    for (const path of ["/api/me/badges", "/api/me/dashboard"]) await ask(path);
    expect((await ask("/api/sessions?limit=100")).sessions).toHaveLength(100);
  }

  async function handInOverlongLog() {
    const { id } = (await ask("/api/competitions/current")).competitions[0];
    const { body: text } = await ask(`/api/competitions/${id}/text?language=en`);
    // Typed over the competition's own text and tied to its id, so that the run can be put up for
    // a score.
    const run = typedRun({ mode: "challenge", challenge_id: id, ended_at: now }, { text });
    const { session_id: sessionId } = run.summary;
    const key = JSON.stringify((run.log as object[])[0]);
    // 248,999 records with a comma after each and one without make 249,000, all the same key
    // press. The log is taken, but it can't be scored for this run.
    const log = gzipSync(`[${`${key},`.repeat(248_999)}${key}]`);
    expect(await sync(toItem(run))).toBe(200);
    expect(await statusOf(`/api/sessions/${sessionId}/log`, log)).toBe(204);
    const score = () => statusOf(`/api/competitions/${id}/score`, { sessionId });
    // The set shrinks equal answers to one, so this says that all 40 attempts got 422.
    expect(new Set(await repeat(40, score))).toEqual(new Set([422]));
  }

  async function floodRace() {
    const race = { title: "Sprint", textSource: "custom", textBody: "a few words" };
    const { id } = await (await send("/api/throwdowns", race)).json();
    const url = `${service.url.replace("http", "ws")}/api/throwdowns/${id}/ws`;
    const socket = new WebSocket(url, { headers: { cookie: mallory } });
    await once(socket, "open");
    // The 1,000 progress frames claim a position far beyond the 11 characters of the race's text,
    // and they go out without waiting for any answer.
    const frames = [
      { type: "ready", ready: true },
      { type: "start" },
      ...Array.from({ length: 1_000 }, () => ({ type: "progress", charIndex: 2e9, wpm: 1e9 })),
    ];
    for (const frame of frames) socket.send(JSON.stringify(frame));
    // Leaves the service time to work through the frames before the connection is cut without a
    // closing handshake.
    await wait(500);
    socket.terminate();
  }

  async function signInAgain() {
    const account = { email: "mallory@example.com", password: "a long password" };
    const signInAs = () => statusOf("/api/auth/sign-in/email", account, "");
    const isIn = async () => [200, 429].includes(await signInAs());
    return Promise.all(Array.from({ length: 15 }, isIn));
  }

  const stop = work();
  const account = { email: "ada@example.com", password: "a long password" };
  // Ada's own sign-in comes first in the list, so its status is the one taken out. It has to
  // succeed while the five loads run beside it.
  const [status] = await Promise.all([
    statusOf("/api/auth/sign-in/email", account, ""),
    ...[swellTexts(), fileLongRuns(), handInOverlongLog(), floodRace(), signInAgain()],
  ]);
  expect(status).toBe(200);
  expect(await stop()).toBeLessThan(LONGEST_WAIT_MS);
});

test("answers that nobody reads don't fill the memory", async () => {
  const { summary, analysis, sourceText } = typedRun({ ended_at: now });
  const sample = { tSeconds: 1, rawWpm: 60, netWpm: 60, hasError: false };
  // 130,000 samples make an answer so large that it can't vanish into the connection's buffers
  // while nobody reads it.
  const series = Array.from({ length: 130_000 }, () => sample);
  const item = { summary, analysis: { ...analysis, series }, source_text: sourceText };
  expect(await statusOf("/api/sessions/sync", { sessions: [item] })).toBe(200);

  // Answers are collected here but never read, so each stays unfinished until it is destroyed.
  const unread: IncomingMessage[] = [];
  const ask = () =>
    get(`${service.url}/api/sessions/${summary.session_id}`, { headers: { cookie: mallory } })
      .on("response", (answer) => unread.push(answer))
      .on("error", () => {});
  const requests = Array.from({ length: 5 }, ask);
  await vi.waitUntil(() => unread.length > 0);
  await wait(1_000);
  // Five were asked for and just one has begun: the others wait until it is done with.
  expect(unread).toHaveLength(1);
  // Dropping the first answer must free its place, and the next one then begins.
  unread[0]?.destroy();
  await vi.waitUntil(() => unread.length === 2);
  for (const request of requests) request.destroy();
});

test("nobody gets a name that others' lists can't show", async () => {
  const account = { email: "eve@example.com", password: "a long password" };
  // Nothing, blanks, a zero-width space, far too many letters and no string at all: changing a
  // name and signing up must refuse each alike.
  for (const name of ["", "  ", "\u200b", "a".repeat(30_000), null]) {
    expect(await statusOf("/api/auth/update-user", { name })).toBe(400);
    expect(await statusOf("/api/auth/sign-up/email", { ...account, name })).toBe(400);
  }
  // The blanks at both ends and the mark that turns the writing direction are taken out, which
  // leaves "Mal".
  expect(await statusOf("/api/auth/update-user", { name: " Ma\u202el\n" })).toBe(200);
  const me = await fetch(`${service.url}/api/me`, { headers: { cookie: mallory } });
  expect((await me.json()).user.name).toBe("Mal");
});

test("a hundred sockets in a race hold up nobody", async () => {
  const race = { title: "Sprint", textSource: "custom", textBody: "a few words", isPublic: true };
  const { id } = await (await send("/api/throwdowns", race)).json();
  const url = `${service.url.replace("http", "ws")}/api/throwdowns/${id}/ws`;
  const stop = work();
  const sockets = Array.from(
    { length: 100 },
    () => new WebSocket(url, { headers: { cookie: mallory } }),
  );
  let received = 0;
  // Listens before the sockets are open, so that the first messages are counted too.
  for (const socket of sockets) socket.on("message", () => received++);
  await Promise.all(sockets.map((socket) => once(socket, "open")));
  // Each socket flips its state every round, so each message is a real change. Twenty rounds of 32
  // sockets make 640 changes, and passing each on to all 32 would take 20,480 messages; the bound
  // below is 32 * (64 + 50) = 3,648.
  for (let round = 0; round < 20; round++) {
    for (const [index, socket] of sockets.entries()) {
      // The service closes the sockets that are too many, and those can't be sent to any more.
      if (socket.readyState !== WebSocket.OPEN) continue;
      socket.send(JSON.stringify({ type: "ready", ready: (index + round) % 2 === 0 }));
    }
    await wait(20);
  }
  expect(await stop()).toBeLessThan(LONGEST_WAIT_MS);
  expect(sockets.filter(({ readyState }) => readyState === WebSocket.OPEN)).toHaveLength(32);
  // Everybody's entry, and one second's worth of changes, to each of those that may stay.
  expect(received).toBeLessThan(32 * (2 * 32 + 50));
  for (const socket of sockets) socket.terminate();
});

test("nobody fills the others' lists with races", async () => {
  const race = { title: "Sprint", textSource: "custom", textBody: "a few words", isPublic: true };
  const create = () => statusOf("/api/throwdowns", race);
  const answers = await Promise.all(Array.from({ length: 110 }, create));
  // Not an exact number, since mallory has made races in earlier tests that may count as well.
  expect(answers.filter((status) => status === 200).length).toBeLessThanOrEqual(100);
  expect(answers.at(-1)).toBe(429);
  // Ada can still create one, so the limit is each user's own.
  expect(await statusOf("/api/throwdowns", race, ada)).toBe(200);
  // 25 hours later mallory may create races again. The clock stays there for the tests that
  // follow.
  now += 25 * 60 * 60 * 1000;
  expect(await create()).toBe(200);
});

test("sign-ins in masses hold up nobody who is signed in", async () => {
  let answered = 0;
  const guesses = Array.from({ length: 16 }, async (_, index) => {
    const account = { email: `nobody-${index}@example.com`, password: "a guess" };
    expect(await statusOf("/api/auth/sign-in/email", account, "")).toBe(401);
    answered++;
  });
  // Waits for the first refusal, so the rest of the pile is under way when ada asks.
  await Promise.race(guesses);
  const me = await fetch(`${service.url}/api/me`, { headers: { cookie: ada } });
  expect(me.status).toBe(200);
  // Had ada's request stood in line behind the sign-ins, nearly all 16 would be answered by now.
  expect(answered).toBeLessThan(8);
  await Promise.all(guesses);
  // JSON that opens 30,000 lists and closes none. It is turned away for its size with 413.
  const nested = Buffer.from(`{"email":${"[".repeat(30_000)}`);
  expect(await statusOf("/api/auth/sign-in/email", nested, "")).toBe(413);
});

test("passwords can't be guessed at will, and their owner soon gets in again", async () => {
  const signInAs = (email: string, password: string) =>
    statusOf("/api/auth/sign-in/email", { email, password }, "");
  const guesses = Array.from({ length: 20 }, (_, index) =>
    signInAs("ada@example.com", `guess ${index}`),
  );
  const answers = await Promise.all(guesses);
  // Of 20 guesses sent together five are judged, and the other 15 are turned away with 429 without
  // a verdict on the password.
  expect(answers.filter((status) => status === 401)).toHaveLength(5);
  expect(answers.filter((status) => status === 429)).toHaveLength(15);
  expect(await signInAs("mallory@example.com", "a long password")).toBe(200);
  // During the wait even the right password gets 429, and that attempt doesn't make the wait
  // longer. Once the time is up a wrong guess is judged again, and it doubles the next wait: 1, 2,
  // then 4 seconds.
  for (const seconds of [1, 2, 4]) {
    expect(await signInAs("ada@example.com", "a long password")).toBe(429);
    now += seconds * 1000;
    expect(await signInAs("ada@example.com", "wrong")).toBe(401);
  }
  now += 60_000;
  expect(await signInAs("ada@example.com", "a long password")).toBe(200);
  // The success before this cleared the count, so one slip brings no wait and the right password
  // works straight after it.
  expect(await signInAs("ada@example.com", "wrong")).toBe(401);
  expect(await signInAs("ada@example.com", "a long password")).toBe(200);
});

test("sign-in by other companies' accounts is off", async () => {
  const path = "/api/auth/electron/init-oauth-proxy?provider=github&state=a&code_challenge=b";
  expect((await fetch(service.url + path)).status).toBe(404);
});
