/*
 * Connects the calls of the app's page about played games to the run store, the reports and the
 * service. Each call is mounted with a schema for its input and an empty answer. Runs go to the
 * local store and scores and saves to the reports, under the profile that is found first, while
 * the board and the player's own rank are read straight from the service.
 */
import {
  GameIdInput,
  GameLeaderboardInput,
  GameSaveDataInput,
  GameSaveRunInput,
  type GameSaveRunResult,
  GameSubmitScoreInput,
} from "@quillfield/validators/game-calls";
import { GameLeaderboardResponse, GameMyScoreResponse } from "@quillfield/validators/games";
import { IPC } from "@quillfield/validators/ipc";
import { fetchRecord, isAccepted } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { handle } from "../core/handle";
import type { Identity } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";
import { type GameReports, NO_SAVE, scorePath } from "./game-reports";
import type { GameRunStore } from "./game-run-store";

const NO_BOARD = { entries: [], me: null, total: 0 };
const NO_SCORE = { me: null, total: 0 };

/** Mounts the calls about what somebody played: runs, scores, boards and what a game has saved. */
export function mountGameRecordsIpc({
  runs,
  reports,
  identity: { getActiveContext, lastKnownContext },
  signedFetch,
}: {
  /**
   * A function, so the store is asked for with each run and not while the calls are being mounted.
   */
  runs: () => GameRunStore;
  reports: GameReports;
  identity: Pick<Identity, "getActiveContext" | "lastKnownContext">;
  signedFetch: SignedFetch;
}): void {
  /** At once, as for typed runs: the app may close before the service has answered. */
  const findOwner = async () => lastKnownContext() ?? (await getActiveContext());

  async function saveRun(run: GameSaveRunInput): Promise<GameSaveRunResult> {
    const owner = await findOwner();
    if (!owner) return { ok: false };
    // A run that can't be stored throws here and the call rejects; "ok: false" is left for a
    // missing profile or a refused input.
    return { ok: true, runId: runs().saveRun(owner, run), skillScores: run.skillScores };
  }
  handle(IPC.gameSaveRun, { input: GameSaveRunInput, empty: { ok: false } }, saveRun);

  handle(
    IPC.gameLeaderboard,
    { input: GameLeaderboardInput, empty: NO_BOARD },
    async ({ gameId, limit }) => {
      const path = apiPath`/api/games/${gameId}/leaderboard`;
      // Without a limit the query is left out, and the length of the board is the service's
      // choice.
      const query = limit === undefined ? "" : `?limit=${limit}`;
      return (await fetchRecord(signedFetch, path + query, GameLeaderboardResponse)) ?? NO_BOARD;
    },
  );

  handle(
    IPC.gameSubmitScore,
    { input: GameSubmitScoreInput, empty: { ok: false } },
    async (score) => {
      const owner = await findOwner();
      return owner ? reports.submitScore(owner, score) : { ok: false };
    },
  );

  handle(
    IPC.gameMyScore,
    { input: GameIdInput, empty: NO_SCORE },
    async ({ gameId }) =>
      (await fetchRecord(signedFetch, scorePath(gameId), GameMyScoreResponse)) ?? NO_SCORE,
  );

  handle(IPC.gameClearScore, { input: GameIdInput, empty: { ok: false } }, async ({ gameId }) => {
    // The service comes first: if it doesn't accept the removal, a score that still waits here
    // stays. Once it has, the waiting one must go too, or the next sync would bring the removed
    // score back.
    const ok = await isAccepted(signedFetch, scorePath(gameId), { method: "DELETE" });
    const owner = ok && (await findOwner());
    if (owner) reports.forgetScore(owner, gameId);
    return { ok };
  });

  handle(IPC.gameLoadData, { input: GameIdInput, empty: NO_SAVE }, async ({ gameId }) => {
    const owner = await findOwner();
    return owner ? reports.load(owner, gameId) : NO_SAVE;
  });

  handle(IPC.gameSaveData, { input: GameSaveDataInput, empty: NO_SAVE }, async (save) => {
    const owner = await findOwner();
    return owner ? reports.save(owner, save) : NO_SAVE;
  });
}
