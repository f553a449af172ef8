import {
  connectAnalytics,
  pageMiddleware,
  readOpenSheet,
  sheetMiddleware,
} from "@quillfield/analytics";
import { readDesktopPage } from "./desktop-page";

/** Connects the screens' one analytics client. Events go nowhere until a sink is listed here. */
export function wireAnalytics(): void {
  connectAnalytics({
    sinks: [],
    middleware: [
      pageMiddleware({ getPage: readDesktopPage }),
      sheetMiddleware({ getSheet: readOpenSheet }),
    ],
    onError: (error, { stage, sink }) =>
      console.warn(`[analytics] ${stage}${sink ? ` (${sink})` : ""}`, error),
  });
}
