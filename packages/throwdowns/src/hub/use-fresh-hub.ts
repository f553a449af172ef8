import { useContextKey } from "@quillfield/app-state";
import { useEffect, useState } from "react";
import { connectPresence } from "../presence/use-presence";
import { useServerClock } from "../time/use-server-clock";
import { nextScheduledRefreshDelayMs } from "./next-scheduled-refresh";
import { useLeagues } from "./use-leagues";
import { LIVE_POLL_INTERVAL_MS, useThrowdownLive } from "./use-throwdown-live";
import { useThrowdownsFeed } from "./use-throwdowns-feed";

/** Keeps the hub's lists fresh while it is shown; answers whether their first reading is over. */
export function useFreshHub(): boolean {
  useScheduledRefresh();
  useLivePoll();
  return useFreshFeeds();
}

function useFreshFeeds(): boolean {
  const contextKey = useContextKey();
  const [isSettled, setIsSettled] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another profile has other races.
  useEffect(() => {
    const refresh = async () => {
      const feeds = [useLeagues.getState().refresh(), useThrowdownsFeed.getState().refresh()];
      await Promise.allSettled(feeds);
      setIsSettled(true);
    };
    const disconnectPresence = connectPresence();
    void refresh();
    window.addEventListener("focus", refresh);
    return () => {
      disconnectPresence();
      window.removeEventListener("focus", refresh);
    };
  }, [contextKey]);
  return isSettled;
}

/** Reads the races again when the next of them has started. */
function useScheduledRefresh(): void {
  const entries = useThrowdownsFeed((state) => state.entries);
  useEffect(() => {
    const { skewMs } = useServerClock.getState();
    const delay = nextScheduledRefreshDelayMs(entries, skewMs, Date.now());
    if (delay === null) return;
    const timer = setTimeout(() => void useThrowdownsFeed.getState().refresh(), delay);
    return () => clearTimeout(timer);
  }, [entries]);
}

function useLivePoll(): void {
  // As one text, which stays the same when the list is read again.
  const liveIds = useThrowdownsFeed(({ entries }) =>
    entries.flatMap(({ id, label }) => (label === "live" ? [id] : [])).join(),
  );
  useEffect(() => {
    if (liveIds === "") return;
    const poll = () =>
      useThrowdownLive
        .getState()
        .refresh(liveIds.split(","))
        .catch(() => {});
    void poll();
    const timer = setInterval(poll, LIVE_POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [liveIds]);
}
