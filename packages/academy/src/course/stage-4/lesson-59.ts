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
      label: "Minutes of the library committee",
      note: "The same offenders, now in the minutes of a meeting. They come one at a time and when you aren't expecting them. Read a little further ahead than usual and you will see them coming.",
      body: [
        "Present: everybody except the treasurer, whose absence was",
        "noted with relief.",
        "The chair welcomed a government inspector, who believed that he was at a",
        "different meeting.",
        "The receipts for January were received. They were in a separate envelope,",
        "which could not be found until the end of the evening.",
        "There was an argument about the height of the new shelves. Mr Weir would",
        "definitely prefer them lower, and so would the neighbour who dusts them.",
        "It was agreed that a calendar is necessary, because several members",
        "had come on Tuesday.",
        "Any other business: the inspector asked whether he could leave. The",
        "committee thanked him for his professional interest. The next",
        "meeting will be held on the first Wednesday in February, if somebody",
        "can find out when that is.",
      ],
    },
  ],
};
