import type { SessionSummary, SessionSummaryDto } from "@quillfield/validators/sessions";

const READ_COLUMNS = [
  "session_id",
  "mode",
  "input_policy",
  "language",
  "keyboard_layout",
  "wpm_gross",
  "wpm_net",
  "accuracy",
  "consistency",
  "duration_seconds",
  "total_keystrokes",
  "correct_keystrokes",
  "error_count",
  "uncorrected_errors",
  "mode_variant",
  "text_preview",
  "local_day",
  "game_id",
  "drill_type",
  "challenge_id",
  "is_baseline",
  "is_certification_attempt",
  "started_at",
  "ended_at",
] as const satisfies (keyof SessionSummary)[];

const COLUMNS = [
  ...READ_COLUMNS,
  "schema_version",
  "text_ref",
  "text_hash",
  "user_id",
  "organization_id",
] as const;

export const SUMMARY_COLUMNS = READ_COLUMNS.join(", ");

export const INSERT_SESSION = `
  INSERT INTO typing_session (${COLUMNS.join(", ")})
  VALUES (${COLUMNS.map((column) => `@${column}`).join(", ")})
  ON CONFLICT (session_id) DO NOTHING`;

interface StoredForm {
  keyboard_layout: string | null;
  is_baseline: number;
  is_certification_attempt: number;
}
export type SummaryRow = StoredForm &
  Pick<SessionSummary, Exclude<(typeof READ_COLUMNS)[number], keyof StoredForm>>;

/** The owner and the profile come from the caller alone, whatever else the summary carries. */
export function summaryToRow(
  summary: SessionSummary,
  userId: string,
  organizationId: string | null,
): Record<(typeof COLUMNS)[number], string | number | null> {
  return {
    ...summary,
    text_ref: summary.text_ref ?? null,
    text_hash: summary.text_hash ?? null,
    game_id: summary.game_id ?? null,
    drill_type: summary.drill_type ?? null,
    challenge_id: summary.challenge_id ?? null,
    is_baseline: Number(summary.is_baseline),
    is_certification_attempt: Number(summary.is_certification_attempt),
    user_id: userId,
    organization_id: organizationId,
  };
}

export function toSummaryDto(row: SummaryRow): SessionSummaryDto {
  return {
    ...row,
    keyboard_layout: row.keyboard_layout ?? "qwerty",
    is_baseline: row.is_baseline === 1,
    is_certification_attempt: row.is_certification_attempt === 1,
  };
}
