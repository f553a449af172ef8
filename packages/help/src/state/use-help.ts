/*
 * Holds the help's videos, its recently read documents and the state of its search in one store.
 * Whatever loads data goes through `store`, which merges the part that a call returns into the
 * state, provided the guard still accepts it. Videos and recents have a guard each, while the
 * search fields are set directly, with no call to wait for.
 */
import { type AnswerGuard, createProfileGuard, getApi } from "@quillfield/app-state";
import {
  emptyHelpVideoSnapshot,
  type HelpRecentEntry,
  HelpVideoRendererSnapshot,
} from "@quillfield/validators/help";
import { create } from "zustand";
import type { HelpSearchHit } from "../search/help-search-hit";

interface HelpData {
  /** The documents read last, the newest first. */
  recent: readonly HelpRecentEntry[];
  videos: HelpVideoRendererSnapshot;
  /** What stands in the search box. */
  query: string;
  results: readonly HelpSearchHit[];
  selectedIndex: number;
}

export interface HelpState extends HelpData {
  setQuery(query: string): void;
  setResults(results: readonly HelpSearchHit[]): void;
  setSelectedIndex(index: number): void;
  refreshVideos(): Promise<void>;
  /** Tells the main process that help is looked at. What is new comes by its signal. */
  requestVideoRefresh(): void;
  refreshRecent(): Promise<void>;
  markRead(slug: string, version: string): Promise<void>;
  clearRecent(): Promise<void>;
  reset(): void;
}

const emptyHelp = (): HelpData => ({
  recent: [],
  videos: emptyHelpVideoSnapshot(),
  query: "",
  results: [],
  selectedIndex: 0,
});

/** What the help screens share. A call that fails leaves everything as it was. */
export const useHelp = create<HelpState>()((set) => {
  const recents = createProfileGuard();
  const videos = createProfileGuard();

  // `expect` has to run before the call starts, and its check after the answer is in, so that the
  // check covers the time between.
  async function store(answers: AnswerGuard, ask: () => Promise<Partial<HelpData>>): Promise<void> {
    const isCurrent = answers.expect();
    const answer = await ask().catch(() => null);
    if (answer && isCurrent()) set(answer);
  }

  const readRecent = async () => ({ recent: await getApi().help.recentList() });

  return {
    ...emptyHelp(),
    // Typing moves the selection back to the first hit: with index 4 selected, the next letter
    // makes it 0.
    setQuery: (query) => set({ query, selectedIndex: 0 }),
    setResults: (results) => set({ results }),
    setSelectedIndex: (selectedIndex) => set({ selectedIndex }),

    refreshVideos: () =>
      store(videos, async () => {
        // An answer that doesn't fit the schema has no `data` and empties the videos, unlike a
        // rejected call, which keeps them.
        const snapshot = HelpVideoRendererSnapshot.safeParse(await getApi().help.videosGet());
        return { videos: snapshot.data ?? emptyHelpVideoSnapshot() };
      }),
    requestVideoRefresh: () =>
      void getApi()
        .help.videosRefresh()
        .catch(() => {}),

    refreshRecent: () => store(recents, readRecent),
    markRead: (slug, version) =>
      store(recents, async () => {
        // Awaited first, so that the list is read after the mark; a rejected mark skips the
        // reading.
        await getApi().help.recentMark({ slug, version });
        return readRecent();
      }),
    clearRecent: () =>
      store(recents, async () => {
        await getApi().help.recentClear();
        return readRecent();
      }),

    reset() {
      recents.drop();
      videos.drop();
      set(emptyHelp());
    },
  };
});
