import { coerceSnapshot, type FeatureFlagSnapshot } from "@quillfield/feature-flags";
import { z } from "zod";
import { fetchRecord } from "../core/api-client";
import type { KeyFile } from "../core/key-file";
import type { SignedFetch } from "../core/signed-fetch";
import { readStoredJson } from "../core/stored-json";

const CACHE_KEY = "snapshot";
const FlagsAnswer = z.object({ flags: z.unknown() }).partial();

export type FeatureFlagStore = ReturnType<typeof createFeatureFlagStore>;

/** The flags as the service last gave them, kept for a start without it. */
export function createFeatureFlagStore(deps: {
  signedFetch: SignedFetch;
  storage: KeyFile;
  onChange(snapshot: FeatureFlagSnapshot): void;
}) {
  const { signedFetch, storage, onChange } = deps;
  let snapshot = coerceSnapshot(readStoredJson(storage, CACHE_KEY));

  return {
    get: () => snapshot,
    /** Asks the service; true only when a flag changed. Never rejects. */
    async refresh(): Promise<boolean> {
      const answer = await fetchRecord(signedFetch, "/api/feature-flags", FlagsAnswer);
      if (!answer) return false;
      const next = coerceSnapshot(answer.flags);
      const text = JSON.stringify(next);
      if (text === JSON.stringify(snapshot)) return false;
      snapshot = next;
      try {
        storage.setItem(CACHE_KEY, text);
      } catch {
        // Only the next start without the service misses it.
      }
      onChange(next);
      return true;
    },
  };
}
