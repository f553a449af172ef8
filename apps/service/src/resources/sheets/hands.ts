/*
 * Draws a hand as thick lines with round ends under a palm, from one set of measurements for the
 * right hand that is mirrored for the left.
 */
import { label, line, rect } from "@quillfield/typing-ui/print";
import { FINGERS, type Finger, FONT } from "./look";

/** The right hand from above, its index finger first, around the middle of the palm. */
const RIGHT_HAND = [
  { finger: "right_index", base: -31, tip: -36, top: 17 },
  { finger: "right_middle", base: -10, tip: -11, top: 0 },
  { finger: "right_ring", base: 11, tip: 14, top: 9 },
  { finger: "right_pinky", base: 31, tip: 39, top: 36 },
] as const;
const LEFT: Record<(typeof RIGHT_HAND)[number]["finger"], Finger> = {
  right_index: "left_index",
  right_middle: "left_middle",
  right_ring: "left_ring",
  right_pinky: "left_pinky",
};
const HEIGHT = 150;
const PALM = "#E6E6EA";

/** A hand around `middle`, each fingertip with the key that it rests on. */
export function drawHand(
  hand: "left" | "right",
  middle: number,
  top: number,
  homeKeys: Partial<Record<Finger, string>>,
): string {
  const side = hand === "right" ? 1 : -1;
  // Index finger base -31 lies at `middle - 31` on the right hand and at `middle + 31` on the
  // left, so the thumbs of the two hands point towards each other.
  const x = (offset: number) => middle + side * offset;
  const stroke = (finger: Finger) => ({
    stroke: FINGERS[finger].color,
    "stroke-width": 19,
    "stroke-linecap": "round",
  });
  // The palm must come last: the fingers run down to `top + 92` and it begins at `top + 78`, so it
  // hides their lower ends.
  return [
    line(x(-30), top + 118, x(-66), top + 84, stroke("thumbs")),
    ...RIGHT_HAND.map(({ finger, base, tip, top: tipTop }) => {
      // The shape stays that of the right hand, but colour and key belong to the mirrored finger.
      const own = hand === "right" ? finger : LEFT[finger];
      return (
        line(x(base), top + 92, x(tip), top + tipTop + 10, stroke(own)) +
        label(homeKeys[own] ?? "", x(tip), top + tipTop + 15, {
          "font-family": FONT.display,
          "font-size": 12,
          "text-anchor": "middle",
          fill: FINGERS[own].ink,
        })
      );
    }),
    rect(middle - 42, top + 78, 84, HEIGHT - 78, { rx: 26, fill: PALM }),
  ].join("");
}
