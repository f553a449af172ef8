/*
 * Renders a card with a table of typing units and their latency, error rate and attempt count.
 * Each row has a coloured marker whose bucket comes from the entry's score relative to the highest
 * score in the same list, so the colours compare entries within one table, not between tables.
 * Nothing here sorts the rows: they appear in the order given. An empty list shows a short notice
 * in place of the table.
 */
import { SECTION_TITLE } from "@quillfield/design-system";
import { formatPercent, type WeaknessEntry } from "@quillfield/engine";
import { unitLabel } from "../chart/unit-label";
import { HEAT_FILL, HEAT_LABEL, scoreBucket } from "../keyboard/heat-bucket";

const NUMBER = "py-2 pe-3 text-end tabular-nums";

export interface WeaknessListProps {
  title: string;
  subtitle: string;
  /** Worst first. */
  entries: readonly WeaknessEntry[];
}

export function WeaknessList({ title, subtitle, entries }: WeaknessListProps) {
  // The leading 0 keeps Math.max from answering -Infinity for an empty list, and `|| 1` avoids a
  // division by zero when no score is above 0. With scores of 8, 4 and 2, highest is 8 and the
  // rows are graded at 1, 0.5 and 0.25.
  const highest = Math.max(0, ...entries.map((entry) => entry.score)) || 1;
  return (
    <section className="flex flex-col gap-4 rounded-xl border bg-card p-5">
      <header>
        <h3 className={SECTION_TITLE}>{title}</h3>
        <p className="mt-1 text-muted-foreground text-xs">{subtitle}</p>
      </header>
      {entries.length === 0 ? (
        <p className="py-3 text-muted-foreground text-sm">Not enough data in this test yet.</p>
      ) : (
        <table aria-label={title} className="w-full table-fixed text-sm">
          <thead className="bg-muted/60 text-[10px] text-muted-foreground uppercase tracking-wider">
            <tr>
              <th className="w-2/5 rounded-s-md py-1.5 ps-3 text-start font-medium">Unit</th>
              <th className="w-1/5 pe-3 text-end font-medium">Latency</th>
              <th className="w-1/5 pe-3 text-end font-medium">Err</th>
              <th className="w-1/5 rounded-e-md pe-3 text-end font-medium">Reps</th>
            </tr>
          </thead>
          <tbody>
            {entries.map(({ unit, score, avgLatencyMs, errorRate, attempts }) => {
              const bucket = scoreBucket(score / highest);
              // The unit is the row's key, so a unit may occur only once in entries. The error
              // rate is a fraction: 0.05 is formatted as 5.
              return (
                <tr key={unit} className="even:bg-muted/30">
                  <td className="py-2 ps-3">
                    <span className="flex items-center gap-2.5">
                      <span
                        role="img"
                        aria-label={HEAT_LABEL[bucket]}
                        title={`severity: ${bucket}`}
                        className={`size-2 shrink-0 rounded-xs ${HEAT_FILL[bucket]}`}
                      />
                      <span className="truncate rounded-md bg-muted px-2 py-0.5 font-mono">
                        {unitLabel(unit)}
                      </span>
                    </span>
                  </td>
                  <td className={NUMBER}>{Math.round(avgLatencyMs)}ms</td>
                  <td className={NUMBER}>{formatPercent(errorRate * 100)}%</td>
                  <td className={`${NUMBER} text-muted-foreground`}>{attempts}×</td>
                </tr>
              );
            })}
          </tbody>
        </table>
      )}
    </section>
  );
}
