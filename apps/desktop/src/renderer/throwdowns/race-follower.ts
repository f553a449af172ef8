import { mountOverlay, useOverlays, useUi } from "@quillfield/app-state";
import { followRace, useThrowdown } from "@quillfield/throwdowns";
import { useEffect } from "react";
import { dismissRaceNotice } from "../notices/race-notice";
import { closeFeatureOverlays } from "../shell/feature-overlays";

/** On the track, where nothing may cover the text. */
export const isRacing = (): boolean => useThrowdown.getState().phase === "race";

/** On the track of this race or in its lobby. */
export function isInRace(throwdownId: string): boolean {
  const { activeId, phase } = useThrowdown.getState();
  return activeId === throwdownId && (phase === "lobby" || phase === "race");
}

/** Whether the user sees the race's track or its lobby, which stays open behind other screens. */
export function isRaceInView(throwdownId: string): boolean {
  const { activeScreen, typingOpen } = useUi.getState();
  const isLobbyShown = activeScreen === "throwdowns" && !typingOpen;
  return isInRace(throwdownId) && (isRacing() || isLobbyShown);
}

/** Follows the user's race wherever they are in the app, and takes them to the track. */
export function RaceFollower(): null {
  useEffect(() => {
    const stopFollowing = followRace();
    // The page was loaded again, and its user is on the way back into the race.
    if (useThrowdown.getState().activeId !== null) useUi.getState().setActiveScreen("throwdowns");
    const dismissSeenNotice = () => {
      const { activeId } = useThrowdown.getState();
      if (activeId !== null && isRaceInView(activeId)) dismissRaceNotice(activeId);
    };
    const stopWatching = [
      useThrowdown.subscribe(({ phase }, before) => {
        if (phase === "race" && before.phase !== "race") showTrack();
        if (phase !== before.phase) dismissSeenNotice();
      }),
      useUi.subscribe(dismissSeenNotice),
      // What was asked for before the race began may open only now. Nothing covers the track.
      useUi.subscribe(({ typingOpen }, before) => {
        if (typingOpen && !before.typingOpen && isRacing()) showTrack();
      }),
      useOverlays.subscribe((openings, before) => {
        if (openings.race === before.race && isRacing()) showTrack();
      }),
    ];
    // A link may have led there first.
    if (isRacing()) showTrack();
    return () => {
      for (const stop of stopWatching) stop();
      stopFollowing();
    };
  }, []);
  return null;
}

function showTrack(): void {
  const { setActiveScreen, closeSettings } = useUi.getState();
  // Whoever steps off the track then stands in the lobby.
  setActiveScreen("throwdowns");
  closeSettings();
  leaveTypingSheet();
  closeFeatureOverlays("race");
  mountOverlay("race");
}

export function leaveTypingSheet(): void {
  const { typingOpen, closeTyping } = useUi.getState();
  if (!typingOpen) return;
  // At once, or the sheet would take the keyboard from the race.
  closeTyping();
  void import("../typing/typing-store").then(({ closeTypingSheet }) => closeTypingSheet());
}
