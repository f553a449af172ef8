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
        "1 lily, 10 lions, 100 owls and 0 olives",
        "11 aprons, 10 pillows, 1 quilt and 0 sleep",
        "10 people said yes, 1 said no, and 110 said perhaps",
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
      label: "An eclipse, minute by minute",
      note: "Times at the start of each line, where the eye has just jumped and the hand has just been to Enter. Find J and F again before the first digit.",
      body: [
        "10:00. The moon takes a first small bite out of the sun.",
        "10:40. It's getting cooler. The sparrows have gone quiet.",
        "11:00. The light is grey, and the shadows have sharp edges.",
        "11:10. Dark. A star comes out. In the whole field nobody speaks.",
        "11:12. A thin line of light, and 1000 people breathe out.",
        "11:30. A cock crows. It's an ordinary Tuesday again.",
      ],
    },
  ],
};
