// @vitest-environment jsdom
import { LAYOUT_MAPS } from "@quillfield/engine";
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { FINGER_COLOR, type FingerCode } from "./finger-colors";
import { HandsMap } from "./hands-map";
import { figure } from "./keyboard-figure";
import { mixWhite } from "./mix-white";
import { PostureDiagram } from "./posture/posture-diagram";
import { ReachCycle } from "./reach-cycle";

afterEach(cleanup);

/**
 * There is no thumb here: "Space" is a name of five letters, so the length filter drops it before
 * any lookup.
 */
const FINGER_IDS: Readonly<Record<string, FingerCode>> = {
  left_pinky: "LP",
  left_ring: "LR",
  left_middle: "LM",
  left_index: "LI",
  right_index: "RI",
  right_middle: "RM",
  right_ring: "RR",
  right_pinky: "RP",
};

test("the keyboard gives each character to the finger that the drills expect", () => {
  const printed = figure.keys.flatMap((key) => {
    const characters = "wide" in key ? [key.wide] : [key.label.toLowerCase(), key.shift ?? ""];
    return characters
      .filter((character) => character.length === 1)
      .map((character) => [character, key.finger]);
  });
  expect(figure.keys).toHaveLength(58);
  // 46 labels, 20 shifted characters and the backslash, a named key whose name is one character
  // long, make 67. The count keeps the loop below from passing on a list that the filter has
  // emptied.
  expect(printed).toHaveLength(67);
  for (const [character = "", finger] of printed) {
    const position = LAYOUT_MAPS.qwerty.get(character);
    // A character missing from the layout gives undefined, which equals no finger code, so the
    // test fails and names that character.
    expect(FINGER_IDS[position?.finger ?? ""], character).toBe(finger);
  }
});

test("the keys of a row stand side by side between the same edges", () => {
  // Groups keep the order of the list, so the keys of a row must be listed from left to right. Tab
  // ends at 10 + 84 = 94 and Q starts at 98, a gap of 4; from Q to W it is 6.
  for (const row of Map.groupBy(figure.keys, ({ y }) => y).values()) {
    expect(row[0]?.x).toBe(10);
    row.forEach(({ x, w }, at) => {
      const next = row[at + 1];
      if (next) expect([4, 5, 6]).toContain(next.x - x - w);
      else expect(x + w).toBe(890);
    });
  }
});

test("each hand has its letters on their fingers", () => {
  render(<HandsMap title="Hands" />);
  const hands = screen.getByRole("img", { name: "Hands" });
  // A finger is a group inside its hand's group. The captions' group sits directly in the drawing,
  // so this selector passes it by.
  const fingers = [...hands.querySelectorAll("g > g")].map((finger) => [
    finger.textContent,
    finger.querySelector("rect")?.getAttribute("fill"),
    finger.querySelector("text")?.getAttribute("fill"),
  ]);
  // The order counts: both hands are drawn from the little finger inward, so the right one starts
  // at the semicolon.
  const letters = { A: "LP", S: "LR", D: "LM", F: "LI", ";": "RP", L: "RR", K: "RM", J: "RI" };
  expect(fingers).toEqual(
    Object.entries(letters).map(([letter, finger]) => [
      letter,
      FINGER_COLOR[finger as FingerCode],
      finger.endsWith("P") ? "#FFFFFF" : "#1A1A1A",
    ]),
  );
});

test("two posture figures on a page each have their own arrowheads", () => {
  const { container } = render(
    <>
      <PostureDiagram title="One" />
      <PostureDiagram title="Two" />
    </>,
  );
  const used = [...container.querySelectorAll("svg")].flatMap((drawing) => {
    const own = [...drawing.querySelectorAll("marker")].map(({ id }) => `url(#${id})`);
    const arrow = drawing.querySelector("[marker-start]");
    const ends = [arrow?.getAttribute("marker-end"), arrow?.getAttribute("marker-start")];
    // The end marker is defined before the start marker, and both lists follow that order.
    expect(ends).toEqual(own);
    return own;
  });
  expect(new Set(used).size).toBe(4);
});

test("the reach cycle shows each beat's own number, with a chevron between two", () => {
  const beat = (n: number) => ({ n, title: `Beat ${n}`, body: "", color: "teal" });
  const { container } = render(<ReachCycle steps={[beat(2), beat(5), beat(7)]} />);
  // The pattern takes a lone digit, so titles such as "Beat 2" do not match.
  expect(screen.getAllByText(/^\d$/).map(({ textContent }) => textContent)).toEqual([
    "2",
    "5",
    "7",
  ]);
  expect(container.querySelectorAll('[viewBox="0 0 14 8"]')).toHaveLength(2);
});

// 0.46 and 0.95 are the shares that the keyboard map uses for fill and outline. In the first row
// red is 0 × 0.46 + 255 × 0.54 = 137.7, rounded to 138, which is 8A.
test.each([
  ["#006ECF", 0.46, "#8ABCE9"],
  ["#EEB72B", 0.95, "#EFBB36"],
  ["52647a", 1, "#52647A"],
  ["#52647A", 0, "#FFFFFF"],
])("mixes %s at %d with white", (color, share, mixed) => {
  expect(mixWhite(color, share)).toBe(mixed);
});
