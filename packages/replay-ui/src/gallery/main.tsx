/*
 * Shows the replay screens on a page of their own, fed by 120 sample runs. The order matters: the
 * runs are built, an api over them is put on window, a run named in the address is opened, and
 * only then is the root rendered, so the first render starts on the right screen. From there
 * Gallery follows the active screen in the shared UI state.
 */
import { PageActionsSlotProvider, useUi } from "@quillfield/app-state";
import { ThemeProvider, TooltipProvider } from "@quillfield/design-system";
import { PARAGRAPHS } from "@quillfield/typing-ui";
import { useState } from "react";
import { createRoot } from "react-dom/client";
import "@quillfield/design-system/styles.css";
import { ReplaysScreen } from "../library/replays-screen";
import { ReplayViewerScreen } from "../viewer/replay-viewer-screen";
import { createGalleryApi } from "./gallery-api";
import { typeSampleRun } from "./sample-runs";

/** `?run=3` opens a run. 0 is one of 10,000 keys; 1 has lost its text. */
const longText = PARAGRAPHS.join(" ").repeat(20).slice(0, 10_000);
const runs = Array.from({ length: 120 }, (_, number) =>
  typeSampleRun(number, number === 0 ? longText : (PARAGRAPHS[number % 3] ?? longText)),
);
if (runs[1]) runs[1].stored.sourceText = "";
Object.assign(window, { api: createGalleryApi(runs) });

/**
 * Without the parameter the index is NaN, which finds no run, so the list shows; a number past 119
 * does the same.
 */
const opened = runs[Number(new URLSearchParams(location.search).get("run") ?? Number.NaN)];
if (opened) useUi.getState().openReplay(opened.item.sessionId);

function Gallery() {
  const screen = useUi((state) => state.activeScreen);
  // Kept in state and not in a ref: the element is null on the first render, and setting it
  // renders again so that the slot provider gets it.
  const [actions, setActions] = useState<Element | null>(null);
  return (
    <main className="mx-auto max-w-[1266px] px-8 py-6">
      <div ref={setActions} className="pb-4 empty:hidden" />
      <PageActionsSlotProvider value={actions}>
        {screen === "replay-viewer" ? <ReplayViewerScreen /> : <ReplaysScreen />}
      </PageActionsSlotProvider>
    </main>
  );
}

const root = document.getElementById("root");
if (root) {
  createRoot(root).render(
    <ThemeProvider>
      <TooltipProvider>
        <Gallery />
      </TooltipProvider>
    </ThemeProvider>,
  );
}
