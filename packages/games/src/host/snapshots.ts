/*
 * Reduces the app's state and leaderboard rows to what a game is given. Fields are picked by name,
 * so one that is added to the source doesn't reach a game by itself. The snapshots read the stores
 * when called and don't follow later changes.
 */
import { useAccount, usePreferences } from "@quillfield/app-state";
import type {
  GameSettingsSnapshot,
  LeaderboardEntry,
  PlayerSnapshot,
} from "@quillfield/validators/game-messages";
import type { GameLeaderboardEntry } from "@quillfield/validators/games";

/** What a game may know of the user's settings, as they are now. */
export function currentSettingsSnapshot(): GameSettingsSnapshot {
  const preferences = usePreferences.getState();
  return {
    soundEnabled: preferences.gameSoundEnabled,
    volume: preferences.gameVolume,
    keyboardLayout: preferences.keyboardLayout,
    fullscreenPreferred: preferences.typingAutoFullscreen,
    musicEnabled: preferences.gameMusicEnabled,
  };
}

/**
 * With `||` a name of spaces, which trims to nothing, becomes "Player" too.
 */
export const currentPlayerSnapshot = (): PlayerSnapshot => ({
  displayName: useAccount.getState().me?.user.name.trim() || "Player",
});

export const toWireEntry = ({ userName, ...row }: GameLeaderboardEntry): LeaderboardEntry => ({
  rank: row.rank,
  displayName: userName,
  score: row.score,
  wpm: row.wpm,
  accuracy: row.accuracy,
  achievedAt: row.achievedAt,
  isViewer: row.isViewer,
});
