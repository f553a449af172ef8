import { useUi } from "@quillfield/app-state";
import { lazy } from "react";
import { Overlay } from "./overlay";

const SettingsModal = lazy(async () => ({
  default: (await import("../settings/settings-modal")).SettingsModal,
}));

const TypingSheet = lazy(async () => ({
  default: (await import("../typing/typing-sheet")).TypingSheet,
}));

/** What can open over any screen. All stay mounted and follow their own stores. */
export function Overlays() {
  const { settingsOpen, closeSettings, typingOpen, closeTyping } = useUi();
  return (
    <>
      <Overlay name="Typing" open={typingOpen} close={closeTyping}>
        <TypingSheet />
      </Overlay>
      <Overlay name="Settings" open={settingsOpen} close={closeSettings}>
        <SettingsModal />
      </Overlay>
    </>
  );
}
