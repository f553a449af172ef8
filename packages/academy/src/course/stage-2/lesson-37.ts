import type { WrittenLesson } from "../course-types";

export const lesson37: WrittenLesson = {
  title: "Eyes ahead of the fingers",
  kind: "prose",
  skills: ["home_row"],
  passWpm: 29,
  screens: [
    {
      kind: "warmup",
      label: "Ten small words",
      note: "All the keys are in place. From here on it's running text, and the one thing to practise is where you look: a few letters ahead of the one you're typing, never back at it.",
      body: [
        "A quarter of all English is made of ten small words:",
        "the, be, to, of, and, a, in, that, have and I.",
        "I have to be in the boat, and that is the end of it.",
      ],
    },
    {
      kind: "prose",
      label: "Upper case",
      note: "Typists need to see about five characters ahead to keep their pace. So as you begin a word, let your eyes slide to its end. It feels like letting go of a rail.",
      body: [
        "Printers once kept their metal letters in two wooden cases,",
        "one propped up behind the other. The small letters, which they",
        "needed all the time, lay in the lower case, close to the hand.",
        "The capitals lived in the upper one. The cases have gone to",
        "museums and flea markets, but every password form still asks",
        "for at least one letter from the upper shelf.",
      ],
    },
    {
      kind: "timed",
      label: "Why Shift is called Shift",
      note: "The lines break in the middle of sentences, as on a printed page. Send your eyes over to the next line while the little finger is still on its way to Enter.",
      body: [
        "One of the first typewriters on sale wrote in capitals only.",
        "Later machines put two letters on every type bar, a small one",
        "and a capital, and gave you a key that moved the heavy works",
        "until the other letter met the paper. It shifted them, so it",
        "was called Shift. Return had a job as well: it brought the",
        "carriage back to the start of the line. Nothing is left to",
        "shift or to return, but both keys have kept their old titles.",
      ],
    },
  ],
};
