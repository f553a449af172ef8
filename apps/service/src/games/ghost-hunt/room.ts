/** The sky behind the window, from midnight to dawn. */
const SKIES = ["#141a3a", "#171d42", "#1f2450", "#34305f", "#6a4a72", "#c97f7c"];

export interface Place {
  x: number;
  y: number;
}

/** Where things stand in a room of this size. */
export const placesIn = (width: number, height: number) => {
  // Heights are shares of the room's height, but distances to the side are fixed and counted from
  // the middle, so the furniture keeps together in a wide room.
  const middle = width / 2;
  return {
    floor: height * 0.55,
    ring: { x: middle, y: height * 0.645 },
    ghost: { x: middle, y: height * 0.49 },
    shelf: { x: middle, y: height * 0.245 },
    // Slots 0 to 4 stand at −108, −54, 0, 54 and 108 from the middle, within the shelf's 142 to
    // each side. The jar's point lies 22 above the shelf, as far as the glass reaches down from
    // it.
    jar: (slot: number): Place => ({ x: middle + (slot - 2) * 54, y: height * 0.245 - 22 }),
    window: { x: middle - 300, y: height * 0.27 },
    clock: { x: middle - 188, y: height * 0.22 },
    portrait: { x: middle + 188, y: height * 0.22 },
    door: { x: middle + 300, y: height * 0.55 },
  };
};

/** The room itself, which only changes with the hour: drawn once, then copied into each frame. */
export function drawRoom(
  context: CanvasRenderingContext2D,
  width: number,
  height: number,
  hour: number,
) {
  const places = placesIn(width, height);
  const { floor } = places;

  context.fillStyle = "#2b2347";
  context.fillRect(0, 0, width, floor);
  context.fillStyle = "#30274f";
  // Starting from the remainder puts the edge of a stripe exactly in the middle at any width. At
  // 1000 wide the first begins at 500 % 48 = 20, and the sixth at 20 + 5 × 96 = 500.
  for (let x = (width / 2) % 48; x < width; x += 96) context.fillRect(x, 0, 48, floor);
  // Panelling along the wall's foot.
  context.fillStyle = "#3a2c4e";
  context.fillRect(0, floor - 62, width, 62);
  context.fillStyle = "#4a3960";
  // The rail overlaps the panelling by 1, so no line of wallpaper shows between them.
  context.fillRect(0, floor - 66, width, 5);
  context.strokeStyle = "#2c2140";
  context.lineWidth = 2;
  // Starts one panel early to fill the left edge. Each panel is 66 wide with 9 free on both sides,
  // 84 in all, and the middle of the room falls between two of them.
  for (let x = ((width / 2) % 84) - 84; x < width; x += 84) {
    context.strokeRect(x + 9, floor - 50, 66, 38);
  }
  // The boards of the floor run towards the middle of the wall.
  context.fillStyle = "#1f1833";
  context.fillRect(0, floor, width, height - floor);
  context.strokeStyle = "#292043";
  // The lines lie 62 apart at the wall and 190 apart at the front, which gives the floor its
  // depth.
  for (let board = -12; board <= 12; board++) {
    context.beginPath();
    context.moveTo(width / 2 + board * 62, floor);
    context.lineTo(width / 2 + board * 190, height);
    context.stroke();
  }

  // The fixtures go over the finished wall and floor. Of these, only the window and the clock
  // depend on the hour.
  drawWindow(context, places.window, hour);
  drawClock(context, places.clock, hour);
  drawPortrait(context, places.portrait);
  drawDoor(context, places.door);
  context.fillStyle = "#5b4368";
  context.fillRect(places.shelf.x - 142, places.shelf.y, 284, 7);
  context.fillStyle = "#43314f";
  for (const side of [-1, 1])
    context.fillRect(places.shelf.x + side * 112 - 4, places.shelf.y + 7, 8, 13);
}

function drawWindow(context: CanvasRenderingContext2D, { x, y }: Place, hour: number) {
  // Traces the window's outline, wider by the given amount: once with 7 for the frame, then with 0
  // for the pane, which also serves as the clip.
  const arch = (grow: number) => {
    context.beginPath();
    context.moveTo(x - 44 - grow, y + 72 + grow);
    context.lineTo(x - 44 - grow, y - 34);
    context.arc(x, y - 34, 44 + grow, Math.PI, 0);
    context.lineTo(x + 44 + grow, y + 72 + grow);
    context.closePath();
  };
  arch(7);
  context.fillStyle = "#4a3960";
  context.fill();
  arch(0);
  context.save();
  // Sky, moon and hills are drawn larger than the pane and cut to its shape. The clip has to be
  // lifted again before the bars and the rest of the room.
  context.clip();
  context.fillStyle = SKIES[hour] ?? "#141a3a";
  context.fillRect(x - 50, y - 90, 100, 170);
  // The moon sets as the night goes.
  context.fillStyle = "#f4ecd0";
  context.beginPath();
  // From hour 0 to 5 the moon moves from 32 above the window's point to 53 below it, and 20 to the
  // left. The hills are painted after it, so by hour 5 it is half sunk behind them.
  context.arc(x + 12 - hour * 4, y - 32 + hour * 17, 15, 0, Math.PI * 2);
  context.fill();
  context.fillStyle = "#0f1128";
  context.beginPath();
  context.ellipse(x - 18, y + 80, 50, 26, 0, 0, Math.PI * 2);
  context.ellipse(x + 36, y + 84, 40, 34, 0, 0, Math.PI * 2);
  context.fill();
  context.restore();
  context.fillStyle = "#4a3960";
  context.fillRect(x - 2, y - 78, 4, 150);
  context.fillRect(x - 44, y - 4, 88, 4);
}

function drawClock(context: CanvasRenderingContext2D, { x, y }: Place, hour: number) {
  context.fillStyle = "#5b4368";
  context.beginPath();
  context.arc(x, y, 25, 0, Math.PI * 2);
  context.fill();
  context.fillStyle = "#f2e7cf";
  context.beginPath();
  context.arc(x, y, 20, 0, Math.PI * 2);
  context.fill();
  context.strokeStyle = "#2c2140";
  context.lineCap = "round";
  // Each entry is a hand: its share of a full turn, its length and its thickness. The long hand
  // stays upright, as the room shows full hours only.
  for (const [turn, length, thick] of [
    [hour / 12, 10, 3],
    [0, 15, 2],
  ] as const) {
    // Angle 0 points right on a canvas, so a quarter turn is taken off to count from the top. At
    // hour 3 the result is 0, which is where three o'clock belongs.
    const angle = turn * Math.PI * 2 - Math.PI / 2;
    context.lineWidth = thick;
    context.beginPath();
    context.moveTo(x, y);
    context.lineTo(x + Math.cos(angle) * length, y + Math.sin(angle) * length);
    context.stroke();
  }
}

function drawPortrait(context: CanvasRenderingContext2D, { x, y }: Place) {
  context.fillStyle = "#8a6a3c";
  context.beginPath();
  context.ellipse(x, y, 26, 32, 0, 0, Math.PI * 2);
  context.fill();
  context.fillStyle = "#3d3556";
  context.beginPath();
  context.ellipse(x, y, 20, 26, 0, 0, Math.PI * 2);
  context.fill();
  context.save();
  // Filling keeps the path, so the inner oval just painted becomes the clip and cuts the shoulders
  // off at the frame.
  context.clip();
  context.fillStyle = "#6d6288";
  context.beginPath();
  context.ellipse(x, y + 24, 17, 16, 0, 0, Math.PI * 2);
  context.arc(x, y - 4, 9, 0, Math.PI * 2);
  context.fill();
  context.restore();
}

/**
 * The point given is the middle of the threshold, so everything is measured upwards from the
 * floor. The frame is 8 wide at the sides and the top, and the leaf reaches the ground.
 */
function drawDoor(context: CanvasRenderingContext2D, { x, y }: Place) {
  context.fillStyle = "#4a3960";
  context.fillRect(x - 50, y - 196, 100, 196);
  context.fillStyle = "#33264a";
  context.fillRect(x - 42, y - 188, 84, 188);
  context.strokeStyle = "#4a3960";
  context.lineWidth = 3;
  for (const [top, tall] of [
    [-176, 70],
    [-94, 80],
  ] as const) {
    context.strokeRect(x - 31, y + top, 26, tall);
    context.strokeRect(x + 5, y + top, 26, tall);
  }
  context.fillStyle = "#e0ad4b";
  context.beginPath();
  // The knob fits between the right panels, which end at 31, and the edge of the leaf at 42.
  context.arc(x + 35, y - 98, 4, 0, Math.PI * 2);
  context.fill();
}
