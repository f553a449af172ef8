import { afterAll, beforeAll, test } from "vitest";

/**
 * For tests that go on where the one before them ended. A second try can't begin in what the first
 * has left behind: it starts anew, and goes through the earlier tests again.
 */
export function testsInOrder({ start, stop }: Record<"start" | "stop", () => Promise<unknown>>) {
  const passed: (() => Promise<unknown>)[] = [];
  beforeAll(async () => void (await start()));
  afterAll(async () => void (await stop()));
  return (name: string, run: () => Promise<unknown>) =>
    test(name, async ({ task }) => {
      if (task.result?.retryCount) {
        await stop();
        await start();
        for (const earlier of passed) await earlier();
      }
      await run();
      passed.push(run);
    });
}
