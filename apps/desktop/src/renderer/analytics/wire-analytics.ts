import {
  type AnalyticsSink,
  connectAnalytics,
  consoleSink,
  contextMiddleware,
  debugViewSink,
  pageMiddleware,
  readOpenSheet,
  sheetMiddleware,
} from "@quillfield/analytics";
import { debugTools } from "@quillfield/app-state";
import { readDesktopIdentity, resolveDesktopEnvironment } from "./desktop-context";
import { readDesktopPage } from "./desktop-page";

/** Loaded with the first event, which the first screen needn't wait for. */
const usageData: AnalyticsSink = {
  name: "google-analytics",
  send: async (envelope) => (await import("./ga4-sink")).ga4Sink.send(envelope),
};

/** Connects the screens' one analytics client. */
export function wireAnalytics(): void {
  const debug = debugTools();
  connectAnalytics({
    // Developers see all events, whatever the user has answered.
    sinks: debug
      ? [consoleSink(), debugViewSink({ publish: debug.analyticsRecord }), usageData]
      : [usageData],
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
