/*
 * Answers the replay screens' calls from an array of runs in memory. The list is filtered, sorted
 * and paged as asked, and a single run is found by its id, either as its stored session or as its
 * packed log. An id that matches no run gives null for both, so failures can be shown too.
 */
import type { Api } from "@quillfield/validators/ipc";
import type { ReplayListItem } from "@quillfield/validators/sessions";
import type { SampleRun } from "./sample-runs";

/**
 * Each order names a number to sort by, and the list puts the largest first: the latest end, the
 * highest speed, the longest run.
 */
const ORDERS = {
  newest: (item: ReplayListItem) => item.endedAt,
  wpm: (item: ReplayListItem) => item.wpmNet,
  accuracy: (item: ReplayListItem) => item.accuracy,
  duration: (item: ReplayListItem) => item.durationSeconds,
};

/**
 * JSON packed by the platform's own compression stream, so whoever reads a log has to unpack it
 * before parsing.
 */
async function gzip(value: unknown): Promise<Uint8Array> {
  const text = new Response(JSON.stringify(value)).body as ReadableStream<BufferSource>;
  const packed = new Response(text.pipeThrough(new CompressionStream("gzip")));
  return new Uint8Array(await packed.arrayBuffer());
}

/** The calls that the replay screens make, answered from the page's own runs. */
export function createSampleApi(runs: readonly SampleRun[]): Pick<Api, "replay" | "session"> {
  const find = (sessionId: string) => runs.find(({ item }) => item.sessionId === sessionId);
  return {
    replay: {
      // Sorting in place is harmless to the runs passed in, since map has already made a new
      // array.
      async list({ sort = "newest", mode, minWpm = 0, offset = 0, limit = 50 }) {
        const found = runs
          .map(({ item }) => item)
          .filter((item) => (!mode || item.mode === mode) && item.wpmNet >= minWpm)
          .sort((a, b) => ORDERS[sort](b) - ORDERS[sort](a));
        // The cursor is the next offset as a string. With 120 matches, an offset of 50 and a limit
        // of 50, it is "100". From offset 100 the end is 150, and null says that nothing follows.
        const end = offset + limit;
        return {
          items: found.slice(offset, end),
          nextCursor: found.length > end ? String(end) : null,
        };
      },
    },
    session: {
      aiReview: async () => ({ ok: true, status: "none", review: null, generatedAt: null }),
      // Subscribing gives back a function to unsubscribe, as a caller would expect, but no event
      // is ever sent.
      onArrived: () => () => {},
      get: async (sessionId) => find(sessionId)?.stored ?? null,
      async getLog(sessionId) {
        const run = find(sessionId);
        return run ? gzip(run.log) : null;
      },
    } as Partial<Api["session"]> as Api["session"],
  };
}
