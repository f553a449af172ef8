/*
 * Draws a labelled bar for each rail and, below them, either the next step with its action or a
 * line saying that every part is done. Without rails, the `empty` text and the action take the
 * place of all that. The surface gives one colour, which fills the bars as it is and goes through
 * `ink` for labels and the icon.
 */
import { Icon, ink } from "@quillfield/design-system";
import type { ReactNode } from "react";
import { SURFACE_HEX, type Surface } from "./surfaces";

export interface ProgressRail {
  /**
   * Also the React key of its row, so the rails of one card need different labels.
   */
  label: string;
  caption: string;
  done: number;
  /**
   * The bar is `done / total` wide: 3 of 4 fills 75%. A total of 0 gives an empty bar, as the
   * division would yield NaN.
   */
  total: number;
}

interface CourseProgressCardProps {
  surface: Surface;
  rails: readonly ProgressRail[];
  /** What comes next; null when every part is done. */
  nextLabel: string | null;
  /**
   * An empty string is left out just like undefined.
   */
  nextCaption?: string | undefined;
  /**
   * Sits beside the next step or below the `empty` text; once `nextLabel` is null beside existing
   * rails, it isn't drawn.
   */
  action?: ReactNode;
  /** Stands in for the rails of somebody who hasn't begun. */
  empty: string;
}

/** How far a plan or a course has come, and its next step. */
export function CourseProgressCard({
  surface,
  rails,
  nextLabel,
  nextCaption,
  action,
  empty,
}: CourseProgressCardProps) {
  // Decided before `nextLabel` is looked at, so a next step passed without rails doesn't show.
  if (rails.length === 0) {
    return (
      <div className="grid flex-1 place-content-center justify-items-center gap-4 py-6">
        <p className="max-w-[32ch] text-balance text-center text-muted-foreground">{empty}</p>
        {action}
      </div>
    );
  }
  const color = SURFACE_HEX[surface];
  return (
    <>
      <ul className="flex flex-col gap-4">
        {rails.map(({ label, caption, done, total }) => (
          <li key={label} className="flex flex-col gap-1.5">
            <div className="flex items-baseline gap-2 text-sm">
              <span className="shrink-0 font-bold" style={{ color: ink(color) }}>
                {label}
              </span>
              <span className="min-w-0 flex-1 truncate text-muted-foreground">{caption}</span>
              <span className="shrink-0 tabular-nums">
                {done}/{total}
              </span>
            </div>
            <div aria-hidden="true" className="h-2 overflow-hidden rounded-full bg-muted">
              <div
                className="h-full rounded-full transition-[width] duration-slow ease-emphasized"
                style={{
                  width: `${total === 0 ? 0 : (done / total) * 100}%`,
                  backgroundColor: color,
                }}
              />
            </div>
          </li>
        ))}
      </ul>
      {nextLabel === null ? (
        <p className="mt-auto flex items-center gap-2 border-t pt-4 text-sm">
          <Icon name="success" size="sm" style={{ color: ink(color) }} />
          Every part is done.
        </p>
      ) : (
        <div className="mt-auto flex items-center gap-4 border-t pt-4">
          <div className="min-w-0 flex-1">
            <p className="font-bold text-muted-foreground text-xs uppercase tracking-wider">
              Up next
            </p>
            <p className="mt-1 font-medium text-sm">{nextLabel}</p>
            {nextCaption && <p className="truncate text-muted-foreground text-sm">{nextCaption}</p>}
          </div>
          {action}
        </div>
      )}
    </>
  );
}
