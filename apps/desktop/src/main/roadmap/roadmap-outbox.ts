/*
 * Keeps passed drills in `roadmap_completion_outbox` until they are dropped. The shared outbox
 * does the queueing, listing and counting of retries; this adds the table's columns and the
 * removal of an entry by its drill.
 */
import type { Database } from "better-sqlite3";
import { createOutbox } from "../core/outbox";

export interface DrillCompletion {
  drillId: string;
  typingSessionId: string;
}

/** The passed drills that the service hasn't acknowledged, one entry each. */
export function createRoadmapOutbox(raw: Database) {
  const { queueOnce, listOutbox, incrementOutboxRetry } = createOutbox<DrillCompletion>(
    raw,
    "roadmap_completion_outbox",
    { drillId: "TEXT", typingSessionId: "TEXT" },
  );
  const remove = raw.prepare("DELETE FROM roadmap_completion_outbox WHERE drill_id = ?");
  return {
    queueOnce,
    listOutbox,
    incrementOutboxRetry,
    dropOutbox: (drillId: string) => void remove.run(drillId),
  };
}
