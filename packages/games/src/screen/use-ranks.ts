/*
 * Asks the API for the player's score in every listed game at the same time and returns a map from
 * game id to standing. The map starts empty and is replaced once all requests have settled.
 */
import { createAnswerGuard, getApi } from "@quillfield/app-state";
import { useEffect, useState } from "react";
import type { GameEntry } from "./card-state";

export interface Standing {
  rank: number;
  total: number;
}

export type Ranks = ReadonlyMap<string, Standing>;

async function readStanding(gameId: string): Promise<[string, Standing] | null> {
  const { me, total } = await getApi().game.myScore(gameId);
  return me && [gameId, { rank: me.rank, total }];
}

/** Where the player stands in each game, read with every new catalog and shown all at once. */
export function useRanks(games: readonly GameEntry[]): Ranks {
  const [ranks, setRanks] = useState<Ranks>(new Map());
  useEffect(() => {
    const answers = createAnswerGuard();
    const isCurrent = answers.expect();
    // A failed read becomes null, so one game's failure can't reject the whole batch; the filter
    // below then drops it.
    Promise.all(games.map(({ id }) => readStanding(id).catch(() => null))).then((standings) => {
      if (isCurrent()) setRanks(new Map(standings.filter((standing) => standing !== null)));
    });
    return answers.drop;
  }, [games]);
  return ranks;
}
