import { type BadgeId, isBadgeId } from "@quillfield/badges";
import type { ReactNode } from "react";
import { Fill } from "./glyph-parts";
import { ACCURACY_GLYPHS } from "./glyphs/accuracy";
import { COMPETITION_GLYPHS } from "./glyphs/competition";
import { CONSISTENCY_GLYPHS } from "./glyphs/consistency";
import { JOURNEY_GLYPHS } from "./glyphs/journey";
import { SPEED_GLYPHS } from "./glyphs/speed";
import { VOLUME_GLYPHS } from "./glyphs/volume";
import { STAR } from "./shared-shapes";

/** Drawn within the square from 44 to 116, which lies on the medal's plate. */
export const BADGE_GLYPH: Readonly<Record<BadgeId, ReactNode>> = {
  ...SPEED_GLYPHS,
  ...ACCURACY_GLYPHS,
  ...VOLUME_GLYPHS,
  ...CONSISTENCY_GLYPHS,
  ...COMPETITION_GLYPHS,
  ...JOURNEY_GLYPHS,
};

/** For a badge that only a newer service knows. */
export const FALLBACK_GLYPH = <Fill d={STAR} />;

export const badgeGlyph = (badgeId: string): ReactNode =>
  isBadgeId(badgeId) ? BADGE_GLYPH[badgeId] : FALLBACK_GLYPH;
