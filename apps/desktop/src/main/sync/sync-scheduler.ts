type Step = () => Promise<unknown>;

/** Runs everything that pushes local work to the service: one tick at a time, none of them queued. */
export function createSyncScheduler({
  worker,
  backfill,
  intervalMs = 60_000,
  maxBackfillAttempts = 3,
  setTimer = setInterval,
  clearTimer = clearInterval,
}: {
  worker: { runOnce(): Promise<{ accountResolved: boolean; userId: string | null }> };
  /** Runs once for each user who signs in while the app runs. */
  backfill: (userId: string) => Promise<unknown>;
  intervalMs?: number;
  maxBackfillAttempts?: number;
  setTimer?: (tick: () => void, intervalMs: number) => NodeJS.Timeout;
  clearTimer?: (timer: NodeJS.Timeout) => void;
}) {
  const flushes = new Map<string, Step>();
  let timer: NodeJS.Timeout | null = null;
  let running: Promise<void> | null = null;
  let runs: Promise<void> | null = null;
  const backfills = new Map<string, { attempts: number; isOver: boolean }>();

  async function runBackfill(userId: string): Promise<void> {
    const state = backfills.get(userId) ?? { attempts: 0, isOver: false };
    backfills.set(userId, state);
    if (state.isOver) return;
    if (state.attempts < maxBackfillAttempts) {
      // Counted first, so that a failing one can't run for ever.
      state.attempts++;
      await backfill(userId);
      state.isOver = true;
    } else {
      state.isOver = true;
      console.warn(
        `[sync-scheduler] backfill failed ${maxBackfillAttempts} time(s); giving up for this app run`,
      );
    }
  }

  async function flush(name: string, step: Step): Promise<void> {
    try {
      await step();
    } catch (error) {
      console.warn(`[sync-scheduler] ${name} flush failed`, error);
    }
  }

  function tick(): void {
    running ??= work().finally(() => {
      running = null;
    });
  }

  async function exchangeRuns(): Promise<void> {
    const { accountResolved, userId } = await worker.runOnce();
    if (accountResolved && userId !== null) await runBackfill(userId);
  }

  async function work(): Promise<void> {
    try {
      runs = exchangeRuns();
      await runs;
      for (const [name, step] of flushes) await flush(name, step);
    } catch (error) {
      console.error("[sync-scheduler] tick failed", error);
    }
  }

  return {
    /** Adds a step to the end of every tick; its failure stops none of the others. */
    addFlush: (name: string, step: Step) => void flushes.set(name, step),
    start(): void {
      tick();
      timer = setTimer(tick, intervalMs);
    },
    /** A tick in progress runs to its end. */
    stop(): void {
      if (timer) clearTimer(timer);
      timer = null;
    },
    kick: tick,
    /** The same, or the tick in progress, for who waits for runs. Ends when it is done with them. */
    async syncRuns(): Promise<void> {
      tick();
      await runs?.catch(() => {});
    },
    /** For who has just signed in: a tick in progress is still the last user's. */
    kickAfterTick: () => void Promise.resolve(running).then(tick),
  };
}
