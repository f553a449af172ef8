/*
 * Turns a stored typing session into a competition attempt and tells its user the result. A run
 * passes its checks in a fixed order: it must be the user's own, belong to this competition, be in
 * time, have an attempt left and match one of the texts. Only then are its keys read and measured.
 * Stored and repeated results both go through describe, so they have the same form.
 */
import { randomUUID } from "node:crypto";
import { competitionAttempt, sessionAnalysis, typingSession } from "@quillfield/db";
import { type CompetitionScoreResult, LATE_RUN_HOURS } from "@quillfield/validators/competitions";
import { and, eq, lt, max, sql } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import type { Identity } from "../http/route";
import { ServiceError } from "../http/service-error";
import { parseLog } from "../sessions/parse-log";
import { createSessionLogs } from "../sessions/session-logs";
import { ofBoard, readBoard } from "./board";
import { ATTEMPTS, type Competition, type CompetitionStore } from "./competition-store";
import { measureRun } from "./measure-run";

/** A run typed in time may be late: the service or the network was away. */
const LATEST_MS = LATE_RUN_HOURS * 60 * 60 * 1000;

type Attempt = typeof competitionAttempt.$inferSelect;

/**
 * Keeps two decimals: 70.224 becomes 70.22.
 */
const round = (value: number) => Math.round(value * 100) / 100;

export function createScoring(
  { database, dataFolder, now }: FeatureContext,
  store: CompetitionStore,
) {
  const logs = createSessionLogs(dataFolder);
  /** Runs that were no whole ones. Neither their keys nor their text can change. */
  const refused = new Set<string>();

  // The user id is part of the query, so somebody else's session looks just like one that doesn't
  // exist. The inner join also leaves out a session without an analysis row, as its source text
  // would be missing.
  function findRun(identity: Identity, sessionId: string, competitionId: string) {
    const run = database
      .select({ session: typingSession, sourceText: sessionAnalysis.sourceText })
      .from(typingSession)
      .innerJoin(sessionAnalysis, eq(sessionAnalysis.sessionId, typingSession.sessionId))
      .where(and(eq(typingSession.sessionId, sessionId), eq(typingSession.userId, identity.userId)))
      .get();
    if (!run) throw new ServiceError(404, "run_missing");
    if (run.session.challengeId !== competitionId) throw new ServiceError(409, "other_competition");
    return run;
  }

  function assertInTime({ startsAt, endsAt }: Competition, startedAt: number): void {
    const end = endsAt * 1000;
    // The start decides, not the arrival: a run begun a minute before the end still counts if it
    // comes in less than LATEST_MS after the end. One begun at the end or later never does.
    const isLateArrival = startedAt < end && now() < end + LATEST_MS;
    if (now() < startsAt * 1000 || (now() >= end && !isLateArrival)) {
      throw new ServiceError(409, "competition_closed");
    }
  }

  function describe(attempt: Attempt): CompetitionScoreResult {
    const { competitionId, language, userId, wpm, accuracy, score } = attempt;
    const board = ofBoard(competitionId, language);
    // Only attempts inserted before this one count, told apart by rowid. With scores 50, 70 and
    // 60, the second stays "improved" however often it is asked for, and the third is
    // "not_improved".
    const earlier = database
      .select({ best: max(competitionAttempt.score) })
      .from(competitionAttempt)
      .where(
        and(
          board,
          eq(competitionAttempt.userId, userId),
          lt(
            sql`${competitionAttempt}.rowid`,
            sql`(SELECT rowid FROM competition_attempt WHERE id = ${attempt.id})`,
          ),
        ),
      )
      .get();
    const best = earlier?.best ?? null;
    const attemptsUsed = store.countAttempts(competitionId, userId);
    // Unlike the status, the rank is that of the board as it stands now, so it can differ when a
    // result is asked for again.
    const place = readBoard(database, board).find((entry) => entry.userId === userId);
    return {
      status: best === null ? "recorded" : score > best ? "improved" : "not_improved",
      wpm,
      accuracy,
      score,
      rank: place?.rank ?? 1,
      attemptsUsed,
      attemptsRemaining: Math.max(0, ATTEMPTS - attemptsUsed),
    };
  }

  /** Scores a run from its own keys. One that was scored before gets its result again. */
  return (identity: Identity, shown: Competition, sessionId: string): CompetitionScoreResult => {
    const { session, sourceText } = findRun(identity, sessionId, shown.id);
    // Comes before the checks of time and attempts, so a repeated request gets its result even
    // after the end or with no attempts left, and uses up no further one.
    const counted = database
      .select()
      .from(competitionAttempt)
      .where(eq(competitionAttempt.sessionId, sessionId))
      .get();
    if (counted) return describe(counted);

    assertInTime(shown, session.startedAt);
    if (store.countAttempts(shown.id, identity.userId) >= ATTEMPTS) {
      throw new ServiceError(409, "attempts_exhausted");
    }
    // Apps file every run as English: the text itself tells the language.
    const text = store.textsOf(shown).find(({ body }) => body === sourceText);
    if (!text) throw new ServiceError(422, "other_text");
    const keys = logs.read(sessionId);
    // Not put among the refused: the run can still be scored once its keys are there.
    if (!keys) throw new ServiceError(422, "log_missing");
    const log = refused.has(sessionId) ? null : parseLog(keys, sourceText);
    const { inputPolicy } = session;
    const figures = log && measureRun(log, { sourceText, inputPolicy, language: text.language });
    // No attempt is inserted, so a refused run costs none. The set spares parsing and measuring
    // the same keys again, and lasts as long as this scoring function.
    if (!figures) {
      refused.add(sessionId);
      throw new ServiceError(422, "not_a_whole_run");
    }

    // The score is worked out from the unrounded speed: 61.6 at 95 percent accuracy and a
    // multiplier of 1.2 gives 70.22, while the speed is stored as 62.
    const { wpm_net: wpm, accuracy } = figures;
    const attempt = database
      .insert(competitionAttempt)
      .values({
        id: randomUUID(),
        competitionId: shown.id,
        ...ownerOf(identity),
        language: text.language,
        textId: text.id,
        sessionId,
        wpm: Math.round(wpm),
        accuracy,
        difficultyMultiplier: text.difficultyMultiplier,
        score: round(wpm * (accuracy / 100) * text.difficultyMultiplier),
        submittedAt: Math.floor(now() / 1000),
      })
      .returning()
      .get();
    return describe(attempt);
  };
}
