/*
 * Supplies the fourth chapter of the typing course as plain data, with no logic of its own. Seven
 * slide records sit in reading order, and each pairs a common frame (section id, eyebrow,
 * headline, accent and mark) with a body. The body's kind decides which other fields go with it: a
 * statement has lines, stats has figures, a timeline has rows, a myth has a verdict and points,
 * and a hero has one big value. The import is type-only and vanishes when compiled, so loading
 * this module pulls in nothing else.
 */
import type { SectionSlide } from "../book-types";

/**
 * Some figures depend on each other and must be changed together. The session rows add up to the
 * headline's twenty minutes: 3 + 2 + 10 + 4 + 1 = 20. At 95% accuracy one stroke in 20 is wrong,
 * and at the usual five strokes a word that is one slip in about four words. A mended mistake
 * costs three strokes: the wrong key, the backspace and the right key. The standfirst may be left
 * out, as ch4-s4 and ch4-s6 do, and so may a statement's struck lines, as in ch4-s5. The type
 * annotation checks each literal, while readonly guards the array at compile time only.
 */
export const SLIDES_CH4: readonly SectionSlide[] = [
  {
    sectionId: "ch4-s1",
    eyebrow: "Chapter Four",
    headline: "You've done this before",
    standfirst:
      "Looking at the keys is a skill too. See how you came by it, and use the same method.",
    accent: "emerald",
    mark: "spiral",
    body: {
      kind: "statement",
      lines: [
        "You practised your old way for a few minutes a day, for years.",
        "Short and daily is what made it stick.",
        "Now give the new way the same chance.",
      ],
      struck: ["Practise until it hurts", "Make up for the week on Sunday"],
    },
  },
  {
    sectionId: "ch4-s2",
    eyebrow: "The habit",
    headline: "It takes longer than 21 days",
    standfirst: "If you still have to push yourself in week five, that's normal.",
    accent: "blue",
    mark: "ring",
    body: {
      kind: "stats",
      stats: [
        {
          value: "66 days",
          label: "The average until a small daily habit ran by itself.",
          accent: "emerald",
        },
        { value: "1 day", label: "A single gap did no harm, so just carry on.", accent: "blue" },
        {
          value: "1 night",
          label: "Fingers are quicker after sleep, perhaps only because they've had a rest.",
          accent: "purple",
        },
      ],
    },
  },
  {
    sectionId: "ch4-s3",
    eyebrow: "The session",
    headline: "Twenty minutes with a plan",
    standfirst: "Without one, you'll practise what you're already good at.",
    accent: "orange",
    mark: "arrow",
    body: {
      kind: "timeline",
      rows: [
        { milestone: "Warm up", when: "3 minutes", feel: "Easy keys, no mistakes." },
        { milestone: "One weak key or pair", when: "2 minutes", feel: "Slow, and a little dull." },
        {
          milestone: "Today's lesson",
          when: "10 minutes",
          feel: "Hard enough that you have to think.",
        },
        {
          milestone: "Real text",
          when: "4 minutes",
          feel: "The new keys meet ordinary words.",
        },
        {
          milestone: "Read your results",
          when: "1 minute",
          feel: "Choose tomorrow's weak key, and stop.",
        },
      ],
      kicker: "Nobody has tested this order against another. Change it if yours works better.",
    },
  },
  {
    sectionId: "ch4-s4",
    eyebrow: "Mistakes",
    headline: "Go as fast as you can be right",
    accent: "purple",
    mark: "crosses",
    body: {
      kind: "myth",
      myth: "Look after accuracy, and speed is bound to follow.",
      verdict: "It's a good rule of thumb that nobody has proved.",
      points: [
        "In a laboratory, people pushed for speed from the start were no less accurate later.",
        "A mistake you mend still costs three strokes instead of one.",
        "At 95% accuracy you go wrong once in about four words.",
      ],
    },
  },
  {
    sectionId: "ch4-s5",
    eyebrow: "The figures",
    headline: "How to read your results",
    standfirst: "A run leaves you with a screen full of numbers. Read them in this order.",
    accent: "teal",
    mark: "scatter",
    body: {
      kind: "statement",
      lines: [
        "Accuracy counts every wrong stroke, mended or not.",
        "WPM is your speed, less the mistakes you left in. Raw takes nothing off.",
        "Weak keys and pairs are tomorrow's drill.",
        "One run says little. Go by the middle one of five.",
      ],
    },
  },
  {
    sectionId: "ch4-s6",
    eyebrow: "Plateaus",
    headline: "When nothing moves for weeks",
    accent: "blueDark",
    mark: "wave",
    body: {
      kind: "hero",
      value: "+0 WPM",
      caption: "A good week can look exactly like this.",
      footnote:
        "Plateaus and dips can come while you try out a better method, so change one thing, keep it for a week, and then judge.",
    },
  },
  {
    sectionId: "ch4-s7",
    eyebrow: "From here",
    headline: "What to do tomorrow",
    standfirst: "You've read enough about typing to be getting on with it.",
    accent: "emerald",
    mark: "peace",
    body: {
      kind: "statement",
      lines: [
        "Choose the moment: after the first coffee, say.",
        "Do one lesson and stop.",
        "Type one real thing by touch, and the urgent things your old way.",
        "Mean to get faster.",
      ],
      struck: ["Give up your old way overnight", "You need quick fingers"],
    },
  },
];
