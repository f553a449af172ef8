/*
 * Keeps running totals per user and profile, so that statistics needn't be worked out from all
 * runs again. One function turns a run into plain rows for keys, days and personal bests; the
 * writer then merges these into three tables with upserts. The rows hold sums and counts instead
 * of averages, since only those can be added up run by run.
 */
import { PERSONAL_CONTEXT } from "@quillfield/db";
import type { SessionSummary, SessionSyncItem } from "@quillfield/validators/sessions";
import type { Database } from "better-sqlite3";

/** Their texts are picked to be hard or easy, so their speed says nothing about a best. */
export const PB_EXCLUDED_MODES: ReadonlySet<SessionSummary["mode"]> = new Set([
  "assessment",
  "drill",
]);

/** What one run adds to the running totals of its user and profile. */
export function computeRollupMutations(
  summary: SessionSummary,
  analysis: Pick<SessionSyncItem["analysis"], "keys" | "bigrams">,
  userId: string,
  organizationId: string | null,
) {
  // The personal profile gets a constant in place of null: SQLite holds nulls in a unique key to
  // be different, so an upsert would never meet the row it should add to.
  const owner = { userId, contextId: organizationId ?? PERSONAL_CONTEXT };
  const toUnits = (unitType: "key" | "bigram", units: typeof analysis.keys) =>
    Object.entries(units).map(([unit, stats]) => ({
      ...owner,
      unit,
      unitType,
      attempts: stats.attempts,
      errors: stats.errors,
      latencySumMs: stats.latencySumMs,
      latencyCount: stats.latencyCount,
    }));
  // Keys and bigrams share one list and are told apart by unitType. A run in an excluded mode
  // still counts towards the day and the keys; only its personal best is null.
  return {
    keyStats: [...toUnits("key", analysis.keys), ...toUnits("bigram", analysis.bigrams)],
    daily: {
      ...owner,
      day: summary.local_day,
      totalKeystrokes: summary.total_keystrokes,
      totalCorrect: summary.correct_keystrokes,
      wpmNet: summary.wpm_net,
      totalSeconds: summary.duration_seconds,
    },
    personalBest: PB_EXCLUDED_MODES.has(summary.mode)
      ? null
      : {
          ...owner,
          modeVariant: summary.mode_variant,
          wpmNet: summary.wpm_net,
          accuracy: summary.accuracy,
          sessionId: summary.session_id,
          achievedAt: summary.ended_at,
        },
  };
}

export type RollupMutations = ReturnType<typeof computeRollupMutations>;

/** Answers the operation that adds a run's share to the totals. Call it inside a transaction. */
export function createRollupWriter(raw: Database): (mutations: RollupMutations) => void {
  // In the update, a bare column is the stored value and "excluded" the new one: 40 stored
  // attempts and 10 new ones make 50.
  const addUnit = raw.prepare(`
    INSERT INTO user_key_stats
      (user_id, context_id, unit, unit_type, attempts, errors, latency_sum_ms, latency_count)
    VALUES
      (@userId, @contextId, @unit, @unitType, @attempts, @errors, @latencySumMs, @latencyCount)
    ON CONFLICT (user_id, context_id, unit, unit_type) DO UPDATE SET
      attempts = attempts + excluded.attempts,
      errors = errors + excluded.errors,
      latency_sum_ms = latency_sum_ms + excluded.latency_sum_ms,
      latency_count = latency_count + excluded.latency_count`);
  // The day's first run sets both the sum and the best to its own speed. After runs at 60 and 72,
  // the sum is 132, the count 2 and the best 72.
  const addDay = raw.prepare(`
    INSERT INTO user_daily_stats
      (user_id, context_id, day, session_count, total_keystrokes, total_correct,
       wpm_net_sum, best_wpm_net, total_seconds)
    VALUES
      (@userId, @contextId, @day, 1, @totalKeystrokes, @totalCorrect,
       @wpmNet, @wpmNet, @totalSeconds)
    ON CONFLICT (user_id, context_id, day) DO UPDATE SET
      session_count = session_count + 1,
      total_keystrokes = total_keystrokes + excluded.total_keystrokes,
      total_correct = total_correct + excluded.total_correct,
      wpm_net_sum = wpm_net_sum + excluded.wpm_net_sum,
      best_wpm_net = max(best_wpm_net, excluded.best_wpm_net),
      total_seconds = total_seconds + excluded.total_seconds`);
  // The comparison is strict, so an equal speed leaves the earlier run in place. The accuracy is
  // that of the fastest run, not the highest ever reached.
  const raiseBest = raw.prepare(`
    INSERT INTO user_personal_best
      (user_id, context_id, mode_variant, best_wpm_net, best_accuracy, session_id, achieved_at)
    VALUES (@userId, @contextId, @modeVariant, @wpmNet, @accuracy, @sessionId, @achievedAt)
    ON CONFLICT (user_id, context_id, mode_variant) DO UPDATE SET
      best_wpm_net = excluded.best_wpm_net,
      best_accuracy = excluded.best_accuracy,
      session_id = excluded.session_id,
      achieved_at = excluded.achieved_at
    WHERE best_wpm_net < excluded.best_wpm_net`);

  // Adding the same run twice counts it twice. The caller must first make sure that the run is
  // new, as insertRun does by inserting the session before it gets here.
  return ({ keyStats, daily, personalBest }) => {
    for (const unit of keyStats) addUnit.run(unit);
    addDay.run(daily);
    if (personalBest) raiseBest.run(personalBest);
  };
}
