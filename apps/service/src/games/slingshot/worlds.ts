export const GOLD = "#ffd35c";
export const SPACING = 290;
/** How far above its ground a ship circles a world. */
const ORBIT = 20;
const ORBIT_FLATNESS = 0.92;

export interface Point {
  x: number;
  y: number;
}

/** A light and a dark tone for each kind of ground. Every ten worlds one goes and a new one comes. */
const TONES = [
  ["#0fa69d", "#0b7d78"],
  ["#3c93fa", "#2b6fc9"],
  ["#9151b8", "#6d3a90"],
  ["#e0518f", "#ad376c"],
  ["#f2784b", "#bf5530"],
  ["#eeb72b", "#bd8c15"],
  ["#73cc80", "#4f9f5c"],
  ["#1dbd8e", "#128f6b"],
] as const;

const BANDS = [
  [-0.62, 0.2],
  [-0.12, 0.12],
  [0.34, 0.26],
] as const;
const CRATERS = [
  [-0.55, -0.45, 0.2],
  [0.3, -0.62, 0.13],
  [0.1, 0.62, 0.24],
  [-0.6, 0.4, 0.11],
  [0.68, 0.12, 0.16],
] as const;
const CAPS = [
  [-0.2, -1.02, 0.5],
  [0.3, 1.05, 0.42],
] as const;

export const radiusOf = (world: number) => 46 + ((world * 37) % 5) * 6;

export const placeOf = (world: number, height: number): Point => ({
  x: world * SPACING,
  y: height * 0.38 + Math.sin(world * 1.9) * Math.min(62, height * 0.09),
});

export function orbitOf(world: number, height: number, angle: number): Point {
  const { x, y } = placeOf(world, height);
  const distance = radiusOf(world) + ORBIT;
  return {
    x: x + Math.cos(angle) * distance,
    y: y + Math.sin(angle) * distance * ORBIT_FLATNESS,
  };
}

/** Each kind of ground in shares of the world's radius. */
function drawGround(context: CanvasRenderingContext2D, world: number) {
  const disc = (x: number, y: number, width: number, height = width) => {
    context.beginPath();
    context.ellipse(x, y, width, height, 0, 0, Math.PI * 2);
    context.fill();
  };
  if (world % 3 === 0) for (const [top, thick] of BANDS) context.fillRect(-1, top, 2, thick);
  else if (world % 3 === 1) for (const [x, y, size] of CRATERS) disc(x, y, size);
  else for (const [x, y, size] of CAPS) disc(x, y, 1, size);
}

/** A world with its letters, its pull below it, and a flag on the farthest one ever reached. */
export function drawWorld(
  context: CanvasRenderingContext2D,
  world: number,
  at: Point,
  texts: { letters: string; pull: string; isHere: boolean; hasFlag: boolean } | null,
) {
  const radius = radiusOf(world);
  const [light, dark] =
    TONES[(Math.floor(world / 10) + 1 - (world % 2)) % TONES.length] ?? TONES[0];
  context.save();
  context.translate(at.x, at.y);

  context.save();
  context.scale(radius, radius);
  context.beginPath();
  context.arc(0, 0, 1, 0, Math.PI * 2);
  context.fillStyle = light;
  context.fill();
  context.clip();
  context.fillStyle = dark;
  context.globalAlpha = 0.55;
  drawGround(context, world);
  context.globalAlpha = 1;
  context.fillStyle = "#0a0d2040";
  context.beginPath();
  // The night side: everything outside a disc that lies a little towards the sun.
  context.rect(-1, -1, 2, 2);
  context.arc(-0.32, -0.3, 1.12, 0, Math.PI * 2, true);
  context.fill();
  context.restore();

  if (world % 4 === 2) {
    context.strokeStyle = "#ffffff8c";
    context.lineWidth = 4;
    context.beginPath();
    // In front of the planet only.
    context.ellipse(0, 0, radius * 1.55, radius * 0.36, -0.25, -0.25, Math.PI + 0.25);
    context.stroke();
  }
  if (texts) {
    context.textAlign = "center";
    context.font = "800 25px Display, sans-serif";
    // On a plate: no ground is dark enough everywhere.
    const width = context.measureText(texts.letters).width + 26;
    context.fillStyle = "#0c1024d9";
    context.beginPath();
    context.roundRect(-width / 2, -18, width, 36, 18);
    context.fill();
    context.fillStyle = "#fff";
    context.fillText(texts.letters, 0, 8);
    context.fillStyle = texts.isHere ? GOLD : "#ffffffa0";
    context.font = "600 15px Display, sans-serif";
    // Stars pass behind it, not through it.
    context.strokeStyle = "#0c1024";
    context.lineWidth = 7;
    context.lineJoin = "round";
    context.strokeText(texts.pull, 0, radius + 46);
    context.fillText(texts.pull, 0, radius + 46);
    if (texts.hasFlag) drawFlag(context, -radius);
  }
  context.restore();
}

function drawFlag(context: CanvasRenderingContext2D, top: number) {
  context.fillStyle = GOLD;
  context.fillRect(-1, top - 30, 2, 30);
  context.beginPath();
  context.moveTo(1, top - 30);
  context.lineTo(20, top - 23);
  context.lineTo(1, top - 16);
  context.fill();
}

export function drawOrbit(
  context: CanvasRenderingContext2D,
  world: number,
  { x, y }: Point,
  time: number,
) {
  const distance = radiusOf(world) + ORBIT;
  context.strokeStyle = "#ffffff38";
  context.lineWidth = 1.5;
  context.setLineDash([3, 7]);
  context.lineDashOffset = -time * 6;
  context.beginPath();
  context.ellipse(x, y, distance, distance * ORBIT_FLATNESS, 0, 0, Math.PI * 2);
  context.stroke();
  context.setLineDash([]);
}
