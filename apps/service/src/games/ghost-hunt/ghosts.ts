/*
 * Draws the ghosts on a canvas from plain shapes. drawGhost takes colour and proportions from
 * LOOKS and paints one to three copies, each a body with swaying folds and, on most, eyes and a
 * mouth in ink. These helpers work around the origin and rely on the translation and colours that
 * drawGhost has just set, while the crier's hat is placed in the caller's coordinates afterwards.
 * Nothing is remembered between calls: all movement comes from the time passed in.
 */
import type { GhostKind } from "./texts";

interface Look {
  name: string;
  /** What its words are made of. */
  habit: string;
  color: string;
  /** Against an ordinary ghost. */
  width: number;
  height: number;
}

export const LOOKS: Readonly<Record<GhostKind, Look>> = {
  wisp: { name: "Wisp", habit: "plain words", color: "#bfe8e2", width: 0.9, height: 0.9 },
  echo: { name: "Echo", habit: "doubled letters", color: "#a6e3ae", width: 1, height: 1 },
  twin: {
    name: "Twins",
    habit: "words that look alike",
    color: "#a9cbff",
    width: 0.8,
    height: 0.95,
  },
  stilt: { name: "Stilt", habit: "long words", color: "#d3b3ea", width: 0.74, height: 1.5 },
  crier: {
    name: "Crier",
    habit: "capitals and signs",
    color: "#ffc3a3",
    width: 1.12,
    height: 1.05,
  },
  hush: { name: "Hush", habit: "words that vanish", color: "#c3cbe0", width: 1, height: 1 },
};

type Mood = "calm" | "startled" | "laughing";

const INK = "#1a1730";

/**
 * One curve runs from the left end of the hem over the head to the right end, and the folds lead
 * back to the start, which closes the shape. The curve stops short of its control points: the top
 * of the head is at 0.25 × 0.44 − 0.75 × 0.72 = −0.43 of the height.
 */
function body(context: CanvasRenderingContext2D, width: number, height: number, time: number) {
  const half = width / 2;
  const hem = height * 0.44;
  const fold = width / 7;
  context.beginPath();
  context.moveTo(-half, hem);
  context.bezierCurveTo(-half, -height * 0.72, half, -height * 0.72, half, hem);
  // The hem hangs in folds, which sway.
  for (let index = 0; index < 7; index++) {
    const right = half - index * fold;
    const sway = 1 + 0.25 * Math.sin(time * 3 + index);
    // Even folds hang down and odd ones arch up. The sway stays between 0.75 and 1.25, so a fold
    // never turns over.
    const depth = height * (index % 2 === 0 ? 0.15 : -0.1) * sway;
    context.quadraticCurveTo(right - fold / 2, hem + depth, right - fold, hem);
  }
  context.fill();
}

function eyes(context: CanvasRenderingContext2D, kind: GhostKind, size: number, time: number) {
  // With time in seconds, the sine is this high for about 0.4 s in every 7, and the eyes are then
  // squeezed to 15% of their height.
  const blink = Math.sin(time * 0.9) > 0.985 ? 0.15 : 1;
  const apart = kind === "stilt" ? 0.12 : 0.17;
  for (const side of [-1, 1]) {
    context.beginPath();
    // The hush has closed eyes: the arc passes through its lowest point, as y grows downwards, and
    // does not blink.
    if (kind === "hush") {
      context.lineWidth = size * 0.035;
      context.arc(side * size * apart, -size * 0.14, size * 0.07, 0.15 * Math.PI, 0.85 * Math.PI);
      context.stroke();
    } else {
      context.ellipse(
        side * size * apart,
        -size * 0.12,
        size * 0.06,
        size * 0.09 * blink,
        0,
        0,
        Math.PI * 2,
      );
      context.fill();
    }
  }
}

function mouth(context: CanvasRenderingContext2D, kind: GhostKind, size: number, mood: Mood) {
  context.beginPath();
  // The order decides: laughing beats everything, even the crier's open mouth. A hush opens its
  // mouth only when startled or laughing; when calm it has none.
  if (mood === "laughing") {
    context.arc(0, size * 0.06, size * 0.15, 0, Math.PI);
    context.fill();
  } else if (kind === "crier" || mood === "startled") {
    context.ellipse(0, size * 0.15, size * 0.12, size * 0.16, 0, 0, Math.PI * 2);
    context.fill();
  } else if (kind !== "hush") {
    context.ellipse(0, size * 0.08, size * 0.035, size * 0.045, 0, 0, Math.PI * 2);
    context.fill();
  }
}

/** A ghost around the point given; `size` is the height of an ordinary one. */
export function drawGhost(
  context: CanvasRenderingContext2D,
  kind: GhostKind,
  at: { x: number; y: number; size: number; alpha: number; time: number; mood?: Mood },
) {
  const { x, y, size, alpha, time, mood = "calm" } = at;
  const { color, width, height } = LOOKS[kind];
  // Saving and restoring keep the shift, opacity and colours of one copy from leaking into the
  // next. Adding dx to the body's time puts the folds of the copies out of step.
  const one = (dx: number, dy: number, strength: number, face = true) => {
    context.save();
    context.translate(x + dx, y + dy);
    context.globalAlpha = alpha * strength;
    context.fillStyle = color;
    body(context, size * 0.78 * width, size * height, time + dx);
    if (face) {
      context.fillStyle = INK;
      context.strokeStyle = INK;
      // Tall ones carry their face high.
      context.translate(0, -size * (height - 1) * 0.36);
      eyes(context, kind, size, time);
      mouth(context, kind, size, mood);
    }
    context.restore();
  };
  const sway = Math.sin(time * 1.6) * size * 0.04;
  // The faint, faceless echoes come first, so that the solid ghost covers them where they overlap.
  if (kind === "echo") {
    one(size * 0.36 + sway, -size * 0.05, 0.22, false);
    one(size * 0.18 + sway / 2, -size * 0.025, 0.4, false);
    one(0, 0, 0.95);
  } else if (kind === "twin") {
    one(-size * 0.36, sway, 0.92);
    one(size * 0.36, -sway, 0.92);
  } else {
    one(0, 0, kind === "hush" ? 0.6 : 0.94);
  }
  if (kind === "crier") drawHat(context, x, y - size * 0.46, size, alpha);
}

function drawHat(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  size: number,
  alpha: number,
) {
  context.globalAlpha = alpha;
  context.fillStyle = INK;
  context.beginPath();
  // Brim and crown share one path and one fill, so their overlap does not show darker while the
  // ghost is half faded.
  context.roundRect(x - size * 0.27, y - size * 0.02, size * 0.54, size * 0.07, size * 0.03);
  context.roundRect(x - size * 0.16, y - size * 0.3, size * 0.32, size * 0.3, size * 0.03);
  context.fill();
  context.fillStyle = "#e0518f";
  context.fillRect(x - size * 0.16, y - size * 0.08, size * 0.32, size * 0.05);
  context.globalAlpha = 1;
}
