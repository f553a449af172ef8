/*
 * Serves the review of a typing run: one route reports what is stored, the other writes a review
 * and stores the outcome. Both look a run up through `findRun`, which confines it to the caller's
 * current profile, and both answer through `describe`, which reads the stored row back. A run has
 * at most one row, which holds its status, its attempts and the time of the first request. That
 * time is what the daily allowance counts.
 */
import { sessionAiReview, sessionAnalysis, typingSession } from "@quillfield/db";
import { SessionAnalysisSchema } from "@quillfield/engine";
import { type SessionAiReviewResponse, SessionReview } from "@quillfield/validators/sessions";
import { and, asc, desc, eq, gt, lt } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { type Identity, route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { ofProfile } from "./of-profile";
import { toRemoteSummary } from "./session-rows";
import { writeReview } from "./write-review";

const DAY_MS = 24 * 60 * 60 * 1000;
const REVIEWS_A_DAY = 30;
const ATTEMPTS = 3;
const EARLIER_RUNS = 10;

export function createSessionReviews({ database, now }: FeatureContext): Feature {
  // A run of another user or profile gets the same 404 as one that doesn't exist.
  function findRun(identity: Identity, sessionId: string | undefined) {
    const run = database
      .select()
      .from(typingSession)
      .where(and(eq(typingSession.sessionId, sessionId ?? ""), ofProfile(identity)))
      .get();
    if (!run) throw new ServiceError(404, "not_found");
    return run;
  }

  const isFiled = (sessionId: string) =>
    database
      .select({ userId: typingSession.userId })
      .from(typingSession)
      .where(eq(typingSession.sessionId, sessionId))
      .get() !== undefined;

  const findReview = (sessionId: string) =>
    database.select().from(sessionAiReview).where(eq(sessionAiReview.sessionId, sessionId)).get();

  function describe(sessionId: string): SessionAiReviewResponse {
    const stored = findReview(sessionId);
    if (!stored) return { status: "none", review: null, generatedAt: null };
    const review = stored.review === null ? null : SessionReview.parse(stored.review);
    return { status: stored.status, review, generatedAt: stored.generatedAt };
  }

  function assertAllowance(userId: string) {
    const recent = database
      .select({ requestedAt: sessionAiReview.requestedAt })
      .from(sessionAiReview)
      .where(
        and(eq(sessionAiReview.userId, userId), gt(sessionAiReview.requestedAt, now() - DAY_MS)),
      )
      .orderBy(asc(sessionAiReview.requestedAt))
      .all();
    // The 30th newest request within the last day; undefined, and so no limit, while there are
    // fewer. Once it is a day old only 29 remain and there is room again. If it was made 12 hours
    // ago, the wait is 12 hours.
    const oldest = recent.at(-REVIEWS_A_DAY);
    if (!oldest) return;
    const retryAfterMs = oldest.requestedAt + DAY_MS - now();
    throw new ServiceError(429, "rate_limited", { retryAfterMs });
  }

  function review(run: typeof typingSession.$inferSelect) {
    const stored = database
      .select()
      .from(sessionAnalysis)
      .where(eq(sessionAnalysis.sessionId, run.sessionId))
      .get();
    const analysis = SessionAnalysisSchema.safeParse(stored?.analysis);
    // An absent or unreadable analysis yields null, which the POST route stores as a failed
    // attempt.
    if (!analysis.success) return null;
    const earlier = database
      .select({ wpmNet: typingSession.wpmNet, accuracy: typingSession.accuracy })
      .from(typingSession)
      .where(
        and(
          ofProfile(run),
          eq(typingSession.modeVariant, run.modeVariant),
          lt(typingSession.endedAt, run.endedAt),
        ),
      )
      .orderBy(desc(typingSession.endedAt))
      .limit(EARLIER_RUNS)
      .all();
    return SessionReview.parse(writeReview(toRemoteSummary(run), analysis.data, earlier));
  }

  return {
    routes: [
      route("GET", "/api/sessions/:id/ai-review", ({ identity, params }) => {
        // A run filed under any user or profile must pass `findRun`; one not filed yet is reported
        // as "none".
        const sessionId = params.id ?? "";
        // The page asks as soon as a run ends, while the run itself may still be on its way here.
        if (isFiled(sessionId)) findRun(identity, sessionId);
        return Response.json(describe(sessionId));
      }),

      route("POST", "/api/sessions/:id/ai-review", ({ identity, params }) => {
        const run = findRun(identity, params.id);
        if (run.mode === "assessment") throw new ServiceError(409, "not_reviewable");
        const { sessionId, userId } = run;
        const earlier = findReview(sessionId);
        // A finished review is final: asking again returns it and uses up no attempt.
        if (earlier?.status === "ready") return Response.json(describe(sessionId));
        if (earlier && earlier.attempts >= ATTEMPTS) {
          throw new ServiceError(409, "too_many_attempts");
        }
        // Only the first request for a run counts towards the allowance. Nothing from here to the
        // insert awaits, so no other request in this process can slip in between.
        if (!earlier) assertAllowance(userId);

        const written = review(run);
        const row = {
          status: written ? ("ready" as const) : ("failed" as const),
          review: written,
          attempts: (earlier?.attempts ?? 0) + 1,
          generatedAt: written ? now() : null,
        };
        // On a retry only `row` is updated, so `requestedAt` keeps the time of the first request.
        // After three failed attempts the run is refused above.
        database
          .insert(sessionAiReview)
          .values({ sessionId, userId, requestedAt: now(), ...row })
          .onConflictDoUpdate({ target: sessionAiReview.sessionId, set: row })
          .run();
        return Response.json(describe(sessionId));
      }),
    ],
  };
}
