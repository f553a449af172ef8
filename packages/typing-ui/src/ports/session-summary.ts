import { type SessionSummary, toLocalDay } from "@quillfield/validators/sessions";
import type { CompletedSession } from "./typing-ports";

const PREVIEW_LENGTH = 200;

/** What files a finished run: its figures, when it was typed and what it was typed on. */
export function sessionSummary(
  { record, sourceText, modeVariant, challengeId }: CompletedSession,
  sessionId: string,
  endedAt: number,
): SessionSummary {
  return {
    ...record,
    session_id: sessionId,
    schema_version: 1,
    mode_variant: modeVariant,
    text_preview: sourceText.slice(0, PREVIEW_LENGTH),
    local_day: toLocalDay(new Date(endedAt)),
    is_baseline: false,
    is_certification_attempt: false,
    started_at: endedAt - Math.round(record.duration_seconds * 1000),
    ended_at: endedAt,
    ...(record.mode === "challenge" && challengeId && { challenge_id: challengeId }),
  };
}
