/*
 * Builds a landscape document of two pages for one layout: the keyboard above two hands and a list
 * of letters for each finger, then the large rows of `homeRow`. Hands, lists and ridge labels are
 * all drawn from one flat list of keys. The keyboard and the second page work out their own keys
 * from the same `layout`, so the pages agree.
 */
import { type KeyboardLayout, LAYOUT_NAMES } from "@quillfield/engine";
import { drawing, label, rect } from "@quillfield/typing-ui/print";
import { drawHand } from "./hands";
import { homeRow } from "./home-row";
import { drawKeyboard, type FingerKey, fingerKeys } from "./keyboard";
import { FINGERS, type Finger, FONT, INK } from "./look";
import { at, MARGIN, pageSize, sheetDocument } from "./page";

const { width, height } = pageSize("landscape");
const HANDS_TOP = 392;

export const fingerMap = (layout: KeyboardLayout) => {
  const keys = fingerKeys(layout).flat();
  // From a finger to the label of its resting key, for the fingertips. It counts on one home key a
  // finger, as a second would replace the first.
  const home = Object.fromEntries(
    keys.filter(({ isHome }) => isHome).map(({ finger, cap }) => [finger, cap.label]),
  );
  const ridged = keys.filter(({ isRidged }) => isRidged).map(({ cap }) => cap.label);
  return sheetDocument("landscape", [
    {
      title: `Which finger, which key: ${LAYOUT_NAMES[layout]}`,
      intro: "Hang it behind the screen. When a finger is in doubt, look up here and not down.",
      content: [
        at(
          0,
          0,
          drawing(
            width,
            height,
            drawKeyboard(layout, MARGIN, 112, width - 2 * MARGIN),
            drawHand("left", width / 2 - 92, HANDS_TOP, home),
            drawHand("right", width / 2 + 92, HANDS_TOP, home),
            fingerList(keys, ["left_pinky", "left_ring", "left_middle", "left_index"], MARGIN),
            fingerList(keys, ["right_index", "right_middle", "right_ring", "right_pinky"], 596),
          ),
        ),
      ],
    },
    homeRow(layout, ridged),
  ]);
};

function fingerList(keys: FingerKey[], fingers: Finger[], x: number): string {
  return fingers
    .map((finger, index) => {
      const { name, color, ink } = FINGERS[finger];
      const y = HANDS_TOP + 20 + index * 31;
      // A home key is listed whatever its label, even a `;`. Of the others only single capital
      // letters pass, so digits, signs and names such as `tab` drop out.
      const own = keys
        .filter((key) => key.finger === finger && (key.isHome || /^\p{Lu}$/u.test(key.cap.label)))
        .map(({ cap }) => cap.label);
      return [
        rect(x, y, 54, 20, { rx: 10, fill: color }),
        label(name, x + 27, y + 13.5, {
          "font-family": FONT.sans,
          "font-size": 10,
          "text-anchor": "middle",
          fill: ink,
        }),
        label(own.join(" "), x + 64, y + 14.5, {
          "font-family": FONT.display,
          "font-size": 13,
          "letter-spacing": 3,
          fill: INK,
        }),
      ].join("");
    })
    .join("");
}
