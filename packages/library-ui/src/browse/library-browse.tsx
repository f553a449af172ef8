import { AnalyticsControl } from "@quillfield/analytics";
import { PageActions } from "@quillfield/app-state";
import {
  Button,
  EmptyState,
  Pagination,
  useAfterPaint,
  usePagination,
  useRevealMore,
} from "@quillfield/design-system";
import { type RefObject, useEffect, useRef } from "react";
import { LibraryFilterBar } from "./library-filter-bar";
import { LibraryTable } from "./library-table";
import { useEmptyCatalogNote } from "./use-empty-catalog-note";
import type { LibraryCatalog } from "./use-library-catalog";
import type { LibraryFilterState } from "./use-library-filters";

/** The rows of a page, and those that each "Show more" adds. */
export const LIBRARY_PAGE_SIZE = 30;

/** About as many as a window shows. */
const ROWS_AT_ONCE = 18;

interface LibraryBrowseProps {
  state: LibraryFilterState;
  status: LibraryCatalog["status"];
  /** What choosing a passage does, as its buttons are named. */
  selectLabel: string;
  onSelect: (groupId: string, language: string) => void;
  /** "toolbar" has pages, and its filters in the shell's row of page actions. */
  layout?: "inline" | "toolbar";
}

/** The catalog's passages, to be searched, filtered and sorted, and one of them chosen. */
export function LibraryBrowse({
  state,
  status,
  selectLabel,
  onSelect,
  layout = "inline",
}: LibraryBrowseProps) {
  const tableRef = useRef<HTMLTableElement>(null);
  const emptyNote = useEmptyCatalogNote(status);
  const filterBar = (
    <LibraryFilterBar
      state={state}
      onSearched={() => tableRef.current?.querySelector<HTMLElement>("tbody button")?.focus()}
    />
  );
  const List = layout === "toolbar" ? PagedList : GrowingList;
  // A catalog that is read again stays where it is, with the reader's place in it.
  const note = state.counts.total === 0 ? emptyNote : noMatchNote(state);
  return (
    <div className="flex min-w-0 flex-col gap-4">
      {layout === "toolbar" ? <PageActions>{filterBar}</PageActions> : filterBar}
      <p role="status" className="sr-only">
        {state.active && `${state.visible.length} found`}
      </p>
      {note ? (
        <EmptyState description={note} />
      ) : (
        <List state={state} selectLabel={selectLabel} onSelect={onSelect} tableRef={tableRef} />
      )}
    </div>
  );
}

const noMatchNote = ({ visible }: LibraryFilterState): string | null =>
  visible.length > 0 ? null : "No passages match those filters.";

interface ListProps extends Pick<LibraryBrowseProps, "state" | "selectLabel" | "onSelect"> {
  tableRef: RefObject<HTMLTableElement | null>;
}

function PagedList({ state, tableRef, ...props }: ListProps) {
  const { page, setPage, totalPages, pageSlice } = usePagination(
    state.visible,
    state.filterKey,
    LIBRARY_PAGE_SIZE,
  );
  // The rows below the window follow a frame later than a key of the search.
  const painted = useAfterPaint(state.visible);
  const start = (page - 1) * LIBRARY_PAGE_SIZE;
  const texts = pageSlice
    .slice(0, ROWS_AT_ONCE)
    .concat(painted.slice(start + ROWS_AT_ONCE, start + pageSlice.length));
  const shownPage = useRef(page);
  useEffect(() => {
    if (shownPage.current === page) return;
    shownPage.current = page;
    tableRef.current?.scrollIntoView({ block: "start" });
  }, [page, tableRef]);
  return (
    <>
      <LibraryTable ref={tableRef} texts={texts} state={state} hasCategories {...props} />
      <Pagination page={page} totalPages={totalPages} onPage={setPage} label="Library pages" />
    </>
  );
}

function GrowingList({ state, tableRef, ...props }: ListProps) {
  const { shown, hasMore, showMore, sentinelRef } = useRevealMore(
    state.visible,
    state.filterKey,
    LIBRARY_PAGE_SIZE,
  );
  const wasClicked = useRef(false);
  useEffect(() => {
    if (hasMore || !wasClicked.current) return;
    wasClicked.current = false;
    // The button took the focus with it.
    if (document.activeElement === document.body) tableRef.current?.focus();
  }, [hasMore, tableRef]);
  return (
    <>
      <LibraryTable ref={tableRef} texts={shown} state={state} hasCategories={false} {...props} />
      {hasMore && (
        <Button
          ref={sentinelRef}
          variant="outline"
          size="sm"
          className="self-center"
          analyticsId={AnalyticsControl.LibraryShowMore}
          onClick={() => {
            wasClicked.current = true;
            showMore();
          }}
        >
          Show more
        </Button>
      )}
    </>
  );
}
