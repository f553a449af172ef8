/** Fixed in every theme: content and badges name these colours by their value. */
export const signal = {
  green: "#73CC80",
  emerald: "#1DBD8E",
  teal: "#0FA69D",
  cyan: "#00D4C6",
  blue: "#3C93FA",
  blueDark: "#006ECF",
  slate: "#52647A",
  slateDark: "#2D3F54",
  red: "#F24F4F",
  orange: "#FF8F5C",
  amber: "#EEB72B",
  pink: "#FF57B0",
  purple: "#9151B8",
} as const;

export const HEAT_HEX = {
  none: "#E8E9EC",
  low: signal.green,
  mid: signal.amber,
  high: signal.orange,
  peak: signal.red,
  chrome: "#F2F3F5",
  ink: "#1A1A1A",
  inkSoft: "#6B6B72",
} as const;

/** The places on a podium, and what is written on them. */
export const medal = {
  gold: "#E6B420",
  // Mixed with another colour, so little of a hue would be lost from a hex value.
  silver: "oklch(0.795 0.018 253)",
  bronze: "#C98449",
  ink: "#231B0E",
} as const;

export const brand = { 500: "oklch(0.815 0.158 90)" } as const;

export const chartPaletteVars = [
  "var(--chart-1)",
  "var(--chart-2)",
  "var(--chart-3)",
  "var(--chart-4)",
  "var(--chart-5)",
] as const;

/** The colour as a wash over the ground, for what stands behind coloured content. */
export const tint = (color: string, percent = 14, ground = "var(--card)"): string =>
  `color-mix(in srgb, ${color} ${percent}%, ${ground})`;

/** The colour made light enough to draw a line on a dark card. */
export const lineColor = (color: string): string =>
  `oklch(from ${color} max(var(--line-darkest), l) c h)`;

/** The colour made dark or light enough to read as text in the current mode. */
export const ink = (color: string): string =>
  `oklch(from ${color} clamp(var(--ink-darkest), l, var(--ink-lightest)) c h)`;
