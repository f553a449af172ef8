export const MAX_UNGAPPED = 7;
export const WINDOW = 1;
export const EDGE_SPAN = MAX_UNGAPPED - 3;
/** Stands in a pager for a run of hidden pages. */
export const PAGE_GAP = "gap";

type PageItem = number | typeof PAGE_GAP;

/** The whole numbers between its bounds, both included. */
export const range = (from: number, to: number): number[] =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index);

const clampPage = (page: number, totalPages: number): number =>
  Math.min(Math.max(Math.floor(page) || 1, 1), totalPages);

export function paginate<Item>(items: readonly Item[], page: number, perPage: number) {
  const size = Math.max(1, Math.floor(perPage) || 1);
  const totalPages = Math.max(1, Math.ceil(items.length / size));
  const shownPage = clampPage(page, totalPages);
  return {
    page: shownPage,
    totalPages,
    items: items.slice((shownPage - 1) * size, shownPage * size),
  };
}

/** The entries of a pager. With many pages there are always seven, so that nothing jumps. */
export function pageItems(page: number, pageCount: number): PageItem[] {
  const count = Math.max(1, Math.floor(pageCount) || 1);
  if (count <= MAX_UNGAPPED) return range(1, count);

  const current = clampPage(page, count);
  let [start, end] = [current - WINDOW, current + WINDOW];
  if (start <= 2) [start, end] = [2, 1 + EDGE_SPAN];
  else if (end >= count - 1) [start, end] = [count - EDGE_SPAN, count - 1];

  const between = (from: number, to: number): PageItem[] =>
    to > from ? [PAGE_GAP] : range(from, to);
  return [1, ...between(2, start - 1), ...range(start, end), ...between(end + 1, count - 1), count];
}
