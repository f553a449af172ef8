/*
 * Answers help queries through a worker, and moves to an index on the page for good once the
 * worker fails. Queries carry a number, under which their promise waits until the reply with that
 * number arrives. New videos go to the worker and also discard the index on the page, so neither
 * way of searching keeps the old list.
 */
import { helpPlatform, PLATFORM_DOCS } from "../documents/platform-docs";
import type { HelpSearch } from "./create-help-search";
import type { HelpSearchHit, HelpSearchVideo } from "./help-search-hit";
import type { HelpWorkerMessage, HelpWorkerReply } from "./search-messages";

const startSearchWorker = () =>
  new Worker(new URL("./search-worker.ts", import.meta.url), { type: "module" });

/** Searches in a worker, and on the page itself where there can be none. */
export function createSearchClient(options: {
  videos: readonly HelpSearchVideo[];
  spawnWorker?: () => Worker;
}) {
  let { videos } = options;
  let worker: Worker | null = null;
  let localIndex: Promise<HelpSearch> | null = null;
  let lastId = 0;
  const waiting = new Map<number, (hits: HelpSearchHit[]) => void>();

  /** Whether the message could be sent. */
  function post(message: HelpWorkerMessage): boolean {
    // A failed send sets the worker to null in fallBack, so the result is false and the caller
    // searches on the page.
    try {
      worker?.postMessage(message);
    } catch (error) {
      fallBack(error);
    }
    return worker !== null;
  }

  const postIndex = () => post({ kind: "index", videos, platform: helpPlatform() });

  function fallBack(reason: unknown): void {
    console.warn("[help] search worker unavailable; running on the main thread", reason);
    worker?.terminate();
    worker = null;
    // Searches still waiting get an empty answer, as no reply will come for them any more.
    for (const answer of waiting.values()) answer([]);
    waiting.clear();
  }

  /** The page loads the search, with all its words, only if it comes to this. */
  async function indexHere(): Promise<HelpSearch> {
    const { createHelpSearch } = await import("./create-help-search");
    return createHelpSearch({ docs: PLATFORM_DOCS, videos });
  }

  async function searchHere(query: string): Promise<HelpSearchHit[]> {
    // Keeps the promise, not the finished index, so that two searches in quick succession share
    // one build.
    localIndex ??= indexHere();
    return (await localIndex).search(query);
  }

  try {
    worker = (options.spawnWorker ?? startSearchWorker)();
    worker.addEventListener("message", ({ data }: MessageEvent<HelpWorkerReply>) => {
      // A reply whose number is no longer waiting is ignored.
      waiting.get(data.id)?.(data.hits);
      waiting.delete(data.id);
    });
    worker.addEventListener("error", fallBack);
    // Sent before any query can be; messages to a worker arrive in the order they were sent.
    postIndex();
  } catch (error) {
    fallBack(error);
  }

  return {
    setVideos(next: readonly HelpSearchVideo[]): void {
      videos = next;
      localIndex = null;
      postIndex();
    },

    async search(query: string): Promise<HelpSearchHit[]> {
      if (query.trim() === "") return [];
      lastId += 1;
      const id = lastId;
      // Registered before sending, so that the reply finds its promise. If sending fails, this one
      // is left behind and the page answers instead.
      const answer = new Promise<HelpSearchHit[]>((resolve) => waiting.set(id, resolve));
      if (post({ kind: "query", id, query })) return answer;
      waiting.delete(id);
      return searchHere(query);
    },

    dispose(): void {
      worker?.terminate();
      worker = null;
      waiting.clear();
    },
  };
}
