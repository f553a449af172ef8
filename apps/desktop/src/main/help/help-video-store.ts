import { isDeepStrictEqual } from "node:util";
import {
  emptyHelpVideoSnapshot,
  HELP_VIDEO_THUMB_MAX_BYTES,
  HelpVideoPublic,
  type HelpVideoRendererRow,
  HelpVideoRendererSnapshot,
} from "@quillfield/validators/help";
import { z } from "zod";
import { apiPath } from "../core/api-path";
import { cachedImage, type DataUrlCache } from "../core/data-url-cache";
import type { KeyFile } from "../core/key-file";
import { readBytes } from "../core/read-bytes";
import type { SignedFetch } from "../core/signed-fetch";
import { readStoredJson } from "../core/stored-json";

const SNAPSHOT_KEY = "snapshot";
const ETAG_KEY = "etag";

/** One bad link costs its own video alone. */
const VideosAnswer = z.object({
  videos: z.array(HelpVideoPublic.extend({ url: z.string() })),
});

/** A video that the page accepts. */
const UsableVideo = HelpVideoPublic.extend({ id: z.string().min(1) });

export type HelpVideoStore = ReturnType<typeof createHelpVideoStore>;

/** The published videos with their pictures, kept for a start without the service. */
export function createHelpVideoStore(deps: {
  signedFetch: SignedFetch;
  storage: KeyFile;
  thumbCache: DataUrlCache;
  onChange?(snapshot: HelpVideoRendererSnapshot): void;
  now?(): number;
}) {
  const { signedFetch, storage, thumbCache, onChange, now = Date.now } = deps;
  let snapshot =
    HelpVideoRendererSnapshot.safeParse(readStoredJson(storage, SNAPSHOT_KEY)).data ??
    emptyHelpVideoSnapshot();
  let running: Promise<boolean> | null = null;

  /** What the service publishes now; null when that is unchanged or can't be told. */
  async function fetchVideos() {
    const etag = storage.getItem(ETAG_KEY);
    // Without the videos that go with it, the tag would keep them away until the next change.
    const isKnown = typeof etag === "string" && etag !== "" && snapshot.fetchedAt > 0;
    const response = await signedFetch("/api/help-videos", {
      headers: isKnown ? { "if-none-match": etag } : {},
    });
    if (!response.ok) {
      await response.body?.cancel();
      return null;
    }
    const { videos } = VideosAnswer.parse(await response.json());
    return {
      videos: videos.flatMap((video) => UsableVideo.safeParse(video).data ?? []),
      etag: response.headers.get("etag"),
    };
  }

  async function toRow(video: HelpVideoPublic): Promise<HelpVideoRendererRow> {
    const { thumbHash, thumbMimeType, ...row } = video;
    const image = { hash: thumbHash, mimeType: thumbMimeType };
    const thumbnailDataUrl = await cachedImage(thumbCache, image, async () => {
      const response = await signedFetch(
        apiPath`/api/help-videos/${video.id}/thumbnail/${thumbHash}`,
      );
      return response.ok ? readBytes(response, HELP_VIDEO_THUMB_MAX_BYTES) : null;
    });
    return { ...row, thumbnailDataUrl };
  }

  function keep(hashes: readonly string[], etag: string | null): void {
    try {
      storage.setItem(SNAPSHOT_KEY, JSON.stringify(snapshot));
      if (etag) storage.setItem(ETAG_KEY, etag);
      thumbCache.prune(new Set(hashes));
    } catch {
      // Only the next start without the service misses them.
    }
  }

  async function check(): Promise<boolean> {
    const answer = await fetchVideos().catch(() => null);
    if (!answer) return false;
    const videos: HelpVideoRendererRow[] = [];
    for (const video of answer.videos) videos.push(await toRow(video));
    const changed = snapshot.fetchedAt === 0 || !isDeepStrictEqual(videos, snapshot.videos);
    snapshot = { fetchedAt: Math.floor(now() / 1_000), videos };
    keep(
      answer.videos.map(({ thumbHash }) => thumbHash),
      answer.etag,
    );
    if (changed) onChange?.(snapshot);
    return changed;
  }

  return {
    get: () => snapshot,
    /** Asks the service; true only when the videos changed. Never rejects. */
    refresh(): Promise<boolean> {
      running ??= check().finally(() => {
        running = null;
      });
      return running;
    },
  };
}
