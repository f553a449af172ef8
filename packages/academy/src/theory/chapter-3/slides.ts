import type { SectionSlide } from "../book-types";

export const SLIDES_CH3: readonly SectionSlide[] = [
  {
    sectionId: "ch3-s1",
    eyebrow: "Chapter Three",
    headline: "Nine colours for ten fingers",
    standfirst:
      "Each finger keeps its colour through the whole course. The thumbs share one, as they share the space bar.",
    accent: "blueDark",
    mark: "wave",
    body: { kind: "figure", figure: "hands" },
  },
  {
    sectionId: "ch3-s2",
    eyebrow: "The whole map",
    headline: "Every key has one owner",
    standfirst:
      "Look for the keys that you give to some other finger today. B, C and Y are the usual suspects.",
    accent: "teal",
    mark: "ring",
    body: { kind: "figure", figure: "keyboard" },
  },
  {
    sectionId: "ch3-s3",
    eyebrow: "The movement",
    headline: "One finger goes, the hand stays",
    standfirst:
      "The ridges on F and J mark home. A hand that never left doesn't have to look for it.",
    accent: "orange",
    mark: "loop",
    body: {
      kind: "statement",
      lines: [
        "The other fingers keep touching their home keys.",
        "One finger reaches, taps, and comes back.",
        "While you learn a key, come home after every stroke.",
      ],
      struck: ["Strike hard", "Move the whole hand", "Come home after every stroke, for life"],
    },
  },
  {
    sectionId: "ch3-s4",
    eyebrow: "Rhythm",
    headline: "Leave the metronome in its box",
    accent: "purple",
    mark: "crosses",
    body: {
      kind: "myth",
      myth: "A good typist sounds like a clock.",
      verdict: "Good typing has an uneven beat, because some pairs of keys are quicker.",
      points: [
        "Pairs that change hands are the quickest: the second hand sets off early.",
        "Two keys for one finger take longest, and they may.",
        "An even beat makes the quick pairs wait for the slow ones.",
      ],
    },
  },
  {
    sectionId: "ch3-s5",
    eyebrow: "Pairs",
    headline: "Practise the way between two keys",
    standfirst: "English uses a few pairs of letters again and again. Begin with those.",
    accent: "blue",
    mark: "arrow",
    body: {
      kind: "statement",
      lines: [
        "Once you know the keys, the time goes into getting from one to the next.",
        "One pair in fifteen is th or he.",
        "After them come in, er, re and an.",
      ],
      struck: ["All pairs matter equally", "Rare letters need the most practice"],
    },
  },
  {
    sectionId: "ch3-s6",
    eyebrow: "Words",
    headline: "A hundred words, half the page",
    standfirst: "Few things you can practise come back as often as the commonest words.",
    accent: "emerald",
    mark: "star",
    body: {
      kind: "statement",
      lines: [
        "Ten words make up a quarter of written English.",
        "A hundred make up half.",
        "Type each as one movement, with the space that ends it.",
      ],
    },
  },
];
