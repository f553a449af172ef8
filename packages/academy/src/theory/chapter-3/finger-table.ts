import { signal } from "@quillfield/design-system";
import type { TheoryBlock } from "../book-types";

const finger = (name: string, color: string) =>
  `<span class="swatch" style="background:${color}"></span><b>${name}</b><br><span class="hex">${color}</span>`;

const keys = (names: string) =>
  names
    .split(" ")
    .map((name) => `<span class="k">${name}</span>`)
    .join(" ");

export const FINGER_TABLE: TheoryBlock = {
  type: "table",
  variant: "fingers",
  head: ["Finger", "Its keys", "Worth knowing"],
  body: [
    {
      cells: [
        finger("Left little", signal.blueDark),
        `${keys("A")} at home, ${keys("Q Z 1 ` Tab Shift Ctrl")} and Caps Lock`,
        "Of every 100 letters it types 8, and nearly all of them are A.",
      ],
    },
    {
      cells: [
        finger("Left ring", signal.blue),
        `${keys("S")} at home, ${keys("W X 2")}`,
        "If you've never had a regular finger for X, you have one now.",
      ],
    },
    {
      cells: [
        finger("Left middle", signal.cyan),
        `${keys("D")} at home, ${keys("E C 3")}`,
        "E alone is one letter in eight. C is the one that the index finger likes to steal.",
      ],
    },
    {
      cells: [
        finger("Left index", signal.teal),
        `${keys("F")} at home, ${keys("R T G V B 4 5")}`,
        "The busiest finger: 22 letters in 100. B is its longest reach.",
      ],
    },
    {
      cells: [
        finger("Both thumbs", signal.slate),
        `${keys("Space Alt")}`,
        "One stroke in five or six is a space. Use whichever thumb does it without being asked.",
      ],
    },
    {
      cells: [
        finger("Right index", signal.amber),
        `${keys("J")} at home, ${keys("H Y U N M 6 7")}`,
        "H lies beside its home key. Many hands rest on H by mistake and are one key out all day.",
      ],
    },
    {
      cells: [
        finger("Right middle", signal.orange),
        `${keys("K")} at home, ${keys("I , 8")}`,
        "It types a great many I's and a K now and then. The comma is its other job.",
      ],
    },
    {
      cells: [
        finger("Right ring", signal.pink),
        `${keys("L")} at home, ${keys("O . 9")}`,
        "It ends most of your sentences.",
      ],
    },
    {
      cells: [
        finger("Right little", signal.purple),
        `${keys("; P / ' [ ] \\ 0 - = Enter Shift Ctrl")} and Backspace`,
        "Two letters in 100, and more keys than any other finger. Expect it to be the last to learn.",
      ],
    },
  ],
};
