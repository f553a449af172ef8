import type { ThrowdownFeedEntry } from "@quillfield/validators/throwdowns";

/** The longest delay that a timer takes. */
const MAX_TIMEOUT_DELAY_MS = 2 ** 31 - 1;
/** The race has started on the service by then. */
const MARGIN_MS = 2_000;

/** How long until the feed is out of date because a race starts; null when none is due. */
export function nextScheduledRefreshDelayMs(
  entries: readonly Pick<ThrowdownFeedEntry, "label" | "scheduledStartAt">[],
  skewMs: number,
  nowMs: number,
): number | null {
  const now = nowMs + skewMs;
  const starts = entries.flatMap(({ label, scheduledStartAt }) =>
    label === "scheduled" && scheduledStartAt !== null && scheduledStartAt > now
      ? [scheduledStartAt]
      : [],
  );
  if (starts.length === 0) return null;
  return Math.min(Math.min(...starts) - now + MARGIN_MS, MAX_TIMEOUT_DELAY_MS);
}
