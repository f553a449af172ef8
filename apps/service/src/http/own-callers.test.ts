import { expect, test } from "vitest";
import { isOwnCaller } from "./own-callers";

test.each([
  ["127.0.0.1:4100", undefined, true],
  ["localhost:4100", "http://localhost:4100", true],
  ["127.0.0.1:4100", "quillfield-local:/", true],
  ["127.0.0.1:4100", "http://localhost:3000", false],
  ["127.0.0.1:4100", "null", false],
  // A website's own name, which its owner has made lead to this machine.
  ["example.com:4100", "http://example.com:4100", false],
  ["127.0.0.1.example.com", undefined, false],
  [undefined, undefined, false],
])("a request to %s from a page of %s: %s", (host, origin, isOwn) => {
  expect(isOwnCaller({ host, origin }, "quillfield-local")).toBe(isOwn);
});
