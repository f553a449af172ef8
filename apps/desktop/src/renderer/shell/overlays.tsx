import { useUi } from "@quillfield/app-state";
import { lazy } from "react";
import { Overlay } from "./overlay";

const SettingsModal = lazy(async () => ({
  default: (await import("../settings/settings-modal")).SettingsModal,
}));
const TypingSheet = lazy(async () => ({
  default: (await import("../typing/typing-sheet")).TypingSheet,
}));

const closeTyping = async () => (await import("../typing/typing-store")).closeTypingSheet();

/** What can open over any screen. All stay mounted and follow their own stores. */
export function Overlays() {
  const settingsOpen = useUi((state) => state.settingsOpen);
  const closeSettings = useUi((state) => state.closeSettings);
  const typingOpen = useUi((state) => state.typingOpen);
  return (
    <>
      <Overlay name="Settings" open={settingsOpen} close={closeSettings}>
        <SettingsModal />
      </Overlay>
      <Overlay name="Practice" open={typingOpen} close={() => void closeTyping()}>
        <TypingSheet />
      </Overlay>
    </>
  );
}
