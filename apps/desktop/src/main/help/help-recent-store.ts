import { HelpRecentEntry } from "@quillfield/validators/help";
import type { Database } from "better-sqlite3";

/** The most documents remembered for a user. */
export const HELP_RECENT_CAP = 20;

/** The most that a list answers, unless more are asked for. */
export const HELP_RECENT_SHOWN = 5;

export type HelpRecentStore = ReturnType<typeof createHelpRecentStore>;

/** The documents that each user read last. A failure of the database only loses a convenience. */
export function createHelpRecentStore({ raw }: { raw: Database }) {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS help_recent (
      user_id TEXT NOT NULL,
      slug TEXT NOT NULL,
      version TEXT NOT NULL,
      viewed_at INTEGER NOT NULL,
      PRIMARY KEY (user_id, slug)
    );
    CREATE INDEX IF NOT EXISTS help_recent_user_viewed_idx
      ON help_recent (user_id, viewed_at DESC)`);

  // Every mark makes a new row: its id orders what was read within one second.
  const selectRows = raw.prepare(`
    SELECT slug, version, viewed_at AS viewedAt FROM help_recent
    WHERE user_id = ? ORDER BY viewed_at DESC, rowid DESC`);
  const replace = raw.prepare("INSERT OR REPLACE INTO help_recent VALUES (?, ?, ?, ?)");
  const prune = raw.prepare(`
    DELETE FROM help_recent WHERE user_id = @userId AND slug NOT IN (
      SELECT slug FROM help_recent WHERE user_id = @userId
      ORDER BY viewed_at DESC, rowid DESC LIMIT ${HELP_RECENT_CAP})`);
  const remove = raw.prepare("DELETE FROM help_recent WHERE user_id = ?");

  const mark = raw.transaction(
    (userId: string, slug: string, version: string, nowSeconds: number) => {
      replace.run(userId, slug, version, nowSeconds);
      prune.run({ userId });
    },
  );

  return {
    mark: (
      userId: string,
      slug: string,
      version: string,
      nowSeconds = Math.floor(Date.now() / 1_000),
    ): boolean => succeeds(() => mark(userId, slug, version, nowSeconds)),

    /** The newest first, without those that this app doesn't have any more. */
    list(
      userId: string,
      isKnownSlug: (slug: string) => boolean,
      { limit = HELP_RECENT_SHOWN } = {},
    ): HelpRecentEntry[] {
      try {
        return selectRows
          .all(userId)
          .flatMap((row) => HelpRecentEntry.safeParse(row).data ?? [])
          .filter(({ slug }) => isKnownSlug(slug))
          .slice(0, limit);
      } catch {
        return [];
      }
    },

    clear: (userId: string): boolean => succeeds(() => remove.run(userId)),
  };
}

function succeeds(work: () => unknown): boolean {
  try {
    work();
    return true;
  } catch {
    return false;
  }
}
