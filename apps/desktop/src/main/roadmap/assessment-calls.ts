/*
 * Makes the service calls around an assessment: starting a run, reading the assessment, handing in
 * an attempt and asking for the plan. Starting, submitting and building run inside orNetwork and
 * translate the HTTP status, and in places the code in the body, into the result's own codes.
 * Reading throws instead, because its null already means that no assessment is under way.
 * Successful bodies go through a schema before they are returned.
 */
import {
  AssessmentView,
  type RoadmapBuildInput,
  type RoadmapBuildResult,
  type RoadmapStartInput,
  type RoadmapStartResult,
  type RoadmapSubmitInput,
  RoadmapSubmitResult,
  StartedRun,
} from "@quillfield/validators/roadmap";
import { z } from "zod";
import type { AppContext } from "../app-context";
import { fetchRecord } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { orNetwork } from "../core/or-network";
import { readRefusal } from "../core/read-refusal";
import type { SignedFetch } from "../core/signed-fetch";

type Refusal<Result extends { ok: boolean }> = Extract<Result, { ok: false }>;

/**
 * The body isn't expected to say whether the run was resumed; that is worked out from the status.
 */
const FreshRun = StartedRun.omit({ resumed: true });
const AssessmentBody = z.object({ assessment: AssessmentView.nullish() });
/**
 * A missing or malformed id becomes null, so that it doesn't turn an accepted build into a
 * failure.
 */
const BuildBody = z.object({ roadmapId: z.string().nullable().catch(null) });

const post = (signedFetch: SignedFetch, path: string, body: object) =>
  signedFetch(path, { method: "POST", body: JSON.stringify(body) });

export const handleRoadmapStart = (
  input: RoadmapStartInput,
  { signedFetch }: { signedFetch: SignedFetch },
): Promise<RoadmapStartResult> =>
  orNetwork(async () => {
    const response = await post(signedFetch, "/api/roadmap/sessions", input);
    if (!response.ok) return refusalOfStart(response);
    const run = FreshRun.parse(await response.json());
    // A run that was open already comes with another status than a new one.
    return { ok: true, run: { ...run, resumed: response.status === 200 } };
  });

/**
 * The status decides first and the body's code only refines it: a 409 without a known code is
 * in_progress, a 400 without one is network.
 */
async function refusalOfStart(response: Response): Promise<Refusal<RoadmapStartResult>> {
  const { code, retryAfterMs } = await readRefusal(response);
  switch (response.status) {
    case 429:
      // The key is left out when no waiting time is known; a time of 0 is still passed on.
      return {
        ok: false,
        code: "rate_limited",
        ...(retryAfterMs !== undefined && { retryAfterMs }),
      };
    case 409:
      return {
        ok: false,
        code: code === "assessment_analysis_failed" ? "analysis_failed" : "in_progress",
      };
    case 400:
      return { ok: false, code: code === "invalid_language" ? "invalid_language" : "network" };
    default:
      return { ok: false, code: "network" };
  }
}

/** Null when none is under way; fails when nobody can tell. */
export async function handleRoadmapAssessment({
  signedFetch,
}: {
  signedFetch: SignedFetch;
}): Promise<AssessmentView | null> {
  const body = await fetchRecord(signedFetch, "/api/roadmap/assessment", AssessmentBody);
  // Returning null here would claim that no assessment is open, when in fact the answer is
  // unknown.
  if (!body) throw new Error("The assessment could not be read");
  return body.assessment ?? null;
}

/** Puts the typed run and its keystrokes on the service, and only then hands in the attempt. */
export const handleRoadmapSubmit = (
  { attemptId, sessionId }: RoadmapSubmitInput,
  {
    signedFetch,
    resolveIdentity,
    pushRunWithLog,
  }: Pick<AppContext, "signedFetch" | "resolveIdentity" | "pushRunWithLog">,
): Promise<RoadmapSubmitResult> =>
  orNetwork(async () => {
    const pushed = await pushRunWithLog(sessionId);
    if (pushed === "signed_out") {
      // With a user known, the run is safe here: it can be handed in when the service is back.
      return { ok: false, code: (await resolveIdentity()) ? "network" : "session_missing" };
    }
    // The remaining outcomes are codes of the result themselves and pass through; the attempt
    // isn't handed in.
    if (pushed !== "synced") return { ok: false, code: pushed };

    const response = await post(signedFetch, apiPath`/api/roadmap/attempts/${attemptId}/submit`, {
      sessionId,
    });
    if (!response.ok) return refusalOfSubmit(response);
    const { metrics, analysisStatus } = (await response.json()) as Record<string, unknown>;
    // Just these two fields are taken from the body, and ok is set here. A body that doesn't fit
    // makes the parse throw, so it isn't returned as a success.
    return RoadmapSubmitResult.parse({ ok: true, metrics, analysisStatus });
  });

async function refusalOfSubmit(response: Response): Promise<Refusal<RoadmapSubmitResult>> {
  const { code } = await readRefusal(response);
  if (response.status === 422) return { ok: false, code: "implausible" };
  if (response.status !== 400) return { ok: false, code: "network" };
  // A 400 with another code, or with none, counts as log_missing.
  return { ok: false, code: code === "text_mismatch" ? "text_mismatch" : "log_missing" };
}

/** Asks for the plan alone: it is read later, when it is written. */
export const handleRoadmapBuild = (
  { sessionId }: RoadmapBuildInput,
  { signedFetch }: { signedFetch: SignedFetch },
): Promise<RoadmapBuildResult> =>
  orNetwork(async () => {
    const response = await post(signedFetch, apiPath`/api/roadmap/sessions/${sessionId}/build`, {});
    if (response.ok) return { ok: true, ...BuildBody.parse(await response.json()) };
    // The refusal's body isn't needed, but left unread it could hold on to the connection.
    await response.body?.cancel();
    if (response.status === 409) return { ok: false, code: "not_ready" };
    return { ok: false, code: response.status === 404 ? "not_found" : "network" };
  });
