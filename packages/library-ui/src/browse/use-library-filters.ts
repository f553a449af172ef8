import type { LibraryTextSummary, TextLevel } from "@quillfield/validators/library";
import { useCallback, useMemo, useState } from "react";
import { categoryOptions, languageCodes, libraryCounts } from "./catalog-facts";
import {
  DEFAULT_LIBRARY_SORT,
  filterLibraryTexts,
  type LibraryFilters,
  needleOf,
  sortLibraryTexts,
} from "./find-texts";

const NO_FILTERS: LibraryFilters = { level: "", category: "", language: "", query: "" };

export type LibraryFilterState = ReturnType<typeof useLibraryFilters>;

/** What one view of the catalog shows of it, and in which order and languages. */
export function useLibraryFilters(texts: readonly LibraryTextSummary[]) {
  const [filters, setFilters] = useState(NO_FILTERS);
  const [sort, setSort] = useState(DEFAULT_LIBRARY_SORT);
  const [rowLanguages, setRowLanguages] = useState<ReadonlyMap<string, string>>(new Map());

  // Sorted first: a search then only filters, which is quick enough for every key.
  const sorted = useMemo(() => sortLibraryTexts(texts, sort), [texts, sort]);
  const visible = useMemo(() => filterLibraryTexts(sorted, filters), [sorted, filters]);
  const facts = useMemo(
    () => ({
      counts: libraryCounts(texts),
      categories: categoryOptions(texts),
      languages: languageCodes(texts),
    }),
    [texts],
  );

  const chooseLanguage = useCallback(
    (id: string, code: string) => setRowLanguages((current) => new Map(current).set(id, code)),
    [],
  );

  const setFilter = useCallback(
    (change: Partial<LibraryFilters>) => setFilters((current) => ({ ...current, ...change })),
    [],
  );
  const { level, category, language, query } = filters;
  const needle = needleOf(query);
  return {
    ...filters,
    ...facts,
    sort,
    visible,
    active: Boolean(level || category || language || needle),
    /** Changes with what is listed: paging starts over. */
    filterKey: [level, category, language, needle, `${sort.key}:${sort.dir}`].join("|"),
    setFilter,
    toggleLevel: (chosen: TextLevel) =>
      setFilters((current) => ({ ...current, level: current.level === chosen ? "" : chosen })),
    clear: () => setFilters(NO_FILTERS),
    setSort,
    /** The language in which a text would be practised. */
    languageOf: ({ id, languages }: LibraryTextSummary): string =>
      rowLanguages.get(id) ?? languages[0] ?? "en",
    chooseLanguage,
  };
}
