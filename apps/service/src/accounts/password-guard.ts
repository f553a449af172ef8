import { AsyncLocalStorage } from "node:async_hooks";
import { APIError } from "better-auth/api";
import { hashPassword, verifyPassword } from "better-auth/crypto";
import { createTurns } from "../turns";

/** Who types a password from memory may be wrong this often without a wait. */
const FREE_ATTEMPTS = 5;
const FIRST_WAIT_MS = 1_000;
/** No longer: whoever guesses also keeps the account's owner waiting, in a browser that is new. */
const LONGEST_WAIT_MS = 60_000;

/** A minute's worth. Who is turned away loses to whoever asks again and again, so few may be. */
const MOST_HASHES_WAITING = 1_000;
/** Nobody signs in to one account more often at once. */
const MOST_CHECKS_WAITING = 10;

/**
 * Hashing a password takes one of the four threads that also check the cookie of every request.
 * `lanes` is how many of them it may have.
 */
function createQueue(lanes: number, mostWaiting: number) {
  const turns = createTurns(lanes);
  return <Answer>(who: string, work: () => Promise<Answer>): Promise<Answer> => {
    if (turns.countWaiting(who) >= mostWaiting) {
      throw new APIError("TOO_MANY_REQUESTS", { code: "BUSY" });
    }
    return turns.take(who, work);
  };
}

export interface PasswordHashes {
  hash(password: string): Promise<string>;
  verify(guess: { hash: string; password: string }): Promise<boolean>;
}

/** Takes a tenth of a second of a core, so that a stolen database gives away no passwords. */
export const slowHashes: PasswordHashes = { hash: hashPassword, verify: verifyPassword };

/** True for a sign-in from a browser in which the account was signed in to before. */
export const fromKnownBrowser = new AsyncLocalStorage<boolean>();

/**
 * Checks passwords, with a wait before each that grows with the wrong ones. It counts by the stored
 * hash, and so for each account, whichever address and endpoint the guesses come by. The account's
 * own browser is counted apart: strangers who guess without end would keep its owner out.
 */
export function createPasswordGuard(now: () => number, hashes: PasswordHashes) {
  const guesses = new Map<string, { count: number; nextAt: number }>();

  // Apart, since sign-ins to accounts that don't exist are hashed as well: they hold up no others.
  const inHashQueue = createQueue(2, MOST_HASHES_WAITING);
  const inCheckQueue = createQueue(1, MOST_CHECKS_WAITING);

  function assertNoWait(who: string) {
    if (now() < (guesses.get(who)?.nextAt ?? 0)) {
      throw new APIError("TOO_MANY_REQUESTS", { code: "TOO_MANY_ATTEMPTS" });
    }
  }

  return {
    hash: async (password: string) => inHashQueue("anybody", () => hashes.hash(password)),

    async verify({ hash, password }: { hash: string; password: string }): Promise<boolean> {
      const who = fromKnownBrowser.getStore() ? `${hash} at home` : hash;
      assertNoWait(who);
      return inCheckQueue(who, async () => {
        // Those before it may have been wrong.
        assertNoWait(who);
        const isRight = await hashes.verify({ hash, password });
        if (isRight) {
          guesses.delete(who);
          return true;
        }
        const count = (guesses.get(who)?.count ?? 0) + 1;
        const extra = count - FREE_ATTEMPTS;
        const wait = extra < 0 ? 0 : Math.min(FIRST_WAIT_MS * 2 ** extra, LONGEST_WAIT_MS);
        guesses.set(who, { count, nextAt: now() + wait });
        return false;
      });
    },
  };
}
