import type { WrittenLesson } from "../course-types";

export const lesson03: WrittenLesson = {
  title: "S and L: the finger that hates to go alone",
  kind: "ring",
  newKeys: ["S", "L"],
  skills: ["home_row", "left_ring", "right_ring"],
  passWpm: 7,
  screens: [
    {
      kind: "warmup",
      label: "Question and answer",
      note: "The left hand plays a figure, the right hand answers it with the same fingers. Listen to the keys: both halves should sound alike.",
      body: ["ffdd jjkk fdfd jkjk", "dffd kjjk dfdf kjkj", "fdd jkk ddf kkj fdf jkj"],
    },
    {
      kind: "isolate",
      label: "A finger tied to its neighbours",
      note: "Tendons tie your ring finger to the fingers beside it, so the middle finger wants to come along. Let it lift if it must; only the ring finger presses. A light stroke works better here than a firm one.",
      body: ["ss ll ss ll s l s l", "sss lll sss lll", "ssss llll ss ll sss lll s l"],
    },
    {
      kind: "anchor",
      label: "Past the middle finger",
      note: "From the ridge to the ring finger and back, while the middle finger does nothing. If you get a D where you wanted S, or a K for L, it did something.",
      body: ["fsf jlj fsf jlj fssf jllj", "dsd klk dsd klk", "sfs ljl sds lkl sfs ljl"],
    },
    {
      kind: "alternate",
      label: "Two slow fingers take turns",
      note: "Neither of these fingers is quick, so give both the same time. If your hand grows stiff, stop at the end of a line and shake it out; stiff fingers drag their neighbours along.",
      body: ["sl ls sl ls ssl lls", "slls lssl sls lsl", "lsls slsl lss sll ls sl"],
    },
    {
      kind: "blend",
      label: "Three fingers, one roll",
      note: "Ring, middle, index: one roll of the hand that lands on the ridge. The second line rolls the other way and ends on the weak finger, so expect it to be the slower one.",
      body: ["sdf lkj sdf lkj sdf lkj", "fds jkl fds jkl fds jkl", "sdfds lkjkl sdf lkj"],
    },
    {
      kind: "blend",
      label: "Words with holes in them",
      note: "Six letters and not a vowel among them. So these are words without theirs: desk, silk, field, flask, skull, slide. Type what you see; the vowels start arriving in the next lesson.",
      body: ["dsk slk fld flsk skll sld", "slk dsk sld fld skll flsk sld skll"],
    },
    {
      kind: "timed",
      label: "A sale without vowels",
      note: "Letter by letter, please, and solve the list afterwards: a mind that guesses while it types sends the fingers what it expects, and they believe it. The last two groups say how the sale went.",
      body: ["dlls sks flsks slds", "dsks sfs fddls lds", "sddls ldls fk jd dls", "ld skll ll sld"],
    },
  ],
};
