import { type BadgeTone, INK, PLATE, TONE_HEX, tint } from "./tones";

interface MedalColors {
  face: string;
  mill: string;
  plate: string;
  rim: string;
  ink: string;
  accent: string;
}

/** The same in every theme, and in a picture that leaves the app. */
export function earnedColors(tone: BadgeTone): MedalColors {
  const color = TONE_HEX[tone];
  return {
    face: color,
    mill: "rgba(8,12,18,.45)",
    plate: PLATE,
    rim: tint(color, 0.55),
    ink: INK,
    accent: tint(color, 0.15),
  };
}

const onCard = (color: string, percent: number) =>
  `color-mix(in srgb, ${color} ${percent}%, var(--card))`;

/** Sunk into the card, with a hint of the colours to come. */
export const lockedColors = (tone: BadgeTone): MedalColors => ({
  face: onCard("var(--foreground)", 12),
  mill: "none",
  plate: "var(--card)",
  rim: onCard("var(--foreground)", 20),
  ink: onCard("var(--foreground)", 50),
  accent: onCard(TONE_HEX[tone], 60),
});

/** What the classes of a medal mean, on the screen and in a picture alike. */
export const medalStyles = ({ face, mill, plate, rim, ink, accent }: MedalColors): string => `
.qf-medal-face{fill:${face};stroke:${face};stroke-width:6;stroke-linejoin:round}
.qf-medal-mill{fill:none;stroke:${mill};stroke-width:2.5;stroke-dasharray:2 5;stroke-linecap:round}
.qf-medal-plate{fill:${plate};stroke:${rim};stroke-width:2}
.qf-g-line{fill:none;stroke:${ink};stroke-width:5;stroke-linecap:round;stroke-linejoin:round}
.qf-g-line-acc{stroke:${accent}}
.qf-g-line-cut{stroke:${plate}}
.qf-g-acc{fill:${accent}}
.qf-g-ink{fill:${ink}}
.qf-g-cut{fill:${plate}}
.qf-g-num{fill:${ink};font-family:ui-monospace,Menlo,Consolas,monospace;font-weight:700;text-anchor:middle}
.qf-g-num-acc{fill:${accent}}
`;

const variable = (name: string) => `--medal-${name}`;

/** The page's one sheet for all medals, whose colours each medal sets for itself. */
export const PAGE_MEDAL_STYLES = medalStyles({
  face: `var(${variable("face")})`,
  mill: `var(${variable("mill")})`,
  plate: `var(${variable("plate")})`,
  rim: `var(${variable("rim")})`,
  ink: `var(${variable("ink")})`,
  accent: `var(${variable("accent")})`,
});

export const toVariables = (colors: MedalColors): Record<string, string> =>
  Object.fromEntries(Object.entries(colors).map(([name, color]) => [variable(name), color]));
