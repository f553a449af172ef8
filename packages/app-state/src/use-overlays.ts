import { create } from "zustand";

export type OverlayId = "race" | "assessment" | "academy-practice" | "drill";

/** How often each feature's overlay was opened. The shell loads one when it is first wanted. */
export const useOverlays = create<Partial<Record<OverlayId, number>>>()(() => ({}));

/** Called by a feature whenever its own store opens the overlay. */
export const mountOverlay = (id: OverlayId): void =>
  useOverlays.setState((openings) => ({ [id]: (openings[id] ?? 0) + 1 }));
