import type { WrittenLesson } from "../course-types";

export const lesson19: WrittenLesson = {
  title: "Looking for the slow key",
  kind: "review",
  skills: ["home_row"],
  passWpm: 19,
  screens: [
    {
      kind: "warmup",
      label: "A famous fox",
      note: "People have tested typewriters with this sentence for well over a century, because it holds the whole alphabet. In lesson 1 you had two letters of it.",
      body: [
        "the quick brown fox jumps over the lazy dog.",
        "the dog has heard about it and is not impressed.",
      ],
    },
    {
      kind: "isolate",
      label: "Every finger's own column",
      note: "Top, home, bottom, finger by finger, from the outside in. One column will feel stiffer than the rest. Remember which; you're looking for it in this lesson.",
      body: [
        "qaz wsx edc rfv tgb",
        "p;/ ol. ik, ujm yhn",
        "zaq xsw cde vfr bgt",
        "/;p .lo ,ki mju nhy",
      ],
    },
    {
      kind: "alternate",
      label: "The whole stage in fifteen pairs",
      note: "The new keys in the order in which they came, then the same way back. Where you hesitate, go back to that lesson tomorrow and type its first three screens.",
      body: [
        "fj dk sl a; gh ei ru ty",
        "wo qp vm bn c, x. z/",
        "z/ x. c, bn vm qp wo",
        "ty ru ei gh a; sl dk fj",
      ],
    },
    {
      kind: "words",
      label: "The letters nobody practises",
      note: "J, Q, X and Z turn up so seldom that ordinary text never trains them. Here they come in a crowd.",
      body: [
        "jazz quiz jinx fizz vex",
        "quartz jukebox zigzag",
        "exquisite, objective, squeeze, oxygen",
        "just fix the jukebox. the jazz quiz is next.",
        "exactly six vexed judges squeezed into the taxi.",
      ],
    },
    {
      kind: "timed",
      label: "Five sentences, every letter",
      note: "Each line uses the whole alphabet, so no key can hide. The results list your weakest keys: write down two of them, and begin tomorrow with those.",
      body: [
        "the lazy judge quickly boxed up five warm buns.",
        "a dozen quiet foxes jumped over my big kitchen wall.",
        "we quizzed a jovial expert on which frogs may bark.",
        "nobody expects a quiet wizard to juggle five hot milk jugs.",
        "the jazz quartet very kindly fixed our big piano stool with chewing gum.",
      ],
    },
  ],
};
