/*
 * Paints each frame of the game from the hunt and a few values of its own. The methods begin,
 * appear, startle, settle and setTime only store what happened; draw then moves the timers on and
 * paints from back to front: room, jars, light, ring, far candles, ghost, near candles, smoke. The
 * hunt is read and never changed here. Before the first begin there is none, and the scene shows a
 * wisp in a full ring of lit candles.
 */
import { createRandom, type Frame } from "@quillfield/game-sdk";
import { drawGhost } from "./ghosts";
import { type Fate, type Hunt, NIGHT_HOURS } from "./hunt";
import { drawRoom, type Place, placesIn } from "./room";
import { type GhostKind, RING_WORDS } from "./texts";

const GHOST_SIZE = 128;
/** Then new ones take their place. */
const JARS = 5;
/** Their angles on the ring, from the back on the left; none hides another. */
const CANDLES = [-158, -118, -62, -22, 34, 72, 108, 146];
const FLAME = "#ffc65c";

/**
 * The point is where the puff rose and does not change: drawSmoke works out its present place from
 * the age in seconds and the sideways drift per second.
 */
interface Smoke extends Place {
  age: number;
  drift: number;
}

export function createScene() {
  const random = createRandom(3);
  let hunt: Hunt | null = null;
  let kind: GhostKind = "wisp";
  let fate: Fate | null = null;
  /** Since the ghost came, or since its fate was settled; in seconds. */
  let since = 0;
  // Follows the share of candles that burn, with some delay, so the light swells and fades instead
  // of jumping.
  let glow = 0;
  /** What is left of the candles, from 1 down to 0. */
  let candlesLeft = 1;
  let smoke: Smoke[] = [];
  /** From 1 down to 0 after each slip. */
  let fright = 0;
  // The candle to put out in the next frame. A slip comes between frames, when the room's size and
  // so the candle's place are not at hand.
  let blown: number | null = null;
  let room: { picture: HTMLCanvasElement; width: number; height: number; hour: number } | null =
    null;

  function drawBackground({ context, width, height }: Frame) {
    const hour = (hunt?.hour ?? 0) % NIGHT_HOURS;
    // The picture is painted again only when the size or the hour has changed. With no room yet,
    // the first comparison already differs, so the others never meet null.
    if (room?.width !== width || room.height !== height || room.hour !== hour) {
      const picture = document.createElement("canvas");
      // The scale is the number of canvas pixels to one unit. The picture is made at full pixel
      // size and painted at that scale, so that it stays sharp when copied.
      const { a: scale } = context.getTransform();
      picture.width = context.canvas.width;
      picture.height = context.canvas.height;
      const paint = picture.getContext("2d") as CanvasRenderingContext2D;
      paint.scale(scale, scale);
      drawRoom(paint, width, height, hour);
      room = { picture, width, height, hour };
    }
    context.drawImage(room.picture, 0, 0, width, height);
  }

  function drawJars({ context, width, height, time }: Frame) {
    const { jar } = placesIn(width, height);
    const last = (hunt?.fates.length ?? 0) - 1;
    for (let slot = 0; slot < JARS; slot++) {
      const { x, y } = jar(slot);
      // The shelf shows five fates at a time. With seven ghosts, last is 6 and the slots start at
      // 6 − 1 = 5, so two jars are in use and three are empty. Before the first ghost the start is
      // 0.
      const index = slot + Math.max(0, last - (last % JARS));
      const held = hunt?.fates[index];
      // For 0.75 s the ghost is still flying in drawGuest, and its jar stays empty so that it is
      // not seen twice. Both times must agree.
      const onItsWay = fate === "caught" && index === last && since < 0.75;
      if (held === "caught" && !onItsWay) {
        context.fillStyle = "#ffc65c40";
        context.beginPath();
        context.arc(x, y, 26, 0, Math.PI * 2);
        context.fill();
        const jarred = hunt?.kinds[index] ?? "wisp";
        drawGhost(context, jarred, {
          x,
          y: y + 3,
          size: jarred === "stilt" ? 20 : 25,
          alpha: 1,
          time: time + slot,
        });
      }
      context.fillStyle = "#ffffff14";
      context.strokeStyle = held === "escaped" ? "#ffffff30" : "#ffffff70";
      context.lineWidth = 1.5;
      context.beginPath();
      // The glass is see-through and goes over the ghost, which puts the ghost inside.
      context.roundRect(x - 17, y - 17, 34, 39, 8);
      context.fill();
      context.stroke();
      context.fillStyle = held === "escaped" ? "#6a5a7c" : "#b98d4e";
      context.fillRect(x - 12, y - 23, 24, 6);
      if (held === "escaped") {
        context.strokeStyle = "#ff8d7a";
        context.beginPath();
        context.moveTo(x - 6, y - 4);
        context.lineTo(x + 6, y + 8);
        context.moveTo(x + 6, y - 4);
        context.lineTo(x - 6, y + 8);
        context.stroke();
      }
    }
  }

  const candleAt = (index: number, { x, y }: Place): Place => {
    // Negative angles lie at the back, as y grows downwards. The radii of 205 and 50 are those of
    // the ring drawn on the floor: 72 degrees gives 63 to the right and 48 to the front.
    const angle = ((CANDLES[index] ?? 0) * Math.PI) / 180;
    return { x: x + Math.cos(angle) * 205, y: y + Math.sin(angle) * 50 };
  };

  function blowOut(index: number, ring: Place) {
    const { x, y } = candleAt(index, ring);
    // Uneven ages and drifts keep the puffs apart when a whole ring goes out at once.
    smoke.push({ x, y: y - 26, age: random() * 0.2, drift: random() * 24 - 12 });
  }

  function drawCandle({ context, time }: Frame, { x, y }: Place, lit: boolean) {
    context.fillStyle = lit ? "#fff1d6" : "#a99bb8";
    context.beginPath();
    context.roundRect(x - 5, y - 22, 10, 24, 2);
    context.fill();
    if (!lit) return;
    // The flame shrinks as time runs out, but only to 0.4 of its size, so a burning candle can
    // still be told from a dark one. The candle's x shifts the flicker, so they do not all move
    // together.
    const flicker = (1 + 0.12 * Math.sin(time * 11 + x)) * (0.4 + 0.6 * candlesLeft);
    context.fillStyle = "#ffc65c38";
    context.beginPath();
    context.arc(x, y - 32, 19 * flicker, 0, Math.PI * 2);
    context.fill();
    context.fillStyle = FLAME;
    context.beginPath();
    context.moveTo(x, y - 32 - 13 * flicker);
    context.quadraticCurveTo(x + 7, y - 30, x, y - 23);
    context.quadraticCurveTo(x - 7, y - 30, x, y - 32 - 13 * flicker);
    context.fill();
  }

  function drawGuest({ context, width, height, time, calm }: Frame) {
    const { ghost, jar, door } = placesIn(width, height);
    const bob = Math.sin(time * 1.8) * 6;
    let [x, y, size, alpha] = [ghost.x, ghost.y + bob, GHOST_SIZE, Math.min(1, since * 2.5)];
    if (!calm) {
      // Both movements are at rest when the fright has run down to 0. The hop is highest half way,
      // at 14.
      x += Math.sin(fright * 22) * fright * 9;
      y -= Math.sin(fright * Math.PI) * 14;
    }
    if (fate) {
      const share = Math.min(1, since / 0.75);
      // Starts and stops gently: a quarter of the time covers 0.16 of the way, and half of it
      // covers 0.5. In calm mode the ghost stays where it is and only fades.
      const eased = calm ? 0 : share * share * (3 - 2 * share);
      // The hunt has already noted this fate, so the last index is the ghost's own and leads to
      // the jar that drawJars keeps free.
      const to =
        fate === "caught"
          ? jar(((hunt?.fates.length ?? 1) - 1) % JARS)
          : { x: door.x, y: door.y - 90 };
      x += (to.x - x) * eased;
      y += (to.y - y) * eased - (calm ? 0 : Math.sin(share * Math.PI) * 40);
      // A caught ghost shrinks to a fifth, 128 × 0.2 = 25.6, close to the 25 of a jarred one, so
      // the change at the end hardly shows.
      size *= fate === "caught" ? 1 - 0.8 * eased : 1 - 0.25 * eased;
      // A caught ghost stays solid until it reaches the jar and then gives way to the one drawn
      // there. An escaping one fades late: half way it still has 0.875.
      alpha = fate === "caught" && !calm ? Number(share < 1) : 1 - share ** 3;
    }
    if (alpha > 0)
      drawGhost(context, kind, {
        x,
        y,
        size,
        alpha,
        time,
        mood: fate === "escaped" ? "laughing" : fright > 0 ? "startled" : "calm",
      });
  }

  function drawSmoke({ context, delta, calm }: Frame) {
    if (calm) smoke = [];
    context.fillStyle = "#cfc4dd";
    for (const puff of smoke) {
      puff.age += delta;
      // The smoke is invisible after about 1.14 s, and the puff is dropped at 1.15 s, so none is
      // cut off while it shows.
      context.globalAlpha = Math.max(0, 0.4 - puff.age * 0.35);
      context.beginPath();
      context.arc(
        puff.x + puff.drift * puff.age,
        puff.y - puff.age * 46,
        4 + puff.age * 9,
        0,
        Math.PI * 2,
      );
      context.fill();
    }
    context.globalAlpha = 1;
    smoke = smoke.filter(({ age }) => age < 1.15);
  }

  return {
    begin(started: Hunt) {
      hunt = started;
      candlesLeft = 1;
      smoke = [];
    },
    appear(next: GhostKind) {
      [kind, fate, since] = [next, null, 0];
    },
    /** A slip: the ghost starts, and the candle of that word goes out. */
    startle(word: number) {
      [fright, blown] = [1, word];
    },
    settle(settled: Fate) {
      [fate, since] = [settled, 0];
    },

    setTime(left: number) {
      candlesLeft = left;
    },

    draw(frame: Frame) {
      const { context, width, height, delta } = frame;
      since += delta;
      const { ring } = placesIn(width, height);
      fright = Math.max(0, fright - delta / 0.4);
      const burns = (index: number) => (hunt ? hunt.ring.candles[index] === true : true);
      const indices = Array.from({ length: RING_WORDS }, (_, index) => index);
      const burning = indices.filter(burns);
      // An escape darkens the ring on screen only; the hunt's own candles keep their marks until
      // the next ring.
      const lit = fate === "escaped" ? [] : burning;
      // settle sets the timer to 0 and this frame has added its delta, so the test holds just for
      // the first frame after an escape, and each candle smokes once.
      if (fate === "escaped" && since <= delta) for (const index of burning) blowOut(index, ring);
      if (blown !== null) blowOut(blown, ring);
      blown = null;

      drawBackground(frame);
      drawJars(frame);
      // Covers a part of the gap in each frame, a tenth at 0.02 s. The cap of 1 keeps a long frame
      // from shooting past the goal.
      glow += (lit.length / RING_WORDS - glow) * Math.min(1, delta * 5);
      const light = context.createRadialGradient(
        ring.x,
        ring.y - 30,
        20,
        ring.x,
        ring.y - 30,
        270 + glow * 170,
      );
      light.addColorStop(0, `rgb(255 190 90 / ${0.1 + glow * 0.24 * (0.5 + candlesLeft / 2)})`);
      light.addColorStop(1, "rgb(255 190 90 / 0%)");
      context.fillStyle = light;
      context.fillRect(0, 0, width, height);

      context.strokeStyle = "#e9dff530";
      context.lineWidth = 3;
      context.beginPath();
      context.ellipse(ring.x, ring.y, 205, 50, 0, 0, Math.PI * 2);
      context.stroke();
      const candles = indices
        .map((index) => ({ place: candleAt(index, ring), isLit: lit.includes(index) }))
        .sort((a, b) => a.place.y - b.place.y);
      const draw = (behind: boolean) => {
        for (const { place, isLit } of candles) {
          // The comparison with ring.y comes first and its answer is matched with behind. The
          // ghost is drawn between the two rounds, so it hides the far candles and stands behind
          // the near ones.
          if (place.y < ring.y === behind) drawCandle(frame, place, isLit);
        }
      };
      draw(true);
      drawGuest(frame);
      draw(false);
      drawSmoke(frame);
    },
  };
}
