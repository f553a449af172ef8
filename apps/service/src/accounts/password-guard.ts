import { APIError } from "better-auth/api";
import { hashPassword, verifyPassword } from "better-auth/crypto";

/** Who types a password from memory may be wrong this often without a wait. */
const FREE_ATTEMPTS = 5;
const FIRST_WAIT_MS = 1_000;
/** No longer: whoever guesses keeps the account's owner waiting as well. */
const LONGEST_WAIT_MS = 60_000;

/**
 * Checks passwords, with a wait before each that grows with the wrong ones. It counts by the stored
 * hash, and so for each account, whichever address and endpoint the guesses come by.
 */
export function createPasswordGuard(now: () => number) {
  const guesses = new Map<string, { count: number; nextAt: number }>();

  return {
    hash: hashPassword,

    async verify({ hash, password }: { hash: string; password: string }): Promise<boolean> {
      const { count, nextAt } = guesses.get(hash) ?? { count: 0, nextAt: 0 };
      if (now() < nextAt) {
        throw new APIError("TOO_MANY_REQUESTS", { code: "TOO_MANY_ATTEMPTS" });
      }
      // Counted before the answer is known, or many guesses at once would all be free.
      const extra = count + 1 - FREE_ATTEMPTS;
      const wait = extra < 0 ? 0 : Math.min(FIRST_WAIT_MS * 2 ** extra, LONGEST_WAIT_MS);
      guesses.set(hash, { count: count + 1, nextAt: now() + wait });
      const isRight = await verifyPassword({ hash, password });
      if (isRight) guesses.delete(hash);
      return isRight;
    },
  };
}
