import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { type KeyboardEvent, useEffect, useState } from "react";
import { openDoc } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { createSearchClient } from "./create-search-client";
import type { HelpSearchVideo } from "./help-search-hit";

/** A search that found nothing is reported once the typing rests for so long. */
const REST_MS = 120;

/** The page sends no pictures to the worker. */
const searchedPart = ({ id, title, description }: HelpSearchVideo): HelpSearchVideo => ({
  id,
  title,
  description,
});

/** The search of the help's home: an answer to every key. Its worker lives as long as the screen. */
export function useHelpSearch() {
  const { query, results, selectedIndex } = useHelp();
  const { setQuery, setResults, setSelectedIndex } = useHelp.getState();
  const [answered, setAnswered] = useState<string | null>(null);
  const isAnswered = answered === query;

  useEffect(() => {
    const { videos, query } = useHelp.getState();
    const client = createSearchClient({ videos: videos.videos.map(searchedPart) });
    async function ask(asked: string) {
      const hits = await client.search(asked);
      // A later key has a later answer.
      if (useHelp.getState().query !== asked) return;
      setResults(hits);
      setAnswered(asked);
    }
    void ask(query);
    // Told before the screen is drawn again: the worker searches in the meantime.
    const unsubscribe = useHelp.subscribe((state, before) => {
      if (state.videos !== before.videos) client.setVideos(state.videos.videos.map(searchedPart));
      if (state.query !== before.query) void ask(state.query);
    });
    return () => {
      unsubscribe();
      client.dispose();
    };
  }, [setResults]);

  const queryLength = query.trim().length;
  const foundNothing = isAnswered && results.length === 0 && queryLength > 1;
  useEffect(() => {
    if (!foundNothing) return;
    const timer = setTimeout(
      () => analytics.track(AnalyticsEvent.HelpSearchEmpty, { queryLength }),
      REST_MS,
    );
    return () => clearTimeout(timer);
  }, [foundNothing, queryLength]);

  function clear() {
    setQuery("");
    setResults([]);
  }

  function onKeyDown(event: KeyboardEvent) {
    if (event.nativeEvent.isComposing) return;
    const last = results.length - 1;
    const actions: Record<string, () => void> = {
      ArrowDown: () => setSelectedIndex(Math.min(selectedIndex + 1, last)),
      ArrowUp: () => setSelectedIndex(Math.max(selectedIndex - 1, 0)),
      Enter() {
        const hit = results[selectedIndex] ?? results[0];
        if (hit?.kind === "doc") openDoc(hit.doc, "search");
      },
    };
    const action = event.key === "Escape" ? clear : last >= 0 ? actions[event.key] : undefined;
    if (!action) return;
    event.preventDefault();
    action();
  }

  return { query, setQuery, results, selectedIndex, isAnswered, onKeyDown, clear };
}
