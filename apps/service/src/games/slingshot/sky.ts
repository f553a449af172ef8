import { createRandom, type Frame } from "@quillfield/game-sdk";

/** Coloured clouds: their place and reach as shares of the sky. */
const CLOUDS = [
  { x: 0.18, y: 0.25, reach: 0.55, color: "#27408a", strength: "55" },
  { x: 0.85, y: 0.15, reach: 0.5, color: "#6d3a90", strength: "40" },
  { x: 0.6, y: 0.75, reach: 0.6, color: "#0b7d78", strength: "26" },
];

function paintClouds(width: number, height: number): HTMLCanvasElement {
  const picture = document.createElement("canvas");
  // Soft clouds lose nothing at a quarter of the size.
  [picture.width, picture.height] = [width / 4, height / 4];
  const context = picture.getContext("2d") as CanvasRenderingContext2D;
  context.scale(picture.width, picture.height);
  context.fillStyle = "#0c1024";
  context.fillRect(0, 0, 1, 1);
  for (const { x, y, reach, color, strength } of CLOUDS) {
    const cloud = context.createRadialGradient(x, y, 0, x, y, reach);
    cloud.addColorStop(0, color + strength);
    cloud.addColorStop(1, `${color}00`);
    context.fillStyle = cloud;
    context.fillRect(0, 0, 1, 1);
  }
  return picture;
}

/** Clouds, and stars that stay behind as the camera moves. */
export function createSky() {
  const random = createRandom(7);
  const stars = Array.from({ length: 130 }, () => ({
    x: random(),
    y: random(),
    size: 0.9 + random() * 1.5,
    depth: 0.04 + random() * 0.22,
  }));
  let clouds: { picture: HTMLCanvasElement; width: number; height: number } | null = null;
  let cameraBefore = 0;

  return ({ context, width, height, calm }: Frame, camera: number) => {
    if (clouds?.width !== width || clouds.height !== height) {
      clouds = { picture: paintClouds(width, height), width, height };
    }
    context.drawImage(clouds.picture, 0, 0, width, height);

    const travelled = calm ? 0 : camera;
    // In a jump the stars draw lines.
    const streak = calm ? 0 : Math.abs(camera - cameraBefore) * 2.5;
    cameraBefore = camera;
    context.strokeStyle = "#cfd9ff";
    context.lineCap = "round";
    for (const { x, y, size, depth } of stars) {
      const left = (((x * width - travelled * depth) % width) + width) % width;
      context.globalAlpha = 0.25 + depth * 2.6;
      context.lineWidth = size;
      context.beginPath();
      context.moveTo(left, y * height);
      // A line without any length has no ends to round either.
      context.lineTo(left + streak * depth + 0.01, y * height);
      context.stroke();
    }
    context.globalAlpha = 1;
  };
}
