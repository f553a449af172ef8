import { createContext, type ReactNode, useEffect, useMemo, useRef } from "react";
import type { AnalyticsControl } from "./analytics-control";
import type { AnalyticsSheet } from "./analytics-sheet";
import { readClickedControl } from "./read-clicked-control";
import type { SelectProperties } from "./select-control";
import { useSheetViews } from "./use-sheet-views";

export type SelectReporter = (id: AnalyticsControl, properties: SelectProperties) => void;

/** The guarded report function of the nearest provider, which never throws; null outside any. */
export const SelectReporterContext = createContext<SelectReporter | null>(null);

interface SelectReporterProviderProps {
  report: SelectReporter;
  reportSheetView?: (id: AnalyticsSheet) => void;
  children?: ReactNode;
}

/** Reports clicks on tagged controls and tagged sheets that appear, for the whole document. */
export function SelectReporterProvider({
  report,
  reportSheetView,
  children,
}: SelectReporterProviderProps) {
  const latestReport = useRef(report);
  latestReport.current = report;

  const guardedReport = useMemo<SelectReporter>(
    () => (id, properties) => {
      try {
        latestReport.current(id, properties);
      } catch {
        // Reporting must never disturb the control that is being used.
      }
    },
    [],
  );

  useEffect(() => {
    const onClick = (event: MouseEvent) => {
      try {
        const clicked = readClickedControl(event.target);
        if (clicked) guardedReport(clicked.id, clicked.properties);
      } catch {
        // A click must reach its handlers whatever happens here.
      }
    };
    // Capture, so that a close button is reported while its sheet is still open.
    document.addEventListener("click", onClick, true);
    return () => document.removeEventListener("click", onClick, true);
  }, [guardedReport]);

  useSheetViews(reportSheetView);

  return (
    <SelectReporterContext.Provider value={guardedReport}>
      {children}
    </SelectReporterContext.Provider>
  );
}
