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
        "sw2s lo9l sw22s lo99l",
        "22 swans, 99 lemons, 2 sows, 9 lions",
        "was 2, now 9; was 9, now 22",
        "29 92 299 922",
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
      label: "An overdue book",
      note: "A letter with sums in it. Check each figure as you type it. A wrong letter gives itself away later; a wrong digit looks as good as the right one.",
      body: [
        "Dear Mr Larsson,",
        'Your book "Swift Sailing" is now 29 weeks late.',
        "At 92 cents a week, the fine is 26 dollars and 68 cents.",
        "In the last one you returned we found 2 tickets and a slice of toast.",
        "Please call in by 22 September; we close at 5:29.",
        "Yours, W. Solis, Room 9",
      ],
    },
  ],
};
