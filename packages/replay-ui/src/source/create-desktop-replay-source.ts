/*
 * Reads runs through the desktop api for the replay screens. The api answers a missing result with
 * an empty value, while a replay source has to reject, so each read checks for that and throws.
 * Sessions are then reshaped by toDetail, and logs are unpacked and checked against their schema
 * before they are handed on.
 */
import { getApi } from "@quillfield/app-state";
import { KeystrokeLogSchema, parseIfFit } from "@quillfield/engine";
import { createDesktopSessionReviewPort } from "@quillfield/typing-ui";
import { gunzipJson } from "./gunzip-json";
import type { ReplaySource } from "./replay-source";
import { toDetail } from "./to-detail";

export function createDesktopReplaySource(): ReplaySource {
  return {
    async list(query) {
      // The cursor is an offset written as text: none starts at 0, and "50" skips 50 runs.
      const page = await getApi().replay.list({ ...query, offset: Number(query.cursor ?? 0) });
      if (!page) throw new Error("runs unavailable");
      return page;
    },
    async getSession(sessionId) {
      const session = await getApi().session.get(sessionId);
      if (!session) throw new Error("session not found");
      return toDetail(session);
    },
    async getLog(sessionId) {
      const bytes = await getApi().session.getLog(sessionId);
      if (!bytes) throw new Error("log unavailable");
      // The log is stored as gzipped JSON. One that unpacks but does not fit the schema is refused
      // just like an absent one.
      const log = parseIfFit(KeystrokeLogSchema, await gunzipJson(bytes));
      if (!log) throw new Error("log unavailable");
      return log;
    },
    // Hands back what the api returns, which the list's effect uses to unsubscribe.
    onArrived: (listener) => getApi().session.onArrived(listener),
    aiReview: createDesktopSessionReviewPort(),
  };
}
