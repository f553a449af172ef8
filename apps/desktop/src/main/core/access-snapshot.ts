import type { MeResult } from "@quillfield/validators/account";
import type { Database } from "better-sqlite3";
import { z } from "zod";

const KEY = "access_snapshot";

const AccessRecord = z.object({
  userId: z.string(),
  activeOrganizationId: z.string().nullable().catch(null),
  at: z.number().catch(0),
});

type AccessRecord = z.output<typeof AccessRecord>;
export type AccessSnapshot = ReturnType<typeof createAccessSnapshot>;

/** Who was signed in, and in which profile, when the service last answered. */
export function createAccessSnapshot(database: Database) {
  database.exec("CREATE TABLE IF NOT EXISTS app_meta (key TEXT PRIMARY KEY, value TEXT)");
  const select = database.prepare("SELECT value FROM app_meta WHERE key = ?").pluck();
  const replace = database.prepare("INSERT OR REPLACE INTO app_meta (key, value) VALUES (?, ?)");
  const remove = database.prepare("DELETE FROM app_meta WHERE key = ?");

  return {
    remember(me: MeResult): void {
      const record: AccessRecord = {
        userId: me.user.id,
        activeOrganizationId: me.activeOrganizationId,
        at: Date.now(),
      };
      replace.run(KEY, JSON.stringify(record));
    },
    clear(): void {
      remove.run(KEY);
    },
    read(): AccessRecord | null {
      const value = select.get(KEY);
      return typeof value === "string" ? parseRecord(value) : null;
    },
  };
}

function parseRecord(text: string): AccessRecord | null {
  try {
    return AccessRecord.safeParse(JSON.parse(text)).data ?? null;
  } catch {
    return null;
  }
}
