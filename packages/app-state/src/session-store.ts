import { create } from "zustand";
import type { SessionUser } from "./bridge";

export type SessionPhase = "loading" | "signed-in" | "signed-out";

export interface SessionState {
  phase: SessionPhase;
  user: SessionUser | null;
  /** The last sign-in failure, until somebody signs in or out. */
  error: string | null;
  setUser(user: SessionUser | null): void;
  setError(error: string): void;
}

/** Who is signed in, as the sign-in client reports it. */
export const useSession = create<SessionState>()((set) => ({
  phase: "loading",
  user: null,
  error: null,
  setUser: (user) => set({ user, phase: user ? "signed-in" : "signed-out", error: null }),
  setError: (error) => set({ error }),
}));
