export const MS_PER_DAY = 86_400_000;

/** The whole part, with a comma between groups of three digits. */
export function groupThousands(value: number): string {
  const digits = Math.trunc(Math.abs(value)).toLocaleString("en-US");
  return value < 0 ? `-${digits}` : digits;
}

export const clampRatio = (value: number, goal: number): number =>
  goal > 0 ? Math.min(1, Math.max(0, value / goal)) : 0;

export function partitionBadgeRows<Row extends { earned: boolean }>(
  rows: readonly Row[],
): { earned: Row[]; locked: Row[] } {
  return { earned: rows.filter((row) => row.earned), locked: rows.filter((row) => !row.earned) };
}

/** The instant a day begins in UTC, null for a text that names no real day. */
export function toUtcMidnight(day: string): number | null {
  if (!/^\d{4}-\d{2}-\d{2}$/.test(day)) return null;
  const midnight = Date.parse(`${day}T00:00:00.000Z`);
  // Some engines roll the 31st of April over into May: only an exact way back counts.
  if (Number.isNaN(midnight) || new Date(midnight).toISOString().slice(0, 10) !== day) return null;
  return midnight;
}
