import type { WrittenLesson } from "../course-types";

export const lesson26: WrittenLesson = {
  title: "The hyphen and the dash",
  kind: "punct",
  newKeys: ["-"],
  skills: ["punctuation", "right_pinky"],
  passWpm: 23,
  screens: [
    {
      kind: "warmup",
      label: "Up to P and home",
      note: "The hyphen is on the top row of all, above P and one to the right. That's a long way up for the right little finger, and the first half of it is a road you know: from the semicolon to P.",
      body: [
        'Pip popped up: "Pepper? Paprika? Poppy seeds?"',
        '"People!" shouted Pop. "Please, pass the plates!"',
        "Polly's purple pepper pot: empty, as ever.",
      ],
    },
    {
      kind: "isolate",
      label: "Past P to the top",
      note: "Let the hand travel up with the finger; a stretched finger hits the wrong key. Afterwards the right index finger feels for the ridge on J, and you're home.",
      body: [
        "p- p- ;- ;- p-; ;-p -p- -;-",
        "co-op top-up pop-up lie-in",
        "X-ray T-shirt U-turn e-book",
        "heave-ho, tip-top, yo-yo, do-re-mi",
      ],
    },
    {
      kind: "blend",
      label: "What a hyphen is worth",
      note: "No spaces round a hyphen: it ties words into one. In the first line, see what happens to the sense when it goes.",
      body: [
        "Did they re-sign the goalkeeper, or did he resign?",
        "A man-eating fish is a fish. A man eating fish is at lunch.",
        "My left-handed mother-in-law wrote a well-known cookery book.",
        "Her half-sister is re-covering the sofa and recovering from it.",
      ],
    },
    {
      kind: "timed",
      label: "One canoe, free",
      note: "With a space on either side the same key makes a dash - like this. Reach, strike, come home, and only then the space.",
      body: [
        "Free to a good home: one half-finished canoe.",
        "It was a father-and-son project - the son has since moved out.",
        "The left-hand side is sea-green. The right-hand side is see-through.",
        "It comes with a second-hand paddle and a dog-eared how-to book.",
        "Some pages are missing - so are some parts of the canoe.",
        "Suits a good-natured person who lives far from water.",
      ],
    },
  ],
};
