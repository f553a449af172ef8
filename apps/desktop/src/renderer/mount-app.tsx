import { reportSelect, reportSheetView, SelectReporterProvider } from "@quillfield/analytics";
import { PreferenceSync, rendererPreferenceStorage } from "@quillfield/app-state";
import { keepFocus, ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { wireAnalytics } from "./analytics/wire-analytics";
import { App } from "./app";

export function mountApp(root: HTMLElement): void {
  wireAnalytics();
  keepFocus();
  const page = (
    <ThemeProvider storage={rendererPreferenceStorage}>
      <SelectReporterProvider report={reportSelect} reportSheetView={reportSheetView}>
        <TooltipProvider delay={0}>
          <PreferenceSync />
          <App />
        </TooltipProvider>
      </SelectReporterProvider>
    </ThemeProvider>
  );
  // At once: the page would be painted in the default look before it is dressed in the user's.
  flushSync(() => createRoot(root).render(page));
}
