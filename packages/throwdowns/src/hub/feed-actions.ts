import { createProfileGuard } from "@quillfield/app-state";

/** A list with the next page behind it; what is there already isn't repeated. */
export function mergeAppend<Item extends { id: string }>(
  previous: readonly Item[],
  next: readonly Item[],
): Item[] {
  const known = new Set(previous.map(({ id }) => id));
  return [...previous, ...next.filter(({ id }) => !known.has(id))];
}

interface Page<Entry> {
  entries: readonly Entry[];
  nextCursor: string | null;
}

const NO_PAGE = { entries: [], nextCursor: null };

export interface Feed<Entry> extends Page<Entry> {
  q: string;
  /** Whether the service has answered last: otherwise an empty list means nothing. */
  isRead: boolean;
  /** Reads the first page again; a failure empties the list. */
  refresh(): Promise<void>;
  loadMore(): Promise<void>;
  search(q: string): Promise<void>;
}

/** What every feed store does with its pages. `refreshIf` passes on whether a change was accepted. */
export function feedActions<Entry extends { id: string }>(
  load: (cursor?: string) => Promise<Page<Entry> | null>,
  set: (change: Partial<Page<Entry> & Pick<Feed<Entry>, "q" | "isRead">>) => void,
  get: () => Feed<Entry>,
) {
  const firstPages = createProfileGuard();
  const morePages = createProfileGuard();
  return {
    async refresh() {
      const isCurrent = firstPages.expect();
      const page = await load().catch(() => null);
      if (isCurrent()) set({ ...(page ?? NO_PAGE), isRead: page !== null });
    },
    async loadMore() {
      const { nextCursor } = get();
      const isCurrent = morePages.expect();
      const page = nextCursor === null ? null : await load(nextCursor);
      if (page && isCurrent()) set({ ...page, entries: mergeAppend(get().entries, page.entries) });
    },
    async search(q: string) {
      // What was asked for before belongs to another list.
      firstPages.drop();
      morePages.drop();
      set({ q });
      await get().refresh();
    },
    async refreshIf(isChanged: boolean) {
      if (isChanged) await get().refresh();
      return isChanged;
    },
  };
}
