import type { WrittenLesson } from "../course-types";

export const lesson31: WrittenLesson = {
  title: "1 and 0",
  kind: "numbers",
  newKeys: ["1", "0"],
  skills: ["number_row", "left_pinky", "right_pinky"],
  passWpm: 26,
  screens: [
    {
      kind: "warmup",
      label: "Pairs that make eleven",
      note: "The digits were taught in mirrored pairs, and each pair adds up to eleven. That tells you where any digit is. Today the little fingers add the last two.",
      body: [
        "29 38 47 56 65 74 83 92",
        "2 and 9, 3 and 8, 4 and 7, 5 and 6",
        "Size 29, shelf 38, box 47, hook 56: it's a spare key.",
      ],
    },
    {
      kind: "isolate",
      label: "The two ends of the row",
      note: "From A up past Q to 1, from the semicolon up past P to 0. Let each hand rise with its finger. A small l is no 1 and a capital O no 0, though some old typewriters left the 1 out and made do with the l.",
      body: [
        "aq1 ;p0 aq1 ;p0 1qa 0p; 1qa 0p;",
        "10 01 100 110 101 011 1001 1010",
        "1 l 1 l 0 O 0 O 10 lo 01 Ol",
      ],
    },
    {
      kind: "blend",
      label: "Ones and noughts",
      note: "All ten digits are yours now. Repeated ones need the same finger over again: let the key come up between the strokes rather than pressing harder.",
      body: [
        "Room 101 is on floor 10. Room 110 is a cupboard.",
        "The lift holds 10 people or 1 piano.",
        "Call 0110 from 10:00 to 11:10, or knock.",
        "In 1001 nights she told 1 story too many to count.",
      ],
    },
    {
      kind: "timed",
      label: "A snail race, minute by minute",
      note: "Times at the start of each line, where the eye has just jumped and the hand has just been to Enter. Find J and F again before the first digit.",
      body: [
        "10:00. Ten snails start. The track is 110 cm long.",
        "10:01. Nothing.",
        "10:11. Snail 1 leads by 10 mm. The crowd of 101 goes quiet.",
        "10:30. Snail 10 turns round and makes for the lettuce.",
        "11:10. Snail 1 wins in 1 hour, 10 minutes and 0 seconds.",
        "11:11. Snail 10 has finished the lettuce.",
      ],
    },
  ],
};
