import { type LocalDatabase, roadmap, roadmapDrill, typingSession } from "@quillfield/db";
import { toRoadmapView } from "@quillfield/roadmap";
import type { RoadmapDrillRun, RoadmapView } from "@quillfield/validators/roadmap";
import { and, asc, desc, eq, getTableColumns, isNull, sql } from "drizzle-orm";
import { createAppMeta } from "../core/app-meta";
import type { ProfileOwner } from "../core/identity";
import { createRunCredits } from "../core/run-credits";
import { createRoadmapOutbox, type DrillCompletion } from "./roadmap-outbox";

export type RoadmapStore = ReturnType<typeof createRoadmapStore>;

type StoredMark = Pick<typeof roadmapDrill.$inferSelect, "passWpm" | "passAccuracy">;

const maxOrNull = (...values: (number | null | undefined)[]): number | null => {
  const present = values.filter((value) => value != null);
  return present.length === 0 ? null : Math.max(...present);
};

/**
 * What this machine knows of the user's plans: the service's answers, with the drills that were
 * passed here and the service hasn't heard of yet laid over them.
 */
export function createRoadmapStore({ db, raw }: Pick<LocalDatabase, "db" | "raw">) {
  const { queue, listQueued, ...outbox } = createRoadmapOutbox(raw);
  const meta = createAppMeta(raw);
  const credits = createRunCredits(raw);
  const fetchedKey = (userId: string, contextId: string) =>
    `roadmap:ever_fetched:${userId}:${contextId}`;

  const isPlanOf = ({ userId, contextId }: ProfileOwner) =>
    and(eq(roadmap.userId, userId), eq(roadmap.contextId, contextId));

  const readDrillMark = (userId: string, contextId: string, drillId: string): StoredMark | null =>
    db
      .select({ passWpm: roadmapDrill.passWpm, passAccuracy: roadmapDrill.passAccuracy })
      .from(roadmapDrill)
      .innerJoin(roadmap, eq(roadmapDrill.roadmapId, roadmap.id))
      .where(and(eq(roadmapDrill.id, drillId), isPlanOf({ userId, contextId })))
      .get() ?? null;

  /** The first pass of a drill is the one that counts. */
  const complete = ({ drillId, typingSessionId }: DrillCompletion, completedAt: number) =>
    db
      .update(roadmapDrill)
      .set({ completedAt, typingSessionId })
      .where(and(eq(roadmapDrill.id, drillId), isNull(roadmapDrill.completedAt)))
      .run();

  return {
    ...outbox,
    readDrillMark,

    /** Takes over the service's plan, and never lowers a best or undoes a pass of this machine. */
    replaceCurrent: raw.transaction((userId: string, contextId: string, view: RoadmapView) => {
      const { drills, progress: _, ...plan } = view;
      const ofPlan = eq(roadmapDrill.roadmapId, plan.id);
      const stored = db.select().from(roadmapDrill).where(ofPlan).all();
      const storedById = new Map(stored.map((drill) => [drill.id, drill]));
      db.delete(roadmapDrill).where(ofPlan).run();

      const row = { ...plan, userId, contextId };
      db.insert(roadmap).values(row).onConflictDoUpdate({ target: roadmap.id, set: row }).run();
      for (const drill of drills) {
        const local = storedById.get(drill.id);
        db.insert(roadmapDrill)
          .values({
            ...drill,
            roadmapId: plan.id,
            typingSessionId: drill.typingSessionId ?? local?.typingSessionId ?? null,
            attemptCount: maxOrNull(drill.attemptCount, local?.attemptCount) ?? 0,
            bestWpmNet: maxOrNull(drill.bestWpmNet, local?.bestWpmNet),
            bestAccuracy: maxOrNull(drill.bestAccuracy, local?.bestAccuracy),
            lastAttemptAt: maxOrNull(drill.lastAttemptAt, local?.lastAttemptAt) || null,
          })
          .run();
      }
      for (const { queuedAt, ...completion } of listQueued({ userId, contextId })) {
        if (drills.some(({ id }) => id === completion.drillId)) complete(completion, queuedAt);
      }
    }),

    /** The newest plan of the profile. Throws when its stored lists are damaged. */
    readCurrent(userId: string, contextId: string): RoadmapView | null {
      const plan = db
        .select()
        .from(roadmap)
        .where(isPlanOf({ userId, contextId }))
        .orderBy(desc(roadmap.createdAt))
        .get();
      if (!plan) return null;
      const drills = db
        .select()
        .from(roadmapDrill)
        .where(eq(roadmapDrill.roadmapId, plan.id))
        .orderBy(asc(roadmapDrill.week), asc(roadmapDrill.day))
        .all();
      return toRoadmapView(plan, drills);
    },

    /** All or nothing: a drill that reads as passed is queued for the service as well. */
    recordDrillAttempt: raw.transaction(
      ({
        userId,
        contextId,
        passed,
        metrics: { wpmNet, accuracy },
        now,
        ...completion
      }: ProfileOwner &
        DrillCompletion & {
          passed: boolean;
          metrics: { wpmNet: number; accuracy: number };
          now: number;
        }): "ok" | "not_found" => {
        const { drillId } = completion;
        if (!readDrillMark(userId, contextId, drillId)) return "not_found";
        credits.settle(completion.typingSessionId);
        db.update(roadmapDrill)
          .set({
            attemptCount: sql`${roadmapDrill.attemptCount} + 1`,
            bestWpmNet: sql`max(coalesce(${roadmapDrill.bestWpmNet}, 0), ${wpmNet})`,
            bestAccuracy: sql`max(coalesce(${roadmapDrill.bestAccuracy}, 0), ${accuracy})`,
            lastAttemptAt: now,
          })
          .where(eq(roadmapDrill.id, drillId))
          .run();
        if (passed) {
          complete(completion, now);
          queue({ userId, contextId }, completion, now);
        }
        return "ok";
      },
    ),

    /** The runs that completed the plan's drills, as far as this machine has them. */
    readDrillRuns(userId: string, contextId: string, roadmapId: string): RoadmapDrillRun[] {
      const run = getTableColumns(typingSession);
      return db
        .select({
          drillId: roadmapDrill.id,
          endedAt: run.endedAt,
          wpmNet: run.wpmNet,
          wpmGross: run.wpmGross,
          accuracy: run.accuracy,
          consistency: run.consistency,
          durationSeconds: run.durationSeconds,
          totalKeystrokes: run.totalKeystrokes,
          errorCount: run.errorCount,
          uncorrectedErrors: run.uncorrectedErrors,
        })
        .from(roadmapDrill)
        .innerJoin(roadmap, eq(roadmapDrill.roadmapId, roadmap.id))
        .innerJoin(
          typingSession,
          and(
            eq(typingSession.sessionId, roadmapDrill.typingSessionId),
            eq(typingSession.userId, userId),
          ),
        )
        .where(and(eq(roadmap.id, roadmapId), isPlanOf({ userId, contextId })))
        .orderBy(asc(typingSession.endedAt), asc(roadmapDrill.id))
        .all();
    },

    /** Whether a read of the current plan ever succeeded here, for this user and profile. */
    hasEverFetched: (userId: string, contextId: string): boolean =>
      meta.get(fetchedKey(userId, contextId)) === "1",
    markEverFetched: (userId: string, contextId: string) =>
      meta.set(fetchedKey(userId, contextId), "1"),
  };
}
