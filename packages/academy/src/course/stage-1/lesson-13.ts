import type { WrittenLesson } from "../course-types";

export const lesson13: WrittenLesson = {
  title: "The row you use most",
  kind: "review",
  skills: ["home_row"],
  passWpm: 15,
  screens: [
    {
      kind: "warmup",
      label: "Half of everything",
      note: "The upper row carries about half of all the letters you'll ever type, the home row a third. Most words leave home with their first stroke, so the way back has to work by itself.",
      body: [
        "we were quite early; the shop opposite was shut",
        "the waiter poured us tea; all was quiet",
      ],
    },
    {
      kind: "isolate",
      label: "Ten keys, ten ways home",
      note: "Each upper key is followed by the home key of the same finger. People practise the way up and skip the way down; here you get both.",
      body: ["qa ws ed rf tf qa ws ed", "p; ol ik uj yj p; ol ik", "tf rf ed ws qa yj uj ik ol p;"],
    },
    {
      kind: "alternate",
      label: "Sweet poppy, jolly street",
      note: "One word for the left hand, one for the right. The hand that rests lies on its keys and doesn't hover; hovering tires the shoulder.",
      body: [
        "sweet poppy; red lily",
        "great hook; jolly street",
        "wet puppy; free oil; dear pupil",
        "oily water; hilly estate; free lollipop",
      ],
    },
    {
      kind: "words",
      label: "Ten letters, one row",
      note: 'You can type "typewriter" without leaving the upper row, and everything else on this screen too. Between two words, let the fingers drop home for a moment.',
      body: [
        "typewriter property poetry",
        "write to your territory",
        "we require proper pottery",
        "quote your poetry to your tutor",
      ],
    },
    {
      kind: "timed",
      label: "The salesman's trick",
      note: "The longest text so far. You have the whole upper row now, so the only question is whether your hands still know the way down. At each semicolon, feel for the two ridges.",
      body: [
        "look at the word typewriter",
        "all of its letters sit together; the top row holds the lot",
        "poetry sits up there too; so does a pirouette",
        "a popular story tells us why it was set out that way",
        "the sellers had to type it fast to please a shopper",
        "it is a pretty story; the proof is yet to appear",
      ],
    },
  ],
};
