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
      label: "A river, walked backwards",
      note: "Two long runs today along one river; this is the first. Find a pace in the opening lines that you could keep up for an hour, and don't improve on it.",
      body: [
        "A river is easiest to understand if you walk it backwards. Start at the",
        "harbour, where it is wide and brown and smells of rope. The water here is",
        "in no hurry. Twice a day the sea comes in and pushes it back up its own",
        "bed, and the boats turn round on their chains. Go inland, past the last",
        "crane, and the banks come closer. There are gardens now, with steps down",
        "to the water. Under the stone bridge the river speeds up, because the",
        "arches leave it less room, and you can hear it for the first time. Beyond",
        "the town it makes great loops through the meadows. It cuts into the outside",
        "of each bend and leaves its sand on the inside, so that every year the",
        "loops move a little, and nobody who lives there has ever seen them do it.",
      ],
    },
    {
      kind: "timed",
      label: "Up to the spring",
      note: "The second long run. Somewhere past the middle you'll feel like speeding up to get it over with. That's where the errors are waiting, so keep the pace of the first line. With ten minutes to spare, walk the whole river again.",
      body: [
        "By the second day the river has lost its barges, and by the third most of",
        "its bridges. At each fork you have to choose, and you follow the larger",
        "stream, as the map makers did. The valley grows narrow. The water is clear",
        "now, and cold, and runs over stones that it has made round by rolling them",
        "against each other. There are stepping stones, and then a place where you",
        "can cross in one stride. Above the last farm the path gives up, and you go",
        "on through wet grass, listening. What you find in the end is a patch of",
        "moss, a little greener than the rest, with water standing in it. It does",
        "not look like the beginning of anything. You could cover it with your hat.",
        "But put a hand in, and you can feel it push.",
      ],
    },
  ],
};
