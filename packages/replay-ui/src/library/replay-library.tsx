/*
 * Holds the library's query and shows the runs that match it. A change in the filter bar sets a
 * new query, which changes the key of ReplayResults, so React drops the old results with their
 * pages and mounts new ones that read from the start. Once ready, the results report their count
 * upwards, where a status line outside the keyed part reads it out. Opening a run is left to the
 * caller.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useIsOffline } from "@quillfield/app-state";
import { Button, useMediaQuery } from "@quillfield/design-system";
import { MissingRunsNote } from "@quillfield/typing-ui";
import type { ReplayQuery } from "@quillfield/validators/sessions";
import { type ReactNode, useEffect, useState } from "react";
import type { ReplaySource } from "../source/replay-source";
import { ReplayCardList } from "./replay-card-list";
import { ReplayEmpty } from "./replay-empty";
import { ReplayFilterBar } from "./replay-filter-bar";
import { DEFAULT_QUERY, isFiltered } from "./replay-query";
import { ReplayTable } from "./replay-table";
import { useReplayPages } from "./use-replay-pages";

export interface ReplayLibraryProps {
  source: ReplaySource;
  onOpenReplay: (sessionId: string) => void;
  /** The list starts afresh, with the same filters, whenever this changes. */
  reloadKey: unknown;
  /** Puts the filter bar somewhere else than above the list. */
  renderFilters?: (filterBar: ReactNode) => ReactNode;
}

/**
 * The key joins the reload key and the query as text, so a change to either mounts the results
 * anew, while the filters live above it and stay. The reload key must therefore be something JSON
 * can tell apart. By default the filter bar stands where renderFilters is called, above the list.
 */
export function ReplayLibrary({
  source,
  onOpenReplay,
  reloadKey,
  renderFilters = (filterBar) => filterBar,
}: ReplayLibraryProps) {
  const [query, setQuery] = useState(DEFAULT_QUERY);
  // Compared with the current query by identity. After a filter change the old count belongs to
  // another object, so the status line is empty until the new answer reports.
  const [found, setFound] = useState<Found | null>(null);
  return (
    <div className="flex grow flex-col gap-4">
      {renderFilters(<ReplayFilterBar value={query} onChange={setQuery} />)}
      {/* Outlasts the results: what comes with its words is not read out. */}
      <p role="status" className="sr-only">
        {isFiltered(query) && found?.query === query && found.words}
      </p>
      <ReplayResults
        key={JSON.stringify([reloadKey, query])}
        source={source}
        query={query}
        onOpenReplay={onOpenReplay}
        onFound={setFound}
      />
    </div>
  );
}

/** What a query has found. The next one's words wait for its own answer. */
interface Found {
  /**
   * The very object the results were given, not a copy, or the comparison with the current query
   * would fail.
   */
  query: ReplayQuery;
  words: string;
}

interface ReplayResultsProps extends Pick<ReplayLibraryProps, "source" | "onOpenReplay"> {
  query: ReplayQuery;
  onFound: (found: Found) => void;
}

/**
 * The loaded pages live in the hook here and not in the list, so they last as long as this
 * component's key does.
 */
function ReplayResults({ source, query, onOpenReplay, onFound }: ReplayResultsProps) {
  const { status, items, nextCursor, isLoadingMore, isPartial, retry, loadMore } = useReplayPages(
    source,
    query,
  );
  // Affects only the wording of a failure; being offline does not stop a read, nor hide runs that
  // could be read.
  const isOffline = useIsOffline();
  // Both lists take the same props, so resizing across 64rem swaps the layout without reading
  // again.
  const List = useMediaQuery("(min-width: 64rem)") ? ReplayTable : ReplayCardList;

  // Counts what is loaded so far: 20 runs with a further page give "20 or more found", and 20 with
  // a null cursor give "20 found".
  const words = `${items.length}${nextCursor === null ? "" : " or more"} found`;
  // Reported from an effect, since setting the parent's state while rendering is not allowed. It
  // runs again when another page changes the words.
  useEffect(() => {
    if (status === "ready") onFound({ query, words });
  }, [status, query, words, onFound]);

  if (status === "loading") {
    return (
      // The list mostly comes within two frames: only a longer wait is worth a note.
      <div className="transition-opacity delay-200 starting:opacity-0">
        <ReplayEmpty title="Loading replays…" description="Fetching your recorded sessions." />
      </div>
    );
  }
  // Comes before the check for an empty list, so a failed first read is not shown as "No replays
  // yet". A failed further page also ends here, in place of the runs already shown. The panel
  // stays until a retry succeeds, as retrying does not go back to the loading state.
  if (status === "error") {
    return (
      <ReplayEmpty
        title={isOffline ? "You are offline" : "Couldn't load replays"}
        description={
          isOffline
            ? "Your replays appear here once you are connected."
            : "Something went wrong. Try again in a moment."
        }
        action={
          <Button
            variant="outline"
            size="sm"
            analyticsId={AnalyticsControl.ReplayLibraryRetryLoad}
            onClick={retry}
          >
            Retry
          </Button>
        }
      />
    );
  }
  // The sort order does not count as a filter, so an unfiltered library with nothing in it gets
  // the hint to record a run.
  if (items.length === 0) {
    return isFiltered(query) ? (
      <ReplayEmpty
        title="No replays match those filters"
        description="Change or clear a filter to see more."
      />
    ) : (
      <ReplayEmpty
        title="No replays yet"
        description="Complete a typing session to record your first replay."
      />
    );
  }
  // The button exists only while there is a cursor to read from, and is disabled during a read, so
  // a double press does not ask for the same page twice.
  return (
    <>
      <List items={items} onOpenReplay={onOpenReplay} />
      {nextCursor !== null && (
        <Button
          variant="outline"
          size="sm"
          className="self-center"
          disabled={isLoadingMore}
          analyticsId={AnalyticsControl.ReplayLibraryLoadMore}
          onClick={loadMore}
        >
          Load more
        </Button>
      )}
      {isPartial && <MissingRunsNote />}
    </>
  );
}
