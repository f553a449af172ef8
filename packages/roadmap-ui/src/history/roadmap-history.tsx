/*
 * Renders past plans as cards in the order they are given, each with its progress and a row for
 * every skill that was compared. The rows turn error rates into text through two small helpers,
 * which keep a missing measurement apart from a rate of zero.
 */
import { EmptyState } from "@quillfield/design-system";
import type { RoadmapHistoryEntry, SkillDelta, SkillSummary } from "@quillfield/validators/roadmap";

/**
 * Built once and shared by all cards; undefined selects the runtime's default locale.
 */
const MONTH = new Intl.DateTimeFormat(undefined, { month: "short", year: "numeric" });

/** The plans before the current one, each with what its typist got better or worse at. */
export function RoadmapHistory({ entries }: { entries: readonly RoadmapHistoryEntry[] }) {
  if (entries.length === 0) {
    return (
      <EmptyState description="No past roadmaps yet. Once you re-assess, your previous plan appears here with what changed." />
    );
  }
  // Plan ids must be unique in the list, and a skill may occur once in a plan's diff, since they
  // serve as React keys.
  return (
    <ul className="flex flex-col gap-4">
      {entries.map(({ id, title, createdAt, progress, diff }) => (
        <li key={id} className="flex flex-col gap-4 rounded-xl border bg-card p-5">
          <div className="flex flex-wrap items-baseline gap-x-3 gap-y-1">
            <h3 className="font-semibold">{title}</h3>
            <p className="text-muted-foreground text-sm">
              {MONTH.format(createdAt)} · {progress.done}/{progress.total} drills done
            </p>
          </div>
          {diff.length === 0 ? (
            <p className="text-muted-foreground text-sm">
              Nothing comparable was measured in both runs.
            </p>
          ) : (
            <ul className="flex flex-col gap-1.5">
              {diff.map((delta) => (
                <DiffRow key={delta.skill} {...delta} />
              ))}
            </ul>
          )}
        </li>
      ))}
    </ul>
  );
}

const DiffRow = ({ skill, before, after }: SkillDelta) => (
  <li className="flex items-baseline gap-3 text-sm tabular-nums">
    <span className="w-44 font-typing text-xs">{skill}</span>
    <span className="w-28 text-end text-muted-foreground">{rateOf(before)}</span>
    <span aria-hidden="true" className="text-muted-foreground">
      →
    </span>
    <span>{rateOf(after)}</span>
  </li>
);

/**
 * The check is on the summary and not on the rate, so a measured 0 reads "0.0%" and only a missing
 * summary reads "not measured". A rate of 0.035 becomes "3.5%".
 */
const rateOf = (summary: SkillSummary | null): string =>
  summary ? rate(summary.errorRate) : "not measured";

/** A share from 0 to 1 in percent. */
export const rate = (errorRate: number): string => `${(errorRate * 100).toFixed(1)}%`;
