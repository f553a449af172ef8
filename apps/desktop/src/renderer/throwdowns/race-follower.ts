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
  setDeepLinkError: useThrowdown.getState().setDeepLinkError,
  enterRace,
};

export const leaveTrack = (): void => useThrowdown.getState().leaveTrack();

/** Follows the user's race wherever they are in the app, and takes them to the track. */
export function RaceFollower(): null {
  useEffect(() => {
    const stopFollowing = followRace();
    const stopWatching = [
      useThrowdown.subscribe(({ phase, activeId }, before) => {
        if (phase === "race" && before.phase !== "race") showTrack();
        if (activeId !== null && activeId !== before.activeId) dismissRaceNotice(activeId);
      }),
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
  const { setActiveScreen, closeSettings, typingOpen } = useUi.getState();
  // Whoever steps off the track then stands in the lobby.
  setActiveScreen("throwdowns");
  closeSettings();
  if (typingOpen) {
    // At once, or the sheet would take the keyboard from the race.
    useUi.getState().closeTyping();
    void closeTyping();
  }
  for (const { id, close } of FEATURES.flatMap(({ overlays = [] }) => overlays)) {
    if (id !== "race" && useOverlays.getState()[id]) close();
  }
  mountOverlay("race");
}

const closeTyping = async () => (await import("../typing/typing-store")).closeTypingSheet();
