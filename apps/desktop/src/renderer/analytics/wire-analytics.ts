import {
  connectAnalytics,
  contextMiddleware,
  pageMiddleware,
  readOpenSheet,
  sheetMiddleware,
} from "@quillfield/analytics";
import { debugTools, getApi } from "@quillfield/app-state";
import { readDesktopIdentity, resolveDesktopEnvironment } from "./desktop-context";
import { readDesktopPage } from "./desktop-page";
import { desktopSinks } from "./desktop-sinks";
import { useAnalyticsConsent } from "./use-analytics-consent";

/** Connects the screens' one analytics client. */
export function wireAnalytics(): void {
  connectAnalytics({
    sinks: desktopSinks({
      debugBridge: debugTools(),
      analyticsBridge: getApi().analytics,
      consent: () => useAnalyticsConsent.getState().value,
    }),
    middleware: [
      contextMiddleware({
        environment: resolveDesktopEnvironment(),
        getContext: readDesktopIdentity,
      }),
      pageMiddleware({ getPage: readDesktopPage }),
      sheetMiddleware({ getSheet: readOpenSheet }),
    ],
    onError: (error, { stage, sink }) =>
      console.warn(`[analytics] ${stage}${sink ? ` (${sink})` : ""}`, error),
  });
}
