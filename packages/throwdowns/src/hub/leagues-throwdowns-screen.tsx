import { type ComponentType, type ReactNode, useEffect } from "react";
import type { LibraryPickerProps } from "../dialogs/race-draft";
import { ThrowdownLobby } from "../lobby/throwdown-lobby";
import { useThrowdown } from "../race/use-throwdown";
import { ThrowdownResults } from "../results/throwdown-results";
import { watchClock } from "../time/watch-clock";
import { LeaguesThrowdownsHub } from "./leagues-throwdowns-hub";

interface LeaguesThrowdownsScreenProps {
  /** The dialog that a race's text is picked in. */
  LibraryPicker: ComponentType<LibraryPickerProps>;
  /** What the winner of a race is shown. */
  winnerMedal: ReactNode;
}

/** The hub, or the race that the user is in. */
export function LeaguesThrowdownsScreen({
  LibraryPicker,
  winnerMedal,
}: LeaguesThrowdownsScreenProps) {
  const phase = useThrowdown((state) => state.phase);
  // Also behind the track, since this screen stays there.
  useEffect(watchClock, []);
  switch (phase) {
    case "idle":
      return <LeaguesThrowdownsHub LibraryPicker={LibraryPicker} />;
    case "lobby":
      return <ThrowdownLobby />;
    case "race":
      // The track covers the window.
      return null;
    case "results":
    case "cancelled":
      return <ThrowdownResults winnerMedal={winnerMedal} />;
  }
}
