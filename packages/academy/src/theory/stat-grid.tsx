import type { ReactNode } from "react";
import { readableOn } from "../look/readable-on";

interface StatGridProps {
  stats: readonly { value: string; label: ReactNode; color: string }[];
}

/** Figures on coloured bands, two to a row where there is room. */
export function StatGrid({ stats }: StatGridProps) {
  return (
    <ul className="grid @3xl:grid-cols-2 gap-4">
      {stats.map(({ value, label, color }) => (
        <li
          key={value}
          className="@3xl:last:odd:col-span-2 overflow-hidden rounded-xl border bg-card"
        >
          <p
            className="px-5 py-3 font-display font-extrabold text-3xl leading-tight tracking-tight"
            style={{ backgroundColor: color, color: readableOn(color) }}
          >
            {value}
          </p>
          <p className="px-5 py-4 text-muted-foreground leading-relaxed">{label}</p>
        </li>
      ))}
    </ul>
  );
}
