/*
 * Records usage events in a log and passes each on to the debug window if one is open. A page that
 * opens later asks for the history, so it also gets what came before it.
 */
import { DebugAnalyticsRecord } from "@quillfield/validators/analytics";
import { IPC } from "@quillfield/validators/ipc";
import { DEBUG_TOOLS_ENABLED } from "../../shared/environment";
import { fitsAsJson } from "../core/fits-as-json";
import { handleMainWindow, handleRequest } from "../core/handle";
import { push } from "../core/push";
import { createDebugLog } from "./debug-log";
import { getDebugWindow, openDebugWindow } from "./debug-window";

const DEBUG_RECORD_MAX_CHARS = 16 * 1_024;

const ShortRecord = DebugAnalyticsRecord.refine((record) =>
  fitsAsJson(record, DEBUG_RECORD_MAX_CHARS),
);

/** The developers' window and what it shows; production builds have neither. */
export function startDebug(): void {
  if (!DEBUG_TOOLS_ENABLED) return;
  const log = createDebugLog();

  handleRequest(IPC.debugOpenWindow, openDebugWindow);
  handleMainWindow(
    IPC.debugAnalyticsRecord,
    { input: ShortRecord, otherwise: () => {} },
    (record) => {
      // Goes into the log first, as that gives the entry the number that the window receives with
      // it.
      const entry = log.append(record);
      const window = getDebugWindow();
      if (window) push(window, IPC.debugOnAnalyticsAppended, entry);
    },
  );
  // The log's methods can be handed over bare, since they work on closed-over variables and not on
  // "this".
  handleRequest(IPC.debugAnalyticsHistory, log.list);
  handleRequest(IPC.debugAnalyticsClear, log.clear);
}
