/*
 * Stores plans and their drills in SQLite, for each user and context. A plan from the service
 * comes in through `replaceCurrent`, which merges it with the drills' local results; attempts made
 * here come in through `recordDrillAttempt`, which also queues passes for the service.
 * `readCurrent` puts the newest plan together again. The outbox, the run credits and the meta
 * entries share the same database, so that an attempt, its credit and its queue entry are written
 * in one transaction.
 */
import { toRoadmapView } from "@quillfield/roadmap";
import { RoadmapDrillRun, RoadmapDrillView, RoadmapView } from "@quillfield/validators/roadmap";
import type { Database } from "better-sqlite3";
import { createAppMeta } from "../core/app-meta";
import type { ProfileOwner } from "../core/identity";
import { columnOf, insertFields, selectFields } from "../core/record-columns";
import { createRunCredits } from "../core/run-credits";
import { createRoadmapOutbox, type DrillCompletion } from "./roadmap-outbox";

export type RoadmapStore = ReturnType<typeof createRoadmapStore>;

type StoredMark = Record<"passWpm" | "passAccuracy", number | null>;
type StoredDrill = RoadmapDrillView & { skills: string };

// Every field but those counted or listed has a column of its name.
const PLAN_FIELDS = Object.keys(RoadmapView.omit({ drills: true, progress: true }).shape);
/**
 * The SQL below is built from these lists. A field added to a schema therefore needs a column in
 * its table, or preparing the statements fails as soon as the store is created.
 */
const DRILL_FIELDS = Object.keys(RoadmapDrillView.shape);
const RUN_FIELDS = Object.keys(RoadmapDrillRun.omit({ drillId: true }).shape);

/**
 * Skips what is missing: 46.5 and 44 give 46.5, null and 95 give 95. With nothing present it is
 * null, where a bare `Math.max()` would give -Infinity.
 */
const maxOrNull = (...values: (number | null | undefined)[]): number | null => {
  const present = values.filter((value) => value != null);
  return present.length === 0 ? null : Math.max(...present);
};

/**
 * What this machine knows of the user's plans: the service's answers, with the drills that were
 * passed here and the service hasn't heard of yet laid over them.
 */
export function createRoadmapStore({ raw }: { raw: Database }) {
  // `queueOnce` is kept back from the returned store, so a pass is queued only together with the
  // attempt that earned it.
  const { queueOnce, ...outbox } = createRoadmapOutbox(raw);
  const meta = createAppMeta(raw);
  const credits = createRunCredits(raw);
  const fetchedKey = (userId: string, contextId: string) =>
    `roadmap:ever_fetched:${userId}:${contextId}`;

  const ownPlans = "SELECT id FROM roadmap WHERE user_id = @userId AND context_id = @contextId";
  const planFields = [...PLAN_FIELDS, "userId", "contextId"];
  // Only a plan with the same id is updated. A clash on any other unique column throws, which
  // undoes the whole replacement.
  const upsertPlan = raw.prepare(`
    INSERT INTO roadmap ${insertFields(planFields)} ON CONFLICT (id) DO UPDATE SET
      ${planFields.map(columnOf).map((column) => `${column} = excluded.${column}`)}`);
  const selectNewestPlan = raw.prepare(`
    SELECT ${selectFields(PLAN_FIELDS)} FROM roadmap
    WHERE user_id = ? AND context_id = ? ORDER BY created_at DESC LIMIT 1`);

  const deleteDrills = raw.prepare("DELETE FROM roadmap_drill WHERE roadmap_id = ?");
  const insertDrill = raw.prepare(
    `INSERT INTO roadmap_drill ${insertFields([...DRILL_FIELDS, "roadmapId"])}`,
  );
  const selectDrills = raw.prepare(`
    SELECT ${selectFields(DRILL_FIELDS)} FROM roadmap_drill
    WHERE roadmap_id = ? ORDER BY week, day`);
  const selectMark = raw.prepare(`
    SELECT ${selectFields(["passWpm", "passAccuracy"])} FROM roadmap_drill
    WHERE id = @drillId AND roadmap_id IN (${ownPlans})`);
  // SQLite's `max` of several values is null as soon as one of them is, hence the `coalesce`
  // before the first attempt. The owner isn't checked here, so `recordDrillAttempt` must do that
  // first.
  const countAttempt = raw.prepare(`
    UPDATE roadmap_drill SET
      attempt_count = attempt_count + 1,
      best_wpm_net = max(coalesce(best_wpm_net, 0), @wpmNet),
      best_accuracy = max(coalesce(best_accuracy, 0), @accuracy),
      last_attempt_at = @now
    WHERE id = @drillId`);
  // The first pass of a drill is the one that counts.
  const complete = raw.prepare(`
    UPDATE roadmap_drill SET completed_at = @now, typing_session_id = @typingSessionId
    WHERE id = @drillId AND completed_at IS NULL`);
  // Lays the passes still queued over a plan just stored. A completion that came with the plan
  // stays, and `queued_at` is the time of the pass, so a drill passed at 20 reads 20 again.
  const completeQueued = raw.prepare(`
    UPDATE roadmap_drill
    SET completed_at = queued.queued_at, typing_session_id = queued.typing_session_id
    FROM roadmap_completion_outbox AS queued
    WHERE id = queued.drill_id AND roadmap_id = @planId AND completed_at IS NULL
      AND queued.user_id = @userId AND queued.context_id = @contextId`);
  // The inner join leaves out drills whose run isn't on this machine. The run and the plan must
  // both belong to the user.
  const selectRuns = raw.prepare(`
    SELECT roadmap_drill.id AS drillId, ${selectFields(RUN_FIELDS)}
    FROM roadmap_drill JOIN typing_session ON session_id = typing_session_id
    WHERE typing_session.user_id = @userId AND roadmap_id = @planId AND roadmap_id IN (${ownPlans})
    ORDER BY ended_at, drillId`);

  const readDrills = (planId: string) =>
    (selectDrills.all(planId) as StoredDrill[]).map(
      (drill): RoadmapDrillView => ({ ...drill, skills: JSON.parse(drill.skills) }),
    );

  const readDrillMark = (userId: string, contextId: string, drillId: string) =>
    (selectMark.get({ userId, contextId, drillId }) as StoredMark | undefined) ?? null;

  return {
    ...outbox,
    readDrillMark,

    /** Takes over the service's plan, and never lowers a best or undoes a pass of this machine. */
    replaceCurrent: raw.transaction((userId: string, contextId: string, plan: RoadmapView) => {
      // Must be read before the delete below, which takes the local bests and runs with it. The
      // delete is also what removes drills that the new plan no longer has.
      const before = new Map(readDrills(plan.id).map((drill) => [drill.id, drill]));
      deleteDrills.run(plan.id);
      upsertPlan.run({
        ...plan,
        weeks: JSON.stringify(plan.weeks),
        targets: JSON.stringify(plan.targets),
        userId,
        contextId,
      });
      for (const drill of plan.drills) {
        // Undefined for a drill that is new in this plan; the fallbacks below then end in null, or
        // 0 for the attempts.
        const local = before.get(drill.id);
        // The completion time is the service's alone here, and the local one returns only through
        // `completeQueued`. The run's id falls back to the local one, as the service may know of a
        // pass but not its run. Optional fields become null because better-sqlite3 can't bind
        // undefined.
        insertDrill.run({
          ...drill,
          roadmapId: plan.id,
          skills: JSON.stringify(drill.skills),
          passWpm: drill.passWpm ?? null,
          passAccuracy: drill.passAccuracy ?? null,
          typingSessionId: drill.typingSessionId ?? local?.typingSessionId ?? null,
          attemptCount: maxOrNull(drill.attemptCount, local?.attemptCount) ?? 0,
          bestWpmNet: maxOrNull(drill.bestWpmNet, local?.bestWpmNet),
          bestAccuracy: maxOrNull(drill.bestAccuracy, local?.bestAccuracy),
          lastAttemptAt: maxOrNull(drill.lastAttemptAt, local?.lastAttemptAt) || null,
        });
      }
      // Comes last, since it updates the rows inserted above.
      completeQueued.run({ userId, contextId, planId: plan.id });
    }),

    /** The newest plan of the profile. Throws when its stored lists are damaged. */
    readCurrent(userId: string, contextId: string): RoadmapView | null {
      const plan = selectNewestPlan.get(userId, contextId) as
        | { id: string; weeks: string; targets: string }
        | undefined;
      if (!plan) return null;
      const { weeks, targets } = plan;
      return toRoadmapView(
        { ...plan, weeks: JSON.parse(weeks), targets: JSON.parse(targets) },
        readDrills(plan.id),
      );
    },

    /** All or nothing: a drill that reads as passed is queued for the service as well. */
    recordDrillAttempt: raw.transaction(
      ({
        userId,
        contextId,
        drillId,
        typingSessionId,
        passed,
        metrics: { wpmNet, accuracy },
        now,
      }: ProfileOwner &
        DrillCompletion & {
          passed: boolean;
          metrics: { wpmNet: number; accuracy: number };
          now: number;
        }): "ok" | "not_found" => {
        // Serves as the check of the owner: a drill of another user or context isn't found, and
        // nothing is written. A drill without marks still is, because its row comes back with two
        // nulls.
        if (!readDrillMark(userId, contextId, drillId)) return "not_found";
        // The run counts from now on, passed or not. Unless this were in the same transaction, a
        // crash could leave the credit open, and the recovery at the next start would count the
        // run twice.
        credits.settle(typingSessionId);
        countAttempt.run({ drillId, wpmNet, accuracy, now });
        // Passing again while the first pass is still queued changes neither the drill nor the
        // entry: both keep the first run.
        if (passed) {
          complete.run({ drillId, typingSessionId, now });
          queueOnce({ userId, contextId }, { drillId, typingSessionId }, now);
        }
        return "ok";
      },
    ),

    /** The runs that completed the plan's drills, as far as this machine has them. */
    readDrillRuns: (userId: string, contextId: string, planId: string) =>
      selectRuns.all({ userId, contextId, planId }) as RoadmapDrillRun[],

    /** Whether a read of the current plan ever succeeded here, for this user and profile. */
    hasEverFetched: (userId: string, contextId: string): boolean =>
      meta.get(fetchedKey(userId, contextId)) === "1",
    // Kept apart from the plan itself, because a read that finds no plan is a success too and
    // leaves no row to tell by.
    markEverFetched: (userId: string, contextId: string) =>
      meta.set(fetchedKey(userId, contextId), "1"),
  };
}
