/*
 * Paints one post and animates what has already been settled elsewhere. `begin` swaps in a new
 * post, `send` and `drop` put a parcel into `moving`, and everything else happens in `draw`, whose
 * painters share the variables of `createScene`. A thrown parcel ages in `drawMoving` until its
 * colour joins `load`; a full `load` becomes `leaving`, which `drawTrains` rolls out from the next
 * frame on. Ages grow by the frame's `delta`, so nothing moves on unless `draw` is called.
 */
import { createRandom, type Frame } from "@quillfield/game-sdk";
import { drawParcel, drawPostmark, LOOKS, PARCEL_HEIGHT } from "./parcels";
import { createPost, type Parcel, type Post, TRAIN_LOAD } from "./post";
import { drawStation, drawTrain, placesIn, slotAt } from "./station";

/** In seconds: the postmark comes down, then the parcel is thrown onto the train. */
const MARK = 0.22;
/**
 * Counted from the end of `MARK`, so a thrown parcel stays in `moving` for 0.22 + 0.55 = 0.77
 * seconds.
 */
const THROW = 0.55;
const FALL = 0.7;
/** How long a train takes to leave, and the next one to come. */
const CHANGE = 1.5;

interface Moving {
  parcel: Parcel;
  age: number;
  /** Its place on the train, or none for one that falls. */
  slot: number | null;
}

interface Puff {
  x: number;
  y: number;
  age: number;
}

export function createScene() {
  const random = createRandom(4);
  /** Behind the title stands a day that nobody works on. */
  let post = createPost(random, new Map());
  let moving: Moving[] = [];
  let load: string[] = [];
  /** Of the train that leaves, and for how long it has been leaving. */
  let leaving: { load: string[]; age: number } | null = null;
  let smoke: Puff[] = [];
  let sincePuff = 0;
  let belt = 0;
  let station: { picture: HTMLCanvasElement; width: number; height: number; train: number } | null =
    null;

  function drawBackground({ context, width, height }: Frame) {
    const train = post.train();
    // With no picture yet, `station?.width` is undefined and differs from any width, so the later
    // comparisons never touch null.
    if (station?.width !== width || station.height !== height || station.train !== train) {
      const picture = document.createElement("canvas");
      // The picture is made in the canvas's own pixels and painted at the same scale, so that
      // copying it at `width` by `height` doesn't blur it on dense screens.
      const { a: scale } = context.getTransform();
      [picture.width, picture.height] = [context.canvas.width, context.canvas.height];
      const paint = picture.getContext("2d") as CanvasRenderingContext2D;
      paint.scale(scale, scale);
      drawStation(paint, width, height, train);
      station = { picture, width, height, train };
    }
    context.drawImage(station.picture, 0, 0, width, height);
  }

  function drawTrains({ context, width, height, delta, calm }: Frame) {
    const { rails, train } = placesIn(width, height);
    // Half the width plus 260 takes the train out of sight on either side, as it reaches 174
    // behind its middle and 180 before it.
    const away = width / 2 + 260;
    let at = train;
    if (calm) leaving = null;
    if (leaving) {
      leaving.age += delta;
      // The first half of `CHANGE` belongs to the old train, which gathers speed, the second to
      // the new one, which slows down. At a width of 800, `away` is 660: a share of 0.25 puts the
      // old train at 400 + 165, and 0.75 puts the new one at 400 - 165.
      const share = Math.min(1, leaving.age / CHANGE);
      const gone = train + away * Math.min(1, share * 2) ** 2;
      // Distance divided by 11, the radius of the large wheels, is the angle at which they roll
      // without sliding.
      drawTrain(context, gone, rails, leaving.load, gone / 11);
      at = train - away * (1 - Math.max(0, share * 2 - 1)) ** 2;
      // By now the new train stands exactly at `train`, so the next frame goes on without a jump.
      if (share === 1) leaving = null;
      // Tripling `delta` brings a puff about every 0.18 seconds instead of every 0.55.
      puff(gone + 164, rails, delta * 3);
    } else if (!calm) puff(at + 164, rails, delta);
    drawTrain(context, at, rails, load, at / 11);

    for (const each of smoke) {
      each.age += delta;
      context.fillStyle = `rgb(255 255 255 / ${Math.max(0, 0.6 - each.age * 0.35)})`;
      context.beginPath();
      context.arc(each.x - each.age * 16, each.y - each.age * 22, 5 + each.age * 9, 0, Math.PI * 2);
      context.fill();
    }
    // The opacity 0.6 - 0.35 * 1.7 is about 0.005 here, so a puff is dropped just as it becomes
    // invisible.
    smoke = smoke.filter(({ age }) => age < 1.7);
  }

  function puff(x: number, rails: number, delta: number) {
    sincePuff += delta;
    if (sincePuff < 0.55) return;
    sincePuff = 0;
    smoke.push({ x, y: rails - 70, age: 0 });
  }

  function drawBelt({ context, width, height, delta }: Frame) {
    const { belt: top, end } = placesIn(width, height);
    const [first] = post.parcels;
    // What lies on it tells how far it has run.
    belt = first ? toX(first.at, end) : belt + delta * 30;
    context.fillStyle = "#39424f";
    context.beginPath();
    context.roundRect(-20, top, end + 20, 24, 12);
    context.fill();
    context.fillStyle = "#4d5868";
    // Starts a whole stripe early so that the left edge is covered: a `belt` of 100 gives -8, 28,
    // 64 and so on. The last stripe still ends before `end`.
    for (let x = (belt % 36) - 36; x < end - 14; x += 36) context.fillRect(x, top, 14, 5);
    context.fillStyle = "#8b97a8";
    for (let x = end - 12; x > 0; x -= 58) {
      context.beginPath();
      context.arc(x, top + 13, 5.5, 0, Math.PI * 2);
      context.fill();
    }
    // The bin for what comes too late.
    context.fillStyle = "#7d8a99";
    context.beginPath();
    context.moveTo(end + 2, top + 54);
    context.lineTo(width + 10, top + 54);
    context.lineTo(width + 10, top + 132);
    context.lineTo(end + 12, top + 132);
    context.fill();
    context.fillStyle = "#5f6c7b";
    context.fillRect(end - 3, top + 50, width, 8);
  }

  // Positions and widths in the post are hundredths of the belt's length, which keeps its rules
  // free of the screen's size.
  const toX = (at: number, end: number) => (at / 100) * end;

  function drawParcels({ context, width, height }: Frame) {
    const { belt: top, end } = placesIn(width, height);
    for (const parcel of post.parcels) {
      const wide = toX(parcel.width, end);
      const x = toX(parcel.at, end) - wide / 2;
      const isNext = parcel === post.next();
      // A standing mistake outranks being chosen, and both show on the next parcel alone.
      const state = !isNext
        ? "waiting"
        : post.wrong > 0
          ? "wrong"
          : parcel === post.current
            ? "chosen"
            : "waiting";
      context.save();
      context.translate(x, top);
      drawParcel(context, parcel, wide, state);
      context.restore();
    }
  }

  function drawMoving({ context, width, height, delta, calm }: Frame) {
    const { belt: top, end, rails, train } = placesIn(width, height);
    for (const each of moving) {
      each.age += delta;
      const { parcel, slot, age } = each;
      const wide = toX(parcel.width, end);
      const from = { x: toX(parcel.at, end) - wide / 2, y: top };
      context.save();
      if (slot === null) {
        const share = Math.min(1, age / FALL);
        const way = calm ? 0 : share;
        context.translate(from.x + way * 40, from.y + way ** 2 * 190);
        context.rotate(way * 0.9);
        // The fourth power keeps it solid for long: halfway down it still has 94% of its opacity.
        context.globalAlpha = 1 - share ** 4;
        drawParcel(context, parcel, wide, "waiting");
      } else {
        // Stays 0 until the postmark is down. At an age of 0.495 it is 0.275 / 0.55 = 0.5.
        const share = Math.max(0, Math.min(1, (age - MARK) / THROW));
        const way = calm ? 0 : share;
        const to = slotAt(train, rails, slot);
        const eased = way * way * (3 - 2 * way);
        const scale = 1 - eased * (1 - 26 / PARCEL_HEIGHT);
        // The sine is 0 at both ends, so the arc of 70 doesn't shift the start or the landing.
        context.translate(
          from.x + (to.x - from.x) * eased,
          from.y + (to.y + 12 - from.y) * eased - Math.sin(way * Math.PI) * 70,
        );
        // Parcels wider than 90 are squeezed further sideways: one of 180 ends at half the width
        // that `scale` alone would give it.
        context.scale(scale * (1 - eased * (1 - Math.min(1, 90 / wide))), scale);
        // What isn't thrown fades where it lies.
        context.globalAlpha = calm ? 1 - share : 1;
        drawParcel(context, parcel, wide, "sent");
        const landed = calm ? 1 : Math.min(1, age / (MARK * 0.5));
        context.globalAlpha *= landed;
        drawPostmark(context, 0, -PARCEL_HEIGHT * 0.42, 2 - landed);
      }
      context.restore();
    }
    // Must run before the filter below, which removes the same parcels; otherwise they would never
    // reach the train. They are loaded in the order of sending, which is how `send` hands out
    // slots.
    for (const { parcel, slot } of moving.filter(hasArrived)) {
      if (slot !== null && load.length < TRAIN_LOAD) load.push(LOOKS[parcel.kind].paper);
      if (load.length < TRAIN_LOAD) continue;
      leaving = { load, age: 0 };
      load = [];
    }
    moving = moving.filter((each) => !hasArrived(each));
  }

  const hasArrived = ({ slot, age }: Moving) => age >= (slot === null ? FALL : MARK + THROW);

  return {
    begin(started: Post) {
      post = started;
      [moving, load, leaving, smoke] = [[], [], null, []];
    },
    send(parcel: Parcel) {
      const onTheWay = moving.filter(({ slot }) => slot !== null).length;
      // Parcels still in the air have their slots already. The remainder gives slot 0 of the next
      // train to a parcel sent when those in the air will fill this one.
      moving.push({ parcel, age: 0, slot: (load.length + onTheWay) % TRAIN_LOAD });
    },
    drop(parcel: Parcel) {
      moving.push({ parcel, age: 0, slot: null });
    },

    draw(frame: Frame) {
      drawBackground(frame);
      drawTrains(frame);
      drawBelt(frame);
      // Behind the others, whose labels are being read.
      drawMoving(frame);
      drawParcels(frame);
    },
  };
}
