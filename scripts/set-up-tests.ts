import { CompressionStream, DecompressionStream } from "node:stream/web";
import { afterAll, vi } from "vitest";

/** A wait ends with what it waits for: on a busy machine that may take more than a second. */
const PATIENCE_MS = 30_000;

const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options) => waitFor(check, withPatience(options));
vi.waitUntil = (check, options) => waitUntil(check, withPatience(options));

const withPatience = (options: Parameters<typeof waitFor>[1]) =>
  typeof options === "number" ? options : { timeout: PATIENCE_MS, ...options };

if (typeof document !== "undefined") {
  // A page has them, and the imitation of one doesn't.
  Object.assign(globalThis, { CompressionStream, DecompressionStream });
  const { cleanup, configure } = await import("@testing-library/react");
  configure({ asyncUtilTimeout: PATIENCE_MS });
  let isOver = false;
  // What a screen left open still loads would fail once the file's modules are gone.
  afterAll(async () => {
    isOver = true;
    cleanup();
    await vi.dynamicImportSettled();
  });
  // A toast's, say, would draw into a document that is gone, and fail the whole run.
  globalThis.setTimeout = new Proxy(setTimeout, {
    apply: (start, self, [work, ...rest]) =>
      Reflect.apply(start, self, [(...values: unknown[]) => !isOver && work(...values), ...rest]),
  });
}
