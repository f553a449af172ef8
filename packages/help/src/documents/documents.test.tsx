// @vitest-environment jsdom
import { cleanup, render } from "@testing-library/react";
import { afterEach, describe, expect, test } from "vitest";
import { HelpDocArticle } from "../article/help-doc-article";
import { helpUrlTransform } from "../article/help-url-transform";
import { plainLabel, readScreenLabels } from "../testing/screen-labels";
import { helpDocsByCategory } from "./categories";
import { docsForPlatform, faqDocs, helpDocBySlug } from "./find-docs";
import { HELP_DOCS } from "./help-docs";

afterEach(cleanup);

const slugs = (docs: readonly { slug: string }[]) => docs.map(({ slug }) => slug);

/**
 * Read once, as every document's names are checked against the same labels.
 */
const labels = readScreenLabels();

/** The bold words that begin a callout name nothing. */
const CALLOUT = /^(?:Note|Tip|Warning):$/;

describe.each(HELP_DOCS)("$slug", (doc) => {
  const { body, headings, related } = doc;

  test("names only what the app shows", () => {
    // The s flag lets a bold name run over a line break. The break is then folded to one blank, so
    // a name split after "Typing" still compares as "Typing settings".
    const named = [...body.matchAll(/\*\*(.+?)\*\*/gs)]
      .map(([, name = ""]) => name.replace(/\s+/g, " "))
      .filter((name) => !CALLOUT.test(name));
    // Bold is for the names of screens, controls and settings, written as the app writes them.
    expect(named.filter((name) => !labels.has(plainLabel(name)))).toEqual([]);
  });

  test("has sections that can be jumped to, and leads only to other documents", () => {
    const { container } = render(
      <HelpDocArticle doc={doc} omitTitle onOpenDoc={() => {}} onCopy={async () => true} />,
    );
    const anchors = [...container.querySelectorAll("h3")].map(({ id }) => id);
    // The ids on the left come from the rendered headings, those on the right from readBody. A
    // "###" heading would break the match, since it is drawn as an h3 too but readBody gathers
    // only "##".
    expect(anchors).toEqual(headings.map(({ id }) => id));
    // Two sections with one id would leave the second out of reach of a jump.
    expect(new Set(anchors).size).toBe(anchors.length);
    expect(anchors.length).toBeGreaterThan(1);

    const targets = [...body.matchAll(/\]\((.*?)\)/g)].map(([, target = ""]) => target);
    // The slice cuts "help:", so "help:sign-in" looks up "sign-in". A web address loses five
    // characters as well and finds no document, so it is listed as a fault, as is a link from a
    // document to itself.
    const leadingNowhere = [...related.map((slug) => `help:${slug}`), ...targets].filter(
      (target) => target === `help:${doc.slug}` || !helpDocBySlug(HELP_DOCS, target.slice(5)),
    );
    expect(leadingNowhere).toEqual([]);
  });
});

test.each([
  ["help:sign-in", true],
  ["https://example.com/guide", true],
  ["/guide", true],
  ["../guide", true],
  ["//example.com/guide", false],
  ["http://example.com/guide", false],
  ["javascript:alert(1)", false],
])("an article's link to %s is kept: %s", (url, isKept) => {
  expect(helpUrlTransform(url)).toBe(isKept ? url : "");
});

test("the documents are listed by question, by category and by computer", () => {
  expect(slugs(faqDocs(HELP_DOCS))).toEqual([
    "sign-in",
    "deep-link-did-not-open",
    "create-a-league",
    "create-a-throwdown",
    "join-a-throwdown",
  ]);
  const groups = helpDocsByCategory(HELP_DOCS);
  expect(groups.map(({ category }) => category)).toEqual([
    "getting-started",
    "overview",
    "practice",
    "community",
    "settings",
    "troubleshooting",
  ]);
  // Together the groups must hold each document once.
  expect(groups.flatMap(({ docs }) => slugs(docs)).sort()).toEqual(slugs(HELP_DOCS).sort());
  const [first, ...others] = HELP_DOCS;
  // Only the first document is limited to Windows, so Linux must get all the others.
  const docs = first ? [{ ...first, platforms: ["windows" as const] }, ...others] : [];
  expect(docsForPlatform(docs, "windows")).toHaveLength(HELP_DOCS.length);
  expect(slugs(docsForPlatform(docs, "linux"))).toEqual(slugs(others));
});
