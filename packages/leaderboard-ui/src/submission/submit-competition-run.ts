import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import type { CompetitionRun } from "@quillfield/typing-ui";
import type { CompetitionSubmitResult } from "@quillfield/validators/competitions";
import { useCompetitionSubmit } from "./use-competition-submit";

/** Has a finished run scored as soon as it is stored, and shows how that goes. */
export async function submitCompetitionRun(run: CompetitionRun): Promise<void> {
  const { begin, succeed, fail } = useCompetitionSubmit.getState();
  begin(run.competitionId);
  const begun = useCompetitionSubmit.getState();
  const answer = await submit(run);
  if (answer.ok) {
    analytics.track(AnalyticsEvent.CompetitionScoreSubmitted, {
      competitionId: run.competitionId,
    });
  }
  // A newer run may be shown by now.
  if (useCompetitionSubmit.getState() !== begun) return;
  if (answer.ok) succeed(answer.result);
  else fail(answer.code);
}

async function submit({
  competitionId,
  sessionId,
  saved,
}: CompetitionRun): Promise<CompetitionSubmitResult> {
  if (!(await saved)) return { ok: false, code: "not_saved" };
  return getApi()
    .competition.submitScore({ competitionId, sessionId })
    .catch(() => ({ ok: false, code: "network" }));
}
