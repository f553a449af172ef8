import { createProfileGuard, forgetWithUser, getApi } from "@quillfield/app-state";
import type { DailyStats } from "@quillfield/typing-ui";
import type { AcademyLessonProgress, AcademyProgressResult } from "@quillfield/validators/academy";
import type { DashboardSummaryResult } from "@quillfield/validators/dashboard";
import type { RoadmapPlanResult } from "@quillfield/validators/roadmap";
import type { StatsKeysResult } from "@quillfield/validators/sessions";
import { create } from "zustand";

/** Each part is null until it was read, and when it couldn't be. */
interface DashboardData extends DashboardSummaryResult {
  days: readonly DailyStats[] | null;
  /** Some of the account's runs have yet to come to this machine: the days are too few. */
  isPartial: boolean;
  keys: StatsKeysResult["keys"] | null;
  plan: RoadmapPlanResult | null;
  lessons: readonly AcademyLessonProgress[] | null;
}

interface DashboardState extends DashboardData {
  /** When the days were read: what "today" and "this week" mean for them. */
  readAt: Date;
  loading: boolean;
  /** A refresh has come to its end. What is null since then couldn't be read. */
  everLoaded: boolean;
  refresh: () => Promise<void>;
  /** Reads what typed runs change, all of which lies on this machine. */
  refreshRuns: () => Promise<void>;
}

const NO_SUMMARY: DashboardSummaryResult = {
  competitions: null,
  throwdowns: null,
  badgeCount: null,
  gameCount: null,
  libraryCount: null,
};

const NO_DATA: DashboardData = {
  ...NO_SUMMARY,
  days: null,
  isPartial: false,
  keys: null,
  plan: null,
  lessons: null,
};

export const useDashboard = create<DashboardState>()((set) => {
  const answers = createProfileGuard();
  const runAnswers = createProfileGuard();

  /** Each part is shown as soon as it is there: what lies on this machine waits for no service. */
  async function read<Answer>(
    isCurrent: () => boolean,
    asked: Promise<Answer | null>,
    toState: (answer: Answer | null) => Partial<DashboardState>,
  ) {
    const answer = await asked.catch(() => null);
    if (isCurrent()) set(toState(answer));
  }

  async function refreshRuns() {
    const isCurrent = runAnswers.expect();
    const { stats } = getApi();
    const readAt = new Date();
    await Promise.all([
      // All of them: a streak or a best may be older than the year that is drawn.
      read(isCurrent, stats.daily({}), (answer) => ({
        days: answer?.days ?? null,
        isPartial: answer?.isPartial ?? false,
        readAt,
      })),
      read(isCurrent, stats.keys(), (answer) => ({ keys: answer?.keys ?? null })),
    ]);
  }

  return {
    ...NO_DATA,
    readAt: new Date(),
    loading: false,
    everLoaded: false,
    refreshRuns,
    async refresh() {
      const isCurrent = answers.expect();
      set({ loading: true });
      const { dashboard, roadmap, academy } = getApi();
      await Promise.all([
        refreshRuns(),
        read(isCurrent, dashboard.summary(), (summary) => summary ?? NO_SUMMARY),
        read(isCurrent, roadmap.plan(), (plan) => ({ plan })),
        read(isCurrent, academy.progress(), (answer) => ({
          lessons: answer && knownLessons(answer),
        })),
      ]);
      if (isCurrent()) set({ loading: false, everLoaded: true });
    },
  };
});

/** Where nothing was ever fetched, no lessons here are no lessons known. */
const knownLessons = ({ lessons, everFetched }: AcademyProgressResult) =>
  everFetched || lessons.length > 0 ? lessons : null;

forgetWithUser(useDashboard);
