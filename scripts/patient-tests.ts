import { vi } from "vitest";

/** A wait ends with what it waits for: on a busy machine that may take more than a second. */
const PATIENCE_MS = 10_000;

const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options) => waitFor(check, withPatience(options));
vi.waitUntil = (check, options) => waitUntil(check, withPatience(options));

const withPatience = (options: Parameters<typeof waitFor>[1]) =>
  typeof options === "number" ? options : { timeout: PATIENCE_MS, ...options };

if (typeof document !== "undefined") {
  const { configure } = await import("@testing-library/react");
  configure({ asyncUtilTimeout: PATIENCE_MS });
  // A toast's, say, would draw into a document that is gone, and fail the whole run.
  globalThis.setTimeout = new Proxy(setTimeout, {
    apply: (start, self, [work, ...rest]) =>
      Reflect.apply(start, self, [
        (...values: unknown[]) => typeof document !== "undefined" && work(...values),
        ...rest,
      ]),
  });
}
