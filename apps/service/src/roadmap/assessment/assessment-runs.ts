/*
 * Keeps assessment runs in the database and turns what was typed in them into a picture of the
 * typist. `start` stores a run and gives it a first passage by the profile alone; later
 * `readTypist` measures the logs of the attempts handed in, and `addAttempt` uses that measurement
 * to pick the next passage. Rows become runs through `read`, which parses the stored JSON and
 * loads the attempts in order. A run is a snapshot: what is stored afterwards doesn't show in it
 * until it is read again.
 */
import { randomUUID } from "node:crypto";
import { roadmapAttempt, roadmapSession, sessionAnalysis, typingSession } from "@quillfield/db";
import { type ComputedMetrics, type KeystrokeLog, mean } from "@quillfield/engine";
import {
  type AttemptAnalysis,
  AttemptAnalysisSchema,
  ComputedMetricsSchema,
  type OnboardingProfile,
  OnboardingProfileSchema,
  type StartAssessmentBody,
} from "@quillfield/validators/roadmap";
import { and, asc, desc, eq, inArray } from "drizzle-orm";
import type { Owner } from "../../accounts/owner-of";
import type { FeatureContext } from "../../feature";
import { parseLog } from "../../sessions/parse-log";
import { createSessionLogs } from "../../sessions/session-logs";
import { coachLanguage } from "../languages/languages";
import type { Typist } from "../plan/write-plan";
import { choosePassage } from "./choose-passage";
import { findFindings } from "./findings";
import { measureTyping } from "./measure-typing";

/** The fewest passages of a run. */
export const MIN_PASSAGES = 3;
/**
 * Binds `needsMore` alone. A run that is resumed after its last analysis gets a passage beyond it.
 */
const MAX_PASSAGES = 5;
/** Whoever comes back to an open run gets a passage more each time. The latest tell enough. */
const MOST_READ = 20;
/** A suspicion that rests on fewer tries is worth another passage. */
const SURE_TRIES = 5;

type SessionRow = typeof roadmapSession.$inferSelect;
type AttemptRow = typeof roadmapAttempt.$inferSelect;

export type Attempt = Omit<AttemptRow, "metrics" | "analysis"> & {
  metrics: ComputedMetrics | null;
  analysis: AttemptAnalysis | null;
};

export type AssessmentRun = Omit<SessionRow, "profile"> & {
  profile: OnboardingProfile;
  attempts: Attempt[];
};

/** The stored assessments: which passages were given and what was made of them. */
export function createAssessmentRuns({ database, dataFolder, now }: FeatureContext) {
  const logs = createSessionLogs(dataFolder);

  // Sorted by ordinal, so that the first n entries are the passages numbered 1 to n, which
  // `readTypist` relies on for its `count`. Stored JSON that doesn't fit its schema throws here.
  function readAttempts(sessionId: string): Attempt[] {
    return database
      .select()
      .from(roadmapAttempt)
      .where(eq(roadmapAttempt.roadmapSessionId, sessionId))
      .orderBy(asc(roadmapAttempt.ordinal))
      .all()
      .map((attempt) => ({
        ...attempt,
        metrics: ComputedMetricsSchema.nullable().parse(attempt.metrics),
        analysis: AttemptAnalysisSchema.nullable().parse(attempt.analysis),
      }));
  }

  const read = (session: SessionRow): AssessmentRun => ({
    ...session,
    profile: OnboardingProfileSchema.parse(session.profile),
    attempts: readAttempts(session.id),
  });

  /** Everything that the owner has ever typed here, the latest last. */
  const readTyped = ({ userId, contextId }: Owner): string[] =>
    database
      .select({ passage: roadmapAttempt.passage })
      .from(roadmapAttempt)
      .innerJoin(roadmapSession, eq(roadmapAttempt.roadmapSessionId, roadmapSession.id))
      .where(and(eq(roadmapSession.userId, userId), eq(roadmapSession.contextId, contextId)))
      .orderBy(asc(roadmapAttempt.createdAt), asc(roadmapAttempt.ordinal))
      .all()
      .map(({ passage }) => passage);

  // Null for a passage that has no typed run yet, and when no keystrokes are found for it. The log
  // is parsed against the passage it was typed from.
  function readLog({ typingSessionId, passage }: Attempt): KeystrokeLog | null {
    const keys = typingSessionId === null ? null : logs.read(typingSessionId);
    return keys && parseLog(keys, passage);
  }

  /** The run's typist, by the passages that were handed in, or by the first `count` of them. */
  function readTypist(run: AssessmentRun, count = run.attempts.length): Typist | null {
    // Cuts to `count` first and to the latest twenty after it: of 25 attempts with a count of 23,
    // numbers 4 to 23 are read. Attempts without a log or figures drop out only then, so fewer
    // than twenty may be left.
    const typed = run.attempts
      .slice(0, count)
      .slice(-MOST_READ)
      .flatMap((attempt): { log: KeystrokeLog; metrics: ComputedMetrics; passage: string }[] => {
        const log = readLog(attempt);
        return log && attempt.metrics
          ? [{ log, metrics: attempt.metrics, passage: attempt.passage }]
          : [];
      });
    // Also the answer for a count of 0, which is how the first analysis comes to have nothing
    // earlier to compare with.
    if (typed.length === 0) return null;
    // Passages without a consistency are left out of the mean instead of counting as 0: 80, null
    // and 60 make 70.
    const steady = typed.flatMap(({ metrics }) => metrics.consistency ?? []);
    return {
      profile: run.profile,
      layout: run.keyboardLayout,
      wpm: mean(typed.map(({ metrics }) => metrics.wpmNet)),
      accuracy: mean(typed.map(({ metrics }) => metrics.accuracy)),
      consistency: steady.length > 0 ? mean(steady) : null,
      typing: measureTyping(
        typed.map(({ log }) => log),
        run.keyboardLayout,
      ),
      typed: typed.map(({ passage }) => passage),
    };
  }

  /** Gives the run its next passage. */
  function addAttempt(run: AssessmentRun, typist: Typist | null): AssessmentRun {
    // `readTyped` goes through the owner's other runs in this context too, so a passage from an
    // earlier run is held back as well.
    const passage = choosePassage(coachLanguage(run.language).texts, {
      profile: run.profile,
      measured: typist && { wpm: typist.wpm, suspects: suspectsOf(typist) },
      typed: readTyped(run),
    });
    // The ordinal is the number of attempts in the run passed in plus one, so that run must be up
    // to date. `passageSkills` keeps just the keys that were clearly missed, and stays empty where
    // `suspectsOf` fell back on others.
    database
      .insert(roadmapAttempt)
      .values({
        id: randomUUID(),
        roadmapSessionId: run.id,
        ordinal: run.attempts.length + 1,
        passage,
        passageSkills: typist
          ? findFindings(typist.typing, null).missed.map(({ unit }) => unit)
          : [],
        createdAt: now(),
      })
      .run();
    return { ...run, attempts: readAttempts(run.id) };
  }

  return {
    readTypist,
    addAttempt,

    find(userId: string, sessionId: string) {
      const session = database
        .select()
        .from(roadmapSession)
        .where(and(eq(roadmapSession.id, sessionId), eq(roadmapSession.userId, userId)))
        .get();
      return session ? read(session) : null;
    },

    findByAttempt(userId: string, attemptId: string) {
      const found = database
        .select({ session: roadmapSession })
        .from(roadmapSession)
        .innerJoin(roadmapAttempt, eq(roadmapAttempt.roadmapSessionId, roadmapSession.id))
        .where(and(eq(roadmapAttempt.id, attemptId), eq(roadmapSession.userId, userId)))
        .get();
      // The join only leads to the session. The whole run is then read, because an analysis also
      // needs the attempts before this one.
      const run = found && read(found.session);
      const attempt = run?.attempts.find(({ id }) => id === attemptId);
      return run && attempt ? { run, attempt } : null;
    },

    /** The run that the owner hasn't made a plan of yet. */
    findOpen({ userId, contextId }: Owner) {
      const session = database
        .select()
        .from(roadmapSession)
        .where(
          and(
            eq(roadmapSession.userId, userId),
            eq(roadmapSession.contextId, contextId),
            inArray(roadmapSession.status, ["assessing", "planning"]),
          ),
        )
        .orderBy(desc(roadmapSession.createdAt))
        .get();
      return session ? read(session) : null;
    },

    start(owner: Owner, body: StartAssessmentBody): AssessmentRun {
      const session = { id: randomUUID(), ...owner, ...body, createdAt: now(), updatedAt: now() };
      const row = database.insert(roadmapSession).values(session).returning().get();
      // Without the attempt added here the run would be open with nothing to type, and
      // `startedRun` would throw.
      return addAttempt(read(row), null);
    },

    /** Whether the figures call for another passage before a plan is made of them. */
    needsMore(run: AssessmentRun, typist: Typist): boolean {
      // With 1 or 2 passages the answer is yes, with 5 it is no. With 3 or 4 it hangs on the first
      // missed key: 3 tries call for another passage, 5 are enough.
      const count = run.attempts.length;
      if (count < MIN_PASSAGES) return true;
      const [worst] = findFindings(typist.typing, null).missed;
      return count < MAX_PASSAGES && worst !== undefined && worst.tries < SURE_TRIES;
    },

    /** The typed run as it lies here, with its text and its unread log. */
    findTyped(userId: string, typingSessionId: string) {
      // Null when the typed run isn't this user's or has no analysis row. The keys are read
      // separately, so the caller has to check them even when the run is found.
      const found = database
        .select({
          inputPolicy: typingSession.inputPolicy,
          sourceText: sessionAnalysis.sourceText,
        })
        .from(typingSession)
        .innerJoin(sessionAnalysis, eq(sessionAnalysis.sessionId, typingSession.sessionId))
        .where(and(eq(typingSession.sessionId, typingSessionId), eq(typingSession.userId, userId)))
        .get();
      return found ? { ...found, keys: logs.read(typingSessionId) } : null;
    },

    /** Analyses that the service was stopped in the middle of. */
    listUnfinished: () =>
      database
        .select({ attempt: roadmapAttempt, userId: roadmapSession.userId })
        .from(roadmapAttempt)
        .innerJoin(roadmapSession, eq(roadmapAttempt.roadmapSessionId, roadmapSession.id))
        .where(eq(roadmapAttempt.analysisStatus, "pending"))
        .all()
        .filter(({ attempt }) => attempt.submittedAt !== null)
        .map(({ attempt, userId }) => ({ userId, attemptId: attempt.id })),
  };
}

const suspectsOf = ({ typing }: Typist): string[] => {
  const { missed } = findFindings(typing, null);
  // With nothing clearly missed, the first three keys of the measurement stand in, so there is
  // still something to choose a passage by.
  return (missed.length > 0 ? missed : typing.keys).slice(0, 3).map(({ unit }) => unit);
};
