/*
 * Draws a badge's medal as layers of one outline, with the badge's glyph on top. The category
 * picks the outline and the tone, and earned picks the colour set. The colours go onto the svg as
 * custom properties, which the shared style sheet reads, so many medals can use the same rules.
 */
import type { BadgeCategory } from "@quillfield/badges";
import { badgeGlyph } from "./badge-glyph";
import { earnedColors, lockedColors, PAGE_MEDAL_STYLES, toVariables } from "./medal-styles";
import { SILHOUETTE } from "./silhouettes";
import { BADGE_CATEGORY_TONE } from "./tones";

/**
 * In pixels. The drawing keeps its 160 units, so a card shows each unit at 0.8 pixels.
 */
export const MEDALLION_SIZE = { card: 128, hero: 112 } as const;

/** A diamond has less room for what is drawn on it. */
const GLYPH_FIT: Readonly<Record<BadgeCategory, number>> = {
  speed: 1,
  accuracy: 1,
  volume: 1,
  consistency: 1,
  competition: 1,
  journey: 0.82,
};

/**
 * Scales around the centre rather than the corner: with 0.9, a point at 8 moves to 80 - 72 * 0.9 =
 * 15.2.
 */
const scaled = (by: number) => `translate(80 80) scale(${by}) translate(-80 -80)`;

interface BadgeMedallionProps {
  badgeId: string;
  category: BadgeCategory;
  earned: boolean;
  scale?: keyof typeof MEDALLION_SIZE;
  className?: string;
}

/**
 * Later layers cover earlier ones, so the order is face, milling, plate, glyph.
 */
export function BadgeMedallion({
  badgeId,
  category,
  earned,
  scale = "card",
  className,
}: BadgeMedallionProps) {
  const draw = SILHOUETTE[category];
  const size = MEDALLION_SIZE[scale];
  const tone = BADGE_CATEGORY_TONE[category];
  const colors = earned ? earnedColors(tone) : lockedColors(tone);
  return (
    <>
      {/* Into the page's head, once for all medals. */}
      <style href="badge-medal" precedence="default">
        {PAGE_MEDAL_STYLES}
      </style>
      <svg
        data-slot="badge-medallion"
        data-earned={earned}
        data-category={category}
        aria-hidden="true"
        focusable="false"
        viewBox="0 0 160 160"
        width={size}
        height={size}
        className={className}
        style={toVariables(colors)}
      >
        {draw("qf-medal-face")}
        {earned && <g transform={scaled(0.9)}>{draw("qf-medal-mill")}</g>}
        <g transform={scaled(0.78)}>{draw("qf-medal-plate")}</g>
        <g className="qf-medal-glyph" transform={scaled(GLYPH_FIT[category])}>
          {badgeGlyph(badgeId)}
        </g>
      </svg>
    </>
  );
}
