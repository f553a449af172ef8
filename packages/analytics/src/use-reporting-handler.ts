import { useContext } from "react";
import type { AnalyticsControl } from "./analytics-control";
import { type SelectControl, type SelectValue, selectProperties } from "./select-control";
import { SelectReporterContext } from "./select-reporter";

/**
 * The change handler that a value control installs: it reports each change under the control's id
 * and then calls the control's own handler. Without an id the own handler is used as it is.
 */
export function useReportingHandler<Arguments extends unknown[]>(
  id: AnalyticsControl | null | undefined,
  control: SelectControl,
  handler: ((...args: Arguments) => void) | undefined,
  readValue: (...args: Arguments) => SelectValue | undefined,
): ((...args: Arguments) => void) | undefined {
  const report = useContext(SelectReporterContext);
  if (id == null) return handler;
  return (...args) => {
    report?.(id, selectProperties(control, readValue(...args)));
    handler?.(...args);
  };
}
