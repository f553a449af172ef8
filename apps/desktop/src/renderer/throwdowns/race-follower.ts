import { mountOverlay, useOverlays, useUi } from "@quillfield/app-state";
import { enterRace, followRace, useThrowdown } from "@quillfield/throwdowns";
import { useEffect } from "react";
import type { ThrowdownTarget } from "../deep-links/deep-link-targets";
import { FEATURES } from "../features";
import { dismissRaceNotice } from "../notices/show-notification";

const isRacing = () => useThrowdown.getState().phase === "race";

export const raceTarget: ThrowdownTarget = {
  isRacing,
  isIn(throwdownId) {
    const { activeId, phase } = useThrowdown.getState();
    return activeId === throwdownId && (phase === "lobby" || phase === "race");
  },
  leaveTypingSheet,
  setDeepLinkError: useThrowdown.getState().setDeepLinkError,
  enterRace,
};

/** Whether the user sees the race's track or its lobby, which stays open behind other screens. */
export function isRaceInView(throwdownId: string): boolean {
  const { activeScreen, typingOpen } = useUi.getState();
  const isLobbyShown = activeScreen === "throwdowns" && !typingOpen;
  return raceTarget.isIn(throwdownId) && (isRacing() || isLobbyShown);
}

export const leaveTrack = (): void => useThrowdown.getState().leaveTrack();

/** Follows the user's race wherever they are in the app, and takes them to the track. */
export function RaceFollower(): null {
  useEffect(() => {
    const stopFollowing = followRace();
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
  for (const { id, close } of FEATURES.flatMap(({ overlays = [] }) => overlays)) {
    if (id !== "race" && useOverlays.getState()[id]) close();
  }
  mountOverlay("race");
}

function leaveTypingSheet(): void {
  const { typingOpen, closeTyping } = useUi.getState();
  if (!typingOpen) return;
  // At once, or the sheet would take the keyboard from the race.
  closeTyping();
  void import("../typing/typing-store").then(({ closeTypingSheet }) => closeTypingSheet());
}
