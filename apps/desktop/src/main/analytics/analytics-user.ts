import { z } from "zod";

const Account = z.object({ analyticsUserId: z.string().min(1) });

/** Whoever used the app at one time. The pseudonym is null until the service has told it. */
export interface AnalyticsUser {
  pseudonym: string | null;
}

export type AnalyticsUsers = ReturnType<typeof createAnalyticsUsers>;

/** Knows the present user by the pseudonym that the service gives them. */
export function createAnalyticsUsers(fetchMe: () => Promise<unknown>) {
  let current: AnalyticsUser = { pseudonym: null };

  return {
    current: () => current,

    /** Asks the service once. */
    async refresh(): Promise<void> {
      // An answer belongs to whoever was signed in when it was asked for.
      const asked = current;
      const me = await fetchMe().catch(() => null);
      asked.pseudonym = Account.safeParse(me).data?.analyticsUserId ?? asked.pseudonym;
    },

    /** To be called when somebody signs in or out: what follows isn't the last user's. */
    change(): void {
      current = { pseudonym: null };
    },
  };
}
