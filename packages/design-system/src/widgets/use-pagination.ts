/*
 * Remembers the page asked for, while `paginate` bounds it in each render: page 9 of 3 comes out
 * as 3.
 */
import { useState } from "react";
import { paginate } from "./paginate";
import { useResetOn } from "./use-reset-on";

export function usePagination<Item>(items: readonly Item[], resetKey: unknown, perPage: number) {
  const [wantedPage, setPage] = useState(1);
  useResetOn(resetKey, () => setPage(1));
  const { page, totalPages, items: pageSlice } = paginate(items, wantedPage, perPage);
  return { page, setPage, totalPages, pageSlice };
}
