import { reportSelect, reportSheetView, SelectReporterProvider } from "@quillfield/analytics";
import { PreferenceSync, rendererPreferenceStorage } from "@quillfield/app-state";
import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { createRoot } from "react-dom/client";
import { wireAnalytics } from "./analytics/wire-analytics";
import { App } from "./app";

export function mountApp(root: HTMLElement): void {
  wireAnalytics();
  createRoot(root).render(
    <ThemeProvider storage={rendererPreferenceStorage}>
      <SelectReporterProvider report={reportSelect} reportSheetView={reportSheetView}>
        <TooltipProvider delay={0}>
          <PreferenceSync />
          <App />
        </TooltipProvider>
      </SelectReporterProvider>
    </ThemeProvider>,
  );
}
