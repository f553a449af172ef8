/*
 * Holds the feature flags for components, starting from the defaults. Once bound, the first
 * reading and every later push take the same way through coercion into the store.
 */
import {
  coerceSnapshot,
  defaultSnapshot,
  type FeatureFlagSnapshot,
  type FlagKey,
} from "@quillfield/feature-flags";
import { create } from "zustand";
import { getApi } from "./bridge";
import { followSnapshot } from "./follow-snapshot";

interface FeatureFlagsState {
  flags: FeatureFlagSnapshot;
  setFlags(flags: FeatureFlagSnapshot): void;
}

export const useFeatureFlags = create<FeatureFlagsState>()((set) => ({
  flags: defaultSnapshot(),
  setFlags: (flags) => set({ flags }),
}));

/**
 * Selects a single flag, so a component is drawn again only when that flag's value changes.
 */
export const useFlag = <Key extends FlagKey>(key: Key): FeatureFlagSnapshot[Key] =>
  useFeatureFlags(({ flags }) => flags[key]);

/** Keeps the flags in step with the main process; answers a function that stops it. */
export function bindFeatureFlagBridges(): () => void {
  // What crosses the bridge is untyped and is coerced before it is stored.
  const receive = (snapshot: unknown) =>
    useFeatureFlags.getState().setFlags(coerceSnapshot(snapshot));
  const { featureFlags } = getApi();
  return followSnapshot(receive, featureFlags.get, featureFlags.onUpdated);
}
