/*
 * Sends requests through the signed fetch to a test service and looks at what arrived there:
 * headers, body types, redirects and repeats. A second group sets the time limit to one second and
 * uses routes that answer slowly, partly or not at all. The last test covers the address of a
 * socket.
 */
import { setTimeout as wait } from "node:timers/promises";
import { describe, expect, test } from "vitest";
import { type Handler, startService } from "../../../test/service";
import { createSignedFetch, socketUrl } from "./signed-fetch";

describe("createSignedFetch", () => {
  test("replaces the caller's fixed headers and passes on the others", async () => {
    const { identity, requests } = await startService();
    const signedFetch = createSignedFetch({
      ...identity,
      accessHeaders: { "CF-Access-Client-Id": "id" },
    });
    // The forged values are spelled in another case than the service reports them, so a fixed
    // header must replace its namesake whatever the case.
    await signedFetch("/api/x", {
      headers: { Cookie: "forged", "Electron-Origin": "forged", "if-none-match": "tag" },
    });
    expect(requests[0]?.headers).toMatchObject({
      cookie: "session=1",
      "electron-origin": "quillfield-test:/",
      accept: "application/json",
      "if-none-match": "tag",
      "cf-access-client-id": "id",
    });
    // Without a body there is no type to name.
    expect(requests[0]?.headers).not.toHaveProperty("content-type");
  });

  test.each([
    ["{}", "application/json"],
    [new Uint8Array([1]), "application/gzip"],
  ])("names the type of its body", async (body, type) => {
    const { signedFetch, requests } = await startService();
    await signedFetch("/api/x", { method: "POST", body });
    expect(requests[0]?.headers["content-type"]).toBe(type);
  });

  test("doesn't follow a redirect to another host", async () => {
    const elsewhere = await startService();
    const { signedFetch } = await startService({
      "GET /api/x": (_request, response) =>
        response.writeHead(302, { location: elsewhere.identity.apiBaseUrl }).end(),
    });
    // The caller gets the redirect itself, and the other host sees no request that could carry the
    // session cookie.
    expect((await signedFetch("/api/x")).status).toBe(302);
    expect(elsewhere.requests).toEqual([]);
  });

  test("reads once more when the connection was closed, and writes nothing twice", async () => {
    let closed = 0;
    const closeFirst: Handler = (request, response) => {
      // Both routes share the counter, so requests one and three are cut off. The GET fails, is
      // repeated and succeeds as the second; the POST is the third. Were it sent again, the fourth
      // would be answered and the call wouldn't reject.
      if (closed++ % 2 === 0) request.socket.destroy();
      else response.end("{}");
    };
    const { signedFetch, routes } = await startService({
      "GET /api/x": closeFirst,
      "POST /api/x": closeFirst,
    });
    expect((await signedFetch("/api/x")).ok).toBe(true);
    await expect(signedFetch("/api/x", { method: "POST", body: "{}" })).rejects.toThrow();
    expect(routes()).toEqual(["GET /api/x", "GET /api/x", "POST /api/x"]);
  });

  describe("with a second of patience", () => {
    /** Sends ten bytes, one every 150 ms. */
    const slowly = (type: string) =>
      startService({
        "GET /slow": async (_request, response) => {
          response.writeHead(200, { "content-type": type });
          // Ten bytes at 150 ms take about 1.5 s: longer than the limit as a whole, though no
          // single gap comes near it.
          for (let sent = 0; sent < 10; sent++) {
            response.write("1");
            await wait(150);
          }
          response.end();
        },
        "GET /silent": () => {},
        "GET /stalled": (_request, response) => void response.writeHead(200).write("1"),
      });

    test("waits for bytes that keep coming", async () => {
      const { identity } = await slowly("application/octet-stream");
      // This type isn't JSON, so each byte starts the second anew.
      const response = await createSignedFetch(identity, 1_000)("/slow");
      expect(await response.text()).toBe("1111111111");
    });

    test("lets a body go that nobody reads", async () => {
      const { identity } = await slowly("application/json");
      const response = await createSignedFetch(identity, 1_000)("/stalled");
      // Outlasts the limit while the body lies unread. The abort that follows must not surface as
      // an unhandled rejection, which would fail the run.
      await wait(1_100);
      expect(response.ok).toBe(true);
    });

    test("gives up on a slow record, a stalled body and a silent service", async () => {
      const { identity } = await slowly("application/json");
      const signedFetch = createSignedFetch(identity, 1_000);
      // Reading the body belongs to the attempt: the slow and the stalled route send their headers
      // in time and fail only afterwards.
      const readAll = async (path: string) => (await signedFetch(path)).text();
      // Side by side, the three share one wait of about a second.
      await Promise.all(
        ["/slow", "/stalled", "/silent"].map((path) =>
          expect(readAll(path)).rejects.toThrow("within 1000 ms"),
        ),
      );
    });
  });
});

// The scheme follows the service's: https gives wss, http gives ws, and host and port stay.
test("a socket is as encrypted as the service", () => {
  expect(socketUrl("/api/ws", "https://api.test")).toBe("wss://api.test/api/ws");
  expect(socketUrl("/api/ws", "http://127.0.0.1:1")).toBe("ws://127.0.0.1:1/api/ws");
});
