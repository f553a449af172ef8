/*
 * Works out, from the whole list of texts, what the filters can offer and how many texts,
 * languages and categories there are. Nothing here changes its input, so the filter hook can keep
 * the results until the texts change. Both functions that build options sort them by one
 * comparison, so an option added later lands where it belongs.
 */
import type { LibraryTextSummary, TextLevel } from "@quillfield/validators/library";
import { categoryLabel, collator } from "./find-texts";

type Texts = readonly LibraryTextSummary[];

export interface CategoryOption {
  value: string;
  label: string;
}

export interface LibraryCounts {
  total: number;
  languages: number;
  categories: number;
  byLevel: Readonly<Record<TextLevel, number>>;
}

const EMPTY_BY_LEVEL = { easy: 0, medium: 0, hard: 0, super_hard: 0, numbers: 0 } as const;

/**
 * Two ids may carry labels that the collator calls equal, as Work and work; the id then settles
 * their order.
 */
const compareOptions = (one: CategoryOption, other: CategoryOption): number =>
  collator.compare(one.label, other.label) || collator.compare(one.value, other.value);

export function categoryOptions(texts: Texts): CategoryOption[] {
  // Later texts with a name replace the label set before them, so with several names the last one
  // wins.
  const labels = new Map<string, string>();
  for (const text of texts) {
    // Any name is better than a bare id.
    if (text.categoryName !== undefined || !labels.has(text.category)) {
      labels.set(text.category, categoryLabel(text));
    }
  }
  return [...labels].map(([value, label]) => ({ value, label })).sort(compareOptions);
}

/** Keeps a chosen category on offer when the catalog was read anew without it. */
export function withSelectedCategory(
  options: readonly CategoryOption[],
  selected: string,
): readonly CategoryOption[] {
  if (!selected || options.some(({ value }) => value === selected)) return options;
  return [...options, { value: selected, label: selected }].sort(compareOptions);
}

export const languageCodes = (texts: Texts): string[] =>
  [...new Set(texts.flatMap(({ languages }) => languages))].sort();

export function libraryCounts(texts: Texts): LibraryCounts {
  // A copy, since the counting writes to it and the constant serves every call.
  const byLevel: Record<TextLevel, number> = { ...EMPTY_BY_LEVEL };
  for (const { level } of texts) byLevel[level] += 1;
  return {
    total: texts.length,
    languages: languageCodes(texts).length,
    categories: new Set(texts.map(({ category }) => category)).size,
    byLevel,
  };
}
