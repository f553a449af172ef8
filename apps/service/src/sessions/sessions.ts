/*
 * Serves the stored typing runs of the signed-in user: syncing them in, listing them by page, and
 * reading or adding the detail and log of one run. Each handler limits its queries to the caller's
 * user ID, either in its own where clause or through findOwn, which the routes with an ID call
 * first. Summaries and analyses live in the database, while logs go through the store opened on
 * the data folder. A log can therefore be added only after its run has been synced.
 */
import { setImmediate as othersTurn } from "node:timers/promises";
import { language, sessionAnalysis, typingSession } from "@quillfield/db";
import {
  MAX_SYNC_BYTES,
  SessionSyncItem,
  UncheckedSyncRequest,
} from "@quillfield/validators/sessions";
import { and, desc, eq, lt, or } from "drizzle-orm";
import { z } from "zod";
import type { Feature, FeatureContext } from "../feature";
import { done, type Identity, readJson, readRecord, route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { cleanLog } from "./parse-log";
import { createSessionLogs } from "./session-logs";
import { SUMMARY_COLUMNS, toRemoteSummaries, toRemoteSummary, toSessionRow } from "./session-rows";

/**
 * 8,388,608 bytes, handed to the log upload route as its last argument.
 */
const LOG_MAX_BYTES = 8 * 1024 * 1024;

/**
 * Query values arrive as strings, so limit is coerced: "20" becomes 20, a missing one becomes 50,
 * and "0" or "101" fails. The cursor is the end time and session ID of the last run on the page
 * before, joined by an underscore.
 */
const ListQuery = z.object({
  limit: z.coerce.number().int().min(1).max(100).default(50),
  cursor: z
    .string()
    .regex(/^-?\d{1,16}_[0-9a-f-]{36}$/)
    .optional(),
});

/**
 * The page cursor and the single-run routes read these two by property name, so they are selected
 * whatever the summary columns hold.
 */
const RUN_COLUMNS = {
  ...SUMMARY_COLUMNS,
  sessionId: typingSession.sessionId,
  endedAt: typingSession.endedAt,
};

export function createSessions({ database, dataFolder, now }: FeatureContext): Feature {
  const logs = createSessionLogs(dataFolder);

  // A run of another user and a run that doesn't exist give the same 404, so the answer doesn't
  // tell them apart.
  function findOwn(identity: Identity, sessionId: string | undefined) {
    const row = database
      .select(RUN_COLUMNS)
      .from(typingSession)
      .where(
        and(
          eq(typingSession.sessionId, sessionId ?? ""),
          eq(typingSession.userId, identity.userId),
        ),
      )
      .get();
    if (!row) throw new ServiceError(404, "not_found");
    return row;
  }

  /** Files a run once; answers whether it was new. */
  function file({ summary, analysis, source_text }: SessionSyncItem, identity: Identity) {
    const { userId, organizationId } = identity;
    // One transaction covers all three inserts, so a run is never left without its analysis when a
    // later insert throws.
    return database.transaction((transaction) => {
      // An older or newer app may type a language that isn't offered here.
      const { language: code } = summary;
      transaction
        .insert(language)
        .values({ id: `language-${code}`, code, name: code, active: false })
        .onConflictDoNothing()
        .run();
      // A conflict inserts nothing and reports 0 changes. Returning at that point leaves the
      // analysis that was filed first as it is.
      const { changes } = transaction
        .insert(typingSession)
        .values(toSessionRow(summary, { userId, organizationId }))
        .onConflictDoNothing()
        .run();
      if (changes === 0) return false;
      transaction
        .insert(sessionAnalysis)
        .values({ sessionId: summary.session_id, userId, sourceText: source_text, analysis })
        .run();
      return true;
    });
  }

  return {
    routes: [
      route(
        "POST",
        "/api/sessions/sync",
        async ({ identity, body }) => {
          // All runs are read before the first is filed, so a throw from readRecord leaves the
          // database untouched.
          const items: SessionSyncItem[] = [];
          for (const run of readJson(body, UncheckedSyncRequest).sessions) {
            items.push(readRecord(run, SessionSyncItem));
            // Gives the event loop a turn between runs, so that a large sync doesn't hold up other
            // requests.
            await othersTurn();
          }
          const accepted: string[] = [];
          const duplicates: string[] = [];
          // Each run has its own transaction. If one throws, those before it stay filed, and a
          // repeated sync reports them as duplicates.
          for (const item of items) {
            (file(item, identity) ? accepted : duplicates).push(item.summary.session_id);
            await othersTurn();
          }
          return Response.json({ accepted, duplicates });
        },
        MAX_SYNC_BYTES,
      ),

      // Of every profile: the app moves the runs it has into the profile named here.
      route("GET", "/api/sessions", ({ identity, url }) => {
        const query = ListQuery.safeParse(Object.fromEntries(url.searchParams));
        if (!query.success) throw new ServiceError(400, "bad_request");
        const { limit, cursor } = query.data;
        const [endedAt, sessionId] = cursor?.split("_") ?? [];
        // The next page starts strictly after the cursor in the sort order: an earlier end time,
        // or the same end time with a smaller session ID. The condition and orderBy must change
        // together, or pages would skip or repeat runs that ended at the same moment.
        const rows = database
          .select(RUN_COLUMNS)
          .from(typingSession)
          .where(
            and(
              eq(typingSession.userId, identity.userId),
              sessionId
                ? or(
                    lt(typingSession.endedAt, Number(endedAt)),
                    and(
                      eq(typingSession.endedAt, Number(endedAt)),
                      lt(typingSession.sessionId, sessionId),
                    ),
                  )
                : undefined,
            ),
          )
          .orderBy(desc(typingSession.endedAt), desc(typingSession.sessionId))
          .limit(limit + 1)
          .all();
        // With a limit of 50, up to 51 rows are fetched. The extra one is not sent; it only shows
        // that another page follows.
        const page = rows.slice(0, limit);
        // Taken from the rows before unreadable ones are dropped, so the cursor still moves on
        // when the last row can't be parsed.
        const last = page.at(-1);
        return Response.json({
          sessions: toRemoteSummaries(page),
          nextCursor: last && rows.length > limit ? `${last.endedAt}_${last.sessionId}` : null,
        });
      }),

      route("GET", "/api/sessions/:id", ({ identity, params }) => {
        const row = findOwn(identity, params.id);
        const stored = database
          .select()
          .from(sessionAnalysis)
          .where(eq(sessionAnalysis.sessionId, row.sessionId))
          .get();
        // Unlike the list, this throws when the stored run can't be parsed.
        return Response.json({
          summary: toRemoteSummary(row),
          analysis: stored?.analysis ?? null,
          source_text: stored?.sourceText ?? null,
        });
      }),

      route("GET", "/api/sessions/:id/log", ({ identity, params }) => {
        const log = logs.read(findOwn(identity, params.id).sessionId);
        if (!log) throw new ServiceError(404, "not_found");
        return new Response(log, {
          headers: { "content-type": "application/gzip" },
        });
      }),

      route(
        "POST",
        "/api/sessions/:id/log",
        async ({ identity, params, body }) => {
          const { sessionId } = findOwn(identity, params.id);
          // A score or an analysis may rest on the first one.
          if (logs.has(sessionId)) return done();
          const log = await cleanLog(body);
          if (!log) throw new ServiceError(422, "bad_log");
          // The log is written before the time is set, so a throw from the write leaves
          // replaySyncedAt as it was.
          logs.write(sessionId, log);
          database
            .update(typingSession)
            .set({ replaySyncedAt: now() })
            .where(eq(typingSession.sessionId, sessionId))
            .run();
          return done();
        },
        LOG_MAX_BYTES,
      ),
    ],
  };
}
