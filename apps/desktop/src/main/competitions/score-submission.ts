import {
  CompetitionScoreResult,
  type CompetitionSubmitResult,
  type RefusedRun,
} from "@quillfield/validators/competitions";
import type { AppContext } from "../app-context";
import { apiPath } from "../core/api-path";
import { readRefusal } from "../core/read-refusal";
import type { CompetitionRun, SubmittedRuns } from "./submitted-runs";

const DAY_MS = 24 * 60 * 60 * 1000;
/** No competition takes a run as old as this any more. */
const GIVE_UP_AFTER_MS = 60 * DAY_MS;

const refuse = (code: string): CompetitionSubmitResult => ({ ok: false, code });

/**
 * Has finished runs scored by the service, which gets each run and its log first. The service
 * counts a run once, however often it is submitted.
 */
export function createScoreSubmission({
  submitted,
  sessionStore,
  signedFetch,
  getActiveContext,
  pushRunWithLog,
  identity,
  onRefused,
}: Pick<
  AppContext,
  "sessionStore" | "signedFetch" | "getActiveContext" | "pushRunWithLog" | "identity"
> & {
  submitted: () => SubmittedRuns;
  /** A run was refused whose page no longer waits for the answer. */
  onRefused: () => void;
}) {
  const underWay = new Map<string, Promise<CompetitionSubmitResult>>();
  /** Runs whose page shows what comes of them. */
  const watched = new Set<string>();

  async function send(run: CompetitionRun): Promise<CompetitionSubmitResult> {
    const { sessionId, competitionId } = run;
    const pushed = await pushRunWithLog(sessionId);
    if (pushed !== "synced") return refuse(pushed);

    const scored = await signedFetch(apiPath`/api/competitions/${competitionId}/score`, {
      method: "POST",
      body: JSON.stringify({ sessionId }),
    });
    const settle = () => submitted().settle(sessionId, Date.now());
    if (!scored.ok) {
      const { code } = await readRefusal(scored);
      // Without a code it isn't the service that refuses, but something on the way to it.
      if (code && isVerdict(scored.status)) {
        settle();
        if (!watched.has(sessionId)) {
          submitted().noteRefusal(sessionId, code);
          onRefused();
        }
      }
      return refuse(code ?? "score_failed");
    }
    const result = CompetitionScoreResult.safeParse(await scored.json());
    settle();
    return result.success ? { ok: true, result: result.data } : refuse("bad_score_response");
  }

  /** Nobody can be asked for while the service is away, though somebody is signed in. */
  const nameOffline = (answer: CompetitionSubmitResult) =>
    !answer.ok && answer.code === "signed_out" && identity.lastKnownContext()
      ? refuse("network")
      : answer;

  /** Submits a run once at a time: its page and the sync may both ask. */
  function submit(run: CompetitionRun): Promise<CompetitionSubmitResult> {
    const { sessionId } = run;
    const answer =
      underWay.get(sessionId) ??
      send(run)
        .then(nameOffline)
        .catch((error: unknown) => {
          console.error("[ipc] score submission failed", error);
          return refuse("network");
        })
        .finally(() => underWay.delete(sessionId));
    underWay.set(sessionId, answer);
    return answer;
  }

  return {
    /** For the page that the run was typed on. */
    async submit(run: CompetitionRun): Promise<CompetitionSubmitResult> {
      watched.add(run.sessionId);
      return submit(run).finally(() => watched.delete(run.sessionId));
    },

    takeRefused(): RefusedRun[] {
      const context = identity.lastKnownContext();
      return context ? submitted().takeRefused(context.userId) : [];
    },

    /** Submits what never got a verdict: the service was away, or the app closed too soon. */
    async submitOpen(): Promise<void> {
      const { isSameProfile } = identity.watch();
      const context = await getActiveContext();
      if (!context) return;
      const { userId, organizationId } = context;
      const since = Date.now() - GIVE_UP_AFTER_MS;
      for (const run of submitted().listOpen(userId, organizationId, since)) {
        if (!isSameProfile()) return;
        // A run typed on another machine is that machine's to submit.
        if (!sessionStore.getLogPath(userId, organizationId, run.sessionId)) continue;
        await submit(run);
      }
    },
  };
}

/** Whether asking again would change nothing. */
const isVerdict = (status: number) => status < 500 && ![401, 408, 429].includes(status);
