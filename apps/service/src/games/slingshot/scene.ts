import { createRandom, type Frame } from "@quillfield/game-sdk";
import { type Flight, type Launch, pullOf } from "./flight";

/** Two tones for each planet; ten worlds share a pair of them. */
const PALETTES = [
  [
    ["#3c93fa", "#2b6fc9"],
    ["#0fa69d", "#0b7d78"],
  ],
  [
    ["#9151b8", "#6d3a90"],
    ["#3c93fa", "#2b6fc9"],
  ],
  [
    ["#e0518f", "#ad376c"],
    ["#9151b8", "#6d3a90"],
  ],
  [
    ["#f2784b", "#bf5530"],
    ["#e0518f", "#ad376c"],
  ],
  [
    ["#eeb72b", "#bd8c15"],
    ["#f2784b", "#bf5530"],
  ],
  [
    ["#73cc80", "#4f9f5c"],
    ["#eeb72b", "#bd8c15"],
  ],
  [
    ["#1dbd8e", "#128f6b"],
    ["#73cc80", "#4f9f5c"],
  ],
  [
    ["#00bdb1", "#018c84"],
    ["#1dbd8e", "#128f6b"],
  ],
] as const;
const GOLD = "#ffd35c";
const RED = "#ff7d6b";

const SPACING = 290;
const TRAIL = 46;

interface Point {
  x: number;
  y: number;
}

interface Star extends Point {
  size: number;
  depth: number;
}

interface Spark extends Point {
  dx: number;
  dy: number;
  age: number;
}

/** What the ship is doing: circling its world, or on a path that takes `length` seconds. */
type Course = { kind: "orbit" } | { kind: "path"; at: number; length: number; launch: Launch };

/** Bands, craters or a cap, in the planet's dark tone. */
function drawGround(
  context: CanvasRenderingContext2D,
  world: number,
  x: number,
  y: number,
  radius: number,
) {
  context.globalAlpha = 0.55;
  if (world % 3 === 0) {
    for (const [top, thick] of [
      [-0.62, 0.2],
      [-0.12, 0.12],
      [0.34, 0.26],
    ] as const) {
      context.fillRect(x - radius, y + top * radius, radius * 2, thick * radius);
    }
  } else if (world % 3 === 1) {
    for (const [left, top, size] of [
      [-0.55, -0.45, 0.2],
      [0.3, -0.62, 0.13],
      [0.1, 0.62, 0.24],
      [-0.6, 0.4, 0.11],
      [0.68, 0.12, 0.16],
    ] as const) {
      context.beginPath();
      context.arc(x + left * radius, y + top * radius, size * radius, 0, Math.PI * 2);
      context.fill();
    }
  } else {
    context.beginPath();
    context.ellipse(
      x - radius * 0.2,
      y - radius * 1.02,
      radius,
      radius * 0.5,
      -0.2,
      0,
      Math.PI * 2,
    );
    context.ellipse(
      x + radius * 0.3,
      y + radius * 1.05,
      radius,
      radius * 0.42,
      -0.2,
      0,
      Math.PI * 2,
    );
    context.fill();
  }
  context.globalAlpha = 1;
}

function radiusOf(world: number) {
  return 46 + ((world * 37) % 5) * 6;
}

export function createScene() {
  const random = createRandom(7);
  const stars: Star[] = Array.from({ length: 130 }, () => ({
    x: random(),
    y: random(),
    size: 0.9 + random() * 1.5,
    depth: 0.04 + random() * 0.22,
  }));
  let flight: Flight | null = null;
  let course: Course = { kind: "orbit" };
  let angle = -Math.PI / 2;
  let thrust = 0;
  let camera = 0;
  let cameraBefore = 0;
  let record = 0;
  let trail: Point[] = [];
  let sparks: Spark[] = [];
  let cheer: (Point & { text: string; age: number; color: string }) | null = null;
  let background: { picture: HTMLCanvasElement; width: number; height: number } | null = null;

  const middle = (height: number) => height * 0.38;
  const placeOf = (world: number, height: number): Point => ({
    x: world * SPACING,
    y: middle(height) + Math.sin(world * 1.9) * Math.min(62, height * 0.09),
  });

  const orbitOf = (world: number, height: number): Point => {
    const { x, y } = placeOf(world, height);
    const distance = radiusOf(world) + 20;
    return { x: x + Math.cos(angle) * distance, y: y + Math.sin(angle) * distance * 0.92 };
  };

  function shipAt(height: number): Point {
    if (course.kind === "orbit") return orbitOf(flight?.world ?? 0, height);
    const { launch, at, length } = course;
    const share = Math.min(1, at / length);
    const start = orbitOf(launch.from, height);
    if (launch.to === launch.from) {
      // Not fast enough: up, and back down again.
      const reach =
        Math.sin(share * Math.PI) * SPACING * 0.5 * Math.min(1, launch.speed / launch.pull);
      return { x: start.x + reach, y: start.y - reach * 0.45 };
    }
    const end = orbitOf(launch.to, height);
    const eased = share < 0.5 ? 2 * share ** 2 : 1 - (2 - 2 * share) ** 2 / 2;
    const lift = Math.sin(eased * Math.PI) * Math.min(120, 50 + 14 * (launch.to - launch.from));
    return {
      x: start.x + (end.x - start.x) * eased,
      y: start.y + (end.y - start.y) * eased - lift,
    };
  }

  function drawBackground({ context, width, height, calm, delta }: Frame) {
    if (background?.width !== width || background.height !== height) {
      const picture = document.createElement("canvas");
      // Soft clouds lose nothing at a quarter of the size.
      picture.width = width / 4;
      picture.height = height / 4;
      const paint = picture.getContext("2d") as CanvasRenderingContext2D;
      paint.fillStyle = "#0c1024";
      paint.fillRect(0, 0, picture.width, picture.height);
      for (const [x, y, reach, color] of [
        [0.18, 0.25, 0.55, "#27408a55"],
        [0.85, 0.15, 0.5, "#6d3a9040"],
        [0.6, 0.75, 0.6, "#0b7d7826"],
      ] as const) {
        const cloud = paint.createRadialGradient(
          x * picture.width,
          y * picture.height,
          0,
          x * picture.width,
          y * picture.height,
          reach * picture.width,
        );
        cloud.addColorStop(0, color);
        cloud.addColorStop(1, `${color.slice(0, 7)}00`);
        paint.fillStyle = cloud;
        paint.fillRect(0, 0, picture.width, picture.height);
      }
      background = { picture, width, height };
    }
    context.drawImage(background.picture, 0, 0, width, height);
    context.strokeStyle = "#cfd9ff";
    context.lineCap = "round";
    const travelled = calm ? 0 : camera;
    // In a jump the stars draw lines.
    const streak = calm || delta === 0 ? 0 : Math.abs(camera - cameraBefore) * 2.5;
    cameraBefore = camera;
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
  }

  function drawWorld({ context, height, time }: Frame, world: number) {
    const { x, y } = placeOf(world, height);
    const radius = radiusOf(world);
    const pair = PALETTES[Math.floor(world / 10) % PALETTES.length]?.[world % 2];
    const [light, dark] = pair ?? ["#3c93fa", "#2b6fc9"];
    const here = world === flight?.world;

    if (here) {
      context.strokeStyle = "#ffffff38";
      context.lineWidth = 1.5;
      context.setLineDash([3, 7]);
      context.lineDashOffset = -time * 6;
      context.beginPath();
      context.ellipse(x, y, radius + 20, (radius + 20) * 0.92, 0, 0, Math.PI * 2);
      context.stroke();
      context.setLineDash([]);
    }
    context.save();
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
    context.fillStyle = light;
    context.fill();
    context.clip();
    context.fillStyle = dark;
    drawGround(context, world, x, y, radius);
    context.fillStyle = "#0a0d2040";
    context.beginPath();
    // The night side: everything outside a disc that lies a little towards the sun.
    context.rect(x - radius, y - radius, radius * 2, radius * 2);
    context.arc(x - radius * 0.32, y - radius * 0.3, radius * 1.12, 0, Math.PI * 2, true);
    context.fill();
    context.restore();
    if (world % 4 === 2) {
      context.strokeStyle = "#ffffff8c";
      context.lineWidth = 4;
      context.beginPath();
      // In front of the planet only.
      context.ellipse(x, y, radius * 1.55, radius * 0.36, -0.25, -0.25, Math.PI + 0.25);
      context.stroke();
    }
    if (!flight) return;
    context.textAlign = "center";
    context.fillStyle = "#ffffff";
    context.font = "800 25px Display, sans-serif";
    context.fillText(flight.groupOf(world).letters, x, y + 8);
    context.fillStyle = here ? GOLD : "#ffffffa0";
    context.font = "600 15px Display, sans-serif";
    context.fillText(`${Math.ceil(pullOf(world))} wpm`, x, y + radius + 46);
    if (record > 0 && world === record) drawFlag(context, x, y - radius);
  }

  function drawFlag(context: CanvasRenderingContext2D, x: number, y: number) {
    context.fillStyle = GOLD;
    context.fillRect(x - 1, y - 30, 2, 30);
    context.beginPath();
    context.moveTo(x + 1, y - 30);
    context.lineTo(x + 20, y - 23);
    context.lineTo(x + 1, y - 16);
    context.fill();
  }

  function drawShip({ context }: Frame, ship: Point) {
    const before = trail.at(-3) ?? ship;
    const heading = Math.atan2(ship.y - before.y, ship.x - before.x);
    const failing = course.kind === "path" && course.launch.to === course.launch.from;
    context.strokeStyle = failing ? RED : GOLD;
    context.lineCap = "butt";
    for (let index = 1; index < trail.length; index++) {
      const from = trail[index - 1] as Point;
      const to = trail[index] as Point;
      const share = index / trail.length;
      context.globalAlpha = share * 0.7;
      context.lineWidth = share * 5;
      context.beginPath();
      context.moveTo(from.x, from.y);
      context.lineTo(to.x, to.y);
      context.stroke();
    }
    context.globalAlpha = 1;
    context.save();
    context.translate(ship.x, ship.y);
    context.rotate(heading);
    context.fillStyle = "#ffffff";
    context.beginPath();
    context.moveTo(17, 0);
    context.lineTo(-11, -10);
    context.lineTo(-6, 0);
    context.lineTo(-11, 10);
    context.fill();
    context.restore();
  }

  function drawSparks({ context, delta }: Frame) {
    context.fillStyle = GOLD;
    for (const spark of sparks) {
      spark.age += delta;
      spark.x += spark.dx * delta;
      spark.y += spark.dy * delta;
      context.globalAlpha = Math.max(0, 1 - spark.age / 0.7);
      context.beginPath();
      context.arc(spark.x, spark.y, 2.4, 0, Math.PI * 2);
      context.fill();
    }
    sparks = sparks.filter(({ age }) => age < 0.7);
    if (cheer) {
      cheer.age += delta;
      context.globalAlpha = Math.min(1, Math.max(0, 2.4 - cheer.age * 1.6));
      context.fillStyle = cheer.color;
      context.font = "800 24px Display, sans-serif";
      context.textAlign = "center";
      context.fillText(cheer.text, cheer.x, cheer.y - 16 * Math.min(1, cheer.age * 2));
      if (cheer.age > 1.5) cheer = null;
    }
    context.globalAlpha = 1;
  }

  function arrive(launch: Launch, height: number, calm: boolean) {
    course = { kind: "orbit" };
    const { x, y } = placeOf(launch.to, height);
    const above = { x, y: y - radiusOf(launch.to) - 44, age: 0 };
    cheer =
      launch.to > launch.from
        ? { ...above, text: `${Math.round(launch.speed)} wpm`, color: GOLD }
        : { ...above, text: `${Math.round(launch.speed)} wpm, too slow`, color: RED };
    if (calm || launch.to === launch.from) return;
    for (let index = 0; index < 6 + launch.stars * 5; index++) {
      const direction = random() * Math.PI * 2;
      const speed = 40 + random() * 110;
      const { x: left, y: top } = orbitOf(launch.to, height);
      sparks.push({
        x: left,
        y: top,
        age: random() * 0.2,
        dx: Math.cos(direction) * speed,
        dy: Math.sin(direction) * speed,
      });
    }
  }

  return {
    begin(started: Flight, farthest: number) {
      flight = started;
      record = farthest;
      course = { kind: "orbit" };
      trail = [];
      cheer = null;
      camera = 0;
    },

    launch(launch: Launch) {
      course = { kind: "path", at: 0, launch, length: 0.7 + 0.08 * (launch.to - launch.from) };
    },

    /** The speed of the phrase under way, as a share of the pull. */
    setThrust(share: number) {
      thrust = share;
    },

    draw(frame: Frame) {
      const { context, width, height, delta, calm } = frame;
      if (course.kind === "path") {
        course.at += delta;
        if (course.at >= course.length) arrive(course.launch, height, calm);
      } else {
        angle += delta * (1.1 + 4.5 * Math.min(1.6, thrust));
      }
      const ship = shipAt(height);
      trail.push(ship);
      if (trail.length > TRAIL) trail.shift();

      // The next worlds matter more than the last ones.
      const wanted =
        (course.kind === "path" ? ship.x : (flight?.world ?? 0) * SPACING) - width * 0.3;
      camera += (wanted - camera) * Math.min(1, delta * (course.kind === "path" ? 9 : 5));

      drawBackground(frame);
      context.save();
      context.translate(-camera, 0);
      const first = Math.max(0, Math.floor((camera - SPACING) / SPACING));
      const last = Math.ceil((camera + width + SPACING) / SPACING);
      for (let world = first; world <= last; world++) drawWorld(frame, world);
      drawShip(frame, ship);
      drawSparks(frame);
      context.restore();
    },
  };
}
