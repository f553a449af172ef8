import { getApi } from "@quillfield/app-state";
import { useEffect } from "react";
import type { CancelSignal } from "./cancel-signal";
import { routeDeepLink } from "./route-deep-link";

/** Follows links while somebody is signed in; signing out stops those under way. */
export function useDeepLinkIntegration(): void {
  useEffect(() => {
    const signal: CancelSignal = { cancelled: false };
    const { app } = getApi();
    const unsubscribe = app.onDeepLink((link) => routeDeepLink(link, signal));
    // The link that started the app came before there was a window to push it to.
    app.pendingDeepLink().then(
      (link) => {
        if (link && !signal.cancelled) routeDeepLink(link, signal);
      },
      () => {},
    );
    return () => {
      signal.cancelled = true;
      unsubscribe();
    };
  }, []);
}
