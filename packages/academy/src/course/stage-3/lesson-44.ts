import type { WrittenLesson } from "../course-types";

export const lesson44: WrittenLesson = {
  title: "Endings come free",
  kind: "trigram",
  skills: ["home_row"],
  passWpm: 38,
  screens: [
    {
      kind: "warmup",
      label: "A missing train",
      note: "Long words end in the same few ways: -ING, -TION, -MENT. Once an ending runs by itself, your eyes can leave for the next word while the fingers finish this one. Here, look away from each long word as soon as you reach its ending.",
      body: [
        "The announcement was long, and the explanation longer.",
        "There was a growing suspicion in the waiting room.",
        "Only one thing was missing from the station: the train.",
      ],
    },
    {
      kind: "ngram",
      label: "Ten ways to finish",
      note: "The ending first, bare, then five words that need it. Aim for a small push at the front of the word and a tail that rolls out evenly behind it.",
      deck: ["ing", "tion", "ment", "ence", "able", "ness", "ous", "ity", "est", "ful"],
      body: [
        "ing morning spring reading ceiling nothing",
        "tion station question lotion mention fraction",
        "ment moment garment cement basement comment",
        "ence fence silence science sentence absence",
        "able table cable unable washable vegetable",
        "ness kindness illness business witness harness",
        "ous famous nervous curious generous enormous",
        "ity city quality charity gravity electricity",
        "est nest honest harvest interest oldest",
        "ful useful careful handful cheerful dreadful",
      ],
    },
    {
      kind: "words",
      label: "Families",
      note: "Each line is one family: the front stays, the ending changes. Your fingers know the front by the second word, so the eyes can already be on what comes after it.",
      body: [
        "act action active activity actor",
        "depend dependent dependence depending",
        "agree agreeable agreement agreeing",
        "use useful useless usefulness user",
        "create creation creative creativity",
        "press pressing pressure impression",
        "move moving movement movable",
        "real reality realise realistic really",
      ],
    },
    {
      kind: "timed",
      label: "A letter of resignation",
      note: 'Winifred writes the way committees do, and her endings are your practice. The comma after "Committee" is followed by Enter, with no space between.',
      body: [
        "Dear Committee,",
        "It is with considerable relief that I offer my resignation.",
        "The position of treasurer was described to me as occasional.",
        "In practice it has meant a disagreement every evening",
        "and the undivided attention of my entire family.",
        "I make one exception: I am willing to continue",
        "my examination of the refreshments.",
        "Yours in anticipation,",
        "Winifred Hastings",
      ],
    },
  ],
};
