interface FeedQuery {
  scope?: string | undefined;
  q?: string | undefined;
  cursor?: string | undefined;
  includeExpired?: boolean | undefined;
  limit?: number | undefined;
}

/** The query of one page of a feed, "?" included; nothing at all when nothing is asked. */
export function feedQuery({ scope, q, cursor, includeExpired, limit }: FeedQuery): string {
  const entries = Object.entries({ scope, q, cursor, includeExpired, limit })
    .filter(([, value]) => value)
    .map(([key, value]) => [key, String(value)]);
  return entries.length > 0 ? `?${new URLSearchParams(entries)}` : "";
}
