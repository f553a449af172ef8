/*
 * Shows the figures of a run up to the playhead, along with a short list of slow bigrams. The
 * caller works out the counts and the speed; the keys per minute are derived here from the cursor
 * and the time, and the rest is rounded or formatted for display.
 */
import { Badge } from "@quillfield/design-system";
import { formatWpm, type WeaknessEntry } from "@quillfield/engine";
import { unitLabel } from "@quillfield/typing-ui";

export interface LiveStatsProps {
  /**
   * Active time in milliseconds, so pauses don't lower the keys per minute.
   */
  elapsedMs: number;
  eventCursor: number;
  errorCount: number;
  netWpm: number;
  /**
   * Drawn in the order given and without a limit, so the caller sorts and cuts the list. Each unit
   * must occur once, as it is the React key.
   */
  slowestBigrams: readonly Pick<WeaknessEntry, "unit" | "avgLatencyMs">[];
}

export function LiveStats(props: LiveStatsProps) {
  const { elapsedMs, eventCursor, errorCount, netWpm, slowestBigrams } = props;
  // 90 events in 30 000 ms give 180. At time 0 a first key may already have happened, and the
  // check shows 0 there instead of dividing by zero.
  const keysPerMinute = elapsedMs > 0 ? Math.round((eventCursor * 60_000) / elapsedMs) : 0;
  return (
    <section className="flex flex-col gap-5 rounded-xl border bg-card p-5">
      <dl className="grid grid-cols-2 gap-x-6 gap-y-4">
        <Stat label="Time" value={`${(elapsedMs / 1000).toFixed(1)}s`} />
        <Stat label="WPM" value={formatWpm(netWpm)} />
        <Stat label="KPM" value={keysPerMinute} />
        <Stat label="Errors" value={errorCount} />
      </dl>
      <div className="flex flex-wrap items-center gap-2 text-xs">
        <span className="me-1 text-muted-foreground">Slowest bigrams</span>
        {slowestBigrams.length === 0 && "—"}
        {slowestBigrams.map(({ unit, avgLatencyMs }) => (
          <Badge key={unit} variant="secondary" className="whitespace-pre font-mono">
            {unitLabel(unit)} · {Math.round(avgLatencyMs)}ms
          </Badge>
        ))}
      </div>
    </section>
  );
}

function Stat({ label, value }: { label: string; value: string | number }) {
  return (
    <div>
      <dt className="font-medium text-muted-foreground text-xs">{label}</dt>
      <dd className="mt-0.5 font-bold text-xl tabular-nums">{value}</dd>
    </div>
  );
}
