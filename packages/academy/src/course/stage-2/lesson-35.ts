import type { WrittenLesson } from "../course-types";

export const lesson35: WrittenLesson = {
  title: "The keys in the corners",
  kind: "symbols",
  newKeys: ["=", "\\", "`"],
  skills: ["symbols", "left_pinky", "right_pinky"],
  passWpm: 28,
  screens: [
    {
      kind: "warmup",
      label: "From the hyphen outwards",
      note: "What's left lies at the rim of the keyboard, where the little fingers rarely go. You've been as far as the hyphen and the square brackets; the new keys are their neighbours.",
      body: [
        "[co-op] [tip-top] [well-to-do] [9-10]",
        "Part-time pop-up shop [open 10-4, closed 12-3]",
        "Self-service [ask for help] - half-price on Mondays",
      ],
    },
    {
      kind: "isolate",
      label: "= and +, then the underscore",
      note: "Equals is next to the hyphen, on its right. With the left Shift held it turns into +, and the hyphen into _. Go up with the hand, strike, and let J bring you home.",
      body: [
        "--== ==++ --__ ==++",
        "bread + butter = breakfast",
        "old_list + new_list = long_list",
        "1 + 1 = 2, and some years later 3 or 4",
      ],
    },
    {
      kind: "isolate",
      label: "\\ | and the other corner, ` ~",
      note: "Backslash is above Enter, | is the same key with Shift. The grave accent is at the top left, beside 1; with Shift it's ~. Keyboards differ most here: look once where yours has them. If ` or ~ waits for another key, press Space.",
      body: [
        "]]\\\\ \\\\|| 11`` ``~~",
        "attic\\boxes\\hats | cellar\\boxes\\more_hats",
        "~60 guests, ~7 chairs",
        "the word `chair` was not in the plan",
      ],
    },
    {
      kind: "blend",
      label: "Sums and shelves",
      note: "Slash leans forward, backslash leans back. Folder names on a PC take the one that leans back, web addresses the other.",
      body: [
        "2 cups + 1 cup = 1 pot | serves ~4",
        "D:\\music\\old_tapes\\side_b",
        "www.example.com/tea/how_to",
        "13 stairs + 1 that isn't there = 1 sprained ankle",
      ],
    },
    {
      kind: "timed",
      label: "Where the photos are",
      note: "You'll type most of these rarely. The aim is to get there and back without losing your place, and the speed will come from the words in between.",
      body: [
        "The holiday photos are in D:\\photos\\corfu_2019.",
        "photo_1 = sea | photo_2 = sea | photo_3 = sea + thumb",
        "There are ~300 in all, of which ~4 are good.",
        "To find Grandad, search for `hat`.",
        "To find the cat, search for `not_sea` + `blurred`.",
        "Please don't tidy up: last time 1 folder + 1 uncle = 9 folders.",
      ],
    },
  ],
};
