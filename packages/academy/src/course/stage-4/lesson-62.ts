import type { WrittenLesson } from "../course-types";

export const lesson62: WrittenLesson = {
  title: "A little faster every paragraph",
  kind: "progressive",
  skills: ["home_row"],
  passWpm: 75,
  screens: [
    {
      kind: "warmup",
      label: "Like a kettle",
      note: "Today the speed rises while you type. Begin clearly under 75, so calmly that it's almost dull, and add a little at each paragraph. You're looking for the point at which control goes. It lies higher than it does when you start fast.",
      body: [
        "First the kettle says nothing for a long time.",
        "Then it ticks, and mutters, and begins to hum to itself.",
        "It is hard to say at which moment it started to boil.",
      ],
    },
    {
      kind: "prose",
      label: "Live from the snail race",
      note: "Three paragraphs, three speeds: stroll, walk, run. The commentator will take you along. If the last part falls to pieces, start the next run slower, not faster; the run counts as a whole.",
      body: [
        "Good afternoon from a damp table in Norfolk, where the snails are now",
        "being placed in the middle of the wet cloth. The first to reach the edge",
        "will win a tankard filled with lettuce. There is no hurry. There has never",
        "been any hurry here.",
        "And the judge calls, ready, steady, slow! Three of them have put out their",
        "horns. Number four has gone back indoors. Gerald is moving, Gerald is",
        "definitely moving, and behind him comes young Doris, with a fine bright",
        "trail and a great deal of neck.",
        "Now Doris is level, they are side by side, the crowd is on its feet!",
        "Gerald looks at her, she does not look at him, he has stopped, he is",
        "eating the cloth! Doris goes past, she is at the line, she is over it, she",
        "has won by a shell, and she is not stopping, she is off the table and",
        "somebody please catch that snail!",
      ],
    },
  ],
};
