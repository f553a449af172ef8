import { type AdPlacement, type AdSnapshot, emptyAdSnapshot } from "@quillfield/validators/ads";
import { useMemo } from "react";
import { create } from "zustand";
import { getApi } from "./bridge";
import { followSnapshot } from "./follow-snapshot";
import { type PlacedAd, selectAdFor } from "./select-ad-for";

interface AdsState {
  snapshot: AdSnapshot;
  setSnapshot(snapshot: AdSnapshot): void;
}

export const useAds = create<AdsState>()((set) => ({
  snapshot: emptyAdSnapshot(""),
  setSnapshot: (snapshot) => set({ snapshot }),
}));

/** The day's ad as a surface shows it; null where none runs. */
export function useAdFor(placement: AdPlacement): PlacedAd | null {
  const snapshot = useAds((state) => state.snapshot);
  return useMemo(() => selectAdFor(snapshot, placement), [snapshot, placement]);
}

/** Keeps the ad in step with the main process; answers a function that stops it. */
export function bindAdBridges(): () => void {
  const { setSnapshot } = useAds.getState();
  const { ads } = getApi();
  return followSnapshot(setSnapshot, ads.get, ads.onUpdated);
}
