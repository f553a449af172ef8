import { expect, vi } from "vitest";

/** A wait ends with what it waits for: on a busy machine that may take more than a second. */
const PATIENCE_MS = 10_000;

/** What the worker had before its first test: all test files of a worker share one global object. */
const worker = globalThis as typeof globalThis & { ownNames?: Set<PropertyKey> };

if (worker.ownNames) {
  // The files share React, the libraries and the document, but nothing that an earlier one left.
  if (!/\/apps\/service\//.test(expect.getState().testPath ?? "")) vi.resetModules();
  for (const name of Reflect.ownKeys(globalThis)) {
    if (!worker.ownNames.has(name)) Reflect.deleteProperty(globalThis, name);
  }
  if (typeof document !== "undefined") {
    document.head.replaceChildren();
    document.body.replaceChildren();
    for (const root of [document.documentElement, document.body]) {
      for (const name of root.getAttributeNames()) root.removeAttribute(name);
    }
    localStorage.clear();
    sessionStorage.clear();
  }
} else {
  const { waitFor, waitUntil } = vi;
  vi.waitFor = (check, options) => waitFor(check, withPatience(options));
  vi.waitUntil = (check, options) => waitUntil(check, withPatience(options));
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
  worker.ownNames = new Set([...Reflect.ownKeys(globalThis), "ownNames"]);
}

function withPatience(options: Parameters<typeof vi.waitFor>[1]) {
  return typeof options === "number" ? options : { timeout: PATIENCE_MS, ...options };
}
