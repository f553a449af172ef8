/*
 * Draws a document as one large button with title, summary and date of the last update. The caller
 * decides what a click does and under which analytics id it counts, so the browse list and the
 * related articles share the card.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { cn, FOCUS_RING } from "@quillfield/design-system";
import { formatUpdated } from "../documents/describe-doc";
import type { HelpDocRecord } from "../documents/help-doc";

interface HelpDocCardProps {
  doc: HelpDocRecord;
  onOpen: () => void;
  analyticsId: AnalyticsControl;
}

/**
 * Holds spans alone, as HTML allows no headings or paragraphs inside a button.
 */
export function HelpDocCard({ doc, onOpen, analyticsId }: HelpDocCardProps) {
  const { slug, title, summary, updatedAt } = doc;
  return (
    <button
      type="button"
      data-analytics={analyticsId}
      data-analytics-value={slug}
      className={cn(
        "flex flex-col gap-1 rounded-lg border p-4 text-start transition-colors hover:bg-accent/60",
        FOCUS_RING,
      )}
      onClick={onOpen}
    >
      <span className="font-medium text-sm">{title}</span>
      <span className="text-muted-foreground text-sm leading-relaxed">{summary}</span>
      <span className="mt-auto pt-2 text-muted-foreground text-xs">
        Updated {formatUpdated(updatedAt)}
      </span>
    </button>
  );
}
