/*
 * Lists the main sections of a document and jumps to the one that is clicked. The rule for when a
 * list is worthwhile is exported, so the screen can lay out its columns by the same answer.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { cn, FOCUS_RING, useReducedMotion } from "@quillfield/design-system";
import type { HelpHeading } from "../documents/help-doc";

const MIN_HEADINGS = 4;

/** The sections to be listed beside a document; none for a short one. */
export function helpContentsSections(headings: readonly HelpHeading[]): readonly HelpHeading[] {
  // Deeper headings neither show nor count: three of depth 2 with ten of depth 3 give no list,
  // four of depth 2 give four entries.
  const sections = headings.filter(({ depth }) => depth === 2);
  return sections.length >= MIN_HEADINGS ? sections : [];
}

export function HelpOnThisPage({ headings }: { headings: readonly HelpHeading[] }) {
  const still = useReducedMotion();
  const sections = helpContentsSections(headings);
  if (sections.length === 0) return null;

  function show(id: string) {
    // If no element has this id, the click does nothing.
    const heading = document.getElementById(id);
    // The keyboard and a screen reader go on from there.
    heading?.focus({ preventScroll: true });
    // Comes after the focus, which was told not to scroll, so this is the one movement the reader
    // sees. It is instant for those who want reduced motion.
    heading?.scrollIntoView({ behavior: still ? "auto" : "smooth", block: "start" });
  }

  return (
    <nav aria-label="On this page" className="sticky top-6 flex flex-col gap-1">
      <p className="px-3 pb-1 font-bold text-xs uppercase tracking-wider">On this page</p>
      {sections.map(({ id, text }) => (
        <button
          key={id}
          type="button"
          data-analytics={AnalyticsControl.HelpDocOnThisPage}
          data-analytics-value={id}
          className={cn(
            "rounded-md px-3 py-1.5 text-start text-muted-foreground text-sm transition-colors hover:bg-accent/60 hover:text-foreground",
            FOCUS_RING,
          )}
          onClick={() => show(id)}
        >
          {text}
        </button>
      ))}
    </nav>
  );
}
