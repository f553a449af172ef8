/*
 * Holds the library's schemas to their edge cases: both category keys, repeated languages, the
 * form of an id, strict changes and the sanitising of a variant.
 */
import { expect, test } from "vitest";
import { issuesOf } from "../testing/issues-of";
import {
  LibraryCategoryId,
  LibraryCategoryRenameBody,
  LibraryImportPassage,
  LibraryImportRequest,
  LibraryTextPatchBody,
  LibraryVariantCreateBody,
} from ".";

const variant = (language: string) => ({ language, body: "words" });
/**
 * It has no category, so that each test can add the key it is about.
 */
const passage = { name: "Space", level: "easy", variants: [variant("en")] };

test.each([
  [{ ...passage, category: "space" }, "space"],
  [{ ...passage, category: "old", categoryId: "space" }, "space"],
])("an import passage takes its category from either key", (value, categoryId) => {
  expect(LibraryImportPassage.parse(value).categoryId).toBe(categoryId);
  const request = LibraryImportRequest.parse({ passages: [{ ...value, ref: "file:1" }] });
  // `status` is in neither input: `draft` comes from the default.
  expect(request.passages[0]).toMatchObject({ categoryId, ref: "file:1", status: "draft" });
});

test("every repeated language of a passage is reported", () => {
  const variants = ["en", "de", "en", "en"].map(variant);
  expect(issuesOf(LibraryImportPassage, { ...passage, categoryId: "space", variants })).toEqual([
    'variants.2.language: Duplicate language "en" in this passage',
    'variants.3.language: Duplicate language "en" in this passage',
  ]);
  // An array passes `legacyCategoryKey` unchanged and fails as no object. The check for repeats
  // must not run then, as it would find no `variants`.
  expect(issuesOf(LibraryImportPassage, [])).toHaveLength(1);
});

test("a category id is lower-case words joined by single hyphens", () => {
  // `a` is one short of the minimum and the last is one over the maximum of 40. The other refused
  // ones break the pattern.
  const ids = ["space-exploration", "a1", "a", "Space", "a--b", "-ab", "ab-", "a".repeat(41)];
  const passing = ids.filter((id) => LibraryCategoryId.safeParse(id).success);
  expect(passing).toEqual(["space-exploration", "a1"]);
});

test("changes refuse fields that they don't know", () => {
  expect(LibraryTextPatchBody.safeParse({}).success).toBe(true);
  expect(LibraryTextPatchBody.safeParse({ id: "x" }).success).toBe(false);
  expect(LibraryCategoryRenameBody.safeParse({ name: "Space", id: "x" }).success).toBe(false);
});

test("a variant's text is sanitised, then bounded again", () => {
  const parsed = LibraryVariantCreateBody.parse({ language: "en", body: "“Hi”" });
  expect(parsed).toEqual({ language: "en", body: '"Hi"', difficultyMultiplier: 1 });
  // The input is just within the limit, so the first bound passes it. Three dots for each ellipsis
  // make 60,000.
  const issues = issuesOf(LibraryVariantCreateBody, { language: "en", body: "…".repeat(20_000) });
  expect(issues).toEqual(["body: Text is 60000 characters after auto-fix, over the 20000 limit"]);
});
