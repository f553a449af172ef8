/**
 * Lists the colour modes once; the types and the guard are derived from it.
 */
export const COLOR_MODES = ["light", "dark", "system"] as const;

export type ColorMode = (typeof COLOR_MODES)[number];
export type ResolvedColorMode = Exclude<ColorMode, "system">;

export const isColorMode = (value: unknown): value is ColorMode =>
  COLOR_MODES.some((mode) => mode === value);
