import type { WrittenLesson } from "../course-types";

export const lesson30: WrittenLesson = {
  title: "2 and 9",
  kind: "numbers",
  newKeys: ["2", "9"],
  skills: ["number_row", "left_ring", "right_ring"],
  passWpm: 25,
  screens: [
    {
      kind: "warmup",
      label: "Ring fingers, slowly",
      note: "The ring finger hardly lifts alone, as its neighbours are tied to it. Let them rise with it. It works on S, W, L and O first, then goes up to 2 and 9.",
      body: [
        "slow owls, low walls, wool socks",
        "Oslo allows 8 solo swallows; Lowell saw 3.",
        "So we all swallowed 6 olives, as Walt was low on sweets.",
      ],
    },
    {
      kind: "isolate",
      label: "From S to 2, from L to 9",
      note: "The slip to expect is the digit one to the right: 3 for 2, 0 for 9. It comes from reaching straight up. The columns lean left, so aim a little to the left.",
      body: [
        "sw2s lo9l sw22 lo99",
        "2 swans, 9 lions, 22 owls and 99 lemons",
        "it was 2 and now it's 9; it was 9 and now it's 22",
        "so slow: 29 hours on the road and 92 still to go",
      ],
    },
    {
      kind: "blend",
      label: "Dates and departures",
      note: "Dates, times and lengths: the numbers people really type. The colon needs the left Shift, so the left hand is busy while the right climbs down from the 9.",
      body: [
        "22 September, 9:29: the ferry leaves in 2 minutes.",
        "29 February: my aunt's birthday, when there is one.",
        "Cut 9 planks of 92 cm and 2 of 29 cm. Measure first.",
        "Night bus 29 runs every 26 minutes until 2:59.",
      ],
    },
    {
      kind: "timed",
      label: "Beans for a neighbour",
      note: "A letter with a job in it. Check each figure as you type it. A wrong letter gives itself away later; a wrong digit looks as good as the right one, and these would end up in the ground.",
      body: [
        "Dear Olwen,",
        "Thank you for looking after the garden while I'm away.",
        "The empty bed by the wall is 9 m long and 2 m wide.",
        "Please sow the beans there on 9 May, 5 cm deep and 22 cm apart.",
        "They'd like 2 cans of water in the evening, or 3 if it's been hot.",
        "The first ones should be ready in about 9 weeks.",
        "I'll be back in 29 days, so the weeding is mine.",
        "Love, Wilf",
      ],
    },
  ],
};
