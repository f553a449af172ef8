import { focusHeading } from "@quillfield/design-system";
import { useEffect, useMemo } from "react";
import { usePageScroll } from "./use-page-scroll";
import { useScrollToTop } from "./use-scroll-to-top";

/**
 * For what takes the whole page, or its next step: whenever it changes, the page shows its top and
 * the focus goes to its heading, unless one of its own controls has taken it.
 */
export function useNewView(shown: unknown): void {
  const pane = usePageScroll();
  useScrollToTop(shown);
  useFocusOn(pane, shown);
}

/** Focuses the heading of a view that has just changed, unless something in it has the focus. */
export function useFocusOn(view: HTMLElement | null, shown: unknown): void {
  // Read while drawing: by the time of the effect the new view may have taken the focus.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is shown is the occasion.
  const before = useMemo(() => document.activeElement, [shown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is shown is the occasion.
  useEffect(() => {
    const { activeElement, body } = document;
    const isTaken = activeElement !== before && activeElement !== body;
    if (view && !(isTaken && view.contains(activeElement))) focusHeading(view);
  }, [view, shown]);
}
