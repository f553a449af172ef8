import type { WrittenLesson } from "../course-types";

export const lesson02: WrittenLesson = {
  title: "D and K: one finger moves, three rest",
  kind: "middle",
  newKeys: ["D", "K"],
  skills: ["home_row", "left_middle", "right_middle"],
  passWpm: 7,
  screens: [
    {
      kind: "warmup",
      label: "Back to the ridges",
      note: "From now on, start every screen the same way: both index fingers on their ridges, eyes on the first letter. It takes two seconds and saves you the line that begins one key too far to the left.",
      body: ["ffjf jjfj ffjf jjfj", "fjjf jffj fjjf jffj", "ff jj fjjj jfff fj jf"],
    },
    {
      kind: "isolate",
      label: "The keys under your middle fingers",
      note: "D is already under the left middle finger, K under the right. Nothing has to travel. The index finger may dip along with its neighbour; that's normal, as long as it doesn't press.",
      body: ["ddd kkk dd kk ddd kkk", "dddd kkkk d k d k", "kk dd kkk ddd k d kk"],
    },
    {
      kind: "anchor",
      label: "Ridge, neighbour, ridge",
      note: "Every group begins and ends on an index finger. Feel the ridge, press the key beside it, feel the ridge again. That small check is what will let you stop looking down.",
      body: ["fdf jkj fdf jkj", "fddf jkkj fdf jkj", "fdfdf jkjkj fdf jkj fdf jkj"],
    },
    {
      kind: "alternate",
      label: "Right finger, wrong hand",
      note: 'The usual slip here is K for D: the proper finger, but of the other hand. Before you press, think "left" or "right" and nothing else. The finger will be the correct one.',
      body: ["dk kd dk kd ddk kkd", "dkd kdk dkkd kddk", "kdkd dkdk kkdd ddkk dk"],
    },
    {
      kind: "blend",
      label: "Drumming on the table",
      note: "When you drum your fingers on a table, the strokes run into each other without any thought. Do that here: towards the thumbs in the first line, away from them in the second.",
      body: ["df df kj kj df kj df kj", "fd fd jk jk fd jk fd jk", "dff kjj fdd jkk"],
    },
    {
      kind: "blend",
      label: "One hand starts, the other ends",
      note: "An index finger on one side, a middle finger on the other. It feels less tidy than the last screen, and it's closer to real typing: about half of all letter pairs change hands.",
      body: ["fk jd fk jd kf dj", "fkf jdj kfk djd", "fkd jdk dfk kjd kf jd fk jd"],
    },
    {
      kind: "timed",
      label: "Four keys, shuffled",
      note: "Even strokes, no hurry. If you leave a letter out, the rest of its group goes wrong too: press Space until the next group is up, and start that one clean.",
      body: [
        "fd kj dk jf ddj kkf",
        "jkd fdk dj kf fkj jdf",
        "kdf dkj fjd kk dfj",
        "jjd kfd dfk jk fd",
      ],
    },
  ],
};
