/*
 * Puts each score or save in the outbox before it is sent, so that it outlives a service that is
 * away. A report leaves the outbox once the service has taken or refused it; after other failures
 * it stays for a flush. Saves are also compared with what the service holds, by the time this
 * machine last heard of, so that a late one doesn't overwrite a newer one from elsewhere.
 */
import type {
  GameSaveDataInput,
  GameSaveDataResult,
  GameSubmitScoreInput,
  GameSubmitScoreResult,
} from "@quillfield/validators/game-calls";
import { GameSaveDataResponse, GameScoreSubmitResponse } from "@quillfield/validators/games";
import type { z } from "zod";
import { fetchRecord } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { type FlushIdentity, type FlushResult, flushOutbox } from "../core/flush-outbox";
import type { ProfileOwner } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";
import { type GameOutbox, type GameReport, idOf } from "./game-outbox";
import type { KnownSaves } from "./known-saves";

const FLUSH_BATCH = 20;
/** Asking again wouldn't change them. */
const REFUSALS = [400, 404, 422];

const METHOD = { score: "POST", save: "PUT" } as const;

export const scorePath = (gameId: string) => apiPath`/api/games/${gameId}/score`;
const savePath = (gameId: string) => apiPath`/api/games/${gameId}/save`;

export const NO_SAVE: GameSaveDataResult = { ok: false, data: null, updatedAt: null };

export type GameReports = ReturnType<typeof createGameReports>;

/** Tells the service of scores and saves: at once or, while it is away, with a later sync. */
export function createGameReports({
  outbox,
  knownSaves,
  signedFetch,
}: {
  outbox: () => GameOutbox;
  knownSaves: () => KnownSaves;
  signedFetch: SignedFetch;
}) {
  // Never throws: a lost connection, and an accepted answer whose body doesn't fit the schema,
  // both count as "failed", so the report is kept and sent again.
  async function send<Schema extends z.ZodType>(
    { kind, path, payload }: GameReport,
    schema: Schema,
  ): Promise<{ result: FlushResult; answer: z.output<Schema> | null }> {
    try {
      const response = await signedFetch(path, { method: METHOD[kind], body: payload });
      if (response.ok) return { result: "sent", answer: schema.parse(await response.json()) };
      return { result: REFUSALS.includes(response.status) ? "dropped" : "failed", answer: null };
    } catch {
      return { result: "failed", answer: null };
    }
  }

  async function deliver<Schema extends z.ZodType>(report: GameReport, schema: Schema) {
    const delivery = await send(report, schema);
    // The outbox compares the payload too. If a newer save has replaced this one while it was
    // under way, nothing is removed and the newer one goes on waiting.
    if (delivery.result !== "failed") outbox().drop(report);
    return delivery;
  }

  // Leaves the outbox alone: the flush is handed its own ways to drop a report or count a retry.
  async function sendLate(report: GameReport): Promise<FlushResult> {
    if (report.kind === "score") return (await send(report, GameScoreSubmitResponse)).result;
    const stored = await fetchRecord(signedFetch, report.path, GameSaveDataResponse);
    // If this machine last heard of a save at 5 and the service now has one at 6, the waiting save
    // is dropped. Without a known save, the time it was made is compared; without a stored one, it
    // is sent.
    if (isOutdated(report, stored)) return "dropped";
    const { result, answer } = await send(report, GameSaveDataResponse);
    // Otherwise the next save from here would be taken for outdated by this one.
    if (answer) knownSaves().write(report.id, answer);
    return result;
  }

  /** Whether another machine has saved since this one last heard of it. */
  const isOutdated = ({ id, madeAt }: GameReport, stored: GameSaveDataResponse | null): boolean =>
    (stored?.updatedAt ?? 0) > (knownSaves().read(id)?.updatedAt ?? madeAt);

  return {
    async submitScore(
      owner: ProfileOwner,
      { gameId, ...score }: GameSubmitScoreInput,
    ): Promise<GameSubmitScoreResult> {
      const path = scorePath(gameId);
      const waiting = outbox().find(owner, path);
      // With 5, 9 and 7 submitted while the service is away, 9 replaces 5, and 7 leaves 9 waiting.
      // An equal score replaces nothing. The better one is sent in either case, so each new score
      // also retries the one that waits.
      const isBeaten = !waiting || JSON.parse(waiting.payload).score < score.score;
      const best = isBeaten ? outbox().queue(owner, { kind: "score", path }, score) : waiting;
      return (await deliver(best, GameScoreSubmitResponse)).answer ?? { ok: false };
    },

    /** For a player who has had their score removed. */
    forgetScore(owner: ProfileOwner, gameId: string): void {
      const waiting = outbox().find(owner, scorePath(gameId));
      if (waiting) outbox().drop(waiting);
    },

    async save(
      owner: ProfileOwner,
      { gameId, data }: GameSaveDataInput,
    ): Promise<GameSaveDataResult> {
      const save = outbox().queue(owner, { kind: "save", path: savePath(gameId) }, { data });
      const { result, answer } = await deliver(save, GameSaveDataResponse);
      if (answer) {
        knownSaves().write(save.id, answer);
        return { ok: true, ...answer };
      }
      // A save that is merely waiting is a success to the game, dated by this machine's clock. A
      // refused one has left the outbox already and answers as no save.
      return result === "failed" ? { ok: true, data, updatedAt: save.madeAt } : NO_SAVE;
    },

    /** The latest save, whether the service has it already or not, and can be reached or not. */
    async load(owner: ProfileOwner, gameId: string): Promise<GameSaveDataResult> {
      const path = savePath(gameId);
      const stored = await fetchRecord(signedFetch, path, GameSaveDataResponse);
      // Looked up after the service has answered, so a save that was queued meanwhile is found.
      const waiting = outbox().find(owner, path);
      if (waiting && !isOutdated(waiting, stored)) {
        return { ok: true, data: JSON.parse(waiting.payload).data, updatedAt: waiting.madeAt };
      }
      // It is outdated here and has to go: once the stored save's time is noted as known below,
      // the old one would no longer count as outdated, and a flush would send it over the newer.
      if (waiting) outbox().drop(waiting);
      const id = idOf(owner, path);
      if (stored) knownSaves().write(id, stored);
      const latest = stored ?? knownSaves().read(id);
      return latest ? { ok: true, ...latest } : NO_SAVE;
    },

    flush: (identity: FlushIdentity) =>
      flushOutbox({
        identity,
        list: ({ userId, contextId }) => outbox().listOutbox(FLUSH_BATCH, userId, contextId),
        send: sendLate,
        drop: (report) => outbox().drop(report),
        countRetry: ({ id }) => outbox().incrementOutboxRetry(id),
      }),
  };
}
