/*
 * Holds the order, names and colours of the levels in one place for the filters, rows and sorting
 * to share. Both records are typed by level, so a level without a label or colour fails to
 * compile.
 */
import { HEAT_HEX, signal, tint } from "@quillfield/design-system";
import type { TextLevel } from "@quillfield/validators/library";

/**
 * The place in this list is a level's rank when sorting: easy is 0, numbers is 4.
 */
export const LEVEL_ORDER = [
  "easy",
  "medium",
  "hard",
  "super_hard",
  "numbers",
] as const satisfies readonly TextLevel[];

export const LEVEL_LABEL: Readonly<Record<TextLevel, string>> = {
  easy: "Easy",
  medium: "Medium",
  hard: "Hard",
  super_hard: "Super hard",
  numbers: "Numbers",
};

export const LEVEL_HEX: Readonly<Record<TextLevel, string>> = {
  easy: HEAT_HEX.low,
  medium: HEAT_HEX.mid,
  hard: HEAT_HEX.high,
  super_hard: HEAT_HEX.peak,
  numbers: signal.slate,
};

/** The ground of a band that stands for a level. */
export const levelTint = (level: TextLevel, percent = 14): string =>
  tint(LEVEL_HEX[level], percent);
