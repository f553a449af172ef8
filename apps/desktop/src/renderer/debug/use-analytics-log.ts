import { createAnswerGuard } from "@quillfield/app-state";
import { DEBUG_ANALYTICS_CAPACITY, DebugAnalyticsEntry } from "@quillfield/validators/analytics";
import type { Api } from "@quillfield/validators/ipc";
import { useEffect, useState } from "react";
import { z } from "zod";

export type DebugBridge = NonNullable<Api["debug"]>;

const History = z.array(DebugAnalyticsEntry);

/** Each entry once, in order, however the log's history and its news came in. */
export function mergeDebugEntries(
  current: readonly DebugAnalyticsEntry[],
  incoming: readonly DebugAnalyticsEntry[],
  capacity = DEBUG_ANALYTICS_CAPACITY,
): DebugAnalyticsEntry[] {
  const bySeq = new Map([...current, ...incoming].map((entry) => [entry.seq, entry]));
  return [...bySeq.values()].sort((one, other) => one.seq - other.seq).slice(-capacity);
}

/** Follows the main process's log of usage events. */
export function useAnalyticsLog(bridge: DebugBridge) {
  const [entries, setEntries] = useState<DebugAnalyticsEntry[]>([]);
  const [answers] = useState(createAnswerGuard);

  useEffect(() => {
    const merge = (incoming: readonly DebugAnalyticsEntry[]) =>
      setEntries((current) => mergeDebugEntries(current, incoming));
    // Before the history is asked for: nothing that comes in between may be lost.
    const unsubscribe = bridge.onAnalyticsAppended((payload) => {
      const entry = DebugAnalyticsEntry.safeParse(payload).data;
      if (entry) merge([entry]);
    });
    const isCurrent = answers.expect();
    bridge
      .analyticsHistory()
      .then((payload) => {
        const history = History.safeParse(payload).data;
        if (history && isCurrent()) merge(history);
      })
      .catch((error) => console.error("[debug] analytics history failed", error));
    return () => {
      unsubscribe();
      answers.drop();
    };
  }, [bridge, answers]);

  return {
    entries,
    clear() {
      // A history on its way would bring back what has been cleared.
      answers.drop();
      setEntries([]);
      bridge.analyticsClear().catch((error) => console.error("[debug] clear failed", error));
    },
  };
}
