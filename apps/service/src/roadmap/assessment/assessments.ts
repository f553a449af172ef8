/*
 * Serves the assessment over HTTP and a socket: it hands out passages, takes in typed runs and has
 * an analysis written of them. A submit checks the run, stores its figures and starts `analyse`
 * without waiting; that reads everything back from the database, writes through the desk to
 * whoever follows, and gives the next passage when more are needed. The attempt's `analysisStatus`
 * steers the rest: `pending` blocks a resume, `failed` lets the analysis start again, and after a
 * stop `seed` picks up what was left pending.
 */
import { language, roadmap, roadmapAttempt } from "@quillfield/db";
import {
  type AssessmentView,
  AttemptSubmitBody,
  StartAssessmentBody,
  type StartedRun,
} from "@quillfield/validators/roadmap";
import { and, desc, eq } from "drizzle-orm";
import { type Owner, ownerOf } from "../../accounts/owner-of";
import type { Feature, FeatureContext } from "../../feature";
import { readJson, route } from "../../http/route";
import { ServiceError } from "../../http/service-error";
import { parseLog } from "../../sessions/parse-log";
import { coachLanguage, isTaught } from "../languages/languages";
import { type AssessmentRun, createAssessmentRuns, MIN_PASSAGES } from "./assessment-runs";
import { checkRun } from "./check-run";
import { createCoachDesk } from "./coach-desk";
import { measureTyping } from "./measure-typing";
import { writeAnalysis } from "./write-analysis";

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;

/** Passages to type, and a coach who reads what came of them. */
export function createAssessments(context: FeatureContext): Feature {
  const { database, hub, now } = context;
  const runs = createAssessmentRuns(context);
  // Shared by `analyse` and the socket route, since the desk brings writer and followers together
  // by attempt id in its own memory.
  const desk = createCoachDesk({ wordMs: context.coachWordMs });

  /** Writes an analysis in front of whoever follows, files it and gives the next passage. */
  async function analyse(userId: string, attemptId: string): Promise<void> {
    const attempt = eq(roadmapAttempt.id, attemptId);
    const setStatus = (analysisStatus: "pending" | "failed") =>
      database.update(roadmapAttempt).set({ analysisStatus }).where(attempt).run();
    // Until the figures stand: what ends the service here must not end its next start as well.
    setStatus("failed");
    try {
      const found = runs.findByAttempt(userId, attemptId);
      if (!found?.attempt.metrics) throw new Error("The attempt has no figures");
      const { run, attempt: typed } = found;
      // Counts up to this attempt only, so an analysis that is repeated later doesn't see passages
      // that came after it.
      const typist = runs.readTypist(run, typed.ordinal);
      if (!typist) throw new Error("The run's keystrokes are gone");
      const analysis = writeAnalysis(coachLanguage(run.language).voice, {
        metrics: found.attempt.metrics,
        typist,
        earlier: runs.readTypist(run, typed.ordinal - 1)?.typing ?? null,
      });
      // Nothing was awaited since the status was set to `failed`, so no request here sees that
      // value unless the work above breaks off. From this line on a stop leaves `pending`, which
      // `seed` takes up again.
      setStatus("pending");
      await desk.write(attemptId, JSON.stringify(analysis));
      // `run` was read before the writing began. An analysis repeated for an older attempt must
      // not add a passage at the end.
      const isLatest = run.attempts.length === typed.ordinal;
      if (isLatest && runs.needsMore(run, typist)) runs.addAttempt(run, typist);
      // Comes after the next passage with no await between, so no request finds the analysis ready
      // and the passage still to come.
      database
        .update(roadmapAttempt)
        .set({ analysis, analysisStatus: "ready" })
        .where(attempt)
        .run();
    } catch (error) {
      // The callers don't wait for this promise, so an error has to end here. The status lets
      // `resume` or another submit try again.
      console.error(`[service] the analysis of attempt ${attemptId} failed`, error);
      setStatus("failed");
    }
    // Comes once the status is stored, and after a failure too, or followers would be left waiting
    // on an open socket.
    desk.finish(attemptId);
    hub.send(userId, { type: "roadmap", data: {} });
  }

  function assertLanguage(code: string): void {
    const offered = database.select().from(language).where(eq(language.code, code)).get();
    if (!offered?.active || !isTaught(code)) throw new ServiceError(400, "invalid_language");
  }

  /** A plan is for four weeks, and a new one every week at most, unless the last one is done. */
  function assertAllowance({ userId, contextId }: Owner): void {
    const latest = database
      .select()
      .from(roadmap)
      .where(and(eq(roadmap.userId, userId), eq(roadmap.contextId, contextId)))
      .orderBy(desc(roadmap.createdAt))
      .get();
    if (!latest || latest.completedAt !== null) return;
    // For an unfinished plan made 5 days ago this leaves 2 days, or 172800000 ms. At exactly 7
    // days it is 0 and a new plan is allowed.
    const retryAfterMs = latest.createdAt + WEEK_MS - now();
    if (retryAfterMs > 0) throw new ServiceError(429, "rate_limited", { retryAfterMs });
  }

  function startedRun(run: AssessmentRun): Omit<StartedRun, "resumed"> {
    const next = run.attempts.find(({ submittedAt }) => submittedAt === null);
    if (!next) throw new Error("An open run without a passage");
    return {
      sessionId: run.id,
      attemptId: next.id,
      ordinal: next.ordinal,
      totalExpected: MIN_PASSAGES,
      passage: next.passage,
      language: run.language,
      keyboardLayout: run.keyboardLayout,
    };
  }

  /** An open run goes on where it stopped, with one passage more when it had come to its end. */
  function resume(run: AssessmentRun): AssessmentRun {
    const latest = run.attempts.at(-1);
    if (latest?.submittedAt === null) return run;
    if (latest?.analysisStatus === "pending") throw new ServiceError(409, "in_progress");
    if (latest?.analysisStatus === "failed") {
      // Runs as far as `pending` before the next line throws. Unless it fails at once, a further
      // request is told `in_progress` until the writing is done.
      void analyse(run.userId, latest.id);
      throw new ServiceError(409, "assessment_analysis_failed");
    }
    return runs.addAttempt(run, runs.readTypist(run));
  }

  return {
    routes: [
      route("POST", "/api/roadmap/sessions", ({ identity, body }) => {
        const wanted = readJson(body, StartAssessmentBody);
        const owner = ownerOf(identity);
        const open = runs.findOpen(owner);
        // An open run comes before the checks on language and allowance, and what the body asked
        // for has no effect on it.
        if (open) return Response.json(startedRun(resume(open)));
        assertLanguage(wanted.language);
        assertAllowance(owner);
        return Response.json(startedRun(runs.start(owner, wanted)), { status: 201 });
      }),

      route("GET", "/api/roadmap/assessment", ({ identity }) => {
        const run = runs.findOpen(ownerOf(identity));
        return Response.json({ assessment: run && describe(run) });
      }),

      route("POST", "/api/roadmap/attempts/:id/submit", ({ identity, params, body }) => {
        const { sessionId: typingSessionId } = readJson(body, AttemptSubmitBody);
        const { userId } = identity;
        const found = runs.findByAttempt(userId, params.id ?? "");
        if (!found) throw new ServiceError(404, "not_found");
        const { run, attempt } = found;
        // A repeated submit gets the stored figures and starts no second analysis. After a failure
        // the log is checked and stored anew.
        if (attempt.metrics && attempt.analysisStatus !== "failed") {
          const { metrics, analysisStatus } = attempt;
          return Response.json({ metrics, analysisStatus });
        }
        const typed = runs.findTyped(userId, typingSessionId);
        if (!typed?.keys) throw new ServiceError(400, "log_missing");
        if (typed.sourceText !== attempt.passage) throw new ServiceError(400, "text_mismatch");
        const log = parseLog(typed.keys, attempt.passage);
        if (!log) throw new ServiceError(422, "implausible");
        const metrics = checkRun(log, attempt.passage, typed.inputPolicy);
        // Has to be stored before `analyse`, which takes the figures and the log's id from the
        // database. `skillStats` covers this passage alone, while the analysis measures the run up
        // to here.
        database
          .update(roadmapAttempt)
          .set({
            typingSessionId,
            metrics,
            skillStats: measureTyping([log], run.keyboardLayout).skills,
            submittedAt: now(),
          })
          .where(eq(roadmapAttempt.id, attempt.id))
          .run();
        void analyse(userId, attempt.id);
        return Response.json({ metrics, analysisStatus: "pending" });
      }),
    ],

    sockets: [
      {
        path: "/api/roadmap/attempts/:id/coach/ws",
        connect(socket, { userId }, { id = "" }) {
          const attempt = runs.findByAttempt(userId, id)?.attempt;
          if (!attempt) socket.close();
          else if (attempt.analysis) desk.show(socket, JSON.stringify(attempt.analysis));
          else desk.follow(socket, attempt.id);
        },
      },
    ],

    seed() {
      for (const { userId, attemptId } of runs.listUnfinished()) void analyse(userId, attemptId);
    },
    stop: desk.close,
  };
}

function describe(run: AssessmentRun): AssessmentView {
  const { id, status, language: code, keyboardLayout, profile, attempts } = run;
  const submitted = attempts.filter(({ submittedAt }) => submittedAt !== null);
  const next = attempts.find(({ submittedAt }) => submittedAt === null);
  // May still be in analysis or have failed, so its `analysis` can be null beside a status.
  const latest = submitted.at(-1);
  return {
    sessionId: id,
    status: status === "planning" ? status : "assessing",
    language: code,
    keyboardLayout,
    profile,
    submittedCount: submitted.length,
    totalExpected: MIN_PASSAGES,
    pendingAttempt: next ? { id: next.id, ordinal: next.ordinal, passage: next.passage } : null,
    latestAnalysis: latest
      ? {
          attemptId: latest.id,
          ordinal: latest.ordinal,
          status: latest.analysisStatus,
          analysis: latest.analysis,
        }
      : null,
  };
}
