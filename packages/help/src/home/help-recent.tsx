/*
 * Draws the card of articles read earlier. The entries come from the help store, and readDocs
 * turns them into documents with a flag for those that have changed. A click opens the article,
 * and Clear calls the store's clearRecent.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, cn, FOCUS_RING, SectionCard } from "@quillfield/design-system";
import { openDoc } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { readDocs } from "./read-docs";

/** What was read before, but for the document that stands elsewhere on the screen. */
export function HelpRecent({ skip }: { skip: string | undefined }) {
  // Each selector takes one value, so a change to the query in the same store doesn't redraw this
  // card.
  const recent = useHelp((state) => state.recent);
  const clearRecent = useHelp((state) => state.clearRecent);
  // With skip undefined nothing is left out, as no slug equals it.
  const read = readDocs(recent).filter(({ doc }) => doc.slug !== skip);
  // If the skipped document is the only one read, the whole card goes, its Clear button included.
  if (read.length === 0) return null;
  return (
    <SectionCard
      title="Also read"
      action={
        <Button
          variant="ghost"
          size="xs"
          analyticsId={AnalyticsControl.HelpRecentClear}
          onClick={() => void clearRecent()}
        >
          Clear
        </Button>
      }
    >
      <ul className="-mx-3 flex flex-col gap-1">
        {read.map(({ doc, isUpdated }) => (
          <li key={doc.slug}>
            <button
              type="button"
              data-analytics={AnalyticsControl.HelpRecentCard}
              data-analytics-value={doc.slug}
              className={cn(
                "flex w-full items-baseline justify-between gap-3 rounded-lg px-3 py-2 text-start transition-colors hover:bg-accent/60",
                FOCUS_RING,
              )}
              onClick={() => openDoc(doc, "recent")}
            >
              <span className="font-medium text-sm">{doc.title}</span>
              {isUpdated && <span className="text-muted-foreground text-xs">Updated</span>}
            </button>
          </li>
        ))}
      </ul>
    </SectionCard>
  );
}
