import { typingSession } from "@quillfield/db";
import { RemoteSessionSummary, type SessionSummary } from "@quillfield/validators/sessions";
import { getTableColumns } from "drizzle-orm";

type SessionRow = typeof typingSession.$inferSelect;
type NewSessionRow = typeof typingSession.$inferInsert;

// A summary's fields have the names of the table's columns.
const columns = Object.entries(getTableColumns(typingSession));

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

export function toRemoteSummary(row: SessionRow): RemoteSessionSummary {
  const values: Record<string, unknown> = row;
  return RemoteSessionSummary.parse(
    Object.fromEntries(columns.map(([property, column]) => [column.name, values[property]])),
  );
}
