/*
 * Prepares and runs the read queries on filed runs, their analyses and the running totals. Some
 * reads span all profiles of a user, others match one profile exactly, and isFiled and hasRuns
 * ignore the user altogether. The run history pages by a cursor made of the last row's time and
 * id, whereas the replay library, which can be sorted four ways, pages by offset. Rows leave here
 * in the shape that the window receives, with the sync columns condensed into one status.
 */
import { unpackJson } from "@quillfield/db";
import type {
  ReplayListItem,
  ReplayQuery,
  SessionGetResult,
  SessionSummaryDto,
  StatsDailyResult,
  StatsKeysResult,
  SyncStatus,
} from "@quillfield/validators/sessions";
import type { Database } from "better-sqlite3";
import { SUMMARY_COLUMNS, type SummaryRow, toSummaryDto } from "./session-row";

type ReplayOptions = Partial<Omit<ReplayQuery, "cursor">> & { limit: number };
/**
 * Both are null for a run without a sync_state row, since the replay query uses a left join.
 */
interface SyncStateRow {
  logSyncedAt: number | null;
  retryCount: number | null;
}
type ReplayRow = Omit<ReplayListItem, "syncStatus"> & SyncStateRow;

/**
 * These names are put into the SQL text itself, because a bound parameter can't stand for a
 * column. They must stay fixed constants and never come from input.
 */
const SORT_COLUMNS = {
  newest: "ended_at",
  wpm: "wpm_net",
  accuracy: "accuracy",
  duration: "duration_seconds",
} as const;

/** Of a run typed here, it tells about the keystroke log alone: one whose summary is on the service may be "local". */
export function deriveSyncStatus({ logSyncedAt, retryCount }: SyncStateRow): SyncStatus {
  // A stamp outweighs earlier failed tries: a stamp with 3 retries is "synced", no stamp with 3 is
  // "failed", and no stamp with 0 or null is "local".
  if (logSyncedAt !== null) return "synced";
  return retryCount ? "failed" : "local";
}

/**
 * The tables must exist before this is called, as SQLite refuses to index or prepare a statement
 * on a missing one.
 */
export function createSessionReads(raw: Database) {
  // The service never sorts so: these indexes belong to the replay library of this machine alone.
  for (const column of ["wpm_net", "accuracy", "duration_seconds"]) {
    // User and profile come first because the query fixes them; the sort column and the id follow
    // in the order of its ORDER BY, so that SQLite can read a page from the index backwards
    // instead of sorting every run.
    raw.exec(`
      CREATE INDEX IF NOT EXISTS replay_${column}_idx
      ON typing_session (user_id, organization_id, ${column}, session_id)`);
  }
  const selectOwner = raw.prepare(
    "SELECT organization_id AS organizationId FROM typing_session WHERE session_id = ? AND user_id = ?",
  );
  const selectAny = raw.prepare("SELECT 1 FROM typing_session LIMIT 1");
  const selectOwned = raw.prepare(
    "SELECT 1 FROM typing_session WHERE user_id = ? AND organization_id IS ? LIMIT 1",
  );
  const selectFiled = raw.prepare("SELECT 1 FROM typing_session WHERE session_id = ?");
  const selectSession = raw.prepare(`
    SELECT ${SUMMARY_COLUMNS} FROM typing_session WHERE session_id = ? AND user_id = ?`);
  // Has no condition on the user, so the caller must check by selectSession that the run is
  // theirs.
  const selectAnalysis = raw.prepare(`
    SELECT analysis, source_text AS sourceText FROM session_analysis WHERE session_id = ?`);
  // A null parameter switches its condition off. The pair is compared as a whole: after the cursor
  // (2000, "b") come (2000, "a") and (1999, "z"), but not (2000, "b") again. Comparing the time
  // alone would skip or repeat runs that ended in the same millisecond.
  const selectSessions = raw.prepare(`
    SELECT ${SUMMARY_COLUMNS} FROM typing_session
    WHERE user_id = @userId
      AND (@mode IS NULL OR mode = @mode)
      AND (@endedAt IS NULL OR (ended_at, session_id) < (@endedAt, @sessionId))
    ORDER BY ended_at DESC, session_id DESC LIMIT @limit`);
  const selectDays = raw.prepare(`
    SELECT day, session_count AS sessionCount, total_keystrokes AS totalKeystrokes,
      total_correct AS totalCorrect, wpm_net_sum AS wpmNetSum, total_seconds AS totalSeconds,
      best_wpm_net AS bestWpmNet
    FROM user_daily_stats WHERE user_id = ? AND context_id = ? AND day >= ? ORDER BY day`);
  const selectUnits = raw.prepare(`
    SELECT unit, unit_type AS unitType, attempts, errors, latency_sum_ms AS latencySumMs,
      latency_count AS latencyCount
    FROM user_key_stats WHERE user_id = ? AND context_id = ?`);

  // With log_here 0, no log stamp and a synced_at of 5000, the result is 5000, thus "synced"; with
  // log_here 1 it stays null. Without a sync_state row, log_here is null, the test isn't true and
  // the result is null too. The id settles the order of equal values, without which pages by
  // offset could overlap.
  const prepareReplays = (column: string) =>
    raw.prepare(`
      SELECT session_id AS sessionId, ended_at AS endedAt, mode, mode_variant AS modeVariant,
        wpm_net AS wpmNet, accuracy, duration_seconds AS durationSeconds,
        text_preview AS textPreview, retry_count AS retryCount,
        -- A run pulled from the service is there, whatever has become of its log.
        IIF(log_here = 0, COALESCE(log_synced_at, synced_at), log_synced_at) AS logSyncedAt
      FROM typing_session LEFT JOIN sync_state USING (session_id)
      WHERE user_id = @userId AND organization_id IS @organizationId
        AND (@mode IS NULL OR mode = @mode)
        AND (@minWpm IS NULL OR wpm_net >= @minWpm)
        AND (@maxWpm IS NULL OR wpm_net <= @maxWpm)
        AND (@minAccuracy IS NULL OR accuracy >= @minAccuracy)
        AND (@maxAccuracy IS NULL OR accuracy <= @maxAccuracy)
        AND (@fromDay IS NULL OR local_day >= @fromDay)
        AND (@toDay IS NULL OR local_day <= @toDay)
      ORDER BY ${column} DESC, session_id DESC LIMIT @limit OFFSET @offset`);
  const selectReplays = {
    newest: prepareReplays(SORT_COLUMNS.newest),
    wpm: prepareReplays(SORT_COLUMNS.wpm),
    accuracy: prepareReplays(SORT_COLUMNS.accuracy),
    duration: prepareReplays(SORT_COLUMNS.duration),
  };

  return {
    /** True when the user has the run, in any profile. */
    hasSession: (userId: string, sessionId: string): boolean =>
      selectOwner.get(sessionId, userId) !== undefined,

    /** Whether anybody has typed on this machine. */
    hasRuns: (): boolean => selectAny.get() !== undefined,
    /** Whether any run of the profile is on this machine. */
    hasRunsOf: (userId: string, organizationId: string | null): boolean =>
      selectOwned.get(userId, organizationId) !== undefined,
    /** True when any user has the run. */
    isFiled: (sessionId: string): boolean => selectFiled.get(sessionId) !== undefined,

    ownsSessionInContext(
      userId: string,
      organizationId: string | null,
      sessionId: string,
    ): boolean {
      const row = selectOwner.get(sessionId, userId) as
        | { organizationId: string | null }
        | undefined;
      // A run that the user doesn't have gives undefined, which is not equal to the null of the
      // personal profile. A looser comparison would take an unknown run for a personal one.
      return row?.organizationId === organizationId;
    },

    /** One run of the user, in any profile. Throws when its stored analysis is damaged. */
    getSession(userId: string, sessionId: string): SessionGetResult | null {
      const summary = selectSession.get(sessionId, userId) as SummaryRow | undefined;
      const stored = selectAnalysis.get(sessionId) as
        | { analysis: Buffer | string; sourceText: string }
        | undefined;
      // The summary was looked up with the user's id, so another user's run ends here although its
      // analysis was found.
      if (!summary || !stored) return null;
      return {
        summary: toSummaryDto(summary),
        analysis: unpackJson(stored.analysis) as SessionGetResult["analysis"],
        sourceText: stored.sourceText,
      };
    },

    /** The user's runs in every profile, newest first; the cursor is "<ended_at>_<session_id>". */
    listSessions(
      userId: string,
      { limit, cursor, mode }: { limit: number; cursor?: string; mode?: string },
    ): SessionSummaryDto[] {
      // Nulls turn the cursor condition off, which gives the first page.
      const [endedAt, sessionId] = cursor ? splitCursor(cursor) : [null, null];
      const rows = selectSessions.all({ userId, mode: mode || null, endedAt, sessionId, limit });
      return (rows as SummaryRow[]).map(toSummaryDto);
    },

    listReplays(
      userId: string,
      organizationId: string | null,
      { sort = "newest", offset = 0, limit, ...filters }: ReplayOptions,
    ): ReplayListItem[] {
      // better-sqlite3 throws when a named parameter is absent, so each filter starts as null,
      // meaning no limit. The owner and the paging come after the filters, so that nothing among
      // these can replace them.
      const rows = selectReplays[sort].all({
        mode: null,
        minWpm: null,
        maxWpm: null,
        minAccuracy: null,
        maxAccuracy: null,
        fromDay: null,
        toDay: null,
        ...filters,
        userId,
        organizationId,
        offset,
        limit,
      }) as ReplayRow[];
      return rows.map(({ logSyncedAt, retryCount, ...item }) => ({
        ...item,
        syncStatus: deriveSyncStatus({ logSyncedAt, retryCount }),
      }));
    },

    // Expects the context id under which the rollups are filed: the personal profile has a
    // constant there, not null.
    listDailyStats: (userId: string, contextId: string, { fromDay = "" } = {}) =>
      selectDays.all(userId, contextId, fromDay) as StatsDailyResult["days"],

    // Returns keys and bigrams together; unitType tells them apart.
    listKeyStats: (userId: string, contextId: string) =>
      selectUnits.all(userId, contextId) as StatsKeysResult["keys"],
  };
}

/**
 * Splits at the first underscore only, so an id may contain more of them: "1700_ab_c" gives 1700
 * and "ab_c".
 */
function splitCursor(cursor: string): [endedAt: number, sessionId: string] {
  const separator = cursor.indexOf("_");
  return [Number(cursor.slice(0, separator)), cursor.slice(separator + 1)];
}
