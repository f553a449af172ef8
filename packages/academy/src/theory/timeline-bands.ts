interface TimelineBand {
  /** In whole seconds from the start of the session. */
  start: number;
  end: number;
  /** The band's share of the session, from 0 to 1. */
  fraction: number;
}

/** The seconds of an "m:ss" time. */
function clock(text: string): number {
  const [, minutes, seconds] = text.trim().match(/^(\d+):([0-5]\d)$/) ?? [];
  if (!minutes || !seconds) throw new Error(`not an m:ss time: "${text}"`);
  return Number(minutes) * 60 + Number(seconds);
}

export const readClock = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;

/** Fails unless the items follow one another from 0:00 without a gap. */
export function segments(items: readonly { time: string }[]): TimelineBand[] {
  if (items.length === 0) throw new Error("a timeline with no items");
  let cursor = 0;
  const bands = items.map(({ time }) => {
    const [from, to, ...rest] = time.split(/[–—-]/);
    if (from === undefined || to === undefined || rest.length > 0) {
      throw new Error(`not an m:ss–m:ss range: "${time}"`);
    }
    const start = clock(from);
    const end = clock(to);
    if (end <= start) throw new Error(`a band that ends before it starts: "${time}"`);
    if (start !== cursor) {
      throw new Error(`"${time}" leaves a gap: the band before it ended at ${cursor}s`);
    }
    cursor = end;
    return { start, end };
  });
  return bands.map((band) => ({ ...band, fraction: (band.end - band.start) / cursor }));
}
