import type { WrittenLesson } from "../course-types";

export const lesson10: WrittenLesson = {
  title: "How the hands share the work",
  kind: "review",
  skills: ["home_row"],
  passWpm: 13,
  screens: [
    {
      kind: "warmup",
      label: "Some words run, some limp",
      note: "This lesson is about what happens between two letters. Type these lines and listen: you'll hear some words run and others stumble, and it isn't you.",
      body: [
        "the light is right; the field is lush",
        "the dressed deer rested; a hilly street",
        "the girls laugh at dessert",
      ],
    },
    {
      kind: "isolate",
      label: "One hand types, the other listens",
      note: "First keys of the left hand, then keys of the right. The hand that has nothing to do stays on its keys; feel how often it wants to join in.",
      body: [
        "asdfg gfdsa ert tre",
        ";lkjh hjkl; yui iuy",
        "aa ss dd ff gg ee rr tt",
        ";; ll kk jj hh ii uu yy",
      ],
    },
    {
      kind: "alternate",
      label: "Turkey, kayak, sleigh",
      note: "In these words every letter changes hands. While one hand strikes, the other is already on its way, so these are among the fastest words on the keyboard. Let them run.",
      body: [
        "the they their fish half",
        "right eight field height",
        "turkey kayak sleigh laughs",
        "the turkey is right; the kayak is idle",
      ],
    },
    {
      kind: "words",
      label: "Words for the left hand only",
      note: "The left hand types more than half of all letters, and some words entirely alone. Nobody helps out while a finger travels, so give these more time than the last ones.",
      body: [
        "after great street trees",
        "dad eats dessert",
        "dad regrets dessert",
        "after a great feast a street rests",
      ],
    },
    {
      kind: "timed",
      label: "The turkey in court",
      note: "Fast words and slow words mixed, as in life. Let the speed change with them; good typists don't keep an even beat either.",
      body: [
        "the jury sits late; it is their third day",
        "the issue is a large fruit tart",
        "the thief says that a turkey ate it",
        "the turkey just stares; the judge sighs",
        "all agree that the turkey is rather fat",
        "the thief is let free; the turkey asks after dessert",
      ],
    },
  ],
};
