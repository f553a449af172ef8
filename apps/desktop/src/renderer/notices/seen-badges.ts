/** The badges already announced, one list a profile. */
const seenKey = (contextKey: string) => `qf.badges.seen.${contextKey}`;

export function readSeen(contextKey: string): string[] | null {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(seenKey(contextKey)) ?? "null");
    return Array.isArray(stored) ? stored.filter((id) => typeof id === "string") : null;
  } catch {
    return null;
  }
}

export function writeSeen(contextKey: string, ids: readonly string[]): void {
  try {
    localStorage.setItem(seenKey(contextKey), JSON.stringify(ids));
  } catch {
    // They are announced once more after the next start.
  }
}

/** On a profile's first run everything earned so far counts as announced. */
export function computeNewBadges(
  earned: readonly string[],
  announced: readonly string[] | null,
): { newIds: string[]; nextSeen: string[] } {
  const unique = [...new Set(earned)];
  if (!announced) return { newIds: [], nextSeen: unique };
  const newIds = unique.filter((id) => !announced.includes(id));
  return { newIds, nextSeen: [...announced, ...newIds] };
}
