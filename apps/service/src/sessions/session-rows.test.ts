import { typedRun } from "@quillfield/validators/testing";
import { expect, test } from "vitest";
import { toRemoteSummaries, toSessionRow } from "./session-rows";

test("a stored run that is too long to be read hides none of the others", () => {
  const { summary } = typedRun();
  const owner = { userId: "ada", organizationId: null };
  const rows = ["short", "long ".repeat(1_000), null].map((text_ref) =>
    toSessionRow({ ...summary, text_ref }, owner),
  );
  expect(toRemoteSummaries(rows)).toMatchObject([{ text_ref: "short" }, { text_ref: null }]);
});
