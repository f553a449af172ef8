import { buildSessionAnalysis, buildSessionRecord } from "@quillfield/engine";
import { sessionSummary } from "@quillfield/typing-ui";
import type {
  GameSaveRunInput,
  GameSaveRunResult,
  GameSubmitScoreInput,
} from "@quillfield/validators/game-calls";
import type { HostCapabilities, SubmitResult } from "@quillfield/validators/game-messages";
import { RunTelemetry } from "@quillfield/validators/games";
import type { SessionSaveInput } from "@quillfield/validators/sessions";
import { v7 as uuidv7 } from "uuid";
import { runAnalyzers } from "./skill-scores";
import { telemetryToEngineLog } from "./telemetry-to-engine-log";

export interface RunDeps {
  gameId: string;
  hostCapabilities: HostCapabilities;
  saveTypingSession(session: SessionSaveInput): Promise<boolean>;
  saveRun(run: GameSaveRunInput): Promise<GameSaveRunResult>;
  submitScore(score: GameSubmitScoreInput): Promise<void>;
}

export type RunAnswer =
  { ok: true } | { ok: false; error: "invalid_telemetry" | "not_saved" | "rate_limited" };

/**
 * Files what a game says was played: as a typed run like any other where its keys belong to a text,
 * judged anew by that text, and as a run of the game.
 */
export async function reVerifyAndPersist(
  { telemetry: reported, score, gameData }: SubmitResult["payload"],
  deps: RunDeps,
): Promise<RunAnswer> {
  const { gameId, hostCapabilities, saveTypingSession, saveRun, submitScore } = deps;
  const { data: telemetry } = RunTelemetry.safeParse(reported);
  if (!telemetry) return { ok: false, error: "invalid_telemetry" };

  const session = toTypingSession(gameId, telemetry);
  const run = { gameId, telemetry, skillScores: runAnalyzers(telemetry), score, gameData };
  // Side by side, so that nothing keeps one waiting for the other. A run of the game counts whether
  // or not it could be filed as a typed one.
  const [{ ok }] = await Promise.all([
    saveRun(run).catch(() => ({ ok: false })),
    session && saveTypingSession(session).catch(() => false),
  ]);
  if (!ok) return { ok: false, error: "not_saved" };
  if (score !== undefined && hostCapabilities.leaderboard) await submitScore({ gameId, score });
  return { ok: true };
}

function toTypingSession(gameId: string, telemetry: RunTelemetry): SessionSaveInput | null {
  const typed = telemetryToEngineLog(telemetry);
  if (!typed) return null;
  const { log, config } = typed;
  const { sourceText } = config;
  try {
    const record = buildSessionRecord(log, config);
    const analysis = buildSessionAnalysis(log);
    const session = { record, log, sourceText, analysis, modeVariant: gameId };
    const summary = { ...sessionSummary(session, uuidv7(), Date.now()), game_id: gameId };
    return { summary, analysis, sourceText, log };
  } catch {
    // Times that run backwards, no text at all, or characters that no typed run has.
    return null;
  }
}
