import { randomUUID } from "node:crypto";
import { setImmediate as othersTurn } from "node:timers/promises";
import {
  roadmap,
  roadmapAttempt,
  roadmapDrill,
  roadmapSession,
  typingSession,
} from "@quillfield/db";
import { ALL_SKILLS, skillSummary } from "@quillfield/engine";
import { gradeDrill, toRoadmapView } from "@quillfield/roadmap";
import {
  DrillCompleteBody,
  type RoadmapHistoryEntry,
  type RoadmapView,
  type SkillDelta,
} from "@quillfield/validators/roadmap";
import { and, asc, desc, eq, inArray, isNull, ne, sql } from "drizzle-orm";
import { type Owner, ownerOf } from "../../accounts/owner-of";
import type { Feature, FeatureContext } from "../../feature";
import { done, readJson, route } from "../../http/route";
import { ServiceError } from "../../http/service-error";
import {
  type AssessmentRun,
  createAssessmentRuns,
  MIN_PASSAGES,
} from "../assessment/assessment-runs";
import { type Measurement, mergeSkills } from "../assessment/measure-typing";
import { coachLanguage } from "../languages/languages";
import { writePlan } from "./write-plan";

type Plan = typeof roadmap.$inferSelect;

/** Four weeks of drills out of an assessment, and what became of them. */
export function createPlans(context: FeatureContext): Feature {
  const { database, hub, now } = context;
  const runs = createAssessmentRuns(context);

  const plansOf = ({ userId, contextId }: Owner) =>
    and(eq(roadmap.userId, userId), eq(roadmap.contextId, contextId));

  const readDrills = (roadmapId: string) =>
    database
      .select()
      .from(roadmapDrill)
      .where(eq(roadmapDrill.roadmapId, roadmapId))
      .orderBy(asc(roadmapDrill.week), asc(roadmapDrill.day))
      .all();

  const describe = (plan: Plan): RoadmapView => toRoadmapView(plan, readDrills(plan.id));

  function build(run: AssessmentRun): string {
    const typist = runs.readTypist(run);
    if (!typist) throw new ServiceError(409, "not_ready");
    const { userId, contextId, language, keyboardLayout } = run;
    const { title, overview, weeks, targets } = writePlan(coachLanguage(language), typist);
    const id = randomUUID();
    database.transaction((transaction) => {
      transaction
        .update(roadmap)
        .set({ status: "archived", archivedAt: now() })
        .where(and(plansOf(run), ne(roadmap.status, "archived")))
        .run();
      transaction
        .insert(roadmap)
        .values({
          id,
          roadmapSessionId: run.id,
          userId,
          contextId,
          status: "active",
          title,
          overview,
          weeks: weeks.map(({ week, theme, goal }) => ({ week, theme, goal })),
          targets,
          language,
          keyboardLayout,
          createdAt: now(),
        })
        .run();
      transaction
        .insert(roadmapDrill)
        .values(
          weeks
            .flatMap(({ drills }) => drills)
            .map((drill) => ({
              id: randomUUID(),
              roadmapId: id,
              ...drill,
              passageStatus: "ready" as const,
            })),
        )
        .run();
      transaction
        .update(roadmapSession)
        .set({ status: "ready", updatedAt: now() })
        .where(eq(roadmapSession.id, run.id))
        .run();
    });
    hub.send(userId, { type: "roadmap", data: {} });
    return id;
  }

  const readSkills = (roadmapSessionId: string): Measurement["skills"] =>
    mergeSkills(
      database
        .select({ skillStats: roadmapAttempt.skillStats })
        .from(roadmapAttempt)
        .where(eq(roadmapAttempt.roadmapSessionId, roadmapSessionId))
        .all()
        .flatMap(({ skillStats }) => (skillStats ? [skillStats as Measurement["skills"]] : [])),
    );

  /** What each skill was like in the plan's assessment and in the next one. */
  function compare(plan: Plan, next: Plan): SkillDelta[] {
    const before = skillSummary(readSkills(plan.roadmapSessionId));
    const after = skillSummary(readSkills(next.roadmapSessionId));
    return ALL_SKILLS.flatMap((skill) => {
      const one = before.find((summary) => summary.skill === skill) ?? null;
      const other = after.find((summary) => summary.skill === skill) ?? null;
      return one || other ? [{ skill, before: one, after: other }] : [];
    });
  }

  /** Counts the run, and completes the drill with it if it passes; without a run it is completed. */
  function complete(userId: string, drillId: string, typingSessionId: string | undefined): void {
    const found = database
      .select({ drill: roadmapDrill, plan: roadmap })
      .from(roadmapDrill)
      .innerJoin(roadmap, eq(roadmapDrill.roadmapId, roadmap.id))
      .where(and(eq(roadmapDrill.id, drillId), eq(roadmap.userId, userId)))
      .get();
    if (!found) throw new ServiceError(404, "not_found");
    const { drill, plan } = found;
    const thisDrill = eq(roadmapDrill.id, drillId);
    let completedAt = now();

    if (typingSessionId !== undefined && typingSessionId !== drill.typingSessionId) {
      const run = database
        .select()
        .from(typingSession)
        .where(and(eq(typingSession.sessionId, typingSessionId), eq(typingSession.userId, userId)))
        .get();
      if (!run) throw new ServiceError(404, "no_such_run");
      const { wpmNet, accuracy } = run;
      if (!gradeDrill({ mark: drill, metrics: run }).passed) {
        throw new ServiceError(422, "not_passed");
      }
      // It may have been typed offline, days ago.
      completedAt = Math.min(run.endedAt, completedAt);
      database
        .update(roadmapDrill)
        .set({
          attemptCount: drill.attemptCount + 1,
          bestWpmNet: Math.max(drill.bestWpmNet ?? 0, wpmNet),
          bestAccuracy: Math.max(drill.bestAccuracy ?? 0, accuracy),
          lastAttemptAt: sql`max(coalesce(${roadmapDrill.lastAttemptAt}, 0), ${run.endedAt})`,
        })
        .where(thisDrill)
        .run();
    }
    database
      .update(roadmapDrill)
      .set({ completedAt, typingSessionId: typingSessionId ?? null })
      .where(and(thisDrill, isNull(roadmapDrill.completedAt)))
      .run();

    const done = readDrills(plan.id).map((each) => each.completedAt);
    if (plan.status === "active" && done.every((at) => at !== null)) {
      database
        .update(roadmap)
        .set({ status: "complete", completedAt: Math.max(...done) })
        .where(eq(roadmap.id, plan.id))
        .run();
    }
  }

  return {
    routes: [
      route("POST", "/api/roadmap/sessions/:id/build", ({ identity, params }) => {
        const run = runs.find(identity.userId, params.id ?? "");
        if (!run) throw new ServiceError(404, "not_found");
        const built = database
          .select()
          .from(roadmap)
          .where(eq(roadmap.roadmapSessionId, run.id))
          .get();
        if (built) return Response.json({ roadmapId: built.id });
        const handedIn = run.attempts.filter(({ metrics }) => metrics !== null);
        if (handedIn.length < MIN_PASSAGES || handedIn.some(({ analysis }) => analysis === null)) {
          throw new ServiceError(409, "not_ready");
        }
        return Response.json({ roadmapId: build(run) });
      }),

      route("GET", "/api/roadmap/current", ({ identity }) => {
        const plan = database
          .select()
          .from(roadmap)
          .where(
            and(
              plansOf(ownerOf(identity)),
              inArray(roadmap.status, ["building", "active", "complete"]),
            ),
          )
          .orderBy(desc(roadmap.createdAt))
          .get();
        return Response.json({ roadmap: plan ? describe(plan) : null });
      }),

      route("GET", "/api/roadmap/history", async ({ identity }) => {
        const plans = database
          .select()
          .from(roadmap)
          .where(plansOf(ownerOf(identity)))
          .orderBy(desc(roadmap.createdAt))
          .all();
        const roadmaps: RoadmapHistoryEntry[] = [];
        for (const [index, plan] of plans.slice(1).entries()) {
          const next = plans[index];
          if (next) roadmaps.push({ ...describe(plan), diff: compare(plan, next) });
          await othersTurn();
        }
        return Response.json({ roadmaps });
      }),

      route("POST", "/api/roadmap/drills/:id/complete", ({ identity, params, body }) => {
        const { typingSessionId } = readJson(body, DrillCompleteBody);
        database.transaction(() => complete(identity.userId, params.id ?? "", typingSessionId));
        return done();
      }),
    ],
  };
}
