/*
 * Checks the presence feature from single frames up to a live connection. The parsing and cookie
 * tests need no socket. The last one runs against a local server and changes the session behind
 * the client's back, so it depends on real timers and polls for each effect.
 */
import type { PresenceMessagePayload } from "@quillfield/validators/presence";
import { describe, expect, onTestFinished, test, vi } from "vitest";
import { startSocketServer } from "../../../test/socket-server";
import { parsePresenceServerMessage } from "./parse-presence-message";
import { createPresenceSync } from "./presence-socket";
import { sessionIdentity } from "./session-identity";

/**
 * Holds just the required fields. The fraction shows that createdAt need not be a whole number.
 */
const notice = { id: "1", kind: "race", level: "info", title: "Soon", createdAt: 1.5 };
const race = { kind: "open_throwdown", throwdownId: "r" };

describe("parsePresenceServerMessage", () => {
  // Unknown fields are dropped, but one id of the wrong type makes the whole roster null.
  test.each([
    [
      { type: "roster", online: ["a", "b"], extra: 1 },
      { type: "roster", online: ["a", "b"] },
    ],
    [{ type: "roster", online: ["a", 1] }, null],
    [{ type: "patch", userId: "a", online: "yes" }, null],
    [{ type: "other" }, null],
    [null, null],
  ])("%j", (frame, message) => {
    expect(parsePresenceServerMessage(JSON.stringify(frame))).toEqual(message);
  });

  // A body that isn't text is left out and the notice survives, whereas a wrong level, an empty
  // title or an unknown action refuses it. The title of 300 characters passes uncut.
  test.each([
    [notice, notice],
    [
      { ...notice, body: 7, data: { a: 1 } },
      { ...notice, data: { a: 1 } },
    ],
    [
      { ...notice, title: "x".repeat(300), action: race },
      { ...notice, title: "x".repeat(300), action: race },
    ],
    [{ ...notice, level: "loud" }, null],
    [{ ...notice, title: "" }, null],
    [{ ...notice, action: { kind: "open_url", url: "http://example.com" } }, null],
    [{ ...notice, action: { ...race, throwdownId: "" } }, null],
  ])("the notice %j", (notification, expected) => {
    const text = JSON.stringify({ type: "notification", notification });
    const parsed = parsePresenceServerMessage(text);
    expect(parsed).toEqual(expected && { type: "notification", notification: expected });
  });
});

test("a session is known by its token", () => {
  // "flag" has no equals sign and is skipped. The name needs only the right ending, the first
  // match wins, and the value keeps its own "=".
  const cookie = "a=1; flag; quillfield.session_token =  abc=.d ; other_session_token=2";
  expect([cookie, "a=1", ""].map(sessionIdentity)).toEqual(["abc=.d", undefined, undefined]);
});

test("the socket follows the session, also when nobody signed in or out", async () => {
  const { url, sockets } = await startSocketServer();
  const session = { cookie: "session_token=ada" };
  const frames: PresenceMessagePayload[] = [];
  const presence = createPresenceSync({
    url,
    // Reads the session anew at each call, so the change of cookie below reaches the client.
    getHeaders: () => ({ ...session }),
    onFrame: (frame) => void frames.push(frame),
    pingMs: 100,
  });
  // Also runs after a failed expectation, so the client doesn't go on reconnecting.
  onTestFinished(presence.close);
  presence.start();
  await vi.waitFor(() => expect(sockets).toHaveLength(1));
  const pings = vi.fn();
  sockets[0]?.socket.on("message", (text) => pings(String(text)));
  await vi.waitFor(() => expect(pings).toHaveBeenCalledWith('{"type":"ping"}'));

  // Nothing calls rebind here: the next ping, due within 100 ms, finds another identity and
  // reconnects.
  session.cookie = "session_token=ben";
  await vi.waitFor(() => expect(sockets.at(-1)?.cookie).toBe("session_token=ben"));
  sockets[0]?.socket.send('{"type":"roster","online":["old"]}');
  await vi.waitFor(() => {
    // A busy machine may answer a ping so late that the socket is opened once more.
    sockets.at(-1)?.socket.send('{"type":"roster","online":["new"]}');
    expect(frames).toContainEqual({ type: "roster", online: ["new"] });
  });
  // Checked after a new frame has arrived, which gives the old one, sent earlier, time to show up.
  expect(frames).not.toContainEqual({ type: "roster", online: ["old"] });
});
