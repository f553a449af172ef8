import { signal, tint } from "@quillfield/design-system";

/** Each area of the app has one colour wherever the dashboard points to it. */
export const SURFACE_HEX = {
  warmup: signal.cyan,
  roadmap: signal.emerald,
  academy: signal.blue,
  library: signal.teal,
  games: signal.purple,
  badges: signal.amber,
  compete: signal.pink,
  throwdowns: signal.orange,
} as const;

export type Surface = keyof typeof SURFACE_HEX;

export const surfaceTint = (surface: Surface, percent = 14): string =>
  tint(SURFACE_HEX[surface], percent);
