import {
  GameIdInput,
  GameLeaderboardInput,
  GameSaveDataInput,
  GameSaveRunInput,
  type GameSaveRunResult,
  GameSubmitScoreInput,
} from "@quillfield/validators/game-calls";
import {
  GameLeaderboardResponse,
  GameMyScoreResponse,
  GameSaveDataResponse,
  GameScoreSubmitResponse,
} from "@quillfield/validators/games";
import { IPC } from "@quillfield/validators/ipc";
import { fetchRecord, isAccepted } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { handle } from "../core/handle";
import type { Identity } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";
import type { GameRunStore } from "./game-run-store";

const NO_BOARD = { entries: [], me: null, total: 0 };
const NO_SCORE = { me: null, total: 0 };
const NO_SAVE = { ok: false, data: null, updatedAt: null };

/** Mounts the calls about what somebody played: runs, scores, boards and what a game has saved. */
export function mountGameRecordsIpc({
  runs,
  identity: { getActiveContext, lastKnownContext },
  signedFetch,
}: {
  runs: () => GameRunStore;
  identity: Pick<Identity, "getActiveContext" | "lastKnownContext">;
  signedFetch: SignedFetch;
}): void {
  async function saveRun(run: GameSaveRunInput): Promise<GameSaveRunResult> {
    // At once, as its typed run is filed: the app may close before the service has answered.
    const owner = lastKnownContext() ?? (await getActiveContext());
    if (!owner) return { ok: false };
    return { ok: true, runId: runs().saveRun(owner, run), skillScores: run.skillScores };
  }
  handle(IPC.gameSaveRun, { input: GameSaveRunInput, empty: { ok: false } }, saveRun);

  handle(
    IPC.gameLeaderboard,
    { input: GameLeaderboardInput, empty: NO_BOARD },
    async ({ gameId, limit }) => {
      const path = apiPath`/api/games/${gameId}/leaderboard`;
      const query = limit === undefined ? "" : `?limit=${limit}`;
      return (await fetchRecord(signedFetch, path + query, GameLeaderboardResponse)) ?? NO_BOARD;
    },
  );

  handle(
    IPC.gameSubmitScore,
    { input: GameSubmitScoreInput, empty: { ok: false } },
    async ({ gameId, ...score }) => {
      const answer = await fetchRecord(
        signedFetch,
        apiPath`/api/games/${gameId}/score`,
        GameScoreSubmitResponse,
        { method: "POST", body: JSON.stringify(score) },
      );
      return answer ?? { ok: false };
    },
  );

  handle(IPC.gameMyScore, { input: GameIdInput, empty: NO_SCORE }, async ({ gameId }) => {
    const path = apiPath`/api/games/${gameId}/score`;
    return (await fetchRecord(signedFetch, path, GameMyScoreResponse)) ?? NO_SCORE;
  });

  handle(IPC.gameClearScore, { input: GameIdInput, empty: { ok: false } }, async ({ gameId }) => {
    const path = apiPath`/api/games/${gameId}/score`;
    return { ok: await isAccepted(signedFetch, path, { method: "DELETE" }) };
  });

  const save = async (gameId: string, options?: Parameters<SignedFetch>[1]) => {
    const path = apiPath`/api/games/${gameId}/save`;
    const answer = await fetchRecord(signedFetch, path, GameSaveDataResponse, options);
    return answer ? { ok: true, ...answer } : NO_SAVE;
  };
  handle(IPC.gameLoadData, { input: GameIdInput, empty: NO_SAVE }, ({ gameId }) => save(gameId));
  handle(IPC.gameSaveData, { input: GameSaveDataInput, empty: NO_SAVE }, ({ gameId, data }) =>
    save(gameId, { method: "PUT", body: JSON.stringify({ data }) }),
  );
}
