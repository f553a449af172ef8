import type { WrittenLesson } from "../course-types";

export const lesson55: WrittenLesson = {
  title: "Holding out",
  kind: "endurance",
  skills: ["home_row"],
  passWpm: 59,
  screens: [
    {
      kind: "warmup",
      label: "Sort out the chair first",
      note: "A long text tires the shoulders before it tires the fingers, and the mistakes start there. Before the next two runs, sit back, let both feet stand on something, and drop the shoulders. Drop them again whenever you notice that they have risen.",
      body: [
        "Dry at first in the west, with light winds and long sunny spells.",
        "Cloud will build slowly from the sea during the afternoon.",
        "Rain after dark, heavy at times, clearing before breakfast.",
      ],
    },
    {
      kind: "prose",
      label: "What the old machine left behind",
      note: "Two long runs today on one subject; this is the first. Find a pace in the opening lines that you could keep up for an hour, and don't improve on it.",
      body: [
        "Your keyboard is full of memories of a machine that it never met. The",
        "Shift key really did shift something: it moved the heavy carriage, or the",
        "whole basket of type, so that the other half of each metal letter struck",
        "the paper. The Return key was a lever. You pushed it, the carriage ran",
        "back to the start of the line, and the paper turned up by one row.",
        "Backspace went back one space and did nothing else, since ink cannot be",
        "called home. Tab is short for tabulator, and it was there for people who",
        "typed tables. A small bell rang near the end of each line, to tell you",
        "that the paper was about to run out and the word had better be short. Even",
        "the letters cc at the top of a message stand for a carbon copy, made with",
        "a sheet of black paper that left its mark on every cuff in the office.",
      ],
    },
    {
      kind: "timed",
      label: "What the printers left behind",
      note: "The second long run. Somewhere past the middle you will feel like speeding up to get it over with. That is where the errors are waiting, so keep the pace of the first line. With ten minutes to spare, type both texts again.",
      body: [
        "The printers who set books by hand left us even more. They kept their",
        "metal letters in two wooden trays, one above the other. The capitals,",
        "which were needed less often, lived in the upper case, and the small",
        "letters in the lower case, and there they have stayed. To put more air",
        "between two lines, a printer laid a thin strip of lead between them,",
        "so the gap is still called leading. A phrase that was wanted again and",
        "again could be cast in one piece, to save setting it each time. The",
        "French had a name for such a block, and it was cliche. Another word",
        "for a solid printing plate was stereotype. Both have moved on to",
        "people who repeat themselves. It is odd to think that two of our",
        "rudest words for lazy writing began as a clever way to save work.",
      ],
    },
  ],
};
