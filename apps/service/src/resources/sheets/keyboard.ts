/*
 * Gives each key of a layout its finger and draws the keyboard in those colours. `fingerKeys`
 * joins the printed rows with the finger table of the engine, and its result also feeds the hands,
 * the lists and the large rows of the other sheets. `drawKeyboard` walks over the same rows from
 * left to right, adds up the widths and hands each key with its place to `drawKey` or, for the
 * European Enter, to `drawTallEnter`.
 */
import { type KeyboardLayout, LAYOUT_ROWS } from "@quillfield/engine";
import { element, type KeyCap, label, ROW_UNITS, rect, rowsFor } from "@quillfield/typing-ui/print";
import { FINGERS, type Finger, FONT, INK, pale } from "./look";

const HOME_ROW = 2;
/**
 * Columns count character keys from 0. 4 and 5 are missing because no finger rests on them.
 */
const HOME_COLUMNS = [0, 1, 2, 3, 6, 7, 8, 9];
/** The keys with a ridge to feel, whatever is printed on them. */
const RIDGED_COLUMNS = [3, 6];

export interface FingerKey {
  cap: KeyCap;
  finger: Finger;
  row: number;
  isHome: boolean;
  isRidged: boolean;
}

/** The rows of a keyboard, each key with its finger. */
export function fingerKeys(layout: KeyboardLayout): FingerKey[][] {
  return rowsFor(layout).map((caps, row) => {
    // Needs one finger for each character key, in the same order. The cast below hides a gap,
    // which would fail later when `FINGERS` is looked up.
    const fingers = LAYOUT_ROWS[layout][row]?.fingers ?? [];
    let column = -1;
    return caps.map((cap) => {
      const isCharacter = cap.sources.length > 0 && cap.id !== "enter" && cap.id !== "space";
      // Named keys mustn't move the count, or every finger after them would shift by one key.
      if (isCharacter) column++;
      const finger = isCharacter ? (fingers[column] as Finger) : fingerOfNamed(cap.id);
      const isHomeRow = isCharacter && row === HOME_ROW;
      return {
        cap,
        finger,
        row,
        isHome: isHomeRow && HOME_COLUMNS.includes(column),
        isRidged: isHomeRow && RIDGED_COLUMNS.includes(column),
      };
    });
  });
}

function fingerOfNamed(id: string): Finger {
  // Comes before the test for `-left`, so an Alt key on the left still belongs to the thumbs.
  if (/^(space|alt|cmd)/.test(id)) return "thumbs";
  return /^(tab|capslock)|-left$/.test(id) ? "left_pinky" : "right_pinky";
}

const GAP = 3;

/** The keyboard, `width` wide, without the keys beside the space bar; each row is as high as a letter is wide. */
export function drawKeyboard(layout: KeyboardLayout, left: number, top: number, width: number) {
  // Each key gives up `GAP` on its right, the last one too, so the row is reckoned `GAP` wider and
  // ends exactly at `left + width`.
  const unit = (width + GAP) / ROW_UNITS;
  const pitch = unit * 4;
  return fingerKeys(layout)
    .flatMap((row) => {
      let x = left;
      return row.map((key) => {
        const { units, id } = key.cap;
        const place = {
          x,
          y: top + key.row * pitch,
          width: units * unit - GAP,
          height: pitch - GAP,
        };
        // Moves on before the returns below, so that a key left out still keeps its space.
        x += units * unit;
        if (id === "enter-lower") return drawTallEnter(key, place, pitch, unit);
        // An Enter in the row above the home row is only the upper half, which `enter-lower` draws
        // along with its own. An Enter in the home row itself is an ordinary key.
        const isTallEnter = id === "enter" && key.row === HOME_ROW - 1;
        const isAside = key.row === 4 && id !== "space";
        return isTallEnter || isAside ? "" : drawKey(key, place);
      });
    })
    .join("");
}

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

const NAMED_SHARE = 0.14;

const keyName = (name: string, { x, y, height }: Place, fill: string) =>
  label(name, x + 8, y + height - 9, { "font-family": FONT.sans, "font-size": 9.5, fill });

function drawKey({ cap, finger, isHome, isRidged }: FingerKey, place: Place): string {
  const { x, y, width, height } = place;
  const { color, ink } = FINGERS[finger];
  const isNamed = cap.label.length > 1;
  const fill = isHome ? ink : INK;
  // With a second sign above it, the main one moves to the lower left and shrinks; alone it stands
  // large in the middle.
  const letter = cap.shiftLabel
    ? { x: x + 8, y: y + 39, size: 17, anchor: "start" }
    : { x: x + width / 2, y: y + 31, size: 22, anchor: "middle" };
  return [
    rect(x, y, width, height, {
      rx: 6,
      fill: isHome ? color : pale(color, isNamed ? NAMED_SHARE : 0.3),
      stroke: color,
    }),
    label(cap.shiftLabel ?? "", x + 8, y + 16, {
      "font-family": FONT.sans,
      "font-size": 12,
      fill,
    }),
    isNamed
      ? keyName(`${cap.label.charAt(0).toUpperCase()}${cap.label.slice(1)}`, place, fill)
      : label(cap.label, letter.x, letter.y, {
          "font-family": FONT.display,
          "font-size": letter.size,
          "text-anchor": letter.anchor,
          fill,
        }),
    isRidged ? rect(x + width / 2 - 7, y + height - 8, 14, 2.5, { rx: 1.25, fill }) : "",
  ].join("");
}

/** The European Enter: `place` is its lower half, and the upper one is a unit wider. */
function drawTallEnter({ finger }: FingerKey, place: Place, pitch: number, unit: number): string {
  const { x, y, width, height } = place;
  const { color } = FINGERS[finger];
  const [left, right, top, bottom] = [x - unit, x + width, y - pitch, y + height];
  const corner = 6;
  // Runs clockwise from the top left. The step lies at `top + height`, which is `y - GAP`, so the
  // overhang keeps the usual gap to the key below it.
  const d = [
    `M${left + corner} ${top}H${right - corner}Q${right} ${top} ${right} ${top + corner}`,
    `V${bottom - corner}Q${right} ${bottom} ${right - corner} ${bottom}`,
    `H${x + corner}Q${x} ${bottom} ${x} ${bottom - corner}V${top + height}`,
    `H${left + corner}Q${left} ${top + height} ${left} ${top + height - corner}`,
    `V${top + corner}Q${left} ${top} ${left + corner} ${top}Z`,
  ].join("");
  return (
    element("path", { d, fill: pale(color, NAMED_SHARE), stroke: color }) +
    keyName("Enter", place, INK)
  );
}
