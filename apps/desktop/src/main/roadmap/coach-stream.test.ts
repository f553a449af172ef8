/*
 * Runs the coach stream against a local socket server and checks what it pushes, which paths it
 * asks for and how many connections it opens. Pushes and paths are collected in arrays that setUp
 * shares with the test. Sending waits for at least one new push, so a frame that should be ignored
 * goes out together with one that isn't, or directly through the socket.
 */
import type { RoadmapCoachDelta } from "@quillfield/validators/roadmap";
import { expect, onTestFinished, test, vi } from "vitest";
import { startSocketServer } from "../../../test/socket-server";
import { createCoachStream, MAX_STREAM_CHARS } from "./coach-stream";

async function setUp() {
  const { url, sockets } = await startSocketServer();
  const pushed: RoadmapCoachDelta[] = [];
  // getHeaders returns this same object, so a test can sign the user out later by emptying the
  // cookie.
  const session = { cookie: "ada" };
  const paths: string[] = [];
  const coach = createCoachStream({
    socketUrl: (path) => {
      paths.push(path);
      return url + path;
    },
    getHeaders: () => session,
    push: (delta) => pushed.push(delta),
  });
  onTestFinished(coach.stopCoachStream);
  const opened = (count: number) => vi.waitFor(() => expect(sockets).toHaveLength(count));
  const send = async (...frames: object[]) => {
    // Counted before sending, or a quick push could be missed and the wait would never end well.
    const before = pushed.length;
    for (const frame of frames) sockets.at(-1)?.socket.send(JSON.stringify(frame));
    await vi.waitFor(() => expect(pushed.length).toBeGreaterThan(before));
  };
  return { coach, session, sockets, pushed, paths, opened, send };
}

test("pushes the whole text at every frame that says something", async () => {
  const { coach, pushed, paths, opened, send, sockets } = await setUp();
  coach.startCoachStream("a/b");
  // The same attempt is already being followed, so this opens no second socket and asks for no
  // second path.
  coach.startCoachStream("a/b");
  await opened(1);
  expect(paths).toEqual(["/api/roadmap/attempts/a%2Fb/coach/ws"]);
  // Broken JSON pushes nothing, so send would wait for it in vain.
  sockets[0]?.socket.send("{");
  await send({ type: "other" }, { type: "snapshot", text: "One", done: false });
  await send({ type: "delta", delta: " two" });
  await send({ type: "done" });
  await send({ type: "reset" });
  await send({ type: "snapshot", text: "Again", done: true });
  expect(pushed).toEqual([
    { text: "One", done: false },
    { text: "One two", done: false },
    { text: "One two", done: true },
    { text: "", done: false },
    { text: "Again", done: true },
  ]);
});

test("grows beyond its limit by one delta at most", async () => {
  const { coach, pushed, opened, send } = await setUp();
  coach.startCoachStream("a");
  await opened(1);
  await send({ type: "snapshot", text: "x".repeat(MAX_STREAM_CHARS + 9), done: false });
  await send({ type: "delta", delta: "0123456789" });
  await send({ type: "delta", delta: "too much" }, { type: "done" });
  // The snapshot is cut to the limit, 0 over. The text isn't beyond the limit yet, so the delta of
  // 10 is taken whole. The next delta is ignored, and done pushes the same text, still 10 over.
  expect(pushed.map(({ text }) => text.length - MAX_STREAM_CHARS)).toEqual([0, 10, 10]);
});

test("follows one attempt, and starts afresh when it is asked again", async () => {
  const { coach, session, sockets, pushed, opened, send } = await setUp();
  coach.startCoachStream("a");
  await opened(1);
  await send({ type: "delta", delta: "of a" });
  coach.startCoachStream("b");
  await opened(2);
  // Comes from the attempt that was left, and must not mix with the text of b.
  sockets[0]?.socket.send('{"type":"delta","delta":"late"}');
  await send({ type: "delta", delta: "of b" });
  expect(pushed.map(({ text }) => text)).toEqual(["of a", "of b"]);

  sockets[1]?.socket.terminate();
  await vi.waitFor(() => {
    // Ignored until the stream has noticed that its socket closed, hence the repeated tries. Once
    // one takes effect, the later ones are ignored again and no fourth socket opens.
    coach.startCoachStream("b");
    expect(sockets).toHaveLength(3);
  });
  await send({ type: "delta", delta: "new" });
  // The text begins empty again: "new", and not "of bnew".
  expect(pushed.at(-1)).toEqual({ text: "new", done: false });

  coach.stopCoachStream();
  session.cookie = "";
  coach.startCoachStream("c");
  // State 3 is closed. The old stream ends even though the new one can't start without a cookie,
  // and the count stays at three.
  await vi.waitFor(() => expect(sockets[2]?.socket.readyState).toBe(3));
  expect(sockets).toHaveLength(3);
});
