import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { type KeyboardEvent, useEffect, useRef, useState } from "react";
import { openDoc } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { createSearchClient } from "./create-search-client";

/** A search that found nothing is reported once the typing rests for so long. */
const REST_MS = 120;

/** The search of the help's home: an answer to every key. Its worker lives as long as the screen. */
export function useHelpSearch() {
  const { query, results, selectedIndex, videos } = useHelp();
  const { setQuery, setResults, setSelectedIndex } = useHelp.getState();
  const client = useRef<ReturnType<typeof createSearchClient>>(null);
  const [answered, setAnswered] = useState<string | null>(null);
  const isAnswered = answered === query;

  useEffect(() => {
    const started = createSearchClient({ videos: [] });
    client.current = started;
    return () => started.dispose();
  }, []);

  useEffect(() => {
    client.current?.setVideos(
      videos.videos.map(({ id, title, description }) => ({ id, title, description })),
    );
  }, [videos]);

  useEffect(() => {
    let isCurrent = true;
    void client.current?.search(query).then((hits) => {
      if (!isCurrent) return;
      setResults(hits);
      setAnswered(query);
    });
    return () => {
      isCurrent = false;
    };
  }, [query, setResults]);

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
