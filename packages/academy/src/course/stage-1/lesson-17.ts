import type { WrittenLesson } from "../course-types";

export const lesson17: WrittenLesson = {
  title: "X and full stop: the awkward curl",
  kind: "down-ring",
  newKeys: ["X", "."],
  skills: ["bottom_row", "left_ring", "right_ring"],
  passWpm: 18,
  screens: [
    {
      kind: "warmup",
      label: "Commas and company",
      note: "Each comma is a short rest for the fingers and a head start for the eyes. Take both.",
      body: [
        "once back in the car, the monkey began to cough",
        "cheap, cheerful, and much too big, the coat was mine",
      ],
    },
    {
      kind: "isolate",
      label: "Ring fingers, downwards",
      note: "X is below S, the full stop below L. This is the least comfortable curl of all, and nobody is graceful at it. Let the hand give a little, and bring it back by the ridge.",
      body: [
        "xxxx .... xxxx ....",
        "xx. xx. xx. xx. xx.",
        "ox. ox. fix. fix. mix. mix.",
        "xxx. xxx. x. x.",
      ],
    },
    {
      kind: "anchor",
      label: "Down from S, down from L",
      note: "A comma where you wanted a full stop is the usual slip: the middle finger is stronger and gets there first. Lead with the ring finger and let the others follow.",
      body: [
        "sxs l.l sxsx l.l.",
        "six. sixty. all. sail.",
        "saxes. lull. sixth. soil.",
        "six sails. sixty seals. all is still.",
      ],
    },
    {
      kind: "blend",
      label: "The final version",
      note: "In a file name the full stop has no space after it. The ring finger goes down, comes up, and the word simply goes on.",
      body: [
        "index.txt box.txt tax.txt",
        "exam.txt next.exam.txt",
        "final.txt final.final.txt",
        "really.final.txt fixed.really.final.txt",
      ],
    },
    {
      kind: "words",
      label: "Words that begin with EX",
      note: "E and X: middle finger up, ring finger down, both on the left hand. Few pairs are clumsier, so give this one a moment and be quick elsewhere.",
      body: [
        "exact extra expect exist",
        "next text six box taxi",
        "explain, relax, exit, mixture, excuse",
        "expect an extra exam. relax. it is next week.",
      ],
    },
    {
      kind: "timed",
      label: "The busy life of X",
      note: "Now sentences can end. After a full stop comes one space, or Enter, and a good moment to let your shoulders down.",
      body: [
        "x is a busy letter for one that is so rarely used.",
        "it marks the spot on a map. it ends a text with a kiss.",
        "in an exam it is the thing you have to find.",
        "people who could not write once signed with an x.",
        "six foxes in a box keep it fully employed.",
        "the rest of the time it sits next to c and waits.",
        "it has waited sixteen lessons for you.",
      ],
    },
  ],
};
