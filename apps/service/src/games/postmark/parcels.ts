/*
 * Holds the look of each kind of label and draws parcels and postmarks on a canvas. Both drawing
 * functions keep no state and work from their arguments. `drawParcel` expects the caller to have
 * moved the origin to the middle of the parcel's foot, while `drawPostmark` moves it itself and
 * puts it back.
 */
import type { LabelKind } from "./labels";

export const INK = "#2a2a35";
export const RED = "#c8412f";

interface Look {
  /** What the labels are made of. */
  habit: string;
  paper: string;
  ribbon: string;
}

/**
 * The record covers all of `LabelKind`, so a new kind won't compile without its look. `habit` ends
 * the sentence "New on the belt: …" in the game's note.
 */
export const LOOKS: Readonly<Record<LabelKind, Look>> = {
  house: { habit: "figures", paper: "#d9a968", ribbon: "#b98446" },
  name: { habit: "capitals", paper: "#7fa9c9", ribbon: "#55829f" },
  price: { habit: "prices and measures", paper: "#8dbb8f", ribbon: "#5f9468" },
  code: { habit: "codes", paper: "#c99bb8", ribbon: "#a06d8e" },
  express: { habit: "express mail, everything at once", paper: "#ec9271", ribbon: "#c8412f" },
};

export const PARCEL_HEIGHT = 92;
const FONT_SIZE = 23;
/** The typeface's letters are all as wide. */
const LETTER = FONT_SIZE * 0.6;

/**
 * A `Parcel` of the post fits this shape as it is. Its width is given to `drawParcel` separately,
 * since the post measures in hundredths of the belt.
 */
export interface DrawnParcel {
  text: string;
  kind: LabelKind;
  stamps: number;
  typed: number;
}

/** A parcel around the middle of its foot; `state` says how its next letter stands. */
export function drawParcel(
  context: CanvasRenderingContext2D,
  { text, kind, stamps, typed }: DrawnParcel,
  width: number,
  state: "waiting" | "chosen" | "wrong" | "sent",
) {
  const { paper, ribbon } = LOOKS[kind];
  // The foot is at 0 and y grows downwards, so the top is at -92. Fill, stroke, font and alignment
  // stay changed afterwards.
  const [left, top] = [-width / 2, -PARCEL_HEIGHT];
  context.fillStyle = paper;
  context.beginPath();
  context.roundRect(left, top, width, PARCEL_HEIGHT, 5);
  context.fill();
  context.fillStyle = ribbon;
  context.fillRect(left + 16, top, 9, PARCEL_HEIGHT);
  context.fillRect(left, -13, width, 6);
  context.fillStyle = "#2a2a3514";
  context.fillRect(left, -PARCEL_HEIGHT * 0.12, width, PARCEL_HEIGHT * 0.12);

  // Seven letters take 7 × 13.8 = 96.6, and the plate 118.6: a margin of 11 on either side.
  const plate = text.length * LETTER + 22;
  context.fillStyle = "#fffaf0";
  context.strokeStyle = state === "waiting" || state === "sent" ? "#2a2a3530" : RED;
  context.lineWidth = state === "chosen" || state === "wrong" ? 3 : 1;
  context.beginPath();
  context.roundRect(-plate / 2, top + 34, plate, 40, 4);
  context.fill();
  context.stroke();

  context.font = `600 ${FONT_SIZE}px Mono, monospace`;
  context.textAlign = "left";
  const start = (-text.length * LETTER) / 2;
  // `from` counts letters, not pixels. This holds only for a font with letters 0.6 of its size
  // wide; with another, the typed and untyped parts would drift apart.
  const write = (part: string, from: number, color: string) => {
    context.fillStyle = color;
    context.fillText(part, start + from * LETTER, top + 62);
  };
  write(text.slice(0, typed), 0, "#2a2a3560");
  write(text.slice(typed), typed, INK);
  // Paints over the letter already drawn in ink, so it must come last.
  if (state === "wrong") write(text.charAt(typed), typed, RED);

  // The postage, on a stamp with teeth.
  const [x, y] = [width / 2 - 34, top + 5];
  context.fillStyle = "#fffaf0";
  context.fillRect(x, y, 26, 25);
  context.fillStyle = ribbon;
  context.fillRect(x + 3, y + 3, 20, 19);
  context.fillStyle = "#fff";
  context.font = "800 14px Display, sans-serif";
  context.textAlign = "center";
  context.fillText(String(stamps), x + 13, y + 17.5);
}

/** Two rings and the waves that cancel the stamps. */
export function drawPostmark(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  scale: number,
) {
  context.save();
  context.translate(x, y);
  context.rotate(-0.22);
  // Scaling and turning come after the move, so both happen around (x, y). The line width of 3
  // scales along.
  context.scale(scale, scale);
  context.strokeStyle = RED;
  context.fillStyle = RED;
  context.lineWidth = 3;
  for (const radius of [27, 19]) {
    // Without a new path, `arc` would join the second ring to the first with a straight line.
    context.beginPath();
    context.arc(0, 0, radius, 0, Math.PI * 2);
    context.stroke();
  }
  context.font = "800 12px Display, sans-serif";
  context.textAlign = "center";
  context.fillText("SENT", 0, 4.5);
  for (const line of [-12, -4, 4, 12]) {
    context.beginPath();
    context.moveTo(30, line);
    for (let wave = 0; wave < 3; wave++) {
      // Each round adds a crest and a trough, 20 wide together, so three of them run from x = 30,
      // just outside the outer ring, to 90.
      context.quadraticCurveTo(35 + wave * 20, line - 6, 40 + wave * 20, line);
      context.quadraticCurveTo(45 + wave * 20, line + 6, 50 + wave * 20, line);
    }
    context.stroke();
  }
  context.restore();
}
