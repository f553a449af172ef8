import { getApi } from "@quillfield/app-state";
import type { GameSubmitScoreInput } from "@quillfield/validators/game-calls";

/** Puts a run's score on the game's board. A failure is only logged: the run itself is filed. */
export async function submitScore(score: GameSubmitScoreInput): Promise<void> {
  const { ok } = await getApi()
    .game.submitScore(score)
    .catch(() => ({ ok: false }));
  if (!ok) {
    console.warn("[games] score not submitted to leaderboard", { gameId: score.gameId });
  }
}
