/*
 * Derives one page from the sign-in phase and the active screen, and reports it from an effect.
 */
import { type AnalyticsPage, analytics } from "@quillfield/analytics";
import { useSession, useUi } from "@quillfield/app-state";
import { useEffect, useRef } from "react";
import { desktopPageFor } from "./desktop-page";

/** Reports each change of page once. */
export function useDesktopPageViews(): void {
  const phase = useSession((state) => state.phase);
  const screen = useUi((state) => state.activeScreen);
  const page = desktopPageFor(phase, screen);
  const lastPage = useRef<AnalyticsPage | null>(null);

  useEffect(() => {
    // Null leaves the ref alone, so returning to the same page after loading isn't a new view.
    if (page === null || page === lastPage.current) return;
    lastPage.current = page;
    analytics.page(page);
  }, [page]);
}
