/*
 * Shows the typing screen over the shell while the UI store says that it is open. The run lives in
 * a store outside React, so unmounting alone doesn't end it; both ways of closing lead to
 * closeTypingSheet, which gives up the run and then clears the open flag.
 */
import { AnalyticsSheet } from "@quillfield/analytics";
import { useFlag, useUi } from "@quillfield/app-state";
import {
  SETUP_MODES,
  TypingLayer,
  TypingScreen,
  TypingStoreProvider,
  visibleTypingModes,
} from "@quillfield/typing-ui";
import { useMemo } from "react";
import { closeTypingSheet, typingStore } from "./typing-store";

export function TypingSheet() {
  const open = useUi((state) => state.typingOpen);
  return open ? <OpenSheet /> : null;
}

function OpenSheet() {
  const isCodeModeAvailable = useFlag("isCodeModeAvailable");
  const modes = useMemo(
    () => visibleTypingModes(SETUP_MODES, { isCodeModeAvailable }),
    [isCodeModeAvailable],
  );
  return (
    <TypingLayer
      label="Typing"
      analyticsSheet={AnalyticsSheet.TypingSession}
      onClose={closeUnlessCovered}
    >
      <TypingStoreProvider store={typingStore}>
        <TypingScreen onClose={closeTypingSheet} modes={modes} />
      </TypingStoreProvider>
    </TypingLayer>
  );
}

/** Escape in a dialog above the sheet is meant for that dialog. */
function closeUnlessCovered(event?: KeyboardEvent): void {
  const target = event?.target;
  // An event target need not be an Element, and closest exists only on those. Without an event the
  // sheet simply closes.
  if (target instanceof Element && target.closest("[data-slot=dialog-content][data-open]")) return;
  closeTypingSheet();
}
