/** Connected players that a scheduled race needs. */
export const MIN_PLAYERS = 2;

/** Words a minute behind the estimate of how long a text takes. */
export const EST_READING_WPM = 40;

/** The colour that a player has everywhere, as a hue of 0 to 359. */
export function playerHue(userId: string): number {
  let hue = 0;
  for (let index = 0; index < userId.length; index++) {
    hue = (hue * 31 + userId.charCodeAt(index)) % 360;
  }
  return hue;
}

export type LiveState = "done" | "typing" | "between" | "waiting";

export const LIVE_LABEL: Readonly<Record<LiveState, string>> = {
  done: "finished",
  typing: "typing",
  between: "between attempts",
  waiting: "not started",
};

export function liveStateOf(player: {
  done: boolean;
  charIndex: number;
  attemptsUsed: number;
}): LiveState {
  if (player.done) return "done";
  if (player.charIndex > 0) return "typing";
  return player.attemptsUsed > 0 ? "between" : "waiting";
}

/** Why a race didn't take place; reasons without an entry get a general sentence. */
export const CANCEL_MESSAGE: Readonly<Partial<Record<string, string>>> = {
  host_left: "The host left the race.",
  not_enough_players: "Not enough players joined in time.",
};
