/*
 * Lays out figures: a grid that fits its columns to the room and the number of children, and the
 * cards that go into it.
 */
import type { ReactNode } from "react";

export function StatRow({ children }: { children?: ReactNode }) {
  return (
    <div
      data-slot="stat-row"
      // Three fill the row as well as four, and two rows where there is little room.
      className="grid @3xl:grid-cols-4 grid-cols-2 gap-4 @md:has-[>:nth-child(3):last-child]:grid-cols-3 @max-md:*:last:odd:col-span-2"
    >
      {children}
    </div>
  );
}

interface StatProps {
  label: ReactNode;
  value: ReactNode;
  /**
   * Left out for null and undefined only: a plain truth test would also drop a 0.
   */
  sub?: ReactNode;
}

export function Stat({ label, value, sub }: StatProps) {
  return (
    <div data-slot="stat" className="flex flex-col gap-1.5 rounded-xl border bg-card p-5">
      <span className="font-medium text-muted-foreground text-xs uppercase tracking-wider">
        {label}
      </span>
      <span className="font-extrabold text-2xl tabular-nums leading-tight">{value}</span>
      {sub != null && <span className="text-muted-foreground text-xs">{sub}</span>}
    </div>
  );
}
