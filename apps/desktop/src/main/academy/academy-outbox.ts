import type { Database } from "better-sqlite3";
import { createOutbox } from "../core/outbox";

export type AcademyOutboxKind = "attempt" | "theory" | "resume" | "chapter";

export interface AcademyOutboxEntry {
  id: string;
  kind: AcademyOutboxKind;
  /** 0 for a chapter. */
  lessonOrdinal: number;
  /** The body to send, as it stands. */
  payload: string;
}

/** The academy's writes that the service hasn't acknowledged. */
export function createAcademyOutbox(raw: Database) {
  const outbox = createOutbox<AcademyOutboxEntry>(raw, "academy_outbox", {
    id: "TEXT",
    kind: "TEXT",
    lessonOrdinal: "INTEGER",
    payload: "TEXT",
  });
  const remove = raw.prepare("DELETE FROM academy_outbox WHERE id = ? AND payload = ?");
  return {
    ...outbox,
    /** Removes an entry, unless it has come to hold something else than the payload that was sent. */
    dropOutbox: (id: string, payload: string) => void remove.run(id, payload),
  };
}
