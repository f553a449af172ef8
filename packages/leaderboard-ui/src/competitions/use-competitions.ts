import { createProfileGuard, forgetWithUser, getApi } from "@quillfield/app-state";
import type {
  CompetitionLeaderboardResponse,
  CompetitionSummary,
  CompetitionTextResponse,
} from "@quillfield/validators/competitions";
import { create } from "zustand";

interface CompetitionsState {
  /** What is open, in the service's order. An outage takes nothing away. */
  current: readonly CompetitionSummary[];
  /** Whether `current` is what the service said last: it may have said nothing. */
  isRead: boolean;
  /** The next start ahead, where one is planned. */
  nextStartsAt: number | null;
  /** The competition that the detail shows, or would show. */
  selectedId: string | null;
  view: "browse" | "detail";
  /** Of the passage and the boards, here and on the all-time board. */
  language: string | null;
  /** Why the last link to a competition led nowhere. */
  deepLinkError: string | null;
  loading: boolean;
  /** Changes with every refresh: the boards then load again. */
  boardsVersion: number;

  refresh: () => Promise<void>;
  /** Opens a competition. */
  select: (competitionId: string) => void;
  closeDetail: () => void;
  setLanguage: (language: string | null) => void;
  setDeepLinkError: (message: string | null) => void;
  fetchLeaderboard: (
    competitionId: string,
    language: string,
  ) => Promise<CompetitionLeaderboardResponse | null>;
  /** The all-time board. */
  fetchOverall: (language: string) => Promise<CompetitionLeaderboardResponse | null>;
  fetchText: (competitionId: string, language: string) => Promise<CompetitionTextResponse | null>;
}

const answers = createProfileGuard();

export const useCompetitions = create<CompetitionsState>()((set) => ({
  current: [],
  isRead: false,
  nextStartsAt: null,
  selectedId: null,
  view: "browse",
  language: null,
  deepLinkError: null,
  loading: false,
  boardsVersion: 0,

  async refresh() {
    const isCurrent = answers.expect();
    set({ loading: true });
    const answer = await getApi()
      .competition.current()
      .catch(() => null);
    if (!isCurrent()) return;
    set(({ selectedId, boardsVersion }) => ({
      ...(answer && {
        current: answer.competitions,
        nextStartsAt: answer.nextStartsAt,
        selectedId: keepSelected(answer.competitions, selectedId),
      }),
      isRead: answer !== null,
      loading: false,
      boardsVersion: boardsVersion + 1,
    }));
  },
  select: (selectedId) => set({ selectedId, language: null, view: "detail" }),
  closeDetail: () => set({ view: "browse" }),
  setLanguage: (language) => set({ language }),
  setDeepLinkError: (deepLinkError) => set({ deepLinkError }),
  fetchLeaderboard: (competitionId, language) =>
    getApi().competition.leaderboard({ competitionId, language }),
  fetchOverall: (language) => getApi().competition.overall({ language }),
  fetchText: (competitionId, language) => getApi().competition.text({ competitionId, language }),
}));

function keepSelected(
  current: readonly CompetitionSummary[],
  selectedId: string | null,
): string | null {
  const kept =
    current.find(({ id }) => id === selectedId) ??
    current.find(({ type }) => type === "weekly") ??
    current[0];
  return kept?.id ?? null;
}

// The attempts that one user has left are nobody else's.
forgetWithUser(useCompetitions);
