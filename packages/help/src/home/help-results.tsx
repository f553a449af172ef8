/*
 * Draws the answer to a help search: a status line, the matching documents as buttons and, below
 * them, the matching videos as cards. The hits and the query come from the parent, while the
 * memoized list reads the selected index and the videos from the help store itself. A new
 * selection therefore redraws the list, but a new query with the same hits does not.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Badge, cn, FOCUS_RING, SectionCard } from "@quillfield/design-system";
import { memo, useEffect } from "react";
import { categoryLabel } from "../documents/categories";
import type { HelpSearchHit } from "../search/help-search-hit";
import { openDoc } from "../state/open-doc";
import { useHelp } from "../state/use-help";
import { HelpVideoCard } from "./help-video-card";
import { hitId, RESULTS_ID } from "./hit-id";

interface HelpResultsProps {
  hits: readonly HelpSearchHit[];
  /** Trimmed. */
  query: string;
  /** Whether the hits are those of this query. */
  isAnswered: boolean;
}

export function HelpResults({ hits, query, isAnswered }: HelpResultsProps) {
  // With hits, the status line is for screen readers alone, such as "3 found". Without hits it is
  // visible but stays blank until isAnswered, so that nothing is called missing while the answer
  // is still on its way.
  const isEmpty = hits.length === 0;
  return (
    <SectionCard title="Results">
      <p role="status" className={isEmpty ? "text-muted-foreground text-sm" : "sr-only"}>
        {!isEmpty && `${hits.length} found`}
        {isEmpty &&
          isAnswered &&
          `Nothing matches “${query}”. Try a word you would see on the screen you are stuck on.`}
      </p>
      <Hits hits={hits} />
    </SectionCard>
  );
}

/** Not drawn again for a key until its answer is there. */
const Hits = memo(function Hits({ hits }: Pick<HelpResultsProps, "hits">) {
  const selectedIndex = useHelp((state) => state.selectedIndex);
  const videos = useHelp((state) => state.videos.videos);
  // Every document stands before every video.
  const docHits = hits.filter((hit) => hit.kind === "doc");
  // A hit gives just the id, and the card is drawn from the row the store has now. A video that
  // has left the store since the search gives an empty array, which flatMap drops.
  const foundVideos = hits.flatMap((hit) =>
    hit.kind === "video" ? videos.filter(({ id }) => id === hit.video.id) : [],
  );
  // Keeps the selected entry in view, and "nearest" moves nothing if it is there already. Index 2
  // looks for the element "help-results-2"; if no document has that place, nothing scrolls.
  useEffect(() => {
    document.getElementById(hitId(selectedIndex))?.scrollIntoView({ block: "nearest" });
  }, [selectedIndex]);
  return (
    <>
      <ul id={RESULTS_ID} className="-mx-3 flex flex-col gap-1 empty:hidden">
        {docHits.map(({ doc, snippet }, index) => (
          <li key={doc.slug}>
            <button
              type="button"
              id={hitId(index)}
              aria-current={index === selectedIndex}
              data-analytics={AnalyticsControl.HelpSearchResult}
              data-analytics-value={doc.slug}
              className={cn(
                "flex w-full flex-col gap-1 rounded-lg px-3 py-2.5 text-start transition-colors hover:bg-accent/60",
                "aria-[current=true]:ring-2 aria-[current=true]:ring-ring aria-[current=true]:ring-inset",
                FOCUS_RING,
              )}
              onClick={() => openDoc(doc, "search")}
            >
              <span className="flex w-full items-center justify-between gap-3">
                <span className="font-medium text-sm">{doc.title}</span>
                <Badge variant="secondary">{categoryLabel(doc.category)}</Badge>
              </span>
              <span className="text-muted-foreground text-sm">{snippet}</span>
            </button>
          </li>
        ))}
      </ul>
      {foundVideos.length > 0 && (
        <>
          <h4 className="font-medium text-muted-foreground text-sm">Videos</h4>
          <ul className="grid @3xl:grid-cols-3 gap-4">
            {foundVideos.map((video) => (
              <li key={video.id}>
                <HelpVideoCard video={video} />
              </li>
            ))}
          </ul>
        </>
      )}
    </>
  );
});
