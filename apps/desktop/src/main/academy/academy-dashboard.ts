import { PracticeKeyAnalyzer } from "@quillfield/engine";
import type { AcademyAttemptSummary, AcademyDashboardResult } from "@quillfield/validators/academy";
import type { ProfileOwner } from "../core/identity";
import type { StoredAcademyAttempt } from "./academy-attempts";
import type { AcademyStore } from "./academy-store";

export const noDashboard = (): AcademyDashboardResult => ({
  lessons: [],
  everFetched: false,
  recentAttempts: [],
  keySummaries: {},
  keyTotalAttempts: 0,
  baselineLatencyMs: 0,
});

/** The lessons as stored, the latest attempts and a grade for each key typed in them. */
export function readDashboard(
  store: AcademyStore,
  { userId, contextId }: ProfileOwner,
): AcademyDashboardResult {
  const attempts = store.readRecentAttempts(userId, contextId);
  const report = new PracticeKeyAnalyzer().addAll(attempts).report();
  return {
    lessons: store.readProgress(userId, contextId),
    everFetched: store.hasEverFetched(userId),
    recentAttempts: attempts.map(toSummary),
    keySummaries: Object.fromEntries(report.ranked.map(({ key, ...summary }) => [key, summary])),
    keyTotalAttempts: report.totalAttempts,
    baselineLatencyMs: report.baselineLatencyMs,
  };
}

/** Key readings are many and stay in the main process. */
export const toSummary = ({
  keyReadings: _,
  ...summary
}: StoredAcademyAttempt): AcademyAttemptSummary => summary;
