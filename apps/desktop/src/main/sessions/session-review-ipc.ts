/*
 * Lets the app read a session's AI review or ask for one, by passing both calls on to the service
 * as signed requests. A read needs an active context first, while a request needs the run pushed
 * first. Either way askService sends the call and toResult turns the response into a review or a
 * refusal code, so callers get a result to inspect for these outcomes.
 */
import { IPC } from "@quillfield/validators/ipc";
import {
  SessionAiReviewInput,
  SessionAiReviewResponse,
  type SessionAiReviewResult,
} from "@quillfield/validators/sessions";
import { apiPath } from "../core/api-path";
import { handle } from "../core/handle";
import type { ActiveContext } from "../core/identity";
import { orNetwork } from "../core/or-network";
import { readRefusal } from "../core/read-refusal";
import type { SignedFetch } from "../core/signed-fetch";
import type { SyncSessionNow } from "./sync/sync-session-now";

type Refusal = Extract<SessionAiReviewResult, { ok: false }>;

const refuse = (code: Refusal["code"]): Refusal => ({ ok: false, code });

export function registerSessionReviewIpc({
  signedFetch,
  getActiveContext,
  syncSessionNow,
}: {
  signedFetch: SignedFetch;
  getActiveContext: () => Promise<ActiveContext | null>;
  syncSessionNow: SyncSessionNow;
}): void {
  const options = { input: SessionAiReviewInput, empty: refuse("bad_input") };

  async function askService(sessionId: string, method: "GET" | "POST") {
    const response = await signedFetch(apiPath`/api/sessions/${sessionId}/ai-review`, { method });
    return toResult(response);
  }

  handle(IPC.sessionAiReview, options, ({ sessionId }) =>
    orNetwork(async () => {
      if (!(await getActiveContext())) return refuse("signed_out");
      return askService(sessionId, "GET");
    }),
  );

  handle(IPC.sessionRequestAiReview, options, ({ sessionId }) =>
    orNetwork(async () => {
      // A run that has just ended may not be on the service yet.
      const pushed = await syncSessionNow(sessionId);
      // Any outcome but "synced" is itself a refusal code, such as "signed_out", so it goes back
      // as it is and no POST is sent.
      return pushed === "synced" ? askService(sessionId, "POST") : refuse(pushed);
    }),
  );
}

async function toResult(response: Response): Promise<SessionAiReviewResult> {
  if (response.ok) {
    // A body that isn't JSON becomes null and fails the schema like any wrong shape, so a 200 can
    // still end as "network".
    const review = SessionAiReviewResponse.safeParse(await response.json().catch(() => null));
    return review.success ? { ok: true, ...review.data } : refuse("network");
  }
  const { code, retryAfterMs } = await readRefusal(response);
  switch (response.status) {
    case 404:
      return refuse("not_found");
    case 409:
      // A 409 whose body gives no readable code also counts as "too_many_attempts".
      return refuse(code === "not_reviewable" ? "not_reviewable" : "too_many_attempts");
    case 429:
      return retryAfterMs === undefined
        ? refuse("rate_limited")
        : { ...refuse("rate_limited"), retryAfterMs };
    default:
      return refuse("network");
  }
}
