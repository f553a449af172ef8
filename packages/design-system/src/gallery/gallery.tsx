/*
 * Puts all the sections on one page inside the providers they share. Theme and tooltip providers
 * wrap the whole tree, so sections can use both without setting them up. The toaster is mounted
 * once beside the page, where it serves the toasts that the overlays section raises.
 */
import { createRoot } from "react-dom/client";
import { Toaster } from "../overlays/toaster";
import { TooltipProvider } from "../overlays/tooltip";
import { ThemeProvider } from "../theme/theme-provider";
import { ThemeSwitcher } from "../theme/theme-switcher";
import { SectionCard } from "../widgets/section-card";
import { ChartsSection } from "./charts-section";
import { ControlsSection } from "./controls-section";
import { DecorationsSection } from "./decorations-section";
import { OverlaysSection } from "./overlays-section";
import { SurfacesSection } from "./surfaces-section";
import { WidgetsSection } from "./widgets-section";

/** Shows every part in all its states. Only the development build has it. */
export const mountGallery = (root: HTMLElement) => createRoot(root).render(<Gallery />);

function Gallery() {
  return (
    <ThemeProvider>
      <TooltipProvider>
        <main className="@container mx-auto flex max-w-[1440px] flex-col gap-6 p-8">
          <h1 className="font-display font-semibold text-lg tracking-tight">Design system</h1>
          <WidgetsSection />
          <div className="grid @5xl:grid-cols-2 items-start gap-6">
            <div className="flex flex-col gap-6">
              <ControlsSection />
              <OverlaysSection />
            </div>
            <div className="flex flex-col gap-6">
              <ChartsSection />
              <SurfacesSection />
            </div>
          </div>
          <SectionCard title="Themes">
            <ThemeSwitcher />
          </SectionCard>
          <DecorationsSection />
        </main>
        <Toaster />
      </TooltipProvider>
    </ThemeProvider>
  );
}
