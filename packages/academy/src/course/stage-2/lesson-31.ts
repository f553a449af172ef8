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
      note: "You learned the digits in mirrored pairs, the same finger on each hand, and each pair adds up to eleven. The last pair, 1 and 0, goes to the little fingers and makes only one.",
      body: [
        "2 and 9, 3 and 8, 4 and 7, 5 and 6",
        "Shelf 29, box 38, bag 47: it's the spare key to shed 56.",
        "92 steps down, 83 steps back, as the shed was locked from inside",
      ],
    },
    {
      kind: "isolate",
      label: "The two ends of the row",
      note: "From A up past Q to 1, from the semicolon up past P to 0. Let each hand rise with its finger. A small l is no 1 and a capital O no 0, though some old typewriters left the 1 out and made do with the l.",
      body: [
        "aq1a ;p0; aq11 ;p00",
        "100 owls, 1 lily, 10 lions, 0 olives",
        "1 quilt, 11 aprons, 10 pillows, 0 sleep",
        "10 100 1000 11 110 1100",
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
        "She told stories for 1001 nights, and he asked for 1 more.",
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
