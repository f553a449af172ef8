import type { WrittenLesson } from "../course-types";

export const lesson09: WrittenLesson = {
  title: "T and Y: one short reach, one long",
  kind: "up-index-lateral",
  newKeys: ["T", "Y"],
  skills: ["top_row", "left_index", "right_index"],
  passWpm: 12,
  screens: [
    {
      kind: "warmup",
      label: "Where the index fingers already go",
      note: "F, G and R on the left, J, H and U on the right: three keys each so far. Notice which of the six you still have to look for.",
      body: ["a judge hurries; her guide argues", "all her figures are fair; sugar is dear"],
    },
    {
      kind: "isolate",
      label: "T is near, Y is far",
      note: "T lies just to the right above F. Y is the longest reach on this row: up from J and well to the left. Many who taught themselves give Y to the left hand; here it belongs to the right.",
      body: ["ttt yyy tt yy t y t y", "yyy yy ttt tt yt ty", "ttyy yytt tyt yty tt yy"],
    },
    {
      kind: "anchor",
      label: "Stretch, and let go",
      note: "For Y the finger may open out fully, and the hand may turn a little with it. What counts is that J is under it again afterwards. A U instead of Y means the reach was too short.",
      body: [
        "ftf jyj ftft jyjy",
        "fit jay fat jury",
        "fifty; left; jittery; jetty",
        "just a jury; just fifty feet",
      ],
    },
    {
      kind: "alternate",
      label: "Yeti at thirty",
      note: 'T and Y in the same word, one on each side. In "eighty" the hands change with every letter; see if you can feel it.',
      body: [
        "ty yt ty yt yet they",
        "try tidy thirty eighty",
        "yeti duty style safety",
        "a thirsty yeti stays tidy",
      ],
    },
    {
      kind: "blend",
      label: "The commonest word there is",
      note: '"The" leads every count of English words, and TH every count of letter pairs. If it comes out as "hte", the right hand was too early: let T land first.',
      body: [
        "the this that their they",
        "the these there three",
        "the thirty; the thief; the truth",
        "this is the third; that is theirs",
      ],
    },
    {
      kind: "words",
      label: "Endings in LY",
      note: "Many long words end the same way. Learn LY as one movement of the right hand, and the last part of the word comes free.",
      body: [
        "early easily daily safely",
        "really lately slightly",
        "she is usually early; he is fairly late",
        "the jelly is really rather silly",
      ],
    },
    {
      kind: "timed",
      label: "How a giraffe drinks",
      note: "A giraffe can't reach the water without spreading its front legs wide, and it takes its time over it. Do the same with Y.",
      body: [
        "they say the tallest giraffe eats the freshest leaf",
        "yet a thirsty giraffe is a tragedy; its legs are the issue",
        "its feet slide left; its feet slide right; the dust settles",
        "it tries early; it tries daily; that is as safe as it gets",
      ],
    },
  ],
};
