/*
 * Checks how downloads fail: `signedFetch` talks to a service started for each test, and the
 * client must turn refusals, broken bodies and oversized answers into null. The byte reader and
 * the path builder beneath it are tested directly, without a service.
 */
import { describe, expect, test, vi } from "vitest";
import { startService } from "../../../test/service";
import { createApiClient, MAX_BUNDLE_DOWNLOAD_BYTES } from "./api-client";
import { apiPath } from "./api-path";
import { readBytes } from "./read-bytes";

describe("createApiClient", () => {
  test("apiGet answers null to a refusal, a body that is no JSON and a service that is gone", async () => {
    const log = vi.spyOn(console, "error").mockReturnValue();
    const { signedFetch, server } = await startService({
      "GET /record": { json: { a: 1 } },
      "GET /refused": { status: 401 },
      "GET /text": { bytes: Buffer.from("<html>") },
    });
    const { apiGet } = createApiClient(signedFetch);
    expect(await apiGet("/record")).toEqual({ a: 1 });
    expect(await apiGet("/refused")).toBeNull();
    // A refusal comes back as a response that isn't ok, so it gives null without a throw; only
    // what lands in the `catch` is logged.
    expect(log).not.toHaveBeenCalled();
    expect(await apiGet("/text")).toBeNull();
    server.closeAllConnections();
    server.close();
    expect(await apiGet("/record")).toBeNull();
    expect(log.mock.calls.map(([message]) => message)).toEqual([
      "[ipc] apiGet /text failed",
      "[ipc] apiGet /record failed",
    ]);
  });

  test("apiGetBytes refuses a declared length beyond the limit", async () => {
    const log = vi.spyOn(console, "error").mockReturnValue();
    const tooLong = MAX_BUNDLE_DOWNLOAD_BYTES + 1;
    // `/large` declares one byte more than the limit but sends a single byte and never ends, so a
    // reader that waited for the whole body would hang here.
    const { signedFetch } = await startService({
      "GET /small": { bytes: new Uint8Array([1, 2]) },
      "GET /large": (_request, response) =>
        void response.writeHead(200, { "content-length": tooLong }).write("1"),
    });
    const { apiGetBytes } = createApiClient(signedFetch);
    expect(await apiGetBytes("/small")).toEqual(new Uint8Array([1, 2]));
    expect(await apiGetBytes("/large")).toBeNull();
    expect(log).toHaveBeenCalledWith(
      `[ipc] apiGetBytes /large refused: ${tooLong} bytes exceeds cap`,
    );
  });
});

test("readBytes stops at the limit when no length is declared", async () => {
  // Each pull adds 10 bytes and the stream never closes: with a limit of 25, the third chunk makes
  // 30 and has to end the reading.
  const endless = () =>
    new ReadableStream({ pull: (stream) => stream.enqueue(new Uint8Array(10)) });
  expect(await readBytes(new Response(endless()), 25)).toBeNull();
  // The limit itself still fits.
  expect(await readBytes(new Response(new Uint8Array(25)), 25)).toHaveLength(25);
});

test("apiPath keeps each value within its segment", () => {
  expect(apiPath`/api/games/${"a/b?c"}/bundle`).toBe("/api/games/a%2Fb%3Fc/bundle");
  // The last value is half a surrogate pair, which has no UTF-8 form to encode.
  for (const value of ["", ".", "..", "\ud83d"]) expect(() => apiPath`/api/${value}/x`).toThrow();
});
