import type { WrittenLesson } from "../course-types";

export const lesson16: WrittenLesson = {
  title: "C and comma: room to breathe",
  kind: "down-middle",
  newKeys: ["C", ","],
  skills: ["bottom_row", "left_middle", "right_middle"],
  passWpm: 17,
  screens: [
    {
      kind: "warmup",
      label: "Index fingers, low and wide",
      note: "B, N, V and M together, so the two index fingers do nearly all the travelling. Watch that the little fingers don't lift off while they do.",
      body: [
        "a brave man behind the van was humming",
        "autumn began with a bang and a bonfire",
        "nobody had thought about the hedgehog",
      ],
    },
    {
      kind: "isolate",
      label: "Middle fingers curl",
      note: "C is below D, the comma below K, each half a key to the right. The middle finger is the longest, so it has to curl the most. Pull the tip towards your palm until it drops on the key.",
      body: [
        "ccc ,,, ccc ,,, cc ,, cc ,,",
        "cc, cc, cc, cc,",
        "ice, ice, cup, cup, cat, cat,",
        "cccc ,, cccc ,, c,",
      ],
    },
    {
      kind: "anchor",
      label: "Under D, under K",
      note: "Down and home again. An X or a V where C should be tells you on which side the finger missed. If it's always the same side, aim a little towards the other.",
      body: [
        "dcd k,k dcdc k,k,",
        "duck, dock, deck, kick,",
        "decide, cake, iced, knock,",
        "knock, knock, the duck is back",
      ],
    },
    {
      kind: "blend",
      label: "A shopping list",
      note: "No space before a comma, one space after it: middle finger, thumb. The comma is also the moment to look at what comes next.",
      body: [
        "ice, cocoa, cinnamon, rice",
        "chicken, bacon, cheese, carrots",
        "candles, a cake, a card, and a cactus",
      ],
    },
    {
      kind: "words",
      label: "Ch, ck, ct",
      note: "CK stays with the middle fingers, one on each hand. For CH the left one curls down while the right index finger slides over; neither has to wait for the other.",
      body: [
        "much such each which",
        "back check black clock",
        "fact, act, doctor, picture",
        "because, once, could, since",
        "the doctor checked the clock, once, twice",
      ],
    },
    {
      kind: "timed",
      label: "The octopus",
      note: "An animal that deserves its commas. Breathe where they are; it's surprising how many people hold their breath while they type.",
      body: [
        "an octopus has three hearts, and its blood is blue",
        "two hearts serve the gills, the third serves the rest",
        "swimming tires it, so most of the time it crawls",
        "its suckers can taste, which turns each walk into a snack",
        "it can slip through a crack hardly bigger than its beak",
        "careful keepers lock the lid",
      ],
    },
  ],
};
