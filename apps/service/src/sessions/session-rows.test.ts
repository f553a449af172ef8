/*
 * Checks that rows made by toSessionRow read back through toRemoteSummaries unchanged, and that an
 * unreadable row is dropped alone.
 */
import type { RemoteSessionSummary } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { expect, test } from "vitest";
import { toRemoteSummaries, toSessionRow } from "./session-rows";

test("a stored run that is too long to be read hides none of the others", () => {
  const { summary } = typedRun();
  const owner = { userId: "ada", organizationId: null };
  // The middle text_ref is 5,000 characters long, so its row fails the parse and the other two
  // keep their order.
  const rows = ["short", "long ".repeat(1_000), null].map((text_ref) =>
    toSessionRow({ ...summary, text_ref }, owner),
  );
  expect(toRemoteSummaries(rows)).toMatchObject([{ text_ref: "short" }, { text_ref: null }]);
});

test("a run comes back with every field that it was filed with", () => {
  const profile = "school";
  // Required makes the type check demand the optional fields too, so none is left out of the
  // comparison.
  const summary: Required<RemoteSessionSummary> = {
    ...typedRun().summary,
    text_ref: "novel",
    text_hash: "1f3a",
    game_id: "snake",
    drill_type: "drill",
    challenge_id: "week",
    is_baseline: true,
    is_certification_attempt: true,
    organization_id: profile,
  };
  const row = toSessionRow(summary, { userId: "ada", organizationId: profile });
  expect(toRemoteSummaries([row])).toEqual([summary]);
});
