import { createAnswerGuard } from "@quillfield/app-state";
import type { ReplayListItem, ReplayQuery } from "@quillfield/validators/sessions";
import { useCallback, useEffect, useRef, useState } from "react";
import type { ReplaySource } from "../source/replay-source";

interface ReplayPages {
  status: "loading" | "ready" | "error";
  items: readonly ReplayListItem[];
  nextCursor: string | null;
  isLoadingMore: boolean;
  /** Some of the account's runs have yet to come to this machine. */
  isPartial: boolean;
}

/** A run filed since the last page moves the others down, so a page can repeat what is shown. */
function appendNew(shown: readonly ReplayListItem[], page: readonly ReplayListItem[]) {
  const known = new Set(shown.map((item) => item.sessionId));
  return [...shown, ...page.filter((item) => !known.has(item.sessionId))];
}

/** The runs of one query, page by page. Give the component a new key for another query. */
export function useReplayPages(source: ReplaySource, query: ReplayQuery) {
  const [pages, setPages] = useState<ReplayPages>({
    status: "loading",
    items: [],
    nextCursor: null,
    isLoadingMore: false,
    isPartial: false,
  });

  const [answers] = useState(createAnswerGuard);
  const shownCount = useRef(0);
  shownCount.current = pages.items.length;

  /** Reads the page at the cursor or, without one, all that is shown anew. */
  const read = useCallback(
    async (cursor: string | null) => {
      // A further page adds to whatever is shown.
      const isCurrent = cursor === null ? answers.expect() : () => true;
      try {
        let found: readonly ReplayListItem[] = [];
        let nextCursor = cursor;
        let isPartial = false;
        do {
          const page = await source.list(
            nextCursor === null ? query : { ...query, cursor: nextCursor },
          );
          found = appendNew(found, page.items);
          nextCursor = page.nextCursor;
          isPartial = page.isPartial ?? false;
        } while (cursor === null && nextCursor !== null && found.length < shownCount.current);
        if (!isCurrent()) return;
        setPages(({ items }) => ({
          status: "ready",
          items: cursor === null ? found : appendNew(items, found),
          nextCursor,
          isLoadingMore: false,
          isPartial,
        }));
      } catch (error) {
        console.error("[replays] could not list the runs", error);
        if (!isCurrent()) return;
        setPages((current) => ({ ...current, status: "error", isLoadingMore: false }));
      }
    },
    [source, query, answers],
  );

  useEffect(() => {
    void read(null);
    return source.onArrived?.(() => void read(null));
  }, [source, read]);

  return {
    ...pages,
    retry: () => void read(null),
    loadMore() {
      setPages((current) => ({ ...current, isLoadingMore: true }));
      void read(pages.nextCursor);
    },
  };
}
