/*
 * Condenses the workstation chapter into a deck of slides, again as constant data without logic. A
 * slide names its section through sectionId and carries a headline, styling names and a body whose
 * kind field decides which other fields it has. Statement bodies hold short lines, myth bodies set
 * a claim against a verdict and supporting points, stats bodies pair values with labels, and the
 * figure body only names a drawing. The slides follow the order of the sections in sections.ts,
 * one to a section. The wording is written out separately here, so a changed number or piece of
 * advice there has to be changed here by hand.
 */
import type { SectionSlide } from "../book-types";

/**
 * A sectionId must equal a section id exactly, so renaming or splitting a section means editing
 * both arrays. Optional parts are left out, not set to null: ch2-s4 and ch2-s5 have no standfirst,
 * and struck, which lists claims the chapter argues against, appears on only some statement
 * bodies. Figures are sometimes rounded into words: the range 0.62 to 1.98 in ch2-s5 becomes "a
 * third fewer cases to nearly twice as many", since 0.62 is 38% below 1. The ch2-s6 lines keep the
 * chapter's setup order, chair to light, because the headline and standfirst depend on it. The
 * figure name "posture" matches the figure block's kind in ch2-s3.
 */
export const SLIDES_CH2: readonly SectionSlide[] = [
  {
    sectionId: "ch2-s1",
    eyebrow: "Chapter Two",
    headline: "Start with the furniture",
    standfirst: "The keys are easier to find when your hands arrive from the same place every day.",
    accent: "teal",
    mark: "swash",
    body: {
      kind: "statement",
      lines: [
        "The sofa won't ruin you. It will slow you down.",
        "Most of what you need is in the house.",
        "A pile of books does more than any gadget.",
      ],
      struck: ["Buy a special chair", "Sit still", "Typing is dangerous"],
    },
  },
  {
    sectionId: "ch2-s2",
    eyebrow: "Posture",
    headline: "Sit well, then sit differently",
    standfirst: "You've been told to sit up straight since school. The evidence asks for less.",
    accent: "orange",
    mark: "peace",
    body: {
      kind: "myth",
      myth: "There is one correct way to sit.",
      verdict: "There are many, and each is good for a while.",
      points: [
        "No posture has been shown to prevent back pain.",
        "Even the official guide to workstations says that none fits everybody.",
        "Be wary of the one you've held since lunch.",
      ],
    },
  },
  {
    sectionId: "ch2-s3",
    eyebrow: "The measurements",
    headline: "A place to start from",
    standfirst: "Set up from the feet to the eyes, once. You can wander off from here as you like.",
    accent: "emerald",
    mark: "ring",
    body: { kind: "figure", figure: "posture" },
  },
  {
    sectionId: "ch2-s4",
    eyebrow: "Wrists",
    headline: "Fold the little feet in",
    accent: "blue",
    mark: "arrow",
    body: {
      kind: "myth",
      myth: "Keyboards have feet because raising the back is good for you.",
      verdict: "It bends your wrists. Keep the keyboard flat.",
      points: [
        "Sloping up by 15°, it bent wrists back by 22°; sloping away, by 9°.",
        "The raised back shows you the letters, and you're about to stop reading them.",
        "Let the hands float as you type, and rest the heel of the palm when you stop.",
      ],
    },
  },
  {
    sectionId: "ch2-s5",
    eyebrow: "Wrists",
    headline: "Watch the hand on the mouse",
    accent: "purple",
    mark: "crosses",
    body: {
      kind: "myth",
      myth: "Typing gives you carpal tunnel syndrome, and a wrist rest prevents it.",
      verdict: "Neither half has been shown.",
      points: [
        "For keyboards the studies allow anything from a third fewer cases to nearly twice as many.",
        "Among office workers the mouse looks worse.",
        "A wrist rest is for the pauses. Parked on it, the hands can't follow the fingers.",
      ],
    },
  },
  {
    sectionId: "ch2-s6",
    eyebrow: "Setting up",
    headline: "Chair first, light last",
    standfirst: "Each step sets the height for the next, so the order saves you doing it twice.",
    accent: "emerald",
    mark: "star",
    body: {
      kind: "statement",
      lines: [
        "Chair: hands level with the keys.",
        "Feet: a box under them if they dangle.",
        "Keyboard: B in front of your navel.",
        "Screen: an arm away, top edge at eye height.",
        "Light: from the side.",
      ],
    },
  },
  {
    sectionId: "ch2-s7",
    eyebrow: "The keyboard",
    headline: "Yours is probably good enough",
    standfirst: "Buy another if you'd enjoy it. Don't buy it for speed.",
    accent: "blueDark",
    mark: "scatter",
    body: {
      kind: "stats",
      stats: [
        {
          value: "0.5–0.6 N",
          label: "The preferred force on a key, about the weight of an egg.",
          accent: "teal",
        },
        {
          value: "2–4 mm",
          label: "The preferred travel; within it, speed didn't change.",
          accent: "blue",
        },
        {
          value: "19 mm",
          label: "From the centre of one key to the next, and 17 will do.",
          accent: "amber",
        },
        {
          value: "60% less",
          label: "What people got done on flat glass, where no key moves.",
          accent: "slate",
        },
      ],
    },
  },
  {
    sectionId: "ch2-s8",
    eyebrow: "The keyboard",
    headline: "Look at Enter and the left Shift",
    standfirst: "They tell you how far your little fingers will have to go.",
    accent: "orange",
    mark: "loop",
    body: {
      kind: "statement",
      lines: [
        "Flat Enter, long Shift: American. Both are next door.",
        "Tall Enter, short Shift: European. Both are one key further.",
        "Your fingers find home by the ridges on F and J. If there are none, stick on dots of tape.",
      ],
      struck: ["One form is faster", "A split keyboard cures pain"],
    },
  },
  {
    sectionId: "ch2-s9",
    eyebrow: "Breaks",
    headline: "Short, often, and on your feet",
    standfirst: "Five minutes each hour, tied to something that happens anyway.",
    accent: "teal",
    mark: "wave",
    body: {
      kind: "statement",
      lines: [
        "Get up when a call ends or the kettle is empty.",
        "Leave the phone where it is.",
        "You'll get as much done as without.",
      ],
      struck: ["Set an alarm every 20 minutes", "Finish the work first"],
    },
  },
  {
    sectionId: "ch2-s10",
    eyebrow: "Warning signs",
    headline: "Tired is fine. Pain is not",
    standfirst: "The lesson will still be there next week.",
    accent: "orange",
    mark: "spiral",
    body: {
      kind: "statement",
      lines: [
        "A tired little finger in the first week is normal.",
        "A sore neck usually has a screen or a desk to thank.",
        "Numb, tingling or still hurting: stop, and see a doctor.",
      ],
    },
  },
];
