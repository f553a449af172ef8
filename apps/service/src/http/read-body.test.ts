/*
 * Checks that the time limit on a body counts from the last chunk and not from the start. Both
 * bodies share one fake clock.
 */
import type { IncomingMessage } from "node:http";
import { PassThrough } from "node:stream";
import { expect, test, vi } from "vitest";
import { readBody } from "./read-body";

test("a slow body is read to its end, and one that stops coming is given up", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  try {
    const start = () => {
      const message = new PassThrough();
      return { message, body: readBody(message as unknown as IncomingMessage, 100) };
    };
    const [slow, stalled] = [start(), start()];
    const refusal = expect(stalled.body).rejects.toMatchObject({ status: 408 });
    for (const part of ["a", "b", "c"]) {
      slow.message.write(part);
      // Immediates stay real: the reader must take the chunk and restart its timer before the
      // clock moves. Three steps of 10 s outlast the 15 s limit, which only the stalled body
      // reaches.
      await new Promise(setImmediate);
      vi.advanceTimersByTime(10_000);
    }
    slow.message.end();
    expect((await slow.body).toString()).toBe("abc");
    await refusal;
  } finally {
    vi.useRealTimers();
  }
});
