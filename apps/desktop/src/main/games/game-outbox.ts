import type { Database } from "better-sqlite3";
import type { ProfileOwner } from "../core/identity";
import { createOutbox } from "../core/outbox";
import { selectFields } from "../core/record-columns";

/** A player's best score or latest save of a game. */
export interface GameReport {
  id: string;
  kind: "score" | "save";
  /** Where the service takes it. */
  path: string;
  /** The body to send, as it stands. */
  payload: string;
  madeAt: number;
}

const COLUMNS = {
  id: "TEXT",
  kind: "TEXT",
  path: "TEXT",
  payload: "TEXT",
  madeAt: "INTEGER",
} as const;

/** Names a score or save of a profile, by where the service takes it. */
export const idOf = ({ userId, contextId }: ProfileOwner, path: string) =>
  `${userId}:${contextId}:${path}`;

export type GameOutbox = ReturnType<typeof createGameOutbox>;

/** What the service hasn't taken yet: one score and one save for each game of a profile. */
export function createGameOutbox(raw: Database) {
  const { queueLatest, listOutbox, incrementOutboxRetry } = createOutbox<GameReport>(
    raw,
    "game_outbox",
    COLUMNS,
  );
  const select = raw.prepare(
    `SELECT ${selectFields(Object.keys(COLUMNS))} FROM game_outbox WHERE id = ?`,
  );
  const remove = raw.prepare("DELETE FROM game_outbox WHERE id = ? AND payload = ?");

  return {
    listOutbox,
    incrementOutboxRetry,

    find: (owner: ProfileOwner, path: string) =>
      select.get(idOf(owner, path)) as GameReport | undefined,

    queue(owner: ProfileOwner, { kind, path }: Pick<GameReport, "kind" | "path">, body: object) {
      const payload = JSON.stringify(body);
      const report = { id: idOf(owner, path), kind, path, payload, madeAt: Date.now() };
      queueLatest(owner, report);
      return report;
    },

    /** Removes a report, unless it has come to hold something else than what was sent. */
    drop: ({ id, payload }: GameReport) => void remove.run(id, payload),
  };
}
