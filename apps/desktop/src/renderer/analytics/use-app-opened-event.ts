import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { useAccount, useSession } from "@quillfield/app-state";
import { useEffect } from "react";

let reported = false;

/** Reports the opening once a page load, when it is known who opened it. */
export function useAppOpenedEvent(): void {
  const phase = useSession((state) => state.phase);
  const accountLoaded = useAccount((state) => state.loaded);
  const known = phase === "signed-out" || (phase === "signed-in" && accountLoaded);

  useEffect(() => {
    if (reported || !known) return;
    reported = true;
    analytics.track(AnalyticsEvent.AppOpened);
  }, [known]);
}
