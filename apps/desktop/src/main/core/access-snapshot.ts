import { MeResult } from "@quillfield/validators/account";
import type { Database } from "better-sqlite3";
import { z } from "zod";
import { createAppMeta } from "./app-meta";
import { parseJson } from "./parse-json";

const KEY = "access_snapshot";

const AccessRecord = z.object({
  userId: z.string(),
  activeOrganizationId: z.string().nullable().catch(null),
  organizations: MeResult.shape.organizations.catch([]),
  at: z.number().catch(0),
});

type AccessRecord = z.output<typeof AccessRecord>;
export type AccessSnapshot = ReturnType<typeof createAccessSnapshot>;

/** Who was signed in, and in which profile, when the service last answered. */
export function createAccessSnapshot(raw: Database) {
  const meta = createAppMeta(raw);
  // A full disk may keep the record of who has left.
  let isCleared = false;
  const read = (): AccessRecord | null =>
    isCleared ? null : (AccessRecord.safeParse(parseJson(meta.get(KEY) ?? "")).data ?? null);
  function write(record: Omit<AccessRecord, "at">): void {
    meta.set(KEY, JSON.stringify({ ...record, at: Date.now() }));
    isCleared = false;
  }

  return {
    remember: ({ user, activeOrganizationId, organizations }: MeResult) =>
      write({ userId: user.id, activeOrganizationId, organizations }),
    /** Nothing else is known of the user. */
    rememberUser: (userId: string) =>
      write({ userId, activeOrganizationId: null, organizations: [] }),
    /** The same user has switched the profile. */
    rememberProfile(activeOrganizationId: string | null): void {
      const record = read();
      if (record) write({ ...record, activeOrganizationId });
    },
    clear(): void {
      isCleared = true;
      meta.remove(KEY);
    },
    read,
  };
}
