import type { WrittenLesson } from "../course-types";

export const lesson38: WrittenLesson = {
  title: "Long words in pieces",
  kind: "prose",
  skills: ["home_row"],
  passWpm: 29,
  screens: [
    {
      kind: "warmup",
      label: "Three words in a coat",
      note: "A long word is typed in pieces, each as quick as a short word. What slows people down is the look back to see where in the word they are. Here the pieces are easy to see.",
      body: [
        "never the less, nevertheless; what so ever, whatsoever",
        "not with standing, notwithstanding; here in after, hereinafter",
        "Each of them is three short words in a long coat.",
      ],
    },
    {
      kind: "prose",
      label: "The photographer came early",
      note: "Split the long ones where you'd split them aloud: photo-graph-er, re-frig-er-ator. Slow down a little at each and keep moving; an even walk beats a run with stops.",
      body: [
        "Unfortunately, the wedding photographer arrived a day early.",
        "Nobody had the heart to send him away, so he photographed",
        "the preparations: grandmothers ironing tablecloths, an uncle",
        "rehearsing his speech in front of the refrigerator, and the",
        "bridegroom asleep in a wheelbarrow. In the official pictures",
        "everybody looks magnificent. The others hang in the hallway.",
      ],
    },
    {
      kind: "timed",
      label: "Is there a bassoonist in the house?",
      note: "If a long word falls apart under your fingers, mend it and go on at the old pace. The second mistake usually comes from hurrying to make up for the first.",
      body: [
        "During the interval the orchestra's only bassoonist disappeared.",
        '"Is there, by any chance, a bassoonist in the audience?" asked',
        "the conductor. Upstairs an elderly woman put down her knitting.",
        "She played the whole symphony on a borrowed instrument, and",
        "nobody noticed the difference - except the bassoonist, who was",
        "stuck in the lift, listening through the loudspeaker.",
        '"Extraordinary," he said. "I\'ve never sounded better."',
      ],
    },
  ],
};
