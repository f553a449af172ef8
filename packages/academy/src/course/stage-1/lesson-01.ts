import type { WrittenLesson } from "../course-types";

export const lesson01: WrittenLesson = {
  title: "Two ridges bring you home",
  kind: "index",
  newKeys: ["F", "J"],
  skills: ["home_row", "left_index", "right_index"],
  passWpm: 6,
  screens: [
    {
      kind: "isolate",
      label: "F and J, by feel",
      note: "Lay your left fingers on A S D F and your right ones on J K L and the key after it. F and J carry a small ridge: that's how your index fingers find their place while your eyes stay on the screen. Tap Space with either thumb.",
      body: ["fff fff jjj jjj ff ff jj jj f f j j f j f j fff jjj ff jj fj"],
    },
    {
      kind: "anchor",
      label: "Out to Enter and back",
      note: "At the end of a line, press Enter: your right little finger reaches for it, at the end of its row, and comes straight home. Check the ridge under J before you go on. If the text stops moving, it's waiting for Space or Enter.",
      body: [
        "jj ff",
        "jjj ff",
        "jf jj",
        "jff jj",
        "jfj ff",
        "jjf fj",
        "jj fjj",
        "jf fjf",
        "jfjf fj",
      ],
    },
    {
      kind: "alternate",
      label: "At a walk: left, right",
      note: "A key every second and a half is enough for this lesson, slips included: time to read the letter and feel which finger it belongs to. If you need to see the keys, the keyboard button puts a picture of them under the text, and your eyes stay up.",
      body: ["fj fj jf jf", "fjf jfj fjf jfj", "fjfj jfjf fjfj", "fjfjf jfjfj fjfjf"],
    },
    {
      kind: "blend",
      label: "A drummer's exercise",
      note: "Drummers call the first line a paradiddle: left, right, left, left, then the same with the other hand leading. The doubled stroke is where it stumbles. A wrong letter turns red; leave it there and keep the beat.",
      body: ["fjff jfjj fjff jfjj", "fjfjff jfjfjj", "fjffjj jfjjff", "fjfjfjff jfjfjfjj"],
    },
    {
      kind: "timed",
      label: "Hands down, eyes shut, find home",
      note: "This screen decides the lesson. Put your hands in your lap, close your eyes and find the two ridges; only then look up and start. The groups are shuffled, so read one, type it, and read the next.",
      body: [
        "jf ffj jjf fj jfff",
        "fjj jf fjjj ff jfj",
        "jjff fjfj j ffjf jj",
        "fj jjjf f jfjj fjf",
      ],
    },
  ],
};
