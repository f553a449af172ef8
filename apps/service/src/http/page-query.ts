import { and, type Column, desc, eq, lt, or, sql } from "drizzle-orm";
import { z } from "zod";
import { ServiceError } from "./service-error";

const DEFAULT_LIMIT = 20;

const PageQuery = z.object({
  q: z.string().default(""),
  /** The last row of the page before, by its second and its id. */
  cursor: z
    .string()
    .regex(/^\d{1,12}_.+$/)
    .optional(),
  limit: z.coerce.number().int().min(1).max(50).default(DEFAULT_LIMIT),
});

interface FeedTable {
  id: Column;
  createdAt: Column;
}

/** Reads which page of a feed is asked for; `text` is the column that its search looks at. */
export function readPage(url: URL, table: FeedTable, text: Column) {
  const query = PageQuery.safeParse(Object.fromEntries(url.searchParams));
  if (!query.success) throw new ServiceError(400, "bad_request");
  const { q, cursor, limit } = query.data;
  const { id, createdAt } = table;
  const search = q.trim().toLowerCase();
  const separator = cursor?.indexOf("_") ?? 0;
  const second = Number(cursor?.slice(0, separator));

  return {
    where: and(
      search ? sql`instr(lower(${text}), ${search}) > 0` : undefined,
      cursor === undefined
        ? undefined
        : or(
            lt(createdAt, second),
            and(eq(createdAt, second), lt(id, cursor.slice(separator + 1))),
          ),
    ),
    newestFirst: [desc(createdAt), desc(id)],
    /** One more than are shown, to know whether there is a next page. */
    limit: limit + 1,
    cut<Row extends { id: string; createdAt: number }>(rows: readonly Row[]) {
      const page = rows.slice(0, limit);
      const last = page.at(-1);
      const nextCursor = last && rows.length > limit ? `${last.createdAt}_${last.id}` : null;
      return { page, nextCursor };
    },
  };
}
