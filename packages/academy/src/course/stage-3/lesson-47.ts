import type { WrittenLesson } from "../course-types";

export const lesson47: WrittenLesson = {
  title: "Six keys for one finger",
  kind: "sfb",
  skills: ["same_finger_bigram"],
  passWpm: 43,
  screens: [
    {
      kind: "warmup",
      label: "Lunch with the drummer",
      note: "Each index finger looks after six letters, so it meets itself more often than any other finger: UN, MY, TR, FR. Turn it sideways from the knuckle and keep the little finger on its home key. That one is the anchor.",
      body: [
        "My number is up, said the drummer, and went to lunch.",
        "A hungry truck driver brought the trumpet back.",
        "Gran has a funny hunch about the front room.",
      ],
    },
    {
      kind: "sfb",
      label: "Sideways steps",
      note: "The right index finger takes the first lines, the left one the rest. Say each pair as a beat of two, with a shade more time than it seems to need. You save that time in the mistakes you don't mend.",
      deck: ["un", "um", "nu", "my", "ny", "hu", "tr", "rt", "gr", "rg", "fr", "ft", "br", "rv"],
      body: [
        "un un un under uncle bunch sunny",
        "um um um drum plum summer album",
        "nu nu nu nut minute manual annual",
        "my my my myth army enemy stormy",
        "ny ny ny many funny pony company",
        "hu hu hu hut human church thunder",
        "tr tr tr tree trip string country",
        "rt rt rt art heart party shortly",
        "gr gr gr green grape hungry angry",
        "rg rg rg large organ bargain energy",
        "fr fr fr frog fruit friend afraid",
        "ft ft ft left gift often drifting",
        "br br br bread brush umbrella zebra",
        "rv rv rv nerve harvest servant curve",
      ],
    },
    {
      kind: "timed",
      label: "From the diary of a neighbour",
      note: "A diary keeps its sentences short, so there are many small rests. Use them to let the index fingers come home. If F and J feel far away, that's the hand drifting.",
      body: [
        "Monday. The brass band has rented the front room upstairs.",
        "Tuesday. Three trumpets and a drum. My lunch trembled.",
        "Wednesday. I wrote a friendly note. They put it to music.",
        "Thursday. A large man brought me a plum tart and an apology.",
        "Friday. The drummer is ill. It is much too quiet.",
        "Saturday. I offered to hold the sticks, just for one number.",
        "Sunday. The people underneath us have sent a friendly note.",
      ],
    },
  ],
};
