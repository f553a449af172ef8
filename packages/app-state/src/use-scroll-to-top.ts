import { useLayoutEffect } from "react";
import { usePageScroll } from "./use-page-scroll";

/** Shows the top of the page again whenever what is shown changes. */
export function useScrollToTop(shown: unknown): void {
  const pane = usePageScroll();
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is shown is the occasion.
  useLayoutEffect(() => {
    if (pane) pane.scrollTop = 0;
  }, [pane, shown]);
}
