import type { WrittenLesson } from "../course-types";

export const lesson59: WrittenLesson = {
  title: "Mend one word",
  kind: "remediate",
  skills: ["home_row"],
  passWpm: 67,
  screens: [
    {
      kind: "warmup",
      label: "Practice makes permanent",
      note: "A word you always get wrong is seldom a hard word. It is one you have typed wrong a hundred times, so that the mistake now runs by itself. It has to be overwritten, and that works at a speed at which the old version can't start.",
      body: [
        "I know a man who has hummed the same wrong tune for thirty years.",
        "He hums it with great confidence, and in the bath.",
        "By now the right one sounds like a mistake.",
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
      note: "Everybody has trouble with a few of these. Slow down where you don't trust yourself and go quickly where you do; nobody gives marks for an even tempo. Put the ones that slipped on your paper.",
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
      label: "A table by the kitchen",
      note: "The same offenders, now in a restaurant review. They come one at a time and when you aren't expecting them, as in life. Read a little further ahead than usual and you will see them coming.",
      body: [
        "We received a table immediately, which was a weird beginning. The",
        "restaurant is definitely foreign, although the waiter would not tell us",
        "to which country it belongs. My friend believes in separate bills, and",
        "the chef believes in separate plates, so the fish came on Wednesday's and",
        "the sauce on mine. Until the soup arrived there was a pleasant silence.",
        "Then the neighbours began an argument about the height of their candle.",
        "It was really none of our business, but we took sides, because there was",
        "no other entertainment. The pudding was different. I can't describe it,",
        "and I am grateful that I no longer have to. We shall probably return in",
        "February, when the present government of the kitchen has been replaced.",
      ],
    },
  ],
};
