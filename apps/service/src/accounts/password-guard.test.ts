/*
 * Floods the guard with right passwords from thirty accounts and checks that a newcomer still gets
 * a turn soon.
 */
import { setImmediate } from "node:timers/promises";
import { expect, test } from "vitest";
import { createPasswordGuard } from "./password-guard";

test("thirty accounts that sign in without end keep nobody else out, nor themselves", async () => {
  let checked = 0;
  // The clock never moves, which does no harm, since right passwords bring no wait.
  const { verify } = createPasswordGuard(() => 0, {
    hash: async (password) => password,
    async verify({ hash, password }) {
      await setImmediate();
      checked++;
      return hash === password;
    },
  });
  const signIn = (account: string) => verify({ hash: account, password: account });
  let isOver = false;
  let refused = 0;
  const accounts = Array.from({ length: 30 }, (_, index) => `account ${index}`);
  // Twenty callers for each account are more than the ten that may wait, so some are refused.
  const busy = accounts.flatMap((account) =>
    Array.from({ length: 20 }, async () => {
      while (!isOver) {
        await signIn(account).catch(() => refused++);
        await setImmediate();
      }
    }),
  );
  for (let round = 0; round < 3; round++) {
    const before = checked;
    expect(await signIn("newcomer")).toBe(true);
    // Waiting accounts take turns: the newcomer may see about one check for each of the thirty, at
    // most 32, not their whole queues.
    expect(checked - before).toBeLessThanOrEqual(accounts.length + 2);
  }
  expect(refused).toBeGreaterThan(0);
  isOver = true;
  await Promise.all(busy);
  for (const account of accounts) expect(await signIn(account)).toBe(true);
});
