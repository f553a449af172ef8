import { getApi } from "@quillfield/app-state";
import { useEffect } from "react";
import { registerThrowdownKind } from "../notices/kind-handlers";
import type { CancelSignal } from "./cancel-signal";
import { deepLinkTargets } from "./deep-link-targets";
import { routeDeepLink } from "./route-deep-link";

/** Follows links while somebody is signed in; signing out stops those under way. */
export function useDeepLinkIntegration(): void {
  useEffect(() => {
    const signal: CancelSignal = { cancelled: false };
    const { app, throwdown } = getApi();
    const unsubscribe = [
      throwdown.onMessage((message) => deepLinkTargets.throwdown?.applyMessage(message)),
      app.onDeepLink((link) => routeDeepLink(link, signal)),
    ];
    if (deepLinkTargets.throwdown) {
      registerThrowdownKind({
        route: (throwdownId) => routeDeepLink({ kind: "throwdown", throwdownId }),
      });
    }
    // The link that started the app came before there was a window to push it to.
    app.pendingDeepLink().then(
      (link) => {
        if (link && !signal.cancelled) routeDeepLink(link, signal);
      },
      () => {},
    );
    return () => {
      signal.cancelled = true;
      for (const stop of unsubscribe) stop();
    };
  }, []);
}
