/*
 * Checks that empty and false values leave no trace in the query, and that its order doesn't
 * depend on the caller's.
 */
import { expect, test } from "vitest";
import { feedQuery } from "./feed-query";

test.each([
  [{}, ""],
  [{ q: "", cursor: "" }, ""],
  [{ includeExpired: false }, ""],
  [
    { limit: 5, includeExpired: true, cursor: "c", q: "a b", scope: "standalone" },
    "?scope=standalone&q=a+b&cursor=c&includeExpired=true&limit=5",
  ],
])("%j is asked for by %j", (asked, query) => {
  expect(feedQuery(asked)).toBe(query);
});
