/*
 * Keeps the texts that a user practised in a SQLite table, at most fifty for each user and
 * profile. A text is recognised by the hash of its trimmed body: saving it again counts a run and
 * renews its stamp, while a new one is inserted and the oldest beyond the limit are deleted.
 * Listing, pruning and stamping all rely on the stamps rising within a profile.
 */
import { createHash } from "node:crypto";
import type { SavedCustomText } from "@quillfield/validators/custom-texts";
import type { Database } from "better-sqlite3";
import { v7 as uuidv7 } from "uuid";

const MAX_ROWS = 50;
const PREVIEW_CHARS = 160;

interface Owner {
  userId: string;
  organizationId: string | null;
}

export type CustomTextStore = ReturnType<typeof createCustomTextStore>;

/** The texts that a user practised, per profile. They never leave this machine. */
export function createCustomTextStore(raw: Database) {
  // SQLite's unique indexes treat nulls as different from each other. Without coalesce, the
  // personal profile, whose organization is null, could hold the same text twice.
  raw.exec(`
    CREATE TABLE IF NOT EXISTS custom_text (
      id TEXT PRIMARY KEY,
      user_id TEXT NOT NULL,
      organization_id TEXT,
      text_hash TEXT NOT NULL,
      body TEXT NOT NULL,
      preview TEXT NOT NULL,
      char_count INTEGER NOT NULL,
      word_count INTEGER NOT NULL,
      created_at INTEGER NOT NULL,
      last_used_at INTEGER NOT NULL,
      run_count INTEGER NOT NULL DEFAULT 1
    );
    CREATE UNIQUE INDEX IF NOT EXISTS custom_text_dedupe_idx
      ON custom_text (user_id, coalesce(organization_id, ''), text_hash);
    CREATE INDEX IF NOT EXISTS custom_text_ctx_idx
      ON custom_text (user_id, organization_id, last_used_at DESC)`);

  // IS matches null with null; with "=" no row of the personal profile would be found.
  const inProfile = "user_id = @userId AND organization_id IS @organizationId";
  const newestFirst = "ORDER BY last_used_at DESC, id DESC LIMIT @limit";
  const fields = `id, body, preview, char_count AS charCount, word_count AS wordCount,
    created_at AS createdAt, last_used_at AS lastUsedAt, run_count AS runCount`;
  const selectTexts = raw.prepare(
    `SELECT ${fields} FROM custom_text WHERE ${inProfile} ${newestFirst}`,
  );
  const selectByHash = raw.prepare(
    `SELECT ${fields} FROM custom_text WHERE ${inProfile} AND text_hash = @hash`,
  );
  const selectLastUse = raw
    .prepare(`SELECT coalesce(max(last_used_at), 0) FROM custom_text WHERE ${inProfile}`)
    .pluck();
  const countRun = raw.prepare(`
    UPDATE custom_text SET last_used_at = @usedAt, run_count = run_count + 1
    WHERE ${inProfile} AND text_hash = @hash`);
  const insert = raw.prepare(`
    INSERT INTO custom_text (id, user_id, organization_id, text_hash, body, preview, char_count,
      word_count, created_at, last_used_at)
    VALUES (@id, @userId, @organizationId, @hash, @body, @preview, @charCount, @wordCount,
      @usedAt, @usedAt)`);
  // The owner's condition stands in both queries: the inner one picks the rows to keep, the outer
  // one spares other profiles, whose ids aren't among them.
  const prune = raw.prepare(`
    DELETE FROM custom_text WHERE ${inProfile}
      AND id NOT IN (SELECT id FROM custom_text WHERE ${inProfile} ${newestFirst})`);
  const remove = raw.prepare(`DELETE FROM custom_text WHERE ${inProfile} AND id = @id`);

  return {
    /** Saves the text, or counts one more run of it; null when it is blank. */
    remember: raw.transaction(
      ({ userId, organizationId, body }: Owner & { body: string }): SavedCustomText | null => {
        // Trimmed before hashing, so that space around a text makes no new one.
        const text = body.trim();
        if (text === "") return null;
        const owner = { userId, organizationId };
        const hash = createHash("sha256").update(text).digest("hex");
        // Grows even when two texts are saved in one millisecond or the clock is set back.
        const usedAt = Math.max(Date.now(), (selectLastUse.get(owner) as number) + 1);

        // The update doubles as the test for a known text: no changed row means that it is new.
        // Only that branch adds a row, so only there is pruning needed.
        if (countRun.run({ ...owner, hash, usedAt }).changes === 0) {
          // The trimmed text isn't empty, so the split yields no empty words. "one\n\ttwo" gives
          // two words and the preview "one two", but a charCount of 8.
          const words = text.split(/\s+/);
          insert.run({
            ...owner,
            id: uuidv7(),
            hash,
            body: text,
            preview: words.join(" ").slice(0, PREVIEW_CHARS),
            charCount: text.length,
            wordCount: words.length,
            usedAt,
          });
          // The new row has the highest stamp of its profile and so survives.
          prune.run({ ...owner, limit: MAX_ROWS });
        }
        return selectByHash.get({ ...owner, hash }) as SavedCustomText;
      },
    ),

    list: (userId: string, organizationId: string | null, { limit = MAX_ROWS } = {}) =>
      selectTexts.all({ userId, organizationId, limit }) as SavedCustomText[],

    // False when the id is unknown or belongs to another user or profile.
    remove: (userId: string, organizationId: string | null, id: string): boolean =>
      remove.run({ userId, organizationId, id }).changes > 0,
  };
}
