import { type OverlayId, useOverlays, useSession, useUi } from "@quillfield/app-state";
import { lazy, useDeferredValue, useEffect } from "react";
import { closeFeatureOverlays, FEATURE_OVERLAYS, OVERLAY_IDS } from "./feature-overlays";
import { Overlay } from "./overlay";

const SettingsModal = lazy(async () => ({
  default: (await import("../settings/settings-modal")).SettingsModal,
}));
const TypingSheet = lazy(async () => ({
  default: (await import("../typing/typing-sheet")).TypingSheet,
}));

const closeTyping = async () => (await import("../typing/typing-store")).closeTypingSheet();

const forgetTyping = async () => (await import("../typing/typing-store")).forgetTyping();

let lastUserId: string | undefined;

/** Whoever signs in again goes on with what was open. Anybody else must not: it isn't theirs. */
function useCloseForOthers(): void {
  const userId = useSession(({ user }) => user?.id);
  useEffect(() => {
    if (lastUserId && lastUserId !== userId) {
      void forgetTyping();
      useUi.getState().setActiveScreen("dashboard");
      closeFeatureOverlays();
    }
    lastUserId = userId;
  }, [userId]);
}

/** What can open over any screen. All stay mounted and follow their own stores. */
export function Overlays() {
  const settingsOpen = useUi((state) => state.settingsOpen);
  const closeSettings = useUi((state) => state.closeSettings);
  const typingOpen = useUi((state) => state.typingOpen);
  useCloseForOthers();
  return (
    <>
      <Overlay name="Settings" opening={settingsOpen} close={closeSettings}>
        <SettingsModal />
      </Overlay>
      <Overlay name="Practice" opening={typingOpen} close={() => void closeTyping()}>
        <TypingSheet />
      </Overlay>
      {OVERLAY_IDS.map((id) => (
        <MountedWhenWanted key={id} id={id} />
      ))}
    </>
  );
}

function MountedWhenWanted({ id }: { id: OverlayId }) {
  const { name, Content, close } = FEATURE_OVERLAYS[id];
  // As with a screen, only what is shown at once after loading isn't held back.
  const openings = useDeferredValue(useOverlays((state) => state[id]));
  return (
    <Overlay name={name} opening={openings} close={close}>
      {openings && <Content />}
    </Overlay>
  );
}
