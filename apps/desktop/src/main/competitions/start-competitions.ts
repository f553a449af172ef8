/*
 * Connects the page's competition calls to the service and to the local record of submitted runs.
 * Reads go straight to the service, each with the schema its answer should fit. Scores go through
 * the submission object, which the page's submit call and the sync tick share, so a run that both
 * ask for is sent once at a time. Refusals that no page was waiting for are announced by a
 * broadcast and then collected by a separate call.
 */
import {
  CompetitionCurrentResponse,
  CompetitionLeaderboardInput,
  CompetitionLeaderboardResponse,
  CompetitionOverallInput,
  CompetitionSubmitInput,
  CompetitionTextInput,
  CompetitionTextResponse,
} from "@quillfield/validators/competitions";
import { IPC } from "@quillfield/validators/ipc";
import type { AppContext } from "../app-context";
import { fetchRecord } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { handle, handleRequest } from "../core/handle";
import { broadcast } from "../core/push";
import type { SignedFetch } from "../core/signed-fetch";
import type { FeatureHooks } from "../feature";
import { createScoreSubmission } from "./score-submission";
import { createSubmittedRuns } from "./submitted-runs";

export function startCompetitions(context: AppContext): FeatureHooks {
  mountCompetitionReads(context);
  const submitted = context.lazyStore(({ raw }) => createSubmittedRuns(raw));
  const { submit, submitOpen, takeRefused } = createScoreSubmission({
    ...context,
    submitted,
    // The message carries no details. The page has to ask for them through competitionTakeRefused,
    // which hands each refusal out once and deletes it.
    onRefused: () => broadcast(IPC.competitionOnRefused),
  });
  // Has the shape of a refused submission, so the page can treat it like any other refusal code.
  const badInput = { ok: false as const, code: "bad_input" };
  handle(IPC.competitionSubmitScore, { input: CompetitionSubmitInput, empty: badInput }, submit);
  handleRequest(IPC.competitionTakeRefused, takeRefused);
  // Each tick tries again the runs that are still without a verdict, such as those typed while the
  // service was away.
  return { onSyncTick: submitOpen };
}

function mountCompetitionReads({ signedFetch }: { signedFetch: SignedFetch }): void {
  handleRequest(IPC.competitionCurrent, () =>
    fetchRecord(signedFetch, "/api/competitions/current", CompetitionCurrentResponse),
  );

  // The path must not have a query yet, as the question mark is added here. Encoding keeps a
  // character such as & inside the value: "a&b" becomes "a%26b".
  const ofLanguage = (path: string, language: string) =>
    `${path}?language=${encodeURIComponent(language)}`;

  handle(
    IPC.competitionLeaderboard,
    { input: CompetitionLeaderboardInput, empty: null },
    ({ competitionId, language }) =>
      fetchRecord(
        signedFetch,
        ofLanguage(apiPath`/api/competitions/${competitionId}/leaderboard`, language),
        CompetitionLeaderboardResponse,
      ),
  );

  // The overall ranking has the same shape as a single competition's leaderboard, hence the shared
  // response schema.
  handle(IPC.competitionOverall, { input: CompetitionOverallInput, empty: null }, ({ language }) =>
    fetchRecord(
      signedFetch,
      ofLanguage("/api/competitions/overall", language),
      CompetitionLeaderboardResponse,
    ),
  );

  handle(
    IPC.competitionText,
    { input: CompetitionTextInput, empty: null },
    ({ competitionId, language }) =>
      fetchRecord(
        signedFetch,
        ofLanguage(apiPath`/api/competitions/${competitionId}/text`, language),
        CompetitionTextResponse,
      ),
  );
}
