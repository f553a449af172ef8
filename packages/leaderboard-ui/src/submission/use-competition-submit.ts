import { forgetWithUser } from "@quillfield/app-state";
import type { CompetitionScoreResult } from "@quillfield/validators/competitions";
import { create } from "zustand";

interface CompetitionSubmitState {
  status: "idle" | "submitting" | "done" | "error";
  competitionId: string | null;
  result: CompetitionScoreResult | null;
  errorCode: string | null;
  begin: (competitionId: string) => void;
  succeed: (result: CompetitionScoreResult) => void;
  fail: (errorCode: string) => void;
  reset: () => void;
}

const IDLE = { status: "idle", competitionId: null, result: null, errorCode: null } as const;

/** The one submission that is shown. It lives on whichever screen is open. */
export const useCompetitionSubmit = create<CompetitionSubmitState>()((set) => ({
  ...IDLE,
  begin: (competitionId) => set({ ...IDLE, status: "submitting", competitionId }),
  succeed: (result) => set({ status: "done", result }),
  fail: (errorCode) => set({ status: "error", errorCode }),
  reset: () => set(IDLE),
}));

// A rank is shown to the one who reached it.
forgetWithUser(useCompetitionSubmit);
