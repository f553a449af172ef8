/*
 * Condenses the first chapter into eight slides, one for each section and in the same order. The
 * sectionId ties a slide to its section, while body.kind settles the shape of the rest: statement,
 * stats, myth, hero or timeline. Colours are given as plain names here, whereas the chapter text
 * reads them from the signal object, so this module needs nothing at run time. The figures are
 * typed in again by hand and not taken from the chapter text. A corrected number has to be changed
 * in both places, and in the quiz where it's asked about.
 */
import type { SectionSlide } from "../book-types";

/**
 * The eyebrows "Myth 1" to "Myth 4" are literal text that follows the order of ch1-s3 to ch1-s6,
 * so reordering those sections means renumbering here. On the first slide, struck holds claims the
 * chapter argues against and lines holds the ones it makes; swapping them would reverse the
 * message. Only the first two slides have a standfirst. The hero figure compares total hours, not
 * days: 55 hours at one a day is 55 days of training, 80 hours at four a day is 20, which is why
 * the footnote can say that the more efficient group finished last. The five timeline rows shorten
 * the five rows of the chapter's table.
 */
export const SLIDES_CH1: readonly SectionSlide[] = [
  {
    sectionId: "ch1-s1",
    eyebrow: "Chapter One",
    headline: "Typing without looking down",
    standfirst: "What the training gives you, and which stories about typing you can drop.",
    accent: "emerald",
    mark: "sparkle",
    body: {
      kind: "statement",
      lines: [
        "Every finger has its own keys and a place to come home to.",
        "Your eyes stay on the words.",
        "Most people who type were never shown this.",
      ],
      struck: ["Your way is wrong", "You need a gift for it", "Speed comes first"],
    },
  },
  {
    sectionId: "ch1-s2",
    eyebrow: "What the studies saw",
    headline: "Fast hands look almost idle",
    standfirst:
      "Each letter keeps its finger, so the next finger can set off before the last one is done.",
    accent: "blue",
    mark: "wave",
    body: {
      kind: "stats",
      stats: [
        {
          value: "52 WPM",
          label: "The average of 168,000 volunteers.",
          accent: "emerald",
        },
        {
          value: "120+ WPM",
          label: "The quickest people among them.",
          accent: "blue",
        },
        {
          value: "40–70%",
          label: "Strokes that a fast typist begins before the last key is up.",
          accent: "amber",
        },
        {
          value: "5 characters",
          label: "As far ahead as you need to see.",
          accent: "purple",
        },
      ],
    },
  },
  {
    sectionId: "ch1-s3",
    eyebrow: "Myth 1",
    headline: "Six fingers can keep up",
    accent: "orange",
    mark: "crosses",
    body: {
      kind: "myth",
      myth: "You need all ten fingers to type fast.",
      verdict: "What training changes is where you look.",
      points: [
        "In one study the self-taught were as fast as the trained; in another, 8 words a minute behind.",
        "They looked at the keys about twice as often.",
        "They also needed to: with the keys hidden, they fell from 72 words a minute to about 45.",
      ],
    },
  },
  {
    sectionId: "ch1-s4",
    eyebrow: "Myth 2",
    headline: "Your fingers know, and won't tell you",
    accent: "purple",
    mark: "spiral",
    body: {
      kind: "myth",
      myth: "Good typists know the keyboard by heart.",
      verdict: "Most couldn't draw it for you.",
      points: [
        "Quick typists with a blank keyboard to fill in placed about 15 letters.",
        "The skill is kept as movements, where words can't get at it.",
        "Reciting the rows won't help. Slow strokes without looking will.",
      ],
    },
  },
  {
    sectionId: "ch1-s5",
    eyebrow: "Myth 3",
    headline: "Nobody set out to slow you down",
    accent: "teal",
    mark: "loop",
    body: {
      kind: "myth",
      myth: "QWERTY was designed to hold typists back.",
      verdict: "Historians argue about the reason, and agree it wasn't that.",
      points: [
        "One side says the letters were spread so that the type bars wouldn't clash.",
        "The other points to what telegraph operators needed.",
        "The inventors never said.",
      ],
    },
  },
  {
    sectionId: "ch1-s6",
    eyebrow: "Myth 4",
    headline: "The other layout, still unproven",
    accent: "blueDark",
    mark: "scatter",
    body: {
      kind: "myth",
      myth: "Switch to a better layout and you'll be fast.",
      verdict: "Your fingers would travel less. The speed is anybody's guess.",
      points: [
        "Dvorak's home row holds 71% of the letters you type, QWERTY's 34%.",
        "The early claims of speed came from the inventor's own tests.",
        "Retraining took about 100 hours in a government test, for no gain worth having.",
      ],
    },
  },
  {
    sectionId: "ch1-s7",
    eyebrow: "How to spread the hours",
    headline: "A free Saturday won't do it",
    accent: "blue",
    mark: "ring",
    body: {
      kind: "hero",
      value: "55 h",
      caption: "At one hour a day, 55 hours did what took 80 at four hours a day.",
      footnote:
        "It was one study, of 72 postal workers, and the one-hour group grumbled most because it finished last.",
    },
  },
  {
    sectionId: "ch1-s8",
    eyebrow: "A rough timetable",
    headline: "What the weeks feel like",
    accent: "emerald",
    mark: "arrow",
    body: {
      kind: "timeline",
      rows: [
        {
          milestone: "The home row by touch",
          when: "From week 1",
          feel: "Slow and slightly silly.",
        },
        {
          milestone: "Every letter by touch",
          when: "From week 4",
          feel: "You hesitate, and your head wants to tip forward.",
        },
        {
          milestone: "20 words a minute",
          when: "End of week 4",
          feel: "Fine for a short reply, maddening with a deadline.",
        },
        {
          milestone: "30, with capitals and figures",
          when: "End of week 8",
          feel: "Short words come out in one go.",
        },
        {
          milestone: "60 in running text",
          when: "Nobody can say when",
          feel: "You forget the fingers.",
        },
      ],
      kicker:
        "These weeks are the earliest, with no lesson repeated, and you'll repeat some. Meanwhile your old way is quicker, and that's when people go back to it.",
    },
  },
];
