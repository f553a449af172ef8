import type { WrittenLesson } from "../course-types";

export const lesson22: WrittenLesson = {
  title: "Left Shift for the right hand",
  kind: "shift",
  newKeys: ["LSHIFT"],
  skills: ["capitals", "left_pinky"],
  passWpm: 21,
  screens: [
    {
      kind: "warmup",
      label: "Wake the left little finger",
      note: "Now the hands change parts: the left little finger holds Shift for every capital on the right. That finger is the weaker one for most people, so it starts with A, Q and Z and the capitals you have.",
      body: [
        "a quiz at the plaza; a pizza at a bazaar",
        "Zara was amazed at Aziz; Aziz was dazed",
        "A zebra squeezed past; Ezra gazed after it",
      ],
    },
    {
      kind: "isolate",
      label: "Capital, then let go",
      note: "From A, reach down and out to Shift; on keyboards with an extra key beside Z, reach past that one. Let go before the full stop: with Shift still down, that key types > instead.",
      body: [
        "J. K. L. H. J. L. K. H.",
        "Hilly Jolly Lumpy Milky Oily Pink",
        "Union Noon Pupil Only Kiln Yolk",
        "You Hunk Lily Puppy Knoll Yoyo",
        "If I Is It In My No Of On Or Up Us",
      ],
    },
    {
      kind: "blend",
      label: "Names, months and the word I",
      note: "You wondered where Monday was. Its M needs the left Shift, and so do seven of the twelve months and the word I, which you'll type more often than any name.",
      body: [
        "Hana, Ines, Jonas, Kofi, Lena, Malik, Nadia, Olga, Paul, Uma",
        "Monday in March, Monday in May, Monday in June and July",
        "January in Iceland, October in Peru, November in Oman",
        "If I may, I will. If I must, I might.",
      ],
    },
    {
      kind: "timed",
      label: "A visitor from the north",
      note: "Type at the speed at which you never have to stop and think about Shift. If you have to search for it, look at the keyboard on the screen and leave your own alone.",
      body: [
        "In the far north of Norway, June and July have no night.",
        "People paint their houses at midnight and mow the lawn at one.",
        "Last August my cousin Nils came to stay with us in Hull.",
        "On his first evening he took a chair into the garden.",
        "It was late, and I asked him if he needed anything.",
        "No, said Nils. He had missed the stars.",
      ],
    },
  ],
};
