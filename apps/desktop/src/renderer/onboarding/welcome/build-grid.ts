export const CAP = 84;
export const GAP = 12;
const PITCH = CAP + GAP;
/** How far the keys reach past the window's edges, which so cut through them. */
export const BLEED = { x: 30, y: 34 };
const SECONDS_PER_KEY = 0.16;

export interface KeyGrid {
  columns: number;
  rows: number;
  /** When the wave that starts in the middle reaches each key, in seconds, row by row. */
  delays: number[];
}

/** As many keys as cover a window. */
export function buildGrid(windowWidth: number, windowHeight: number): KeyGrid {
  const width = windowWidth + 2 * BLEED.x;
  const height = windowHeight + 2 * BLEED.y;
  const columns = Math.max(1, Math.ceil((width + GAP) / PITCH));
  const rows = Math.max(1, Math.ceil((height + GAP) / PITCH));
  const centre = { x: width / 2, y: (rows * PITCH - GAP) / 2 };
  const delays = Array.from({ length: rows * columns }, (_, index) => {
    const x = (index % columns) * PITCH + CAP / 2;
    const y = Math.floor(index / columns) * PITCH + CAP / 2;
    const keys = Math.hypot(x - centre.x, y - centre.y) / PITCH;
    return Math.round(keys * SECONDS_PER_KEY * 100) / 100;
  });
  return { columns, rows, delays };
}
