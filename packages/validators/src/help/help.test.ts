import { expect, test } from "vitest";
import { issuesOf } from "../testing/issues-of";
import { formatVideoDuration, HelpDocMeta, HelpVideoUrl } from ".";

const HTTPS = "The link must start with https://";
const CREDENTIALS = "Remove the username and password from the link";
const SPACE = "The link has a space or line break in it — paste it again without one";

test.each([
  ["https://example.com/watch?v=a@b", []],
  ["HTTPS://example.com", [HTTPS]],
  ["http://example.com", [HTTPS]],
  ["https://user:secret@example.com", [CREDENTIALS]],
  ["https://example.com/a\tb", [SPACE]],
  ["https://example.com/ ", [SPACE]],
  ["https://example.com/a\u00a0b", [SPACE]],
  ["https://me@example.com/a\nb", [CREDENTIALS, SPACE]],
])("the video link %j is refused for %j", (link, issues) => {
  expect(issuesOf(HelpVideoUrl, link)).toEqual(issues);
});

test.each([
  [42, "0:42"],
  [222, "3:42"],
  [3599, "59:59"],
  [3600, "1:00:00"],
  [90_061, "25:01:01"],
  [0, null],
  [3.5, null],
  [null, null],
])("a video of %s seconds shows %s", (seconds, badge) => {
  expect(formatVideoDuration(seconds)).toBe(badge);
});

test("a document's front matter is checked whole", () => {
  const meta = {
    slug: "sign-in",
    title: " Sign in ",
    summary: "How to sign in",
    category: "getting-started",
    version: "1.4",
    updatedAt: "2028-02-29",
    minAppVersion: "0.1.0",
  };
  expect(HelpDocMeta.parse(meta)).toMatchObject({ title: "Sign in", related: [], faq: false });
  expect(issuesOf(HelpDocMeta, { ...meta, version: "1.4.0", faq: true })).toEqual([
    "version: Use a MAJOR.MINOR version, e.g. 1.4",
    "faqOrder: A doc with faq: true needs a faqOrder — the accordion is an ordered list",
  ]);
  expect(issuesOf(HelpDocMeta, { ...meta, titel: "x" })).toHaveLength(1);
});
