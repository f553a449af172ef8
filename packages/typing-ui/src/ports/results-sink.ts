import type { RunCredit, SessionSaveInput } from "@quillfield/validators/sessions";
import { v7 as uuidv7 } from "uuid";
import { sessionSummary } from "./session-summary";
import type { CompletedSession, ResultsSink } from "./typing-ports";

export interface SavedRun {
  sessionId: string;
  session: CompletedSession;
  /** False when nobody is signed in, or the run could not be stored. */
  saved: boolean;
}

/** What a host makes of a run: how it is to be credited, and what to do once the run is saved. */
export interface RunClaim {
  credit: RunCredit;
  onSaved(saved: boolean): void;
}

export interface CompetitionRun {
  competitionId: string;
  sessionId: string;
  saved: Promise<boolean>;
}

interface ResultsSinkDeps {
  save(input: SessionSaveInput): Promise<boolean>;
  /** Called for every finished run, whether it can be saved or not. */
  onCompleted?(session: CompletedSession): void;
  /** Called for every finished run before it is saved, so that its credit is filed with it. */
  claim?: ((run: Omit<SavedRun, "saved">) => RunClaim | null) | undefined;
  /** Called once the save has settled, even if the screen has closed by then. */
  onSaved?: ((run: SavedRun) => void) | undefined;
  /** Called at once for a run entered in a competition; waits for `saved` itself. */
  onCompetitionRun?: ((run: CompetitionRun) => void) | undefined;
}

/** Files finished runs. The run's id is answered at once, so that no result waits for its save. */
export function createResultsSink(deps: ResultsSinkDeps): ResultsSink {
  return {
    complete(session) {
      const sessionId = uuidv7();
      const summary = sessionSummary(session, sessionId, Date.now());
      deps.onCompleted?.(session);

      const { analysis, sourceText, log } = session;
      const claim = deps.claim?.({ sessionId, session });
      const credit = claim?.credit;
      const saved = isSaved(
        deps.save({ summary, analysis, sourceText, log, ...(credit && { credit }) }),
      );
      if (claim) void saved.then(claim.onSaved);
      // Registered before the competition's own wait on `saved`, so that the host hears first.
      if (deps.onSaved) {
        void saved.then((isStored) => deps.onSaved?.({ sessionId, session, saved: isStored }));
      }
      const competitionId = summary.challenge_id;
      if (competitionId) deps.onCompetitionRun?.({ competitionId, sessionId, saved });
      return { sessionId };
    },
  };
}

async function isSaved(save: Promise<boolean>): Promise<boolean> {
  try {
    if ((await save) === true) return true;
    console.warn("[typing] session not persisted — are you signed in?");
  } catch (error) {
    console.error("[typing] session save failed", error);
  }
  return false;
}
