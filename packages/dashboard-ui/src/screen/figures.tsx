import { SectionCard, Stat, StatRow } from "@quillfield/design-system";
import { KeyboardHeatmap } from "@quillfield/typing-ui";
import { useMemo } from "react";
import { formatMinutes } from "../cards/duration-texts";
import type { DashboardStats } from "../data/fold-dashboard-stats";
import { keyHeatFromStats } from "../data/key-heat";
import { useDashboard } from "../data/use-dashboard";
import { Missing } from "./missing";

const rounded = (value: number | null | undefined, unit = ""): string =>
  value == null ? "—" : `${Math.round(value)}${unit}`;

/** The headline figures, without values while they aren't known. */
export function Figures({ stats }: { stats: DashboardStats | null }) {
  return (
    <StatRow>
      <Stat label="Best WPM" value={rounded(stats?.bestWpm)} sub="your fastest run" />
      <Stat label="Accuracy" value={rounded(stats?.accuracy7d, "%")} sub="last 7 days" />
      <Stat
        label="Streak"
        value={rounded(stats?.streak.current)}
        sub={stats ? `best ${stats.streak.longest}` : "days in a row"}
      />
      <Stat
        label="This week"
        value={formatMinutes(stats?.minutesThisWeek ?? 0)}
        sub="time practised"
      />
    </StatRow>
  );
}

export function KeysToWorkOn() {
  const keys = useDashboard((state) => state.keys);
  const heat = useMemo(() => keys && keyHeatFromStats(keys), [keys]);
  return (
    <SectionCard title="Keys to work on">
      {!heat ? (
        <Missing what="keys" />
      ) : Object.keys(heat).length === 0 ? (
        <p className="text-muted-foreground text-sm">
          Nothing to show yet. A few sessions and the board fills in.
        </p>
      ) : (
        <KeyboardHeatmap heatmap={heat} renormalize={false} />
      )}
      <p className="text-muted-foreground text-xs">
        Every key you have typed, weighted by how often you miss it and how long it takes.
      </p>
    </SectionCard>
  );
}
