/*
 * Draws the flight and animates what the rules have already decided. Every frame first moves the
 * ship, its trail and the camera, and then paints sky, worlds, ship, sparks and text in that
 * order, each over the one before. A launch becomes a path that takes the ship out of its orbit
 * until its time is up, when the arrival leaves a text and perhaps sparks. The world comes
 * straight from the flight, so it can be ahead of the ship on screen.
 */
import { createRandom, type Frame } from "@quillfield/game-sdk";
import { type Flight, type Launch, pullOf } from "./flight";
import { createSky } from "./sky";
import {
  drawOrbit,
  drawWorld,
  GOLD,
  orbitOf,
  type Point,
  placeOf,
  radiusOf,
  SPACING,
} from "./worlds";

const RED = "#ff7d6b";
/**
 * Counted in frames, not seconds: about three quarters of a second at 60 frames per second.
 */
const TRAIL = 46;

interface Spark extends Point {
  dx: number;
  dy: number;
  age: number;
}

/** A launch on its way, for `length` seconds; a fast typist can end one before it has arrived. */
interface Path {
  launch: Launch;
  start: Point;
  at: number;
  length: number;
}

export function createScene() {
  const random = createRandom(9);
  const drawSky = createSky();
  let flight: Flight | null = null;
  let path: Path | null = null;
  let ship: Point = { x: 0, y: 0 };
  let angle = -Math.PI / 2;
  let thrust = 0;
  // The x of the left edge of the view, in the same units as the places of the worlds.
  let camera = 0;
  let record = 0;
  let trail: Point[] = [];
  let sparks: Spark[] = [];
  let cheer: (Point & { text: string; age: number; color: string }) | null = null;

  // Follows the path if there is one, and otherwise the orbit of the flight's current world.
  function shipAt(height: number): Point {
    if (!path) return orbitOf(flight?.world ?? 0, height, angle);
    const { launch, start, at, length } = path;
    const { from, to, speed, pull } = launch;
    const share = Math.min(1, at / length);
    if (to === from) {
      // Not fast enough: up, and back down again.
      const reach = Math.sin(share * Math.PI) * SPACING * 0.5 * Math.min(1, speed / pull);
      return { x: start.x + reach, y: start.y - reach * 0.45 };
    }
    // The angle stands still during a path, so this end is the very point where the orbit goes on.
    const end = orbitOf(to, height, angle);
    // Slow at both ends: a quarter of the time covers 0.125 of the way, three quarters cover
    // 0.875.
    const eased = share < 0.5 ? 2 * share ** 2 : 1 - (2 - 2 * share) ** 2 / 2;
    // One world lifts the arc by 64, five by the full 120.
    const lift = Math.sin(eased * Math.PI) * Math.min(120, 50 + 14 * (to - from));
    return {
      x: start.x + (end.x - start.x) * eased,
      y: start.y + (end.y - start.y) * eased - lift,
    };
  }

  function move({ width, height, delta, calm }: Frame) {
    if (path) {
      // In calm mode the whole path passes within one frame.
      path.at += calm ? path.length : delta;
      if (path.at >= path.length) arrive(path.launch, height, calm);
    } else if (!calm) {
      // From 1.1 radians per second at rest to 5.6 at exactly the pull, and no more than 8.3
      // however fast the typing.
      angle += delta * (1.1 + 4.5 * Math.min(1.6, thrust));
    }
    ship = shipAt(height);
    trail = calm ? [] : [...trail, ship].slice(-TRAIL);

    // The next worlds matter more than the last ones.
    const wanted = (path ? ship.x : (flight?.world ?? 0) * SPACING) - width * 0.3;
    // Closes a share of the gap, at 60 frames per second 0.15 in flight and about 0.08 in orbit.
    // The limit of 1 keeps a long frame from overshooting.
    camera += (wanted - camera) * (calm ? 1 : Math.min(1, delta * (path ? 9 : 5)));
  }

  // Runs only for a path that lasted its full time; one replaced by the next launch leaves neither
  // text nor sparks.
  function arrive({ from, to, speed }: Launch, height: number, calm: boolean) {
    path = null;
    const isAway = to > from;
    const { x, y } = placeOf(to, height);
    const text = `${Math.round(speed)} wpm`;
    cheer = {
      x,
      y: y - radiusOf(to) - 44,
      age: 0,
      text: isAway ? text : `${text}, too slow`,
      color: isAway ? GOLD : RED,
    };
    if (calm || !isAway) return;
    const place = orbitOf(to, height, angle);
    for (let index = 0; index < 20; index++) {
      const direction = random() * Math.PI * 2;
      const pace = 40 + random() * 110;
      const [dx, dy] = [Math.cos(direction) * pace, Math.sin(direction) * pace];
      // Unequal starting ages let the sparks go out one by one.
      sparks.push({ ...place, dx, dy, age: random() * 0.2 });
    }
  }

  function drawWorlds({ context, width, height, time }: Frame) {
    // One world more on either side, since a disc reaches beyond its centre. With the camera at
    // 870 and a width of 1200 this draws worlds 2 to 9.
    const first = Math.max(0, Math.floor(camera / SPACING) - 1);
    const last = Math.ceil((camera + width) / SPACING) + 1;
    for (let world = first; world <= last; world++) {
      const place = placeOf(world, height);
      const isHere = world === flight?.world;
      if (isHere) drawOrbit(context, world, place, time);
      const texts = flight && {
        letters: flight.groupOf(world).letters,
        pull: `${Math.ceil(pullOf(world))} wpm`,
        isHere,
        hasFlag: record > 0 && world === record,
      };
      drawWorld(context, world, place, texts);
    }
  }

  function drawShip({ context }: Frame) {
    context.strokeStyle = path && path.launch.to === path.launch.from ? RED : GOLD;
    context.lineCap = "butt";
    for (let index = 1; index < trail.length; index++) {
      const from = trail[index - 1] ?? ship;
      const to = trail[index] ?? ship;
      const share = index / trail.length;
      context.globalAlpha = share * 0.7;
      context.lineWidth = share * 5;
      context.beginPath();
      context.moveTo(from.x, from.y);
      context.lineTo(to.x, to.y);
      context.stroke();
    }
    context.globalAlpha = 1;
    // The nose points along the way from two frames ago. Without a trail, as in calm mode, both
    // points are equal, the angle is 0 and the ship points right.
    const before = trail.at(-3) ?? ship;
    context.save();
    context.translate(ship.x, ship.y);
    context.rotate(Math.atan2(ship.y - before.y, ship.x - before.x));
    context.fillStyle = "#fff";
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
    context.globalAlpha = 1;
  }

  function drawCheer({ context, delta, calm }: Frame) {
    if (!cheer) return;
    const { x, y, text, color, age } = cheer;
    // Full strength until 0.875 seconds, then fading to nothing at 1.5, when the text is dropped.
    context.globalAlpha = Math.min(1, Math.max(0, 2.4 - age * 1.6));
    context.fillStyle = color;
    context.font = "800 24px Display, sans-serif";
    context.textAlign = "center";
    context.fillText(text, x, y - 16 * (calm ? 1 : Math.min(1, age * 2)));
    context.globalAlpha = 1;
    cheer.age += delta;
    if (cheer.age > 1.5) cheer = null;
  }

  return {
    begin(started: Flight, farthest: number) {
      flight = started;
      record = farthest;
      // The scene outlives a run, so a path or text left from the last one must not show up in the
      // new one.
      [path, cheer, trail, camera] = [null, null, [], 0];
    },

    launch(launch: Launch) {
      // Starts wherever the ship is now, even halfway along another path. A failed launch takes
      // 0.7 seconds, one world 0.78 and five worlds 1.1.
      path = { launch, start: ship, at: 0, length: 0.7 + 0.08 * (launch.to - launch.from) };
    },

    /** The speed of the phrase under way, as a share of the pull. */
    setThrust(share: number) {
      thrust = share;
    },

    draw(frame: Frame) {
      const { context } = frame;
      move(frame);
      // The sky is painted before the shift below because it works out its own, slower movement
      // from the camera.
      drawSky(frame, camera);
      context.save();
      context.translate(-camera, 0);
      drawWorlds(frame);
      drawShip(frame);
      drawSparks(frame);
      drawCheer(frame);
      context.restore();
    },
  };
}
