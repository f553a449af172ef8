/*
 * Lists the usage events that the log hook has gathered, with their number and a button that
 * clears them. The hook keeps them in ascending order of seq, and the panel draws a reversed copy,
 * so the state itself is never reordered. Rows are keyed by seq, so an open row stays open when
 * newer ones come in above it.
 */
import { Button } from "@quillfield/design-system";
import { LogRow } from "./log-row";
import { type DebugBridge, useAnalyticsLog } from "./use-analytics-log";

export function AnalyticsLogPanel({ bridge }: { bridge: DebugBridge }) {
  const { entries, clear } = useAnalyticsLog(bridge);
  // Decides both whether the list or the notice is drawn and whether there is anything to clear.
  const isEmpty = entries.length === 0;
  return (
    <>
      <header className="flex items-center justify-between gap-4 border-b px-6 py-4">
        <div>
          <h2 className="font-display font-semibold text-lg tracking-tight">Analytics</h2>
          <p className="text-muted-foreground text-sm">
            Every event this app logs, newest first · {entries.length}{" "}
            {entries.length === 1 ? "event" : "events"}
          </p>
        </div>
        <Button variant="outline" size="sm" disabled={isEmpty} onClick={clear}>
          Clear
        </Button>
      </header>
      {isEmpty ? (
        <p className="grid flex-1 place-items-center text-muted-foreground text-sm">
          No analytics events yet
        </p>
      ) : (
        <ol className="min-h-0 flex-1 overflow-y-auto">
          {entries.toReversed().map((entry) => (
            <LogRow key={entry.seq} entry={entry} />
          ))}
        </ol>
      )}
    </>
  );
}
