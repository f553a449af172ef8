import { create } from "zustand";

/** The user as the sign-in client reports them. */
export interface SessionUser {
  id: string;
  name: string;
  email: string;
}

export interface SessionState {
  phase: "loading" | "signed-in" | "signed-out";
  user: SessionUser | null;
  /** The last sign-in failure, until somebody signs in or out. */
  error: string | null;
  setUser: (user: SessionUser | null) => void;
  setError: (error: string) => void;
}

export const useSession = create<SessionState>()((set) => ({
  phase: "loading",
  user: null,
  error: null,
  setUser: (user) => set({ user, phase: user ? "signed-in" : "signed-out", error: null }),
  setError: (error) => set({ error }),
}));
