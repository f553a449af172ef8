/*
 * Mounts a screen for the benchmarks inside the theme, the tooltips and a slot for page actions.
 */
import "@quillfield/design-system/styles.css";
import { PageActionsSlotProvider } from "@quillfield/app-state";
import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { type ReactNode, useState } from "react";
import { createRoot } from "react-dom/client";

/** Shows a screen with the parts of the shell that it needs. */
export function mountScreen(screen: ReactNode): void {
  createRoot(document.getElementById("root") as HTMLElement).render(
    <ThemeProvider>
      <TooltipProvider>
        <Shell>{screen}</Shell>
      </TooltipProvider>
    </ThemeProvider>,
  );
}

function Shell({ children }: { children: ReactNode }) {
  // Null for the first render, as the element does not exist yet. React then hands it to
  // `setActions`, and a second render passes it on to the screen.
  const [actions, setActions] = useState<Element | null>(null);
  return (
    <>
      <div ref={setActions} />
      <PageActionsSlotProvider value={actions}>
        <div className="@container">{children}</div>
      </PageActionsSlotProvider>
    </>
  );
}
