/*
 * Asks the service who is typing in the given races and keeps the answers in a map by race id. A
 * refresh cuts the ids into groups, asks for the groups side by side and merges what comes back in
 * a single update.
 */
import { createProfileGuard, getApi } from "@quillfield/app-state";
import type { ThrowdownLiveEntry } from "@quillfield/validators/throwdowns";
import { create } from "zustand";

export const LIVE_POLL_INTERVAL_MS = 5_000;

/** The most races that one call may ask for. */
const GROUP = 50;

interface LiveParticipants {
  byId: ReadonlyMap<string, ThrowdownLiveEntry["participants"]>;
  refresh(throwdownIds: readonly string[]): Promise<void>;
}

const guard = createProfileGuard();

/** Who is typing in the races that run. */
export const useThrowdownLive = create<LiveParticipants>()((set) => ({
  byId: new Map(),
  async refresh(ids) {
    // Taken before the requests go out and asked again after them, so that an answer that comes
    // too late is dropped.
    const isCurrent = guard.expect();
    // 120 ids make three groups of 50, 50 and 20; no ids make no group and no call.
    const groups = Array.from({ length: Math.ceil(ids.length / GROUP) }, (_, index) =>
      ids.slice(index * GROUP, (index + 1) * GROUP),
    );
    const answers = await Promise.all(
      groups.map((group) => getApi().throwdown.live({ ids: group })),
    );
    const races = answers.flatMap((answer) => answer?.throwdowns ?? []);
    if (races.length === 0 || !isCurrent()) return;
    // Later pairs win in a Map, so fresh participants replace the old ones of the same race, while
    // races missing from the answer keep their last entry.
    set(({ byId }) => ({
      byId: new Map([...byId, ...races.map(({ id, participants }) => [id, participants] as const)]),
    }));
  },
}));
