type Piece = () => Promise<void>;

/**
 * Has work done in rounds, one piece of everybody who waits in each: nobody waits for all that
 * another has brought. At most `lanes` pieces are under way.
 */
export function createTurns(lanes = 1) {
  const waiting = new Map<string, Piece[]>();
  let busyLanes = 0;

  async function work() {
    busyLanes++;
    // Who is put back stands at the end, where this loop comes by again.
    for (const [who, [next, ...others]] of waiting) {
      waiting.delete(who);
      if (others.length > 0) waiting.set(who, others);
      await next?.();
    }
    busyLanes--;
  }

  return {
    /** How many pieces of theirs haven't begun. */
    countWaiting: (who: string) => waiting.get(who)?.length ?? 0,

    take<Answer>(who: string, piece: () => Promise<Answer>): Promise<Answer> {
      const { promise, resolve, reject } = Promise.withResolvers<Answer>();
      const next = () => piece().then(resolve, reject);
      waiting.set(who, [...(waiting.get(who) ?? []), next]);
      if (busyLanes < lanes) void work();
      return promise;
    },
  };
}
