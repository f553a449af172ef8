import { type SessionColumn, typingSession } from "@quillfield/db";
import { RemoteSessionSummary, type SessionSummary } from "@quillfield/validators/sessions";
import { getTableColumns } from "drizzle-orm";

type NewSessionRow = typeof typingSession.$inferInsert;

// A field without a column of its name would be lost: the compiler names it here.
const fields: readonly SessionColumn[] = RemoteSessionSummary.keyof().options;
const columns = Object.entries(getTableColumns(typingSession));

/** All that `toRemoteSummary` reads. */
export const SUMMARY_COLUMNS = Object.fromEntries(
  columns.filter(([, column]) => fields.some((field) => field === column.name)),
);

export function toSessionRow(
  summary: SessionSummary,
  owner: { userId: string; organizationId: string | null },
): NewSessionRow {
  const values: Record<string, unknown> = summary;
  const row = columns
    .filter(([, column]) => column.name in values)
    .map(([property, column]) => [property, values[column.name]]);
  return { ...Object.fromEntries(row), ...owner };
}

const toFields = (row: Record<string, unknown>) =>
  Object.fromEntries(columns.map(([property, column]) => [column.name, row[property]]));

export const toRemoteSummary = (row: Record<string, unknown>): RemoteSessionSummary =>
  RemoteSessionSummary.parse(toFields(row));

/** Those that can be read: one that was taken under looser rules hides none of the others. */
export const toRemoteSummaries = (rows: Record<string, unknown>[]): RemoteSessionSummary[] =>
  rows.flatMap((row) => RemoteSessionSummary.safeParse(toFields(row)).data ?? []);
