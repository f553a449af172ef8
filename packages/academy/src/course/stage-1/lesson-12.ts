import type { WrittenLesson } from "../course-types";

export const lesson12: WrittenLesson = {
  title: "Q and P: the far corners",
  kind: "up-pinky",
  newKeys: ["Q", "P"],
  skills: ["top_row", "left_pinky", "right_pinky"],
  passWpm: 14,
  screens: [
    {
      kind: "warmup",
      label: "A dog and two goats",
      note: "The right little finger already looks after the semicolon, Enter and Backspace, and today it gets P as well. Give it an easy start.",
      body: [
        "who left the door ajar; the dog ate the roast",
        "two old goats walk to work; the dog follows",
      ],
    },
    {
      kind: "isolate",
      label: "The short finger may take the hand along",
      note: "Q is above A, P above the semicolon. Little fingers are short, so let the hand rise with them for a moment. The index finger feels its ridge again right after.",
      body: ["qqq ppp qq pp q p q p", "ppp qqq pq qp ppq qqp", "pqpq qppq pp qq pp q"],
    },
    {
      kind: "anchor",
      label: "Up from the edge, back to the edge",
      note: "Each group leaves the little finger's home and returns to it. W for Q or O for P means the ring finger did a favour nobody asked for.",
      body: [
        "aqa ;p; aqa ;p;",
        "aqua; pal; aqua; lap;",
        "opal; quay; papa; equal;",
        "aha; a pea; a pip; a quip;",
      ],
    },
    {
      kind: "alternate",
      label: "Words with both P and Q",
      note: '"Mind your Ps and Qs" is what English children hear when they should be polite. Nobody knows for certain where it comes from. For you it means two little fingers, one after the other.',
      body: ["equip pique opaque", "plaque equip quip", "a quiet pique; a popular plaque"],
    },
    {
      kind: "blend",
      label: "Q never travels without U",
      note: "Almost never, at least. Left little finger, right index finger: learn it as one double stroke, and Q stops being a rare key that you have to think about.",
      body: [
        "qu quit quite quiet",
        "quay quilt quote squid",
        "quarter; request; squirrel",
        "quite a few squirrels quit their quarrel",
      ],
    },
    {
      kind: "words",
      label: "Happy people, pepper, paper",
      note: "P likes to double. Strike it twice from the finger, with the wrist level; a wrist that tips outwards drags the other fingers off their keys.",
      body: [
        "people put paper up",
        "happy apple pepper supper",
        "please stop; help yourself to pepper",
        "the puppy slept; the grapes disappeared",
      ],
    },
    {
      kind: "timed",
      label: "The queue",
      note: 'The word "queue" is a Q with four letters waiting behind it. Keep the pace of your slowest finger: you get there sooner than with sprints and repairs.',
      body: [
        "people here like a proper queue",
        "two people are a pair; three people are a queue",
        "at the fish shop it starts quite early",
        "a tourist skips past it up to the till",
        "all is quiet; people look at their shoes",
        "that is the worst that people here will do to you",
      ],
    },
  ],
};
