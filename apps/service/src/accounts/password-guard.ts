import { APIError } from "better-auth/api";
import { hashPassword, verifyPassword } from "better-auth/crypto";

/** Who types a password from memory may be wrong this often without a wait. */
const FREE_ATTEMPTS = 5;
const FIRST_WAIT_MS = 1_000;
/** No longer: whoever guesses keeps the account's owner waiting as well. */
const LONGEST_WAIT_MS = 60_000;

/** Seconds' worth. Whoever comes later had better try again. */
const LONGEST_QUEUE = 100;

/**
 * Hashing a password takes one of the four threads that also check the cookie of every request.
 * `lanes` is how many of them it may have.
 */
function createQueue(lanes: number) {
  const last: Promise<unknown>[] = [];
  let length = 0;
  let arrivals = 0;
  return <Answer>(work: () => Promise<Answer>): Promise<Answer> => {
    if (length >= LONGEST_QUEUE) throw new APIError("TOO_MANY_REQUESTS", { code: "BUSY" });
    length++;
    const lane = arrivals++ % lanes;
    const turn = Promise.resolve(last[lane])
      .then(work)
      .finally(() => length--);
    last[lane] = turn.catch(() => {});
    return turn;
  };
}

export interface PasswordHashes {
  hash(password: string): Promise<string>;
  verify(guess: { hash: string; password: string }): Promise<boolean>;
}

/** Takes a tenth of a second of a core, so that a stolen database gives away no passwords. */
export const slowHashes: PasswordHashes = { hash: hashPassword, verify: verifyPassword };

/**
 * Checks passwords, with a wait before each that grows with the wrong ones. It counts by the stored
 * hash, and so for each account, whichever address and endpoint the guesses come by.
 */
export function createPasswordGuard(now: () => number, hashes: PasswordHashes) {
  const guesses = new Map<string, { count: number; nextAt: number }>();

  // Apart, since sign-ins to accounts that don't exist are hashed as well: they hold up no others.
  const inHashQueue = createQueue(2);
  const inCheckQueue = createQueue(1);

  return {
    hash: async (password: string) => inHashQueue(() => hashes.hash(password)),

    async verify({ hash, password }: { hash: string; password: string }): Promise<boolean> {
      const { count, nextAt } = guesses.get(hash) ?? { count: 0, nextAt: 0 };
      if (now() < nextAt) {
        throw new APIError("TOO_MANY_REQUESTS", { code: "TOO_MANY_ATTEMPTS" });
      }
      // Counted before the answer is known, or many guesses at once would all be free.
      const extra = count + 1 - FREE_ATTEMPTS;
      const wait = extra < 0 ? 0 : Math.min(FIRST_WAIT_MS * 2 ** extra, LONGEST_WAIT_MS);
      guesses.set(hash, { count: count + 1, nextAt: now() + wait });
      const isRight = await inCheckQueue(() => hashes.verify({ hash, password }));
      if (isRight) guesses.delete(hash);
      return isRight;
    },
  };
}
