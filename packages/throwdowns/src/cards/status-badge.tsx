/*
 * Draws a label as a coloured pill with a dot before it. The text is the label value itself,
 * capitalised by CSS alone.
 */
import { cn } from "@quillfield/design-system";
import type { ThrowdownLabel } from "@quillfield/validators/throwdowns";

/**
 * A new ThrowdownLabel needs an entry here to compile. The text colour also colours the dot,
 * through bg-current.
 */
const STYLES: Readonly<Record<ThrowdownLabel, string>> = {
  live: "bg-red-600 text-white",
  scheduled: "bg-amber-100 text-amber-900",
  finished: "bg-muted text-muted-foreground",
  cancelled: "bg-muted text-muted-foreground line-through",
};

/** How a race or a league stands. */
export const StatusBadge = ({ label }: { label: ThrowdownLabel }) => (
  <span
    className={cn(
      "inline-flex h-6 shrink-0 items-center gap-1.5 rounded-full px-2.5 font-medium text-xs capitalize",
      STYLES[label],
    )}
  >
    <span aria-hidden="true" className="size-1.5 rounded-full bg-current" />
    {label}
  </span>
);
