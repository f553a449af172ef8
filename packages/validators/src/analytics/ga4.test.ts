/*
 * Holds the event payload to its limits, with exact messages for the number of keys and a bare
 * refusal for the rest.
 */
import { expect, test } from "vitest";
import { issuesOf } from "../testing/issues-of";
import { Ga4EventPayload } from ".";

const event = { name: "run_finished", params: {}, userProperties: {}, timestamp: 1 };
const keys = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`key${index}`, "value"]));

test.each([
  [{ params: keys(25), userProperties: keys(25) }, []],
  [{ params: keys(26) }, ["params: at most 25 parameters"]],
  [{ userProperties: keys(26) }, ["userProperties: at most 25 user properties"]],
])("case %# is held to the relay's limits", (fields, issues) => {
  expect(issuesOf(Ga4EventPayload, { ...event, ...fields })).toEqual(issues);
});

// Each case is one step past a limit: a key of 41 characters, a text of 101, 11 items, a user
// property of 37, a timestamp of 0.
test.each([
  { params: { ["k".repeat(41)]: 1 } },
  { params: { key: "v".repeat(101) } },
  { params: { key: Array.from({ length: 11 }, () => ({ item_id: "x" })) } },
  { userProperties: { key: "v".repeat(37) } },
  { timestamp: 0 },
])("case %# is refused", (fields) => {
  expect(issuesOf(Ga4EventPayload, { ...event, ...fields })).not.toEqual([]);
});
