import { SessionAnalysisSchema } from "@quillfield/engine";
import {
  MAX_SYNC_BYTES,
  RemoteSessionPage,
  RemoteSessionSummary,
  SourceText,
} from "@quillfield/validators/sessions";
import { z } from "zod";
import { apiPath } from "../../core/api-path";
import { readBytes } from "../../core/read-bytes";
import type { SignedFetch } from "../../core/signed-fetch";
import type { SessionStore } from "../session-store";

/** With room to spare over the largest run that the service takes in. */
const MAX_ANSWER_BYTES = 2 * MAX_SYNC_BYTES;

const DetailBody = z.object({
  summary: RemoteSessionSummary,
  analysis: SessionAnalysisSchema.nullable(),
  source_text: SourceText.nullable(),
});

/** Pulls the runs that the service has and this machine hasn't, and their profiles. */
export function createBackfill({
  store,
  signedFetch,
  userId,
  isSameUser,
  onArrived,
  now = Date.now,
  pageLimit = 50,
  maxPages = 10_000,
}: {
  store: SessionStore;
  signedFetch: SignedFetch;
  userId: string;
  isSameUser: () => boolean;
  /** Called after each page of which something came in. */
  onArrived: () => void;
  now?: () => number;
  pageLimit?: number;
  maxPages?: number;
}) {
  async function getJson(path: string): Promise<{ response: Response; body: unknown }> {
    const response = await signedFetch(path);
    const bytes = response.ok ? await readBytes(response, MAX_ANSWER_BYTES) : null;
    const body: unknown = bytes && JSON.parse(Buffer.from(bytes).toString());
    // The answer may be the next user's already, whose runs aren't this one's.
    if (!isSameUser()) throw new Error("the user signed out during the backfill");
    return { response, body };
  }

  /** Files one run that is new here; false when the service has no whole run to give. */
  async function pull(sessionId: string): Promise<boolean> {
    const { response, body } = await getJson(apiPath`/api/sessions/${sessionId}`);
    if (!response.ok) return false;
    const detail = DetailBody.safeParse(body).data;
    if (detail?.summary.session_id !== sessionId) {
      console.warn("[session-backfill] malformed detail response, skipping session", sessionId);
      return false;
    }
    const { summary, analysis, source_text: sourceText } = detail;
    if (!analysis) return false;
    const run = { summary, analysis, sourceText: sourceText ?? "" };
    return store.applyRemoteSessions(userId, [run], now()).inserted.length > 0;
  }

  return {
    /** Throws when the service fails; what was filed before stays filed. */
    async run(): Promise<{ backfilled: number; refiled: number; pages: number }> {
      const result = { backfilled: 0, refiled: 0, pages: 0 };
      let cursor: string | null = null;
      do {
        if (result.pages === maxPages) {
          console.warn("[session-backfill] exceeded maxPages, stopping pagination", maxPages);
          break;
        }
        const query = new URLSearchParams({ ...(cursor && { cursor }), limit: String(pageLimit) });
        const path = `/api/sessions?${query}`;
        const { response, body } = await getJson(path);
        if (!response.ok) throw new Error(`GET /api/sessions failed: ${response.status}`);
        result.pages++;
        const page: z.output<typeof RemoteSessionPage> | undefined =
          RemoteSessionPage.safeParse(body).data;
        if (!page) {
          console.warn(
            "[session-backfill] malformed list page response, stopping pagination",
            path,
          );
          break;
        }
        const before = result.backfilled + result.refiled;
        try {
          for (const { session_id: sessionId, organization_id: organizationId } of page.sessions) {
            if (store.hasSession(userId, sessionId)) {
              const moved = store.refileSessionContext(userId, sessionId, organizationId ?? null);
              if (moved) result.refiled++;
            } else if (await pull(sessionId)) {
              result.backfilled++;
            }
          }
        } finally {
          if (result.backfilled + result.refiled > before) onArrived();
        }
        cursor = page.nextCursor;
      } while (cursor !== null);
      return result;
    },
  };
}
