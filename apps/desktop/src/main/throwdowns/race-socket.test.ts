/*
 * Runs the sync against a real local socket server, so that both ends can be watched. What it
 * passes on collects in `frames`, and what it sends is heard on the sockets that the server took
 * in. A test picks those sockets by index, in order of arrival: a higher index is a reconnect or a
 * new `connect`. State frames sent from the server's end set off the resending of whatever was
 * held back.
 */
import { setTimeout as wait } from "node:timers/promises";
import type { ThrowdownServerMessage } from "@quillfield/validators/throwdowns";
import { expect, onTestFinished, test, vi } from "vitest";
import { startSocketServer } from "../../../test/socket-server";
import { createThrowdownSync } from "./race-socket";

/**
 * Polls more often than the 300 ms set for the first retry, so a check can still catch the gap
 * while the socket is down.
 */
const waitFor = (check: () => void) => vi.waitFor(check, { interval: 20 });

const you = {
  userId: "ada",
  displayName: "Ada",
  ready: true,
  connected: true,
  charIndex: 0,
  wpm: 0,
  accuracy: null,
  bestWpm: 0,
  bestAccuracy: null,
};
/**
 * The two arguments are what the room claims to have counted. A held attempt 1 goes out again on
 * `state(0)`, since 0 < 1, but not on `state(1)`.
 */
const state = (attemptsUsed: number, done = false) => ({
  type: "state",
  status: "racing",
  hostId: "ada",
  maxPlayers: 2,
  attempts: 3,
  players: [],
  serverNow: 1,
  startBehaviour: "manual",
  startPolicy: null,
  scheduledStartAt: null,
  waitingRetryAt: null,
  you: { ...you, attemptsUsed, done },
  startedAt: 1,
  textBody: "text",
});

async function setUp() {
  const { url, sockets } = await startSocketServer();
  const frames: ThrowdownServerMessage[] = [];
  const race = createThrowdownSync({
    wsUrl: (throwdownId) => `${url}/${throwdownId}`,
    getHeaders: () => ({ cookie: "ada" }),
    onFrame: (frame) => void frames.push(frame),
    firstRetryMs: 300,
  });
  // Without this a dropped socket would go on retrying after its test.
  onTestFinished(race.close);
  const socketAt = async (index: number) => {
    await waitFor(() => expect(sockets.length).toBeGreaterThan(index));
    return sockets[index]?.socket as NonNullable<(typeof sockets)[number]>["socket"];
  };
  return { race, frames, socketAt };
}

test("is in one race at a time, and passes on what makes sense", async () => {
  const { race, frames, socketAt } = await setUp();
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  race.connect("a");
  const first = await socketAt(0);
  race.connect("b");
  const second = await socketAt(1);
  // Comes from the room already left, so it must not turn up in `frames`; the `disconnect("a")`
  // after it must leave "b" alone.
  first.send('{"type":"player_done","userId":"a"}');
  race.disconnect("a");
  // Broken JSON is dropped without a warning, the next two are warned about, and the last passes
  // without its unknown key `x`.
  for (const text of ["{", "[]", '{"type":"news"}', '{"type":"player_done","userId":"b","x":1}']) {
    second.send(text);
  }
  await waitFor(() => expect(frames).toEqual([{ type: "player_done", userId: "b" }]));
  expect(warn.mock.calls.map(([text]) => String(text).split(" frame ")[1])).toEqual([
    "<no type>",
    "news",
  ]);
  expect([race.send("a", { type: "start" }), race.send("b", { type: "start" })]).toEqual([
    false,
    true,
  ]);
});

test("reports a finished attempt again until the room has counted it", async () => {
  const { race, frames, socketAt } = await setUp();
  const finish = { type: "finish", attempt: 1, wpm: 60, accuracy: 98 } as const;
  race.connect("a");
  const first = await socketAt(0);
  first.send(JSON.stringify(state(0)));
  await waitFor(() => expect(frames).toHaveLength(1));
  first.terminate();
  // Waits until the client has noticed the loss. A `ready` that fails isn't kept, so these tries
  // add nothing to what is resent.
  await waitFor(() => expect(race.send("a", { type: "ready", ready: true })).toBe(false));
  // Held because the socket is down. The next one has the same number but scores 40 × 98 = 3920
  // against 60 × 98 = 5880, so this one stays.
  race.send("a", finish);
  // Typed once more before the room had counted the first.
  race.send("a", { ...finish, wpm: 40 });
  race.send("a", { type: "done" });

  const second = await socketAt(1);
  const resent: unknown[] = [];
  second.on("message", (text) => resent.push(JSON.parse(String(text))));
  second.send(JSON.stringify(state(0)));
  await waitFor(() => expect(resent).toEqual([finish, { type: "done" }]));
  second.terminate();

  const third = await socketAt(2);
  const heard = vi.fn();
  third.on("message", heard);
  // Counts attempt 1, which clears both the held finish and the done mark. The `state(0)` that
  // follows would bring them out again if either were still there.
  third.send(JSON.stringify(state(1, true)));
  third.send(JSON.stringify(state(0)));
  await waitFor(() => expect(frames).toHaveLength(4));
  // Gives a message sent by mistake the time to arrive before its absence is checked.
  await wait(50);
  expect(heard).not.toHaveBeenCalled();
});

test.each([
  ["the same race, as a page that is loaded again does", "a", ["finish", "done", "start"]],
  ["another race", "b", ["start"]],
])("what waits for a room goes to that room alone on entering %s", async (_what, id, expected) => {
  const { race, frames, socketAt } = await setUp();
  race.connect("a");
  const first = await socketAt(0);
  // It takes everything and hears nothing, as a connection that has died unnoticed.
  first.pause();
  race.send("a", { type: "finish", attempt: 1, wpm: 60, accuracy: 98 });
  race.send("a", { type: "done" });
  race.connect(id);

  const second = await socketAt(1);
  const heard: string[] = [];
  second.on("message", (text) => heard.push(JSON.parse(String(text)).type));
  second.send(JSON.stringify(state(0)));
  // The frame is passed on after the catching up, so by now anything held has been sent and
  // `start` must come last.
  await waitFor(() => expect(frames).toHaveLength(1));
  race.send(id, { type: "start" });
  await waitFor(() => expect(heard).toContain("start"));
  expect(heard).toEqual(expected);
});

test("tells a room that it couldn't reach of the racer's leaving, and then lets go", async () => {
  const { race, frames, socketAt } = await setUp();
  race.connect("a");
  const first = await socketAt(0);
  first.send(JSON.stringify(state(0)));
  await waitFor(() => expect(frames).toHaveLength(1));
  first.terminate();
  // May run several times; the first failure starts the farewell, and later ones keep its timer.
  await waitFor(() => expect(race.send("a", { type: "leave" })).toBe(false));
  // Must not close the connection: the farewell is pending, and the room has yet to be told.
  race.disconnect("a");

  const second = await socketAt(1);
  const heard: unknown[] = [];
  const closed = vi.fn();
  second.on("message", (text) => heard.push(JSON.parse(String(text)))).on("close", closed);
  second.send(JSON.stringify(state(0)));
  await waitFor(() => expect(closed).toHaveBeenCalledOnce());
  expect(heard).toEqual([{ type: "leave" }]);
  // The second room state only triggers the `leave`; a page that has left doesn't get it.
  expect(frames).toHaveLength(1);
});
