/*
 * Pins down how passages are searched, sorted and counted, on small lists made by hand. The three
 * texts at the top serve the search and the category facts; the sorting has a shelf of its own,
 * with names that tie or hold numbers. Searches and sorts are compared by id, so both the choice
 * and the order count.
 */
import type { LibraryTextSummary } from "@quillfield/validators/library";
import { describe, expect, test } from "vitest";
import { libraryText } from "../testing/library-text";
import { categoryOptions, libraryCounts, withSelectedCategory } from "./catalog-facts";
import { filterLibraryTexts, type LibrarySort, nextSort, sortLibraryTexts } from "./find-texts";

/**
 * Roof and Road share a category, but only Roof brings its name. Road's level is left to the
 * helper, and the tests below rely on its being easy.
 */
const texts = [
  libraryText("tide", { name: "Low tide", level: "super_hard", languages: ["en", "de"] }),
  libraryText("roof", { name: "Roof", level: "hard", category: "trades", categoryName: "Work" }),
  libraryText("road", { name: "Road", category: "trades" }),
];
const ids = (found: readonly LibraryTextSummary[]) => found.map(({ id }) => id);

describe("searching", () => {
  // The needle is sought as one run of characters: "low hard" finds nothing, though Low tide has
  // both words, while "HARD" also finds super_hard. The category filter compares ids, so the label
  // Work finds nothing there.
  const any = { level: "", category: "", language: "", query: "" } as const;
  test.each([
    [{ query: "  " }, ["tide", "roof", "road"]],
    [{ query: "super hard" }, ["tide"]],
    [{ query: " HARD" }, ["tide", "roof"]],
    [{ query: "low hard" }, []],
    [{ query: "work" }, ["roof"]],
    [{ language: "de" }, ["tide"]],
    [{ category: "trades", query: "r" }, ["roof", "road"]],
    [{ category: "Work" }, []],
    [{ level: "easy", category: "trades" } as const, ["road"]],
  ])("%j finds %j", (filters, found) => {
    expect(ids(filterLibraryTexts(texts, { ...any, ...filters }))).toEqual(found);
  });
});

describe("sorting", () => {
  // Été and ete are equal to the collator, so their ids decide, and a stays before b even when the
  // direction is turned.
  const shelf = [
    libraryText("b", { name: "Été" }),
    libraryText("x10", { name: "Note 10", level: "numbers" }),
    libraryText("x2", { name: "Note 2", level: "numbers" }),
    libraryText("a", { name: "ete" }),
  ];
  test.each<[LibrarySort, string[]]>([
    [{ key: "name", dir: "asc" }, ["a", "b", "x2", "x10"]],
    [{ key: "name", dir: "desc" }, ["x10", "x2", "a", "b"]],
    [{ key: "level", dir: "desc" }, ["x10", "x2", "a", "b"]],
  ])("%j keeps equal names in one order", (sort, order) => {
    expect(ids(sortLibraryTexts(shelf, sort))).toEqual(order);
  });

  test("a click turns the order round, or starts with another column", () => {
    const byLevel = nextSort({ key: "name", dir: "desc" }, "level");
    expect(byLevel).toEqual({ key: "level", dir: "asc" });
    expect(nextSort(byLevel, "level")).toEqual({ key: "level", dir: "desc" });
  });
});

test("a category goes by any name that it has, and stays on offer while it is chosen", () => {
  const options = [
    { value: "letters", label: "letters" },
    { value: "trades", label: "Work" },
  ];
  expect(categoryOptions(texts)).toEqual(options);
  expect(withSelectedCategory(options, "trades")).toEqual(options);
  // Case doesn't count, so old lands between letters and Work.
  expect(withSelectedCategory(options, "old").map(({ label }) => label)).toEqual([
    "letters",
    "old",
    "Work",
  ]);
  expect(libraryCounts(texts)).toEqual({
    total: 3,
    languages: 2,
    categories: 2,
    byLevel: { easy: 1, medium: 0, hard: 1, super_hard: 1, numbers: 0 },
  });
});
