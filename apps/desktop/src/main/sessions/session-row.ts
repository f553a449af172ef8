import type { SessionColumn } from "@quillfield/db";
import { SessionSummary, type SessionSummaryDto } from "@quillfield/validators/sessions";

type Field = keyof SessionSummary;
type Stored<Value> = Value extends boolean ? number : Value;

// A field without a column of its name would be lost: the compiler names it here.
const FIELDS: readonly (Field & SessionColumn)[] = SessionSummary.keyof().options;
const COLUMNS = [...FIELDS, "user_id", "organization_id"] as const;

/** Kept as they came, and never read back. */
const UNREAD = ["schema_version", "text_ref", "text_hash"] as const satisfies Field[];

export const SUMMARY_COLUMNS = FIELDS.filter((field) => !UNREAD.some((one) => one === field)).join(
  ", ",
);

export const INSERT_SESSION = `
  INSERT INTO typing_session (${COLUMNS.join(", ")})
  VALUES (${COLUMNS.map((column) => `@${column}`).join(", ")})
  ON CONFLICT (session_id) DO NOTHING`;

export type SummaryRow = {
  [Name in Exclude<Field, (typeof UNREAD)[number] | "keyboard_layout">]: Stored<
    SessionSummary[Name]
  >;
} & { keyboard_layout: string | null };

/** The owner and the profile come from the caller alone, whatever else the summary carries. */
export function summaryToRow(
  summary: SessionSummary,
  userId: string,
  organizationId: string | null,
): Record<(typeof COLUMNS)[number], string | number | null> {
  const fields = FIELDS.map((field) => {
    const value = summary[field] ?? null;
    return [field, typeof value === "boolean" ? Number(value) : value];
  });
  return { ...Object.fromEntries(fields), user_id: userId, organization_id: organizationId };
}

export function toSummaryDto(row: SummaryRow): SessionSummaryDto {
  return {
    ...row,
    keyboard_layout: row.keyboard_layout ?? "qwerty",
    is_baseline: row.is_baseline === 1,
    is_certification_attempt: row.is_certification_attempt === 1,
  };
}
