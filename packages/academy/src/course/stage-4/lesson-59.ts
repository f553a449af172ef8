import type { WrittenLesson } from "../course-types";

export const lesson59: WrittenLesson = {
  title: "Mend one word",
  kind: "remediate",
  skills: ["home_row"],
  passWpm: 67,
  screens: [
    {
      kind: "warmup",
      label: "The path across the lawn",
      note: "A word you always get wrong is seldom a hard word. It's one you've typed wrong a hundred times, so that the mistake now runs by itself. It has to be overwritten, and that works at a speed at which the old version can't start.",
      body: [
        "Nobody planned the path across the lawn. People cut the corner,",
        "one after the other, until the grass gave up.",
        "To move a path like that, walk round it every day and let it grow.",
      ],
    },
    {
      kind: "prose",
      label: "Overwriting a word",
      note: "Take the word from your paper. Say THEIR comes out as THIER.\n\nType it at half your speed, letter by letter, and get it right. Then type some other word. Then yours again. The word in between matters: without it you only repeat a movement, and with it you have to find the movement each time, which is what real text will ask of you.\n\nDo this five times, then put the word into a sentence and type that twice. Tomorrow, again. If it slips, you were too fast, so go down another step.\n\nA weak pair is treated in the same way. Choose three words that contain it and let them take turns. The pair rarely needs more than that; it had just never been introduced to you properly.",
    },
    {
      kind: "words",
      label: "Words with a criminal record",
      note: "Everybody has trouble with a few of these. Slow down where you don't trust yourself and go quickly where you do; an even tempo earns nothing here. Put the ones that slipped on your paper.",
      body: [
        "receive a separate receipt",
        "definitely their weird neighbour",
        "until the beginning of February",
        "necessary business on Wednesday",
        "a foreign restaurant calendar",
        "because different friends believe it",
        "immediately after the argument",
        "the government library committee",
        "which height, which weight, which width",
        "a really grateful professional liar",
      ],
    },
    {
      kind: "timed",
      label: "News from the restaurant",
      note: "The same offenders, now in a letter. They come one at a time and when you aren't expecting them. Read a little further ahead than usual and you'll see them coming.",
      body: [
        "Dear Harriet,",
        "You should receive this before the beginning of February, and I can",
        "definitely promise you a table. We open on a Wednesday, because our",
        "neighbour believes in Wednesdays and brought us a calendar to prove it.",
        "There was one argument, about separate bills, and we were friends again",
        "immediately. The government inspector was professional and really quite",
        "kind. He measured the height of the shelves, asked which foreign dishes we",
        "would serve, and stayed for three of them. The library has lent us its old",
        "lamps until we can afford our own. It is a weird business, cooking for",
        "people you have not met. I am grateful for every different face, but on",
        "the first evening one that I know will be necessary. Please come early,",
        "and sit where I can see you.",
        "With love from the kitchen, Nadia",
      ],
    },
  ],
};
