/**
 * Lists the themes that can be chosen, with the texts and preview colours that the picker shows,
 * and derives the theme types and the guard for stored values from that one list. The order is
 * that of the cards and of the arrow keys. Each id also names a stylesheet, and the swatch repeats
 * two of its colours: the primary of the light mode and the background of the dark mode.
 */
export const THEMES = [
  {
    id: "goldsmith",
    label: "Goldsmith",
    description: "Warm stone neutrals with the signature gold. The default brand look.",
    swatch: { primary: "oklch(0.815 0.158 90)", surface: "oklch(0.190 0.006 60)" },
  },
  {
    id: "graphite",
    label: "Graphite",
    description: "Cool slate neutrals, crisp and technical. Gold stays the accent.",
    swatch: { primary: "oklch(0.815 0.158 90)", surface: "oklch(0.171 0.009 261)" },
  },
  {
    id: "eclipse",
    label: "Eclipse",
    description: "High-contrast monochrome with gold used as a jewel accent.",
    swatch: { primary: "oklch(0.815 0.158 90)", surface: "oklch(0.145 0 0)" },
  },
  {
    id: "sea",
    label: "Sea",
    description: "Cool oceanic blue across the whole UI — deep-blue primary on cool neutrals.",
    swatch: { primary: "oklch(0.620 0.150 245)", surface: "oklch(0.205 0.030 252)" },
  },
  {
    id: "forest",
    label: "Forest",
    description: "Verdant, earthy green — forest-green primary on warm-green neutrals.",
    swatch: { primary: "oklch(0.700 0.150 150)", surface: "oklch(0.200 0.025 152)" },
  },
  {
    id: "retro",
    label: "Retro",
    description: "Nostalgic 70s warmth — burnt-orange primary, mustard accents, cream & espresso.",
    swatch: { primary: "oklch(0.690 0.155 52)", surface: "oklch(0.230 0.025 55)" },
  },
] as const;

export type Theme = (typeof THEMES)[number];
/**
 * A union of the literal ids, which `as const` above keeps from widening to `string`.
 */
export type ThemeId = Theme["id"];

export const isThemeId = (value: unknown): value is ThemeId =>
  THEMES.some((theme) => theme.id === value);
