/*
 * Tests how hub frames become news and how the hub behaves when its connection or user changes.
 * The connection tests use a real local socket server with a 20 ms first retry; the signed-out
 * test uses fake timers to check the growing waits without spending them.
 */
import { afterEach, describe, expect, onTestFinished, test, vi } from "vitest";
import { startSocketServer } from "../../../test/socket-server";
import { createAccountHub } from "./account-hub";
import { type AccountNews, routeHubMessage } from "./route-hub-message";

describe("routeHubMessage", () => {
  // Unknown preference keys are stripped and the rest is kept, but a known key of the wrong type
  // makes the whole frame null.
  test.each([
    [{ type: "account", data: {} }, { kind: "account" }],
    [{ type: "roadmap", data: {} }, { kind: "roadmap" }],
    [{ type: "other", data: {} }, null],
    [{ type: "account", data: [] }, null],
    [
      { type: "preferences", data: { theme: "forest", unknown: 1 } },
      { kind: "preferences", preferences: { theme: "forest" } },
    ],
    [{ type: "preferences", data: { theme: 1 } }, null],
  ])("%j", (frame, news) => {
    expect(routeHubMessage(JSON.stringify(frame))).toEqual(news);
  });

  test("ignores what is no JSON", () => {
    expect(routeHubMessage("{")).toBeNull();
  });
});

const { waitFor } = vi;

describe("createAccountHub", () => {
  // The hub asks for headers through a function that copies session, so a test switches users by
  // changing session.cookie and calling rebind.
  async function startHub(cookie: string) {
    const { url, sockets } = await startSocketServer();
    const news: AccountNews[] = [];
    const session = { cookie };
    const hub = createAccountHub({
      url,
      getHeaders: () => ({ ...session }),
      onNews: (item) => news.push(item),
      firstRetryMs: 20,
    });
    onTestFinished(() => hub.close());
    hub.start();
    return { hub, sockets, news, session };
  }

  test("reports news and comes back after the service drops it", async () => {
    const { sockets, news } = await startHub("ada");
    await waitFor(() => expect(sockets).toHaveLength(1));
    sockets[0]?.socket.send('{"type":"account","data":{}}');
    await waitFor(() => expect(news).toEqual([{ kind: "account" }]));
    sockets[0]?.socket.terminate();
    // What came meanwhile is lost, so the page has to read the account again.
    await waitFor(() => expect(news).toEqual([{ kind: "account" }, { kind: "account" }]));
    // The second account item came from the reconnect itself and not from a frame, as nothing was
    // sent on the new socket.
    expect(sockets).toHaveLength(2);
  });

  test("leaves the former user's socket when another signs in", async () => {
    const { hub, sockets, news, session } = await startHub("ada");
    await waitFor(() => expect(sockets).toHaveLength(1));
    session.cookie = "";
    hub.rebind();
    // Sent on the socket that was just left, so it must not reach the news.
    sockets[0]?.socket.send('{"type":"account","data":{}}');
    // 3 is CLOSED in the WebSocket standard.
    await waitFor(() => expect(sockets[0]?.socket.readyState).toBe(3));
    session.cookie = "ben";
    hub.rebind();
    await waitFor(() => expect(sockets.map(({ cookie }) => cookie)).toEqual(["ada", "ben"]));
    // Covers both the late frame on Ada's socket and the connect as Ben, which must not report
    // missed news.
    expect(news).toEqual([]);
  });

  describe("signed out", () => {
    // The other tests wait for real sockets, so fake timers must not outlive this one.
    afterEach(() => void vi.useRealTimers());

    test("asks for a cookie less and less often, and opens no socket", () => {
      vi.useFakeTimers();
      const attempts: number[] = [];
      const start = Date.now();
      const hub = createAccountHub({
        url: "ws://127.0.0.1:1",
        getHeaders: () => {
          attempts.push((Date.now() - start) / 1_000);
          return { cookie: "" };
        },
        onNews: () => {},
      });
      hub.start();
      vi.advanceTimersByTime(1_000_000);
      hub.close();
      // Seconds since the start. The waits double from 5 to 160 and then stay at the limit of 300:
      // 155 + 160 = 315, 315 + 300 = 615. The next would be at 1,215, after the 1,000 seconds
      // played here.
      expect(attempts).toEqual([0, 5, 15, 35, 75, 155, 315, 615, 915]);
    });
  });
});
