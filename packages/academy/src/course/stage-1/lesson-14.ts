import type { WrittenLesson } from "../course-types";

export const lesson14: WrittenLesson = {
  title: "V and M: down, and both to the right",
  kind: "down-index",
  newKeys: ["V", "M"],
  skills: ["bottom_row", "left_index", "right_index"],
  passWpm: 16,
  screens: [
    {
      kind: "warmup",
      label: "The last lines without the bottom row",
      note: "Twenty keys so far, and none below the home row. Notice how quiet your palms are here; they can stay like that on the way down too.",
      body: [
        "the old photographer put the tripod up",
        "thirsty tourists queue for the ferry",
        "a squirrel stole the last walrus photo",
      ],
    },
    {
      kind: "isolate",
      label: "Curl the finger under",
      note: "V is below F and M below J, each half a key to the right. Curl the index finger as if you scratched the table, with the wrist still up. B or N means that you went too far in, C or a comma too far out.",
      body: [
        "vvvv mmmm vvvv mmmm",
        "vv mm vv mm vvv vvv mmm mmm",
        "v m v m vvmm mmvv",
        "vvv mm vvv mm",
      ],
    },
    {
      kind: "anchor",
      label: "Down and back to the ridge",
      note: "Your index fingers now serve three rows. They touch the ridge on the way from any key to any other, even when the word doesn't ask for it.",
      body: [
        "fvf jmj fvfv jmjm",
        "five jam favour jump",
        "fever; major; favourite; jumper",
        "just my family; far from famous",
      ],
    },
    {
      kind: "alternate",
      label: "A mauve movie",
      note: "V and M in the same word. Both keys lie down and to the right: for the left hand that's inwards, for the right hand outwards. That's why these words feel lopsided at first.",
      body: [
        "vm mv move movie mauve",
        "motive marvel improve",
        "themselves; vampire movie",
        "move over; the vampire is marvellous",
      ],
    },
    {
      kind: "blend",
      label: "V wants an E",
      note: "After V, the next letter is E more often than anything else. Curl the index finger, stretch the middle one: they go opposite ways and can do it almost together.",
      body: [
        "ve ever every very over",
        "give have five love leave",
        "several silver rivers; twelve olives",
        "every valley has a river; most have a village",
      ],
    },
    {
      kind: "words",
      label: "M at both ends",
      note: "M starts words and closes them. When it closes one, Space follows at once, so have the thumb on the bar already.",
      body: [
        "my me them some time",
        "made form home most him",
        "mum; madam; my team is from a farm",
        "some of them missed most of my film",
      ],
    },
    {
      kind: "timed",
      label: "Moving my mother",
      note: "A long text, for the first time about somebody you might know. When you feel rushed, read to the semicolon before you type on.",
      body: [
        "last summer we moved my mother to a smaller home",
        "we gave away five vases; we heaved a very heavy stove",
        "she told us to throw out the letters; we read them first",
        "most were from a farmer who admired her marmalade",
        "he wrote to her for five years; he also wrote to her dog",
        "my mother just smiled; we made more tea",
      ],
    },
  ],
};
