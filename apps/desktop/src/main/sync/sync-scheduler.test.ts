/*
 * Drives the sync scheduler by hand, with a captured timer callback in place of a real interval
 * and mocks for the worker, the backfill and two flushes. Each test starts or kicks the scheduler,
 * lets the tick settle and then counts the calls.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { createSyncScheduler } from "./sync-scheduler";

/**
 * A timer callback runs after the promise callbacks already queued, so a tick made of resolved
 * mocks has ended by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

function setUp(steps: Partial<Parameters<typeof createSyncScheduler>[0]> = {}) {
  // Does nothing until start() hands its callback to setTimer, so runTick only has an effect after
  // that.
  let tick = () => {};
  const worker = { runOnce: vi.fn(async () => ({ accountResolved: true, userId: "ada" })) };
  const backfill = vi.fn(async (_userId: string) => {});
  const flushAcademy = vi.fn(async () => {});
  const flushRoadmap = vi.fn(async () => {});
  const clearTimer = vi.fn();
  const scheduler = createSyncScheduler({
    worker,
    backfill,
    setTimer: (run) => {
      tick = run;
      return "timer" as never;
    },
    clearTimer,
    ...steps,
  });
  // Flushes run in the order they were added; roadmap comes first so that its failure could hold
  // up academy.
  scheduler.addFlush("roadmap", flushRoadmap);
  scheduler.addFlush("academy", flushAcademy);
  const runTick = async () => {
    tick();
    await settle();
  };
  return { scheduler, worker, backfill, flushRoadmap, flushAcademy, clearTimer, runTick };
}

describe("createSyncScheduler", () => {
  beforeEach(() => {
    vi.spyOn(console, "warn").mockReturnValue();
    vi.spyOn(console, "error").mockReturnValue();
  });

  test("runs one tick at a time and the backfill once for each user", async () => {
    const { scheduler, worker, backfill, flushAcademy, clearTimer, runTick } = setUp();
    scheduler.start();
    // Start has already begun a tick, so this kick joins it and the worker runs once.
    scheduler.kick();
    await settle();
    expect(worker.runOnce).toHaveBeenCalledTimes(1);
    await runTick();
    expect(worker.runOnce).toHaveBeenCalledTimes(2);
    expect(backfill).toHaveBeenCalledTimes(1);
    expect(flushAcademy).toHaveBeenCalledTimes(2);
    // Only the first "ben" is new: ada's backfill ended in the first tick, and his own is over by
    // the third round.
    for (const userId of ["ben", "ada", "ben"]) {
      worker.runOnce.mockResolvedValueOnce({ accountResolved: true, userId });
      await runTick();
    }
    expect(backfill.mock.calls).toEqual([["ada"], ["ben"]]);
    scheduler.stop();
    expect(clearTimer).toHaveBeenCalledWith("timer");
  });

  test("who signs in during a tick has their own right after it", async () => {
    const { scheduler, worker, backfill } = setUp();
    scheduler.start();
    // The tick begun by start has already called the worker and got ada, so this answer waits for
    // the next one.
    worker.runOnce.mockResolvedValueOnce({ accountResolved: true, userId: "ben" });
    scheduler.kickAfterTick();
    await settle();
    expect(backfill.mock.calls).toEqual([["ada"], ["ben"]]);
  });

  test("flushes without an account, and whatever another flush does", async () => {
    const { scheduler, backfill, flushRoadmap, flushAcademy } = setUp({
      worker: { runOnce: async () => ({ accountResolved: false, userId: null }) },
    });
    flushRoadmap.mockRejectedValue(new Error("offline"));
    scheduler.kick();
    await settle();
    expect(backfill).not.toHaveBeenCalled();
    expect(flushAcademy).toHaveBeenCalledTimes(1);
  });

  test("gives a failing backfill up after three attempts, and says so once", async () => {
    const backfill = vi.fn().mockRejectedValue(new Error("500"));
    const { scheduler, flushAcademy, runTick } = setUp({ backfill });
    scheduler.start();
    await settle();
    // Five ticks with the one from start. The first three fail in the backfill and never reach the
    // flushes, the fourth warns and flushes, the fifth only flushes.
    for (let count = 0; count < 4; count++) await runTick();
    expect(backfill).toHaveBeenCalledTimes(3);
    expect(flushAcademy).toHaveBeenCalledTimes(2);
    expect(console.warn).toHaveBeenCalledExactlyOnceWith(
      "[sync-scheduler] backfill failed 3 time(s); giving up for this app run",
    );
  });
});
