/*
 * Lays out the given passages under their heads, with sorting by name and level. The caller
 * decides which passages are shown and in what order; the table takes from the filter state only
 * the sort, the language of each row and the ways to change both.
 */
import { Table, TableBody, TableHead, TableHeader, TableRow } from "@quillfield/design-system";
import type { LibraryTextSummary } from "@quillfield/validators/library";
import type { Ref } from "react";
import { LibraryRow } from "./library-row";
import { SortHead } from "./sort-head";
import type { LibraryFilterState } from "./use-library-filters";

interface LibraryTableProps {
  /**
   * Already filtered, sorted and cut to what is shown.
   */
  texts: readonly LibraryTextSummary[];
  state: LibraryFilterState;
  selectLabel: string;
  onSelect: (groupId: string, language: string) => void;
  /**
   * Sets the column widths and goes on to each row, whose category cell hides in a narrow
   * container by the same class as the head, so that both vanish together.
   */
  hasCategories: boolean;
  /**
   * Reaches the table element itself: the browse view focuses it, scrolls to it and looks in it
   * for the first row's button.
   */
  ref: Ref<HTMLTableElement>;
}

export function LibraryTable({
  texts,
  state,
  selectLabel,
  onSelect,
  hasCategories,
  ref,
}: LibraryTableProps) {
  const { sort, setSort } = state;
  // Rows are keyed by place, so LibraryRow must hold no state of its own: it would stay in its
  // place while the text changes. The layout is fixed and the Passage head has no width, so that
  // column takes what the others leave.
  return (
    <div className="@container overflow-hidden rounded-xl border bg-card">
      {/* Takes the focus when the button below it goes; never a stop on the way. */}
      <Table
        ref={ref}
        aria-label="Passages"
        tabIndex={-1}
        className={`${hasCategories ? "min-w-160" : "min-w-136"} table-fixed`}
      >
        <TableHeader>
          <TableRow className="bg-muted/40 hover:bg-muted/40">
            <SortHead
              column="name"
              title="Passage"
              sort={sort}
              onSort={setSort}
              className="ps-4.5"
            />
            <SortHead column="level" title="Level" sort={sort} onSort={setSort} className="w-28" />
            {/* The passages' names need the room more. */}
            {hasCategories && <TableHead className="@max-3xl:hidden w-36">Category</TableHead>}
            <TableHead className="w-18 text-end">Words</TableHead>
            <TableHead className={hasCategories ? "w-58 ps-6" : "w-44 ps-6"}>Languages</TableHead>
            <TableHead className="w-12">
              <span className="sr-only">{selectLabel}</span>
            </TableHead>
          </TableRow>
        </TableHeader>
        <TableBody>
          {texts.map((text, place) => (
            <LibraryRow
              // biome-ignore lint/suspicious/noArrayIndexKey: a search changes texts in the rows that stand there, which is quicker than new rows.
              key={place}
              text={text}
              language={state.languageOf(text)}
              hasCategory={hasCategories}
              selectLabel={selectLabel}
              onSelect={onSelect}
              onLanguage={state.chooseLanguage}
            />
          ))}
        </TableBody>
      </Table>
    </div>
  );
}
