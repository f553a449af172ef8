import type { TypingUiPrefs } from "../ports/typing-ui-prefs";

/** Sizes in pixels; `rem` is the page's root font size. */
export interface ColumnSize {
  width: number;
  height: number;
  rem: number;
}

export interface SessionScale {
  /** Scales the text. */
  session: number;
  /** Scales the keyboard guide; never below `session`. */
  guide: number;
  fontSize: number;
  /** The width that the text wraps in. */
  textWidth: number;
}

const VISIBLE_LINES = 5;
/** What doesn't scale: the header, the figures, the hint and the gaps. */
const FIXED_HEIGHT = 328;
const GUIDE_HEIGHT = 288;
const MAX_SCALE = 1.7;
const GUIDE_BOOST = 1.25;

/** As in CSS, and unlike the engine's: where the limits cross, the low one holds. */
const clamp = (low: number, value: number, high: number) => Math.max(low, Math.min(value, high));

/**
 * Fits text and keyboard guide to the column. Whether the guide is shown plays no part, so that
 * switching it never resizes the text.
 */
export function sessionScale(
  { width, height, rem }: ColumnSize,
  prefs: Pick<TypingUiPrefs, "typingFontScale" | "typingLineHeight">,
): SessionScale {
  const baseSize = clamp(1.575 * rem, 1.08 * rem + 0.0144 * width, 2.25 * rem);
  const passage = VISIBLE_LINES * prefs.typingLineHeight * baseSize * prefs.typingFontScale;
  const widthTerm = 1 + (width - 1452) / 2600;
  const heightFit = (height - FIXED_HEIGHT) / (GUIDE_HEIGHT + passage);
  const session = clamp(1, Math.min(widthTerm, heightFit), MAX_SCALE);
  const heightLeft = (height - FIXED_HEIGHT - passage * session) / GUIDE_HEIGHT;
  return {
    session,
    guide: clamp(session, GUIDE_BOOST * session, heightLeft),
    fontSize: baseSize * session * prefs.typingFontScale,
    textWidth: Math.min(
      width,
      Math.max(63 * rem, Math.min(width - 444 * session, 63 * rem * session * 1.35)),
    ),
  };
}
