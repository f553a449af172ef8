/** The colours outside, from the morning to the night: sky, far hills, near hills, sun or moon. */
const HOURS = [
  ["#f9d9b8", "#b9c9b5", "#8fb09a", "#fff4d6"],
  ["#bfe0ea", "#a9cdb4", "#78ab8c", "#fff8dc"],
  ["#9fd0e6", "#9cc79d", "#6da27c", "#fff8dc"],
  ["#f4b183", "#b58d93", "#7d6f85", "#ffe3a3"],
  ["#323f6b", "#2c3a5c", "#22304b", "#f3ecd0"],
] as const;

const IRON = "#2f6f73";
const IRON_DARK = "#23565a";
const CREAM = "#f6ecd8";
const WOOD = "#a9714a";
const WOOD_DARK = "#8c5a39";

/** Where things stand in a station of this size. */
export const placesIn = (width: number, height: number) => ({
  rails: height * 0.4,
  counter: height * 0.425,
  belt: height * 0.68,
  /** Where the belt ends, and parcels fall. */
  end: width - 62,
  train: width / 2,
});

/** What changes only with the time of day: drawn once, then copied into each frame. */
export function drawStation(
  context: CanvasRenderingContext2D,
  width: number,
  height: number,
  train: number,
) {
  const { rails, counter, belt } = placesIn(width, height);
  // The row repeats every five trains: train 7 gets row 2, the same as train 2.
  const [sky, far, near, light] = HOURS[train % HOURS.length] ?? HOURS[0];
  const rect = (color: string, x: number, y: number, wide: number, high: number) => {
    context.fillStyle = color;
    context.fillRect(x, y, wide, high);
  };

  rect(sky, 0, 0, width, counter);
  context.fillStyle = light;
  context.beginPath();
  // It rises and sets once in a day of five trains.
  const way = ((train % HOURS.length) + 0.5) / HOURS.length;
  // Train 0 has a `way` of 0.1 and about 0.31 of the full lift, train 2 has 0.5 and all of it.
  // Even without lift the disc's lower edge is 64 above the rails, just clear of the far hills at
  // 62.
  const high = rails - 90 - Math.sin(way * Math.PI) * height * 0.12;
  context.arc(width * (0.12 + 0.76 * way), high, 26, 0, Math.PI * 2);
  context.fill();
  for (const [color, lift, step, shift] of [
    [far, 62, 310, 0],
    [near, 30, 230, 90],
  ] as const) {
    context.fillStyle = color;
    context.beginPath();
    for (let x = -step + shift; x < width + step; x += step) {
      // From pi to 0 clockwise is the upper half. The centre lies 14 below the rails and the
      // radius is 14 larger, so `lift` is the height above them. A half-width of 0.72 steps makes
      // neighbours overlap, and the track and counter painted later cover the feet.
      context.ellipse(x, rails + 14, step * 0.72, lift + 14, 0, Math.PI, 0);
    }
    context.fill();
  }
  rect("#8d8477", 0, rails, width, counter - rails);
  rect("#5b5650", 0, rails, width, 3);

  // The hall: iron columns, and a roof whose edge hangs down in boards.
  const column = (x: number) => {
    rect(IRON, x - 7, 0, 14, counter);
    rect(IRON_DARK, x + 3, 0, 4, counter);
    rect(IRON, x - 12, counter - 16, 24, 16);
    context.strokeStyle = IRON;
    context.lineWidth = 6;
    // The two brackets mirror each other as quarter circles from the column up towards the roof.
    // The left one has to run counterclockwise, or the arc would take the long way round.
    for (const side of [-1, 1]) {
      context.beginPath();
      context.arc(
        x + side * 52,
        96,
        48,
        side > 0 ? Math.PI : 0,
        side > 0 ? 1.5 * Math.PI : -0.5 * Math.PI,
        side < 0,
      );
      context.stroke();
    }
  };
  // Counts the gaps, so there is one column more: a width of 1000 gives 3 gaps and 4 columns, the
  // outer two centred on the edges. Narrow screens still get 2 gaps.
  const columns = Math.max(2, Math.round(width / 300));
  for (let index = 0; index <= columns; index++) column((width / columns) * index);
  // Painted after the columns to cover their tops; the boards start at 34, under its lower edge,
  // so no seam shows.
  rect(IRON, 0, 0, width, 36);
  for (let x = 0, index = 0; x < width; x += 20, index++) {
    context.fillStyle = index % 2 === 0 ? CREAM : IRON;
    context.beginPath();
    context.moveTo(x, 34);
    context.lineTo(x + 20, 34);
    context.lineTo(x + 20, 50);
    context.arc(x + 10, 50, 10, 0, Math.PI);
    context.fill();
  }

  // The counter behind the belt, and the floor before it.
  rect(WOOD, 0, counter, width, belt - counter + 20);
  rect("#c08a5e", 0, counter, width, 9);
  context.strokeStyle = WOOD_DARK;
  context.lineWidth = 2;
  // Starting from the remainder makes some `x` hit the middle: at 800 it runs 32, 124, 216, 308,
  // 400. A panel spans `x - 82` to `x - 10`, so a gap of 20 is centred there.
  for (let x = (width / 2) % 92; x < width; x += 92) {
    context.strokeRect(x - 82, counter + 24, 72, belt - counter - 48);
  }
  rect("#e9dcc0", 0, belt + 20, width, height);
  context.fillStyle = "#dccba8";
  for (let row = 0; row * 44 < height - belt; row++) {
    // Every other row shifts by one tile of 66, which makes the chequered pattern.
    for (let x = (row % 2) * 66 - 20; x < width; x += 132) {
      context.fillRect(x, belt + 20 + row * 44, 66, 44);
    }
  }
}

/** A locomotive and three open wagons, each with room for two parcels; `x` is the train's middle. */
export const slotAt = (x: number, rails: number, slot: number) => ({
  x: x - 150 + Math.floor(slot / 2) * 88 + (slot % 2) * 34,
  y: rails - 34,
});

export function drawTrain(
  context: CanvasRenderingContext2D,
  x: number,
  rails: number,
  load: readonly string[],
  turn: number,
) {
  // The centre is one radius above the rails, so wheels of any size stand on them.
  const wheel = (at: number, radius: number) => {
    context.fillStyle = "#2a2a35";
    context.beginPath();
    context.arc(at, rails - radius, radius, 0, Math.PI * 2);
    context.fill();
    context.strokeStyle = "#c9c2b4";
    context.lineWidth = 1.5;
    context.beginPath();
    for (const angle of [turn, turn + Math.PI / 2]) {
      const [dx, dy] = [Math.cos(angle) * radius * 0.7, Math.sin(angle) * radius * 0.7];
      context.moveTo(at - dx, rails - radius - dy);
      context.lineTo(at + dx, rails - radius + dy);
    }
    context.stroke();
  };
  // The parcels come before the wagons, whose sides then hide the lowest 6 of each box and make it
  // seem to stand inside.
  for (const [slot, color] of load.entries()) {
    const place = slotAt(x, rails, slot);
    context.fillStyle = color;
    context.fillRect(place.x - 14, place.y - 12, 28, 24);
    context.fillStyle = "#ffffff90";
    context.fillRect(place.x - 2, place.y - 12, 4, 24);
  }
  // The step of 88 and the start have to agree with `slotAt`. Slot 3, for example, is at `x - 28`,
  // which is 58 into wagon 1, whose left side is at `x - 86`.
  for (let wagon = 0; wagon < 3; wagon++) {
    const left = x - 174 + wagon * 88;
    context.fillStyle = "#c8412f";
    context.fillRect(left, rails - 28, 80, 20);
    context.fillStyle = "#a43224";
    context.fillRect(left, rails - 14, 80, 6);
    context.fillStyle = "#2a2a35";
    // Bridges the gap of 8 to the next wagon, and behind the last one reaches exactly to `front`.
    context.fillRect(left + 78, rails - 14, 12, 4);
    for (const at of [left + 16, left + 64]) wheel(at, 8);
  }
  const front = x + 92;
  context.fillStyle = "#2f5d8c";
  context.beginPath();
  context.roundRect(front, rails - 66, 34, 56, 4);
  context.roundRect(front + 26, rails - 46, 62, 34, [4, 16, 10, 4]);
  context.fill();
  context.fillStyle = "#244a70";
  context.fillRect(front - 4, rails - 70, 42, 7);
  // The chimney's middle is about `x + 164`, where the scene lets its smoke rise; moving one means
  // moving the other.
  context.fillRect(front + 66, rails - 62, 11, 18);
  context.fillRect(front + 62, rails - 66, 19, 6);
  context.fillStyle = "#f6ecd8";
  context.fillRect(front + 8, rails - 56, 17, 16);
  context.fillStyle = "#f0b43c";
  context.fillRect(front + 44, rails - 46, 4, 34);
  context.beginPath();
  context.arc(front + 84, rails - 32, 4, 0, Math.PI * 2);
  context.fill();
  // The scene works out `turn` for this radius of 11. The smaller wheels get the same angle.
  wheel(front + 14, 11);
  wheel(front + 42, 11);
  wheel(front + 70, 8);
}
