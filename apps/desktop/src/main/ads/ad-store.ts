/*
 * Holds the current ad snapshot in memory and copies it to disk. A refresh fetches the ad, then
 * its images through the cache, builds a complete new snapshot, swaps it in, stores it, and
 * reports it only if the ad or images differ. Readers therefore get either the old snapshot or the
 * new one, never an ad with half of its images loaded.
 */
import { isDeepStrictEqual } from "node:util";
import {
  type ActiveAd,
  ActiveAdResponse,
  AD_IMAGE_MAX_BYTES,
  AdSnapshot,
  assetKey,
  emptyAdSnapshot,
  todayUtc,
} from "@quillfield/validators/ads";
import { fetchRecord } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { cachedImage, type DataUrlCache } from "../core/data-url-cache";
import type { KeyFile } from "../core/key-file";
import { readBytes } from "../core/read-bytes";
import type { SignedFetch } from "../core/signed-fetch";
import { readStoredJson } from "../core/stored-json";
import { assetFor, type ImagePair, neededPairs } from "./needed-pairs";

const CACHE_KEY = "snapshot";

export type AdStore = ReturnType<typeof createAdStore>;

/** The one ad of the day with its images, kept for a start without the service. */
export function createAdStore(deps: {
  signedFetch: SignedFetch;
  storage: KeyFile;
  assetCache: DataUrlCache;
  onChange?(snapshot: AdSnapshot): void;
  now?(): Date;
}) {
  const { signedFetch, storage, assetCache, onChange, now = () => new Date() } = deps;
  // A stored snapshot that is missing or fails the schema gives way to an empty one. One from an
  // earlier day is kept and shown until the service answers.
  let snapshot: AdSnapshot =
    AdSnapshot.safeParse(readStoredJson(storage, CACHE_KEY)).data ??
    emptyAdSnapshot(todayUtc(now()));

  async function imageFor(ad: ActiveAd, pair: ImagePair): Promise<string | null> {
    const image = assetFor(ad, pair);
    if (!image) return null;
    return cachedImage(assetCache, image, async () => {
      // The declared size saves a pointless request; the limit in readBytes below holds for the
      // bytes that really come.
      if (image.sizeBytes > AD_IMAGE_MAX_BYTES) return null;
      const response = await signedFetch(
        apiPath`/api/ads/asset/${ad.id}/${pair.variant}/${image.hash}`,
      );
      return response.ok ? readBytes(response, AD_IMAGE_MAX_BYTES) : null;
    });
  }

  async function fetchImages(ad: ActiveAd): Promise<AdSnapshot["imageDataUrl"]> {
    const images: AdSnapshot["imageDataUrl"] = {};
    for (const pair of neededPairs(ad)) {
      const dataUrl = await imageFor(ad, pair);
      // An image that couldn't be had is left out of the map, and the ad is still kept.
      if (dataUrl) images[assetKey(pair.set, pair.variant)] = dataUrl;
    }
    return images;
  }

  function keep(next: AdSnapshot): void {
    try {
      storage.setItem(CACHE_KEY, JSON.stringify(next));
      const { ad } = next;
      // Hashes come from the ad's needs and not from the images that loaded, so pruning spares a
      // cached file that is still wanted.
      const shown = ad ? neededPairs(ad).map((pair) => assetFor(ad, pair)?.hash ?? "") : [];
      assetCache.prune(new Set(shown));
    } catch {
      // Only the next start without the service misses it.
    }
  }

  return {
    get: () => snapshot,
    isStale: () => snapshot.fetchedDay !== todayUtc(now()),
    /** Asks the service; true only when the ad or its images changed. Never rejects. */
    async refresh(): Promise<boolean> {
      const answer = await fetchRecord(signedFetch, "/api/ads/active", ActiveAdResponse);
      // The snapshot keeps its old day here, so a stale one stays stale and the next check asks
      // again.
      if (!answer) return false;
      const imageDataUrl = answer.ad ? await fetchImages(answer.ad) : {};
      const next = { ad: answer.ad, imageDataUrl, fetchedDay: todayUtc(now()) };
      // The old day is put into the copy before comparing, so a new date alone is no change.
      const changed = !isDeepStrictEqual({ ...next, fetchedDay: snapshot.fetchedDay }, snapshot);
      snapshot = next;
      keep(next);
      if (changed) onChange?.(next);
      return changed;
    },
  };
}
