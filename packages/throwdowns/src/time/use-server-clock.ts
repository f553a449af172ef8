import { create } from "zustand";

/** A smaller change is the time that a message takes. */
export const NOISE_FLOOR_MS = 500;

interface ServerClock {
  /** The service's clock less this machine's. */
  skewMs: number;
  setFromServerNow(serverNow: number): void;
  now(): number;
}

/** The service's clock, by which races start and end on every machine at once. */
export const useServerClock = create<ServerClock>()((set, get) => ({
  skewMs: 0,
  setFromServerNow(serverNow) {
    const skewMs = serverNow - Date.now();
    if (Math.abs(skewMs - get().skewMs) >= NOISE_FLOOR_MS) set({ skewMs });
  },
  now: () => Date.now() + get().skewMs,
}));
