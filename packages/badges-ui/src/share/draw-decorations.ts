/*
 * Draws the shapes that share images are decorated with: a pattern of key outlines and the
 * wordmark. Both build on the rounded rectangle, which only lays the path and leaves stroking or
 * filling to its caller. The pattern puts the context's state back afterwards, while the wordmark
 * leaves its own settings behind.
 */
import { brand, signal } from "@quillfield/design-system";
import { INK } from "../art/tones";
import type { ShareFonts } from "./share-fonts";

/** Starts a path of its own: what is stroked or filled next is this shape alone. */
export function roundedRectangle(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
): void {
  context.beginPath();
  context.roundRect(x, y, width, height, radius);
}

/** Rows of key caps, every other one moved by half a key, from the picture's corner on. */
export function drawKeys(
  context: CanvasRenderingContext2D,
  panelWidth: number,
  panelHeight: number,
  cell: number,
  gap: number,
  color: string,
): void {
  const step = cell + gap;
  // A clip can only shrink, so restoring the saved state is the way to lift it again; without
  // that, later drawing would be cut off at the panel.
  context.save();
  context.beginPath();
  context.rect(0, 0, panelWidth, panelHeight);
  context.clip();
  context.strokeStyle = color;
  context.lineWidth = 1.5;
  for (let row = 0, y = -10; y < panelHeight; row++, y += step) {
    // With a cell of 56 and a gap of 10, even rows start at -20 and odd ones at 8. No key is
    // missing there: the one before would end at -2, outside the picture.
    for (let x = -20 + (row % 2) * (cell / 2); x < panelWidth; x += step) {
      roundedRectangle(context, x, y, cell, cell, cell / 4);
      context.stroke();
    }
  }
  context.restore();
}

export function drawWordmark(
  context: CanvasRenderingContext2D,
  x: number,
  baseline: number,
  size: number,
  fonts: ShareFonts,
): void {
  // Sets the square a little below the baseline: at size 30 it reaches from 24.6 above to 5.4
  // below.
  const top = baseline - 0.82 * size;
  context.fillStyle = brand[500];
  roundedRectangle(context, x, top, size, size, size / 4);
  context.fill();

  context.strokeStyle = signal.slateDark;
  context.lineWidth = 0.11 * size;
  context.lineCap = "round";
  context.lineJoin = "round";
  context.beginPath();
  // The end angle of 7 is more than a full turn of about 6.28, which closes the ellipse.
  context.ellipse(x + 0.505 * size, top + 0.48 * size, 0.165 * size, 0.21 * size, 0, 0, 7);
  // Without this move, a line would join the ellipse's end to the short stroke.
  context.moveTo(x + 0.54 * size, top + 0.6 * size);
  context.lineTo(x + 0.67 * size, top + 0.73 * size);
  context.stroke();

  context.fillStyle = INK;
  context.textAlign = "left";
  context.font = `600 ${Math.round(0.85 * size)}px ${fonts.sans}`;
  context.fillText("Quillfield", x + 1.45 * size, baseline);
}
