/*
 * Turns one request of a game into a call on `deps` and folds what comes back into an `Outcome`. A
 * request passes the capability table first, then the branch for its op. Refusals that are
 * foreseen come back as values with an error word, whereas a rejected call isn't caught here and
 * rejects `handleRequest` as well. Only the save time outlasts a request: the caller must pass the
 * same `RequestState` again for the interval to hold.
 */
import { FASTEST_WPM } from "@quillfield/engine";
import type { HostCapabilities, RequestPayload } from "@quillfield/validators/game-messages";
import { gameSaveWithinCap } from "@quillfield/validators/games";
import type { Api } from "@quillfield/validators/ipc";
import { toWireEntry } from "./snapshots";

const SAVE_MIN_INTERVAL_MS = 2_000;

export type Outcome = { ok: true; result: unknown } | { ok: false; error: string };

type GameCalls = Pick<
  Api["game"],
  "submitScore" | "leaderboard" | "myScore" | "clearScore" | "loadData" | "saveData"
>;

export interface RequestDeps extends GameCalls {
  /** The game that the host has opened, whatever the game says it is. */
  gameId: string;
  hostCapabilities: HostCapabilities;
  setFullscreen(on: boolean): Promise<boolean>;
  /** Answers whether the music plays now. */
  setHostMusic(on: boolean): Promise<boolean>;
  now(): number;
}

export interface RequestState {
  lastSaveAt: number;
}

/**
 * An op without an entry here isn't held back by any capability, so a new one that needs a
 * capability has to be added.
 */
const NEEDED: Partial<Record<RequestPayload["op"], keyof HostCapabilities>> = {
  submitScore: "scores",
  getLeaderboard: "scores",
  getMyScore: "scores",
  clearMyScore: "scores",
  loadData: "cloudSave",
  saveData: "cloudSave",
  setFullscreen: "fullscreenControl",
  setHostMusic: "music",
};

const done = (result: unknown): Outcome => ({ ok: true, result });
const refuse = (error: string): Outcome => ({ ok: false, error });

/** Answers one request of a game. */
export async function handleRequest(
  request: RequestPayload,
  deps: RequestDeps,
  state: RequestState,
): Promise<Outcome> {
  const { gameId, hostCapabilities } = deps;
  const needed = NEEDED[request.op];
  if (needed && !hostCapabilities[needed]) return refuse("unsupported");

  switch (request.op) {
    case "submitScore": {
      const { op, wpm, ...claimed } = request;
      // The score stands, without a speed that nobody types at.
      const score = wpm !== undefined && wpm <= FASTEST_WPM ? { ...claimed, wpm } : claimed;
      const { ok, accepted, best, total } = await deps.submitScore({ gameId, ...score });
      // Compared with undefined, so that `accepted: false` and a total of 0 still count as an
      // answer.
      const isAnswered = ok && best && accepted !== undefined && total !== undefined;
      return isAnswered
        ? done({ accepted, best: toWireEntry(best), total })
        : refuse("unavailable");
    }
    case "getLeaderboard": {
      const { entries, me, total } = await deps.leaderboard(gameId, request.limit);
      return done({ entries: entries.map(toWireEntry), me: me && toWireEntry(me), total });
    }
    case "getMyScore": {
      const { me, total } = await deps.myScore(gameId);
      return done({ me: me && toWireEntry(me), total });
    }
    case "clearMyScore":
      return (await deps.clearScore(gameId)).ok ? done({ ok: true }) : refuse("unavailable");
    case "loadData":
      return toSave(await deps.loadData(gameId));
    case "saveData": {
      // Comes before the clock is read: a save that is too large doesn't use up the interval.
      if (!gameSaveWithinCap(request.data)) return refuse("too_large");
      const now = deps.now();
      // After a save at 10,000 one at 11,999 is refused and one at 12,000 goes out. A refusal
      // leaves `lastSaveAt` as it was, so asking again doesn't prolong the wait; a save that fails
      // later has still used its turn.
      if (now - state.lastSaveAt < SAVE_MIN_INTERVAL_MS) return refuse("rate_limited");
      // Before the call: of two saves that arrive together only one goes out.
      state.lastSaveAt = now;
      return toSave(await deps.saveData(gameId, request.data));
    }
    case "setFullscreen":
      return done({ fullscreen: await deps.setFullscreen(request.on) });
    case "setHostMusic":
      return done({ on: await deps.setHostMusic(request.on) });
  }
}

const toSave = ({ ok, data, updatedAt }: Awaited<ReturnType<GameCalls["loadData"]>>): Outcome =>
  ok ? done({ data, updatedAt }) : refuse("unavailable");
