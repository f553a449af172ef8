/** Reads a cell as it was stored: older analyses hold other values than today's. */
export function heatValue(cell: unknown): number {
  const { score, summary } = (cell ?? {}) as { score?: unknown; summary?: unknown };
  if (typeof score === "number") return score;
  const { errorRate } = (summary ?? {}) as { errorRate?: unknown };
  return typeof errorRate === "number" ? errorRate : 0;
}

/** The heat of each lower-case key, from 0 to 1. */
export function heatByKey(heatmap: Readonly<Record<string, unknown>>): ReadonlyMap<string, number> {
  const heat = new Map<string, number>();
  for (const [character, cell] of Object.entries(heatmap)) {
    const key = character.toLowerCase();
    heat.set(key, Math.max(heat.get(key) ?? 0, heatValue(cell)));
  }
  const highest = Math.max(1, ...heat.values());
  return new Map([...heat].map(([key, value]) => [key, value / highest]));
}
