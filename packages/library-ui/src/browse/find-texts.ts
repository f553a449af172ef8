import type { LibraryTextSummary, TextLevel } from "@quillfield/validators/library";
import { LEVEL_ORDER } from "./levels";

type Texts = readonly LibraryTextSummary[];

export interface LibraryFilters {
  /** Each is empty for any. */
  level: TextLevel | "";
  category: string;
  language: string;
  query: string;
}

export type LibrarySortKey = "name" | "level";

export interface LibrarySort {
  key: LibrarySortKey;
  dir: "asc" | "desc";
}

export const DEFAULT_LIBRARY_SORT: LibrarySort = { key: "name", dir: "asc" };

/** Letters that differ in case or accent alone are equal, and 2 comes before 10. */
export const collator = new Intl.Collator(undefined, { numeric: true, sensitivity: "base" });

/** As authored, never in another case. */
export const categoryLabel = ({ categoryName, category }: LibraryTextSummary): string =>
  categoryName ?? category;

const haystacks = new WeakMap<Texts, string[]>();

/** All that a search looks at, text by text. Kept with the list: it is read at every key of a search. */
function haystacksOf(texts: Texts): string[] {
  const known = haystacks.get(texts);
  if (known) return known;
  const words = texts.map(({ name, category, categoryName = "", level }) =>
    [name, category, categoryName, level, level.replaceAll("_", " ")].join(" ").toLowerCase(),
  );
  haystacks.set(texts, words);
  return words;
}

/** Two searches with the same needle find the same texts. */
export const needleOf = (query: string): string => query.trim().toLowerCase();

export function filterLibraryTexts(
  texts: Texts,
  { level, category, language, query }: LibraryFilters,
): LibraryTextSummary[] {
  const needle = needleOf(query);
  const words = needle ? haystacksOf(texts) : [];
  return texts.filter(
    (text, index) =>
      (!level || text.level === level) &&
      (!category || text.category === category) &&
      (!language || text.languages.includes(language)) &&
      (!needle || words[index]?.includes(needle)),
  );
}

export function sortLibraryTexts(texts: Texts, { key, dir }: LibrarySort): LibraryTextSummary[] {
  const direction = dir === "asc" ? 1 : -1;
  const rank = ({ level }: LibraryTextSummary) =>
    key === "level" ? LEVEL_ORDER.indexOf(level) : 0;
  return texts.toSorted(
    (one, other) =>
      direction * (rank(one) - rank(other) || collator.compare(one.name, other.name)) ||
      collator.compare(one.id, other.id),
  );
}

/** The order after a click on a column's head. */
export const nextSort = ({ key, dir }: LibrarySort, clicked: LibrarySortKey): LibrarySort => ({
  key: clicked,
  dir: key === clicked && dir === "asc" ? "desc" : "asc",
});
