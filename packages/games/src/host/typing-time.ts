import type { SessionSaveInput } from "@quillfield/validators/sessions";

/** The clocks of a game and of the page needn't agree to the moment. */
const TOLERANCE_SECONDS = 2;

/**
 * Keeps typed runs out of the user's statistics that add up to more time than the game has been
 * open for: nobody typed them.
 */
export function onlyTypedSince(
  save: (session: SessionSaveInput) => Promise<boolean>,
): (session: SessionSaveInput) => Promise<boolean> {
  const openedAt = performance.now();
  let filedSeconds = -TOLERANCE_SECONDS;
  return async (session) => {
    const { duration_seconds: seconds, game_id: gameId } = session.summary;
    if (filedSeconds + seconds > (performance.now() - openedAt) / 1_000) {
      console.warn("[games] a run took longer than the game has been open", { gameId });
      return false;
    }
    filedSeconds += seconds;
    return save(session);
  };
}
