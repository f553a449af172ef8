import type { WrittenLesson } from "../course-types";

export const lesson34: WrittenLesson = {
  title: "Brackets, braces and angles",
  kind: "symbols",
  newKeys: ["[", "]"],
  skills: ["symbols", "right_pinky"],
  passWpm: 27,
  screens: [
    {
      kind: "warmup",
      label: "Round brackets first",
      note: "Brackets come in pairs, and so do their keys: the opening one on the left, the closing one beside it. You have the round pair on 9 and 0. Three more pairs follow.",
      body: [
        "Pack (1) the map, (2) the plums and (3) Philip.",
        "Perhaps (just perhaps) we'll stop for soup on the way.",
        "Pia (and Paolo) were happy, and so was the dog.",
      ],
    },
    {
      kind: "isolate",
      label: "Square ones, right of P",
      note: "The little finger goes up as if for P and lands one key further for [, two for ]. No Shift. Move the hand a little for the second; the finger alone won't get there cleanly.",
      body: [
        "p[[ p]] p[[ p]]",
        "an [apple], a [plum] or [none of these]",
        "He [the baker] says that it [the oven] is cold.",
        "She laughs [loudly] and leaves the room [on tiptoe].",
      ],
    },
    {
      kind: "isolate",
      label: "Braces and angles, with Shift",
      note: "With the left Shift held, the same two keys give { and }. The comma and the full stop turn into < and >, middle finger and ring finger. You've probably met > by accident already.",
      body: [
        "[[{{ ]]}} ,,<< ..>>",
        "Dear {name}, thank you for your letter and the {gift}.",
        "<begin> Please read this aloud, and slowly. <end>",
        "mouse < cat < dog < mouse with a plan",
      ],
    },
    {
      kind: "blend",
      label: "A list for the weekend",
      note: "The empty box is three strokes: bracket, space, bracket. Type it as one small figure and it goes quickly.",
      body: [
        "[x] Put up the tent.",
        "[x] Take down the tent [wrong field].",
        "[ ] Find the pegs {14 of them} in the grass.",
        "[ ] Apologise to the cow.",
        "Sleep: < 3 hours. Cows: > 20.",
      ],
    },
    {
      kind: "timed",
      label: "The letter nobody checked",
      note: "Somebody has to fill in the gaps in a form letter, and this time nobody did. Close each bracket with the kind that opened it.",
      body: [
        "Dear {first name},",
        "Thank you for your [kind / furious] letter of <date>.",
        "We're sorry that the {product} began to {verb} in your kitchen.",
        "A new one will reach you in < 10 days [check with Bill].",
        "As an apology, please accept this <small gift, under $5>.",
        "Yours [not too warmly], {boss}",
      ],
    },
  ],
};
