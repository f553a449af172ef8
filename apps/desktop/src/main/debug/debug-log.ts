import {
  DEBUG_ANALYTICS_CAPACITY,
  type DebugAnalyticsEntry,
  type DebugAnalyticsRecord,
} from "@quillfield/validators/analytics";

/** The latest usage events of this run of the app, oldest first. */
export function createDebugLog(capacity = DEBUG_ANALYTICS_CAPACITY) {
  let entries: DebugAnalyticsEntry[] = [];
  // Never starts over: a window that still lists older entries tells them apart by it.
  let lastSeq = 0;

  return {
    append(record: DebugAnalyticsRecord): DebugAnalyticsEntry {
      const entry = { ...record, seq: ++lastSeq };
      entries.push(entry);
      if (entries.length > capacity) entries.shift();
      return entry;
    },
    list: (): DebugAnalyticsEntry[] => [...entries],
    clear(): void {
      entries = [];
    },
  };
}
