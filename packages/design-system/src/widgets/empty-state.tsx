import type { ReactNode } from "react";

export interface EmptyStateProps {
  title?: ReactNode;
  description?: ReactNode;
  action?: ReactNode;
}

/**
 * Stands in the place of a list that has nothing to show, and says what would fill it. Takes what
 * room a column has left.
 */
export const EmptyState = ({ title, description, action }: EmptyStateProps) => (
  <div
    data-slot="empty-state"
    className="flex max-h-176 grow flex-col items-center justify-center gap-1.5 rounded-xl border border-dashed px-6 py-14 text-center"
  >
    {title != null && <div className="font-semibold">{title}</div>}
    {description != null && (
      <p className="max-w-[65ch] text-balance text-muted-foreground text-sm">{description}</p>
    )}
    {action != null && <div className="mt-3">{action}</div>}
  </div>
);
