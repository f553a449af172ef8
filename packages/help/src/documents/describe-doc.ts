const WORDS_PER_MINUTE = 200;
const MONTHS = ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"];

/** How long a text of so many words takes; null for no such number. */
export function readingMinutes(wordCount: unknown): string | null {
  if (typeof wordCount !== "number" || !Number.isInteger(wordCount) || wordCount <= 0) return null;
  return `${Math.max(1, Math.round(wordCount / WORDS_PER_MINUTE))} min read`;
}

/** "2026-09-08" as "8 Sep 2026", the same in every time zone. */
export function formatUpdated(day: string): string {
  const [year, month, date] = day.split("-").map(Number);
  return `${date} ${MONTHS[(month ?? 1) - 1]} ${year}`;
}
