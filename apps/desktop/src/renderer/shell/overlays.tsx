import { useUi } from "@quillfield/app-state";
import { lazy } from "react";
import { Overlay } from "./overlay";

const SettingsModal = lazy(async () => ({
  default: (await import("../settings/settings-modal")).SettingsModal,
}));

/** What can open over any screen. All stay mounted and follow their own stores. */
export function Overlays() {
  const { settingsOpen, closeSettings } = useUi();
  return (
    <Overlay name="Settings" open={settingsOpen} close={closeSettings}>
      <SettingsModal />
    </Overlay>
  );
}
