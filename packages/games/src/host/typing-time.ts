import { FASTEST_WPM } from "@quillfield/engine";
import type { SessionSaveInput } from "@quillfield/validators/sessions";

/** The clocks of a game and of the page needn't agree to the moment. */
const TOLERANCE_SECONDS = 2;

/**
 * Keeps typed runs out of the user's statistics that nobody typed: faster than anybody
 * types, or adding up to more time than the game has been open for.
 */
export function onlyTypedSince(
  save: (session: SessionSaveInput) => Promise<boolean>,
): (session: SessionSaveInput) => Promise<boolean> {
  const openedAt = performance.now();
  let filedSeconds = -TOLERANCE_SECONDS;
  return async (session) => {
    const { duration_seconds: seconds, wpm_gross: speed, game_id: gameId } = session.summary;
    if (speed > FASTEST_WPM) {
      console.warn("[games] a run was faster than anybody types", { gameId });
      return false;
    }
    if (filedSeconds + seconds > (performance.now() - openedAt) / 1_000) {
      console.warn("[games] a run took longer than the game has been open", { gameId });
      return false;
    }
    filedSeconds += seconds;
    return save(session);
  };
}
