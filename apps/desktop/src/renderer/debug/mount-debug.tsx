/*
 * Starts the debug window's React tree in the given element, inside the theme and tooltip
 * providers that its parts rely on. Without debug tools it shows a short notice instead.
 */
import { debugTools, rendererPreferenceStorage } from "@quillfield/app-state";
import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import { DebugApp } from "./debug-app";

/** Draws the developers' window, which looks like the app and reports nothing of its own. */
export function mountDebug(root: HTMLElement): void {
  // Read once, before drawing, so the bridge stays the same object and the log's effect doesn't
  // subscribe again with each render.
  const bridge = debugTools();
  createRoot(root).render(
    <StrictMode>
      <ThemeProvider storage={rendererPreferenceStorage}>
        <TooltipProvider delay={0}>
          {bridge ? (
            <DebugApp bridge={bridge} />
          ) : (
            <p className="p-8 text-muted-foreground text-sm">
              Debug tools are unavailable in this build.
            </p>
          )}
        </TooltipProvider>
      </ThemeProvider>
    </StrictMode>,
  );
}
