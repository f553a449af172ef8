import type { MeResult } from "@quillfield/validators/account";
import type { Database } from "better-sqlite3";
import { z } from "zod";
import { createAppMeta } from "./app-meta";
import { parseJson } from "./parse-json";

const KEY = "access_snapshot";

const AccessRecord = z.object({
  userId: z.string(),
  activeOrganizationId: z.string().nullable().catch(null),
  at: z.number().catch(0),
});

type AccessRecord = z.output<typeof AccessRecord>;
export type AccessSnapshot = ReturnType<typeof createAccessSnapshot>;

/** Who was signed in, and in which profile, when the service last answered. */
export function createAccessSnapshot(raw: Database) {
  const meta = createAppMeta(raw);

  return {
    remember(me: MeResult): void {
      const record: AccessRecord = {
        userId: me.user.id,
        activeOrganizationId: me.activeOrganizationId,
        at: Date.now(),
      };
      meta.set(KEY, JSON.stringify(record));
    },
    clear: () => meta.remove(KEY),
    read: (): AccessRecord | null =>
      AccessRecord.safeParse(parseJson(meta.get(KEY) ?? "")).data ?? null,
  };
}
