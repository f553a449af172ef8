/*
 * Shows where a session went worst, in three tables side by side: keys, two-key transitions and
 * words. One table component draws all three, including the note that takes the place of an empty
 * list. Rows appear in the order they are given and none are dropped, so ranking and length have
 * to be settled before the entries get here.
 */
import {
  SECTION_TITLE,
  Table,
  TableBody,
  TableCell,
  TableHead,
  TableHeader,
  TableRow,
} from "@quillfield/design-system";
import type { SessionAnalysis, WeaknessEntry } from "@quillfield/engine";
import { unitLabel } from "@quillfield/typing-ui";
import { memo } from "react";

/**
 * Just the three lists out of an analysis, so nothing else in it can cause a render.
 */
export type WeaknessTablesProps = Pick<SessionAnalysis, "weakKeys" | "weakBigrams" | "weakWords">;

/**
 * Skips rendering as long as the same three arrays come in. They are compared by identity, so a
 * copy with equal entries renders the tables again.
 */
export const WeaknessTables = memo(function WeaknessTables({
  weakKeys,
  weakBigrams,
  weakWords,
}: WeaknessTablesProps) {
  return (
    <div className="grid gap-4 md:grid-cols-3">
      <WeaknessTable title="Weakest keys" subtitle="Slowest & least accurate" entries={weakKeys} />
      <WeaknessTable
        title="Weakest key-bindings"
        subtitle="Two-key transitions"
        entries={weakBigrams}
      />
      <WeaknessTable
        title="Weakest words"
        subtitle="Where you slowed or slipped"
        entries={weakWords}
      />
    </div>
  );
});

/**
 * The title is used twice, as the heading and as the table's accessible name.
 */
export interface WeaknessTableProps {
  title: string;
  subtitle: string;
  /**
   * A unit may occur only once in a list, because it is the key of its row.
   */
  entries: readonly WeaknessEntry[];
}

/**
 * Latency and error rate are rounded to whole numbers: 182.4 becomes "182ms", and a rate of 0.125
 * becomes "13%". The rate is a share of 1, so one below 0.005 reads as "0%". The unit's cell keeps
 * its whitespace, and a long word is cut off at the cell's greatest width.
 */
export function WeaknessTable({ title, subtitle, entries }: WeaknessTableProps) {
  return (
    <section className="flex flex-col gap-3 rounded-xl border bg-card p-5">
      <div>
        <h3 className={SECTION_TITLE}>{title}</h3>
        <p className="mt-1 text-muted-foreground text-xs">{subtitle}</p>
      </div>
      {entries.length === 0 ? (
        <p className="py-4 text-muted-foreground text-sm">not enough data</p>
      ) : (
        <Table aria-label={title} className="text-xs tabular-nums">
          <TableHeader>
            <TableRow>
              <TableHead className="h-8 ps-0">Unit</TableHead>
              <TableHead className="h-8 px-2 text-end">Latency</TableHead>
              <TableHead className="h-8 px-2 text-end">Err</TableHead>
              <TableHead className="h-8 pe-0 text-end">Reps</TableHead>
            </TableRow>
          </TableHeader>
          <TableBody>
            {entries.map(({ unit, avgLatencyMs, errorRate, attempts }) => (
              <TableRow key={unit}>
                <TableCell className="max-w-32 truncate whitespace-pre py-2 ps-0 font-mono text-sm">
                  {unitLabel(unit)}
                </TableCell>
                <TableCell className="px-2 py-2 text-end">{Math.round(avgLatencyMs)}ms</TableCell>
                <TableCell className="px-2 py-2 text-end">{Math.round(errorRate * 100)}%</TableCell>
                <TableCell className="py-2 pe-0 text-end">{attempts}×</TableCell>
              </TableRow>
            ))}
          </TableBody>
        </Table>
      )}
    </section>
  );
}
