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
      note: "The hyphen is on the top row of all, above P and one to the right. That's a long way up for the right little finger, and you know the first half of it: from the semicolon to P.",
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
        "p- p- ;- ;- p-; ;-p",
        "a co-op, a pop-up shop, a long lie-in",
        "an X-ray, a T-shirt and a sudden U-turn",
        "heave-ho, tip-top, do-re-mi and so on",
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
      label: "The green jersey",
      note: "With a space on either side the same key makes a dash - like this. Reach, strike, come home, and only then the space.",
      body: [
        "My jersey is a hand-me-down: sea-green, hand-knitted, far too long.",
        "My great-aunt made it for her six-foot son - it took her a winter.",
        "He wore it on a fishing boat for twenty-odd years.",
        "Then it was my mother's, for long-distance walks and late-night tea.",
        "I've re-knitted one elbow - badly, in a not-quite-matching green.",
        "My daughter says that's the best part of it.",
      ],
    },
  ],
};
