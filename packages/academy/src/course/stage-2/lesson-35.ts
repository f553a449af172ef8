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
        "Part-time help wanted [mornings only, 9-12].",
        "The pop-up shop is open until 4 [closed for lunch].",
        "Self-service [or ask for help] - half-price on Mondays",
      ],
    },
    {
      kind: "isolate",
      label: "= and +, then the underscore",
      note: "Equals is next to the hyphen, on its right. With the left Shift held it turns into +, and the hyphen into _. Go up with the hand, strike, and let J bring you home.",
      body: [
        "--== ==++ --__ ==++",
        "flour + water + a long night = bread",
        "old_list + new_list = one very long_list",
        "1 + 1 = 2, and some years later perhaps 3 or 4",
      ],
    },
    {
      kind: "isolate",
      label: "\\ | and the other corner, ` ~",
      note: "Backslash is above Enter, | is the same key with Shift. The grave accent is at the top left, beside 1; with Shift it's ~. Keyboards differ most here: look once where yours has them. If ` or ~ waits for another key, press Space.",
      body: [
        "]]\\\\ \\\\|| 11`` ``~~",
        "the hats are in attic\\boxes, behind the skates",
        "tea | coffee | a glass of water, if you'd rather",
        "we had ~60 guests and only ~7 chairs",
        "the word `chair` was not in the plan",
      ],
    },
    {
      kind: "blend",
      label: "Sums and shelves",
      note: "Slash leans forward, backslash leans back. Folder names on a PC take the one that leans back, web addresses the other.",
      body: [
        "2 cups + 1 cup = a full pot | serves ~4",
        "The tapes are in D:\\music\\old_tapes, under the jazz.",
        "Read www.example.com/tea/how_to before you pour.",
        "13 stairs + 1 that isn't there = a sprained ankle",
      ],
    },
    {
      kind: "timed",
      label: "Where the photos are",
      note: "You'll type most of these rarely. The aim is to get there and back without losing your place, and the speed will come from the words in between.",
      body: [
        "The holiday photos are in D:\\photos\\corfu, all 300 of them.",
        "photo_1 = sea, photo_2 = sea, photo_3 = sea + thumb",
        "Perhaps ~40 are good. The others are of the hotel curtains.",
        "To find Grandad, search for `hat`. He's the one under it.",
        "We put them in order once, by day | by beach | by ice cream.",
        "In the end we left them as they were. It's how we remember it.",
      ],
    },
  ],
};
