import { AnalyticsSheet } from "@quillfield/analytics";
import { useFlag, useUi } from "@quillfield/app-state";
import {
  SETUP_MODES,
  TypingScreen,
  TypingStoreProvider,
  visibleTypingModes,
} from "@quillfield/typing-ui";
import { useEffect, useMemo, useState } from "react";
import { createPortal } from "react-dom";
import { closeTypingSheet, typingStore } from "./typing-store";

export function TypingSheet() {
  const open = useUi((state) => state.typingOpen);
  return open ? createPortal(<OpenSheet />, document.body) : null;
}

/** Covers the whole window, the shell's own chrome included. */
function OpenSheet() {
  const isCodeModeAvailable = useFlag("isCodeModeAvailable");
  const modes = useMemo(
    () => visibleTypingModes(SETUP_MODES, { isCodeModeAvailable }),
    [isCodeModeAvailable],
  );
  useEscape(closeTypingSheet);
  useCoveredPage();
  return (
    <div
      role="dialog"
      aria-modal="true"
      aria-label="Typing"
      data-analytics-sheet={AnalyticsSheet.TypingSession}
      className="fixed inset-0 z-40 bg-background"
    >
      <TypingStoreProvider store={typingStore}>
        <TypingScreen onClose={closeTypingSheet} modes={modes} />
      </TypingStoreProvider>
    </div>
  );
}

function useEscape(close: () => void): void {
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      // During a composition Escape belongs to the input method.
      if (event.key === "Escape" && !event.isComposing) close();
    };
    // First in line: an open tooltip would keep the key to itself.
    window.addEventListener("keydown", onKeyDown, { capture: true });
    return () => window.removeEventListener("keydown", onKeyDown, { capture: true });
  }, [close]);
}

/** Keeps the keyboard out of the shell behind the sheet, and gives the focus back afterwards. */
function useCoveredPage(): void {
  // Read while drawing: by the time of the effect the sheet has taken the focus.
  const [focused] = useState(() => document.activeElement);
  useEffect(() => {
    const page = document.getElementById("root");
    if (!page) return;
    page.inert = true;
    return () => {
      page.inert = false;
      if (focused instanceof HTMLElement && page.contains(focused)) focused.focus();
    };
  }, [focused]);
}
