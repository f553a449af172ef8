/*
 * Paints the picture of an earned badge onto a canvas, in one of two formats whose measures come
 * from a table. Ground, art, text and footer are painted in turn over one another, with the frame
 * last. The steps share the context and its state, so each sets the font, colour and alignment it
 * needs. The medal has to be loaded and the fonts ready beforehand, as drawing is synchronous and
 * waits for neither.
 */
import { WEB_ADDRESS } from "@quillfield/app-state";
import type { BadgeId } from "@quillfield/badges";
import { brand } from "@quillfield/design-system";
import { alpha, type BadgeTone, BODY, GROUND, INK, QUIET, TONE_HEX, tint } from "../art/tones";
import type { BadgeShareVariant } from "./badge-share-variants";
import { drawKeys, drawWordmark, roundedRectangle } from "./draw-decorations";
import { fitText, wrap } from "./fit-text";
import type { ShareFonts } from "./share-fonts";

export interface BadgeShareData {
  badgeId: BadgeId;
  tone: BadgeTone;
  categoryLabel: string;
  title: string;
  description: string;
  /** The earned medal as the page draws it. */
  medalMarkup: string;
  earnedLabel?: string | undefined;
  playerName?: string | undefined;
}

/**
 * Measures in canvas pixels. The baseline in text is that of the first line, and the lines below
 * are placed relative to it; the footer has a fixed one. Its x is the left edge of the wordmark
 * and its end the right edge of the address.
 */
interface Layout {
  panel: { width: number; height: number };
  medal: number;
  key: { cell: number; gap: number };
  text: { x: number; align: "left" | "center"; maxWidth: number; baseline: number };
  size: { small: number; title: number; description: number };
  afterTitle: number;
  footer: { baseline: number; x: number; wordmark: number; address: number; end: number };
}

/**
 * The numbers of a format depend on each other. In the wide one, text begins 64 after the 460
 * panel, and 524 + 604 gives 1128, where the footer ends. In the square one, text is centred on
 * 540, half of 1080, and its 920 leave 80 on either side, matching the footer's 80 and 1000.
 */
const LAYOUT: Readonly<Record<BadgeShareVariant["key"], Layout>> = {
  wide: {
    panel: { width: 460, height: 630 },
    medal: 330,
    key: { cell: 56, gap: 10 },
    text: { x: 524, align: "left", maxWidth: 604, baseline: 118 },
    size: { small: 20, title: 92, description: 32 },
    afterTitle: 14,
    footer: { baseline: 566, x: 524, wordmark: 30, address: 18, end: 1128 },
  },
  square: {
    panel: { width: 1080, height: 520 },
    medal: 400,
    key: { cell: 60, gap: 12 },
    text: { x: 540, align: "center", maxWidth: 920, baseline: 612 },
    size: { small: 24, title: 112, description: 38 },
    afterTitle: 18,
    footer: { baseline: 1008, x: 80, wordmark: 36, address: 22, end: 1000 },
  },
};

export function drawBadgeShareImage(
  context: CanvasRenderingContext2D,
  { key, width, height }: BadgeShareVariant,
  data: BadgeShareData,
  medal: CanvasImageSource,
  fonts: ShareFonts,
): void {
  const layout = LAYOUT[key];
  const color = TONE_HEX[data.tone];

  // Opaque and first: the panel's colour is translucent and needs this ground beneath it.
  context.fillStyle = GROUND;
  context.fillRect(0, 0, width, height);
  drawArt(context, layout, color, medal);
  drawText(context, layout, color, data, fonts);
  drawFooter(context, layout, fonts);

  // Drawn last so that the panel doesn't cover it. The inset of 20 on each side makes it 1160 wide
  // in a picture of 1200.
  context.strokeStyle = alpha(color, 0.55);
  context.lineWidth = 2;
  roundedRectangle(context, 20, 20, width - 40, height - 40, 28);
  context.stroke();
}

function drawArt(
  context: CanvasRenderingContext2D,
  { panel, medal: side, key }: Layout,
  color: string,
  medal: CanvasImageSource,
) {
  context.fillStyle = alpha(color, 0.13);
  context.fillRect(0, 0, panel.width, panel.height);
  drawKeys(context, panel.width, panel.height, key.cell, key.gap, alpha(color, 0.16));
  // Centred in the panel and above the keys: in the wide format, (460 - 330) / 2 puts it 65 from
  // the left and (630 - 330) / 2 puts it 150 from the top.
  context.drawImage(medal, (panel.width - side) / 2, (panel.height - side) / 2, side, side);
}

function drawText(
  context: CanvasRenderingContext2D,
  { text, size, afterTitle }: Layout,
  color: string,
  { categoryLabel, title, description, playerName, earnedLabel }: BadgeShareData,
  fonts: ShareFonts,
) {
  // Moves down from line to line, so a change to one step shifts whatever follows it.
  let y = text.baseline;
  context.textAlign = text.align;
  context.textBaseline = "alphabetic";

  context.font = `600 ${size.small}px ${fonts.mono}`;
  // This tint takes a fraction: at 0.4, a channel of 100 becomes 100 + 155 * 0.4 = 162.
  context.fillStyle = tint(color, 0.4);
  // Where the context has no letterSpacing, 0 leaves the text unspaced and the shift below at
  // nothing. With small at 20, the spacing is 3.6 pixels.
  const spacing = "letterSpacing" in context ? 0.18 * size.small : 0;
  if (spacing) context.letterSpacing = `${spacing}px`;
  // The space after the last letter counts as text: without it, the line is off the middle.
  const x = text.align === "center" ? text.x + spacing / 2 : text.x;
  context.fillText(`BADGE EARNED · ${categoryLabel.toUpperCase()}`, x, y);
  // The setting would otherwise carry over to the title and the lines after it.
  if (spacing) context.letterSpacing = "0px";

  const titleFont = (at: number) => `700 ${at}px ${fonts.display}`;
  // The title is drawn with whatever font fitText leaves on the context, as none is set here
  // afterwards. What it returns also moves y, so the gap above the title follows the fitted size.
  y += fitText(context, title, titleFont, size.title, text.maxWidth) + afterTitle;
  context.fillStyle = INK;
  context.fillText(title, text.x, y);

  context.font = `400 ${size.description}px ${fonts.sans}`;
  context.fillStyle = BODY;
  // Together with the line height, the first line lands 22 + 1.25 * 32 = 62 below the title in the
  // wide format, and the next one 40 further.
  y += 22;
  for (const line of wrap(context, description, text.maxWidth, 2)) {
    y += 1.25 * size.description;
    context.fillText(line, text.x, y);
  }

  // The heading already says that the badge is earned, so the word is dropped from the date.
  // Missing parts are filtered out before joining, so a name or a date alone gets no dot.
  const signature = [playerName, earnedLabel?.replace(/^Earned\s+/, "")]
    .filter(Boolean)
    .join("  ·  ");
  if (!signature) return;
  y += size.small + 34;
  context.font = `400 ${size.small}px ${fonts.mono}`;
  context.fillStyle = QUIET;
  // A very long name is condensed rather than cut off at the picture's edge.
  context.fillText(signature, text.x, y, text.maxWidth);
}

function drawFooter(context: CanvasRenderingContext2D, { footer }: Layout, fonts: ShareFonts) {
  // Goes before the address because it sets its own alignment, font and colour, which would
  // replace those set below.
  drawWordmark(context, footer.x, footer.baseline, footer.wordmark, fonts);
  context.textAlign = "right";
  context.font = `400 ${footer.address}px ${fonts.mono}`;
  context.fillStyle = brand[500];
  context.fillText(WEB_ADDRESS, footer.end, footer.baseline);
}
