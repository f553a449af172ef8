import { readableOn } from "../look/readable-on";
import { FigurePlate } from "./figure-plate";
import { FINGER_COLOR, type FingerCode, PLATE } from "./finger-colors";

interface Digit {
  finger: FingerCode;
  letter: string;
}

const VIEW_W = 900;
const VIEW_H = 392;
const FINGER_RADIUS = 19;

// A hand's own units: x grows toward the thumb, and the little finger comes first.
const CAPSULES = [
  [-85, 52, 38, 148],
  [-41, 18, 38, 182],
  [3, 8, 38, 192],
  [47, 30, 38, 170],
] as const;
const THUMB = { x: 52, y: 198, w: 112, h: 38, rotate: 28 } as const;
// Its top lies under the fingers and its inner corner under the thumb.
const PALM = [
  "M -85 178",
  "C -88 214 -91 248 -84 280",
  "C -80 298 -73 310 -71 326",
  "Q -69 336 -59 336",
  "L 46 336",
  "Q 56 336 58 326",
  "C 64 300 94 298 112 268",
  "L 108 238",
  "C 94 220 86 204 85 178",
  "Z",
].join(" ");

const LEFT: readonly Digit[] = [
  { finger: "LP", letter: "A" },
  { finger: "LR", letter: "S" },
  { finger: "LM", letter: "D" },
  { finger: "LI", letter: "F" },
];
const RIGHT: readonly Digit[] = [
  { finger: "RP", letter: ";" },
  { finger: "RR", letter: "L" },
  { finger: "RM", letter: "K" },
  { finger: "RI", letter: "J" },
];

/** Both hands from above, each finger in its colour with the letter it rests on. */
export function HandsMap({ title }: { title: string }) {
  return (
    <FigurePlate title={title} viewBox={`0 0 ${VIEW_W} ${VIEW_H}`} ground={PLATE.paper}>
      <Hand digits={LEFT} mirrored={false} />
      <Hand digits={RIGHT} mirrored />
      <g fill={PLATE.inkSoft} fontSize={22} fontWeight={700} letterSpacing={2} textAnchor="middle">
        <text x={250} y={370}>
          LEFT HAND
        </text>
        <text x={650} y={370}>
          RIGHT HAND
        </text>
      </g>
    </FigurePlate>
  );
}

function Hand({ digits, mirrored }: { digits: readonly Digit[]; mirrored: boolean }) {
  return (
    <g transform={mirrored ? "translate(650 0) scale(-1 1)" : "translate(250 0)"}>
      <path d={PALM} fill={PLATE.line} />
      {CAPSULES.map(([x, y, width, height], at) => {
        const digit = digits[at];
        if (!digit) return null;
        const fill = FINGER_COLOR[digit.finger];
        return (
          <g key={digit.finger}>
            <rect x={x} y={y} width={width} height={height} rx={FINGER_RADIUS} fill={fill} />
            <text
              // The letter is turned back, so that it reads on either hand.
              transform={`translate(${x + width / 2} ${y + 32}) scale(${mirrored ? -1 : 1} 1)`}
              fill={readableOn(fill)}
              fontSize={26}
              fontWeight={800}
              textAnchor="middle"
            >
              {digit.letter}
            </text>
          </g>
        );
      })}
      <rect
        x={THUMB.x}
        y={THUMB.y}
        width={THUMB.w}
        height={THUMB.h}
        rx={FINGER_RADIUS}
        transform={`rotate(${THUMB.rotate} ${THUMB.x} ${THUMB.y})`}
        fill={FINGER_COLOR.TH}
      />
    </g>
  );
}
