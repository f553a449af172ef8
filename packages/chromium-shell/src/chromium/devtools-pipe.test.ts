/*
 * Stands in for the browser with in-memory streams and checks that two messages reach it whole and
 * in the order sent.
 */
import { PassThrough } from "node:stream";
import { setImmediate as nextTurn } from "node:timers/promises";
import { expect, test } from "vitest";
import { createDevtoolsPipe } from "./devtools-pipe";

test("a body that came in pieces of any length goes out whole, and what is sent meanwhile after it", async () => {
  // Takes in a few characters at a time, as a busy browser does.
  const input = new PassThrough({ highWaterMark: 4, encoding: "utf8" });
  const { browser } = createDevtoolsPipe(input, new PassThrough());
  const body = new ReadableStream({
    start(stream) {
      // Base64 takes three bytes at a time: "a" alone gives no text yet and joins the next piece.
      for (const piece of ["a", " whole", " game's ", "file"]) stream.enqueue(Buffer.from(piece));
      stream.close();
    },
  });
  browser.fulfill({ requestId: "1", responseCode: 200 }, body).catch(() => {});
  // The answer is queued only once its body is read; without these turns the command would go
  // first.
  for (let turn = 0; turn < 5; turn += 1) await nextTurn();
  browser.send("Browser.getVersion");

  let received = "";
  for await (const text of input) {
    received += text;
    // Two NULs make three parts, the last one empty.
    if (received.split("\0").length > 2) break;
  }
  const [answer = "", next = ""] = received.split("\0");
  const { method, params } = JSON.parse(answer);
  expect([method, params.requestId]).toEqual(["Fetch.fulfillRequest", "1"]);
  expect(Buffer.from(params.body, "base64").toString()).toBe("a whole game's file");
  expect(JSON.parse(next).method).toBe("Browser.getVersion");
});
